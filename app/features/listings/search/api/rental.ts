/** Kinds of homes, as the listing partner calls them. */
export enum ListingPropertyType {
  House = 'House',
  Apartment = 'Apartment',
  Condo = 'Condo',
  Multiplex = 'Multiplex',
  TownHome = 'Townhome',
  InLawBasement = 'InLawBasement',
  SingleRoom = 'SingleRoom',
  SubLease = 'SubLease',
  UniversityApartment = 'UniversityApartment',
  ResidenceHall = 'ResidenceHall',
  Other = 'Other',
}

export const listingPropertyTypeI18n: Record<ListingPropertyType, string> = {
  [ListingPropertyType.House]: $localize`House`,
  [ListingPropertyType.Apartment]: $localize`Apartment`,
  [ListingPropertyType.Condo]: $localize`Condo`,
  [ListingPropertyType.Multiplex]: $localize`Multiplex`,
  [ListingPropertyType.TownHome]: $localize`Townhome`,
  [ListingPropertyType.InLawBasement]: $localize`In-Law/Basement`,
  [ListingPropertyType.SingleRoom]: $localize`Single Room`,
  [ListingPropertyType.SubLease]: $localize`Sublease/Student Contract`,
  [ListingPropertyType.UniversityApartment]: $localize`University Apartment`,
  [ListingPropertyType.ResidenceHall]: $localize`Residence Hall`,
  [ListingPropertyType.Other]: $localize`Other`,
};

export enum ListingSortType {
  DateDescending = 'DateDescending',
  PriceAscending = 'PriceAscending',
  PriceDescending = 'PriceDescending',
}

/** What the partner says of a home in one word. */
export enum ListingAmenity {
  Dishwasher = 'Dishwasher',
  Tile = 'Tile',
  Fireplace = 'Fireplace',
  Storage = 'Storage',
  WalkInClosets = 'WalkInClosets',
  Alarm = 'Alarm',
  FencedYard = 'FencedYard',
  InternetReady = 'InternetReady',
  Hardwood = 'Hardwood',
  NewCarpet = 'NewCarpet',
  NewPaint = 'NewPaint',
  Deck = 'Deck',
  Furnished = 'Furnished',
  Unfurnished = 'Unfurnished',
  UpgradedCounterTops = 'UpgradedCounterTops',
  Remodeled = 'Remodeled',
  WasherDryerInUnit = 'WasherDryerInUnit',
  WasherDryerOnSite = 'WasherDryerOnSite',
  WasherDryerHookUps = 'WasherDryerHookUps',
  WasherDryerOther = 'WasherDryerOther',
  WasherDryerNone = 'WasherDryerNone',
  ParkingGarage = 'ParkingGarage',
  ParkingOnStreet = 'ParkingOnStreet',
  ParkingDedicatedSpot = 'ParkingDedicatedSpot',
  ParkingDriveway = 'ParkingDriveway',
  ParkingCovered = 'ParkingCovered',
  ParkingPrivateLot = 'ParkingPrivateLot',
  ParkingCallForAvailability = 'ParkingCallForAvailability',
  ParkingOther = 'ParkingOther',
  ParkingNone = 'ParkingNone',
  CentralAir = 'CentralAir',
  WindowUnit = 'WindowUnit',
  EvaporativeCooler = 'EvaporativeCooler',
  AirConditioningOther = 'AirConditioningOther',
  AirConditioningNone = 'AirConditioningNone',
}

export interface ListingMedia {
  id: string;
  type: 'photo' | 'video';
  title: string;
  url: string;
  smallUrl: string;
  mediumUrl: string;
  largeUrl: string;
}

/** Everything but a month count: to be asked for, or from month to month. */
export type LeaseDuration = number | 'contactForDetails' | 'monthly';

/** What renters need of a landlord’s own listing. */
export interface KsListing {
  id: number;
  uuid: string;
  /** Its landlord takes applications online. */
  enable_receive_online: boolean;
  video_tour_link: string | null;
  public_url: string | null;
}

export enum ListingReportReason {
  NoLongerAvailable = 1,
  FraudOrSpam = 2,
  Other = 3,
}

/** A home as the listing partner tells of it. Beds and baths are counts: a studio has 0. */
export interface DwelioListing {
  listingId: number;
  partnerPropertyId: number;
  /** Of the renter who asks. */
  tenantFavoriteId: number | null;
  title: string;
  propertyType: ListingPropertyType;
  address1: string;
  city: string;
  state: string;
  zip: string;
  country: string;
  coordinates: { longitude: number; latitude: number };
  /** Since when it is on the market. */
  listedDateUtc: string;
  availableDateUtc: string | null;
  minPrice: number | null;
  maxPrice: number | null;
  /** As some student housing is let. */
  isPerPerson: boolean;
  currencyCode: string;
  minBedrooms: number | null;
  minBathrooms: number | null;
  squareFeet: number | null;
  yearBuilt: number | null;
  ribbonText: string | null;
  ribbonColor: string | null;
  mediaItems: ListingMedia[];
  /** With markup, written by strangers. */
  description: string | null;
  amenities: ListingAmenity[];
  customAmenities: string[];
  communityCustomAmenities: string[];
  /** Nothing where it wasn't told, as with pets. */
  leaseDuration: { min: LeaseDuration; max: LeaseDuration } | null;
  deposit: number | null;
  allowPets: boolean | null;
  allowCats: boolean;
  allowSmallDogs: boolean;
  allowLargeDogs: boolean;
  allowOtherPets: boolean;
  petsDeposit: number | null;
  petsMonthlyFee: number | null;
  petsDescription: string | null;
  contactName: string;
  contactPhone: string | null;
  /** The partner’s own form for this home. */
  applicationUrl: string | null;
  /** One of ours: renters deal with its landlord. */
  ksListing: KsListing | null;
}

/** What the search knows of a home on the map. */
export interface ListingPoint {
  type: 'Feature';
  geometry: { type: 'Point'; coordinates: [longitude: number, latitude: number] };
  properties: {
    price: [number | null, number | null];
    currencyCode: string;
    listingId: number;
    propertyId: number | null;
    geohash: string | null;
  };
}

/** By the partner’s names, as they stand in the address of the search. */
export interface DwelioFilter {
  Limit?: number | null;
  Page?: number | null;
  SortType?: `${ListingSortType}` | null;
  /** West, south, east, north. */
  Bounds?: number[] | null;
  PropertyTypes?: `${ListingPropertyType}`[] | null;
  AreSmallDogsAllowed?: boolean | null;
  AreLargeDogsAllowed?: boolean | null;
  AreCatsAllowed?: boolean | null;
  MinPrice?: number | null;
  MaxPrice?: number | null;
  MinBedrooms?: number | null;
  MaxBedrooms?: number | null;
  MinBathrooms?: number | null;
  MaxBathrooms?: number | null;
  MinYearBuilt?: number | null;
  MaxYearBuilt?: number | null;
  MinSquareFeet?: number | null;
  MaxSquareFeet?: number | null;
  /** Homes that the partner has found for somebody, as a link in its e-mail names them. */
  MatchId?: string;
  MatchSignature?: string;
}

export interface DwelioRentalPage {
  items: DwelioListing[];
  page: number;
  totalPages: number;
  totalResults: number;
}

export interface DwelioFavorite {
  tenantFavoriteId: number;
  listing?: DwelioListing;
}
