import { ListingStatus, UnitPetType } from '@app/features/listings/api/listing-terms';
import { type DwelioListing, ListingAmenity as Amenity, ListingPropertyType as Kind } from '@app/features/listings/search/api/rental';
import { BathroomLabels, BedroomLabels } from '@app/features/properties/api/unit-labels';
import { Bedrooms, CoolingType, LaundryType, ParkingType, UnitFeature, UnitType } from '@app/features/properties/api/unit-terms';
import type { Call } from '../../core/call';
import { positionOf } from '../geocode/towns';
import { uuidOf } from '../listings/listing-uuid';
import { type ListingRow, homeOf, listingFiles, listings } from '../listings/listings';
import { properties, units } from '../properties/properties';
import { publicUrlOf } from '../websites/site-address';

/** Above those of the partner. */
const FIRST = 1_000_000;

const kinds: Partial<Record<UnitType, Kind>> = {
  [UnitType.SingleUnit]: Kind.House,
  [UnitType.Villa]: Kind.House,
  [UnitType.Apartment]: Kind.Apartment,
  [UnitType.Suite]: Kind.Apartment,
  [UnitType.TownHouse]: Kind.TownHome,
  [UnitType.Condo]: Kind.Condo,
  [UnitType.Multiplex]: Kind.Multiplex,
  [UnitType.Room]: Kind.SingleRoom,
  [UnitType.UniversityApartment]: Kind.UniversityApartment,
  [UnitType.ResidenceHall]: Kind.ResidenceHall,
};

const words: Readonly<Partial<Record<string, Amenity>>> = {
  [UnitFeature.Dishwasher]: Amenity.Dishwasher,
  [UnitFeature.HardwoodFloors]: Amenity.Hardwood,
  [UnitFeature.Fireplace]: Amenity.Fireplace,
  [UnitFeature.FencedYard]: Amenity.FencedYard,
  [UnitFeature.Furnished]: Amenity.Furnished,
  [UnitFeature.Renovated]: Amenity.Remodeled,
  [UnitFeature.Alarm]: Amenity.Alarm,
};
const laundries: Partial<Record<LaundryType, Amenity>> = {
  [LaundryType.InUnit]: Amenity.WasherDryerInUnit,
  [LaundryType.OnSite]: Amenity.WasherDryerOnSite,
  [LaundryType.HookUps]: Amenity.WasherDryerHookUps,
};
const parkings: Partial<Record<ParkingType, Amenity>> = {
  [ParkingType.Garage]: Amenity.ParkingGarage,
  [ParkingType.OnStreet]: Amenity.ParkingOnStreet,
  [ParkingType.Driveway]: Amenity.ParkingDriveway,
};

/** "2.5" of its label. */
const countOf = (label: string | undefined): number | null => (label ? Number.parseFloat(label) || 0 : null);

/** On the market, and with the partner. */
const isShared = ({ status, syndication }: ListingRow): boolean => status === ListingStatus.Listed && syndication.dwelio.enabled;

function toRental(listing: ListingRow, call: Call): DwelioListing | undefined {
  const { store } = call;
  const [unit, property] = [store.find(units, listing.unit_id)!, store.find(properties, listing.property_id)!];
  const position = positionOf({ address1: property.address1, city: property.city, state: property.state });
  if (!position) return undefined;
  const pets = new Set(listing.pets);
  const photos = [...[listingFiles.one('avatar').made(listing, call) ?? []].flat(), ...listingFiles.many('gallery').made(listing, call)];
  return {
    listingId: FIRST + listing.id,
    partnerPropertyId: FIRST + property.id,
    tenantFavoriteId: null,
    title: homeOf(listing, store),
    propertyType: kinds[unit.type] ?? Kind.Other,
    address1: property.address1,
    city: property.city,
    state: property.state,
    zip: property.zip,
    country: 'USA',
    coordinates: { longitude: position[0], latitude: position[1] },
    availableDateUtc: listing.available && `${listing.available}T00:00:00Z`,
    minPrice: listing.price,
    maxPrice: listing.price,
    currencyCode: property.currency,
    minBedrooms: unit.bedrooms === Bedrooms.Studio ? 0 : countOf(unit.bedrooms ? BedroomLabels[unit.bedrooms] : undefined),
    minBathrooms: countOf(unit.bathrooms ? BathroomLabels[unit.bathrooms] : undefined),
    squareFeet: unit.size && Math.round(unit.size * 10.7639),
    yearBuilt: null,
    ribbonText: listing.ribbon?.text ?? null,
    ribbonColor: listing.ribbon?.color ?? null,
    mediaItems: photos.map(({ file_url, id, name, sizes }) => {
      const [small, medium] = [sizes?.['preview']?.url ?? file_url, sizes?.['gallery']?.url ?? file_url];
      return { id: String(id), type: 'photo', title: name, url: file_url, smallUrl: small, mediumUrl: medium, largeUrl: file_url };
    }),
    description: listing.description,
    amenities: [
      ...listing.features.flatMap((feature) => words[feature] ?? []),
      laundries[listing.laundry_type!] ?? Amenity.WasherDryerNone,
      parkings[listing.parking_type!] ?? Amenity.ParkingNone,
      listing.air_conditioning_type === CoolingType.CentralAir ? Amenity.CentralAir : Amenity.AirConditioningNone,
    ],
    customAmenities: [...listing.custom_features],
    communityCustomAmenities: [...listing.custom_amenities],
    leaseDuration: {
      min: listing.lease_length?.min_months ?? 'contactForDetails',
      max: listing.lease_length?.max_months ?? 'contactForDetails',
    },
    deposit: listing.deposit,
    allowPets: !!listing.pets_allowed,
    allowCats: pets.has(UnitPetType.Cat),
    allowSmallDogs: pets.has(UnitPetType.SmallDog),
    allowLargeDogs: pets.has(UnitPetType.LargeDog),
    allowOtherPets: pets.has(UnitPetType.Other),
    petsDeposit: listing.pets_deposit,
    petsMonthlyFee: listing.pets_fee,
    petsDescription: listing.pets_policy,
    contactName: listing.contact_name ?? '',
    contactPhone: listing.display_phone ? (listing.contact_phone?.replace('+', '') ?? null) : null,
    applicationUrl: null,
    ksListing: {
      id: listing.id,
      uuid: uuidOf(listing),
      enable_receive_online: !!listing.enable_receive_online,
      public_url: publicUrlOf(call, listing),
    },
  };
}

/** Landlords’ listings as the partner tells of them, for as long as they are on the market. */
export const ownRentals = (call: Call): DwelioListing[] =>
  call.store.all(listings).flatMap((listing) => (isShared(listing) && toRental(listing, call)) || []);
