/*
 * Presents landlords' own listings in the shape of the rental partner's, so that both can be
 * handled alike. Each listing that is on the market, shared with the partner and not of a resting
 * account is joined with its unit, property and photos; one whose property has no position is left
 * out. Ids are moved up by a fixed amount to keep them apart from the partner's, and listingBehind
 * takes it off again: listing 42 is told as 1000042 and found as 42. Nothing is stored, so each
 * call reflects the listings as they are then.
 */
import { LeaseLengthType, ListingStatus, RentStyle, UnitPetType } from '@app/features/listings/api/listing-terms';
import { DwelioConverter } from '@app/features/listings/search/api/dwelio.converters';
import { type DwelioListing, ListingPropertyType as Kind, type LeaseDuration } from '@app/features/listings/search/api/rental';
import { CommunityAmenityLabels } from '@app/features/properties/api/property-labels';
import { BathroomLabels, BedroomLabels } from '@app/features/properties/api/unit-labels';
import { Bedrooms, UnitType } from '@app/features/properties/api/unit-terms';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { isResting } from '../../core/user';
import { positionOf } from '../geocode/positions';
import { uuidOf } from '../listings/listing-uuid';
import { type ListingRow, listingFiles, listings } from '../listings/listings';
import { homeOf, properties, units } from '../properties/properties';
import { publicUrlOf } from '../websites/site-address';

/** Above those of the partner. */
const FIRST = 1_000_000;

/** The landlord's listing behind a home at the partner. */
export const listingBehind = (rentalId: number): number => rentalId - FIRST;

/**
 * Several unit types can share one kind, as single units and villas both become houses. A type
 * that isn't here is told as Other by toRental.
 */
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

/** "2.5" of its label. */
const countOf = (label: string | undefined): number | null => (label ? Number.parseFloat(label) || 0 : null);

/** Nothing where the landlord hasn't said. */
function leaseOf({ lease_length: length }: ListingRow): DwelioListing['leaseDuration'] {
  if (!length) return null;
  // These two lengths are told by a word instead of a number of months.
  const words: Partial<Record<LeaseLengthType, LeaseDuration>> = {
    [LeaseLengthType.Monthly]: 'monthly',
    [LeaseLengthType.ContactForDetails]: 'contactForDetails',
  };
  // A word stands for both ends, so a monthly lease has monthly as its min and max, while one of 6
  // to 12 months gives 6 and 12. The other types must have both month counts filled in, as the
  // assertions take them for granted.
  return { min: words[length.type] ?? length.min_months!, max: words[length.type] ?? length.max_months! };
}

/** On the market, and with the partner. */
const isShared = ({ accountId, status, syndication }: ListingRow, store: Rows): boolean =>
  status === ListingStatus.Listed && syndication.dwelio.enabled && !isResting(accountId, store);

/**
 * Expects a listing that has passed isShared: it doesn't check the status itself, and it relies on
 * listed_at being set.
 */
function toRental(listing: ListingRow, call: Call): DwelioListing | undefined {
  const { store } = call;
  const [unit, property] = [store.find(units, listing.unit_id)!, store.find(properties, listing.property_id)!];
  // Longitude comes first in this pair and latitude second. Swapping them would put the home
  // elsewhere on the map.
  const position = positionOf(property);
  // The coordinates are filled from this pair, so without it there is no rental, and ownRentals
  // drops the listing.
  if (!position) return undefined;
  const pets = new Set(listing.pets);
  // The avatar may be one file, a list or nothing. Wrapping and flattening makes a list of each,
  // an empty one for nothing, so the main photo comes first and the gallery follows.
  const photos = [...[listingFiles.one('avatar').made(listing, call) ?? []].flat(), ...listingFiles.many('gallery').made(listing, call)];
  // Some values change on the way. The one price is both lowest and highest, and a size of 80
  // becomes 861 square feet. A studio counts as 0 bedrooms, while an unset number stays null.
  // Stored times get a T and a Z, so they are read as UTC. The phone number loses its plus sign,
  // and is null unless the landlord displays it. The ksListing part keeps the listing's real id,
  // without the shift.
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
    listedDateUtc: `${listing.listed_at!.replace(' ', 'T')}Z`,
    availableDateUtc: listing.available && `${listing.available}T00:00:00Z`,
    minPrice: listing.price,
    maxPrice: listing.price,
    isPerPerson: listing.rent_style === RentStyle.PerPerson,
    currencyCode: property.currency,
    minBedrooms: unit.bedrooms === Bedrooms.Studio ? 0 : countOf(unit.bedrooms ? BedroomLabels[unit.bedrooms] : undefined),
    minBathrooms: countOf(unit.bathrooms ? BathroomLabels[unit.bathrooms] : undefined),
    squareFeet: unit.size && Math.round(unit.size * 10.7639),
    yearBuilt: property.year,
    ribbonText: listing.ribbon?.text ?? null,
    ribbonColor: listing.ribbon?.color ?? null,
    mediaItems: photos.map(({ file_url, id, name, sizes }) => {
      // Not each photo has smaller sizes. Where one is missing, the full file takes its place, so
      // no address is left empty for lack of a size.
      const [small, medium] = [sizes?.['preview']?.url ?? file_url, sizes?.['gallery']?.url ?? file_url];
      return { id: String(id), type: 'photo', title: name, url: file_url, smallUrl: small, mediumUrl: medium, largeUrl: file_url };
    }),
    description: listing.description,
    amenities: DwelioConverter.getAmenities(listing),
    customAmenities: [...listing.custom_features],
    communityCustomAmenities: [...listing.amenities.map((amenity) => CommunityAmenityLabels[amenity]), ...listing.custom_amenities],
    leaseDuration: leaseOf(listing),
    deposit: listing.deposit,
    allowPets: listing.pets_allowed,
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
      video_tour_link: listing.video_tour_link,
      public_url: publicUrlOf(call, listing),
    },
  };
}

/** Landlords’ listings as the partner tells of them, for as long as they are on the market. */
export const ownRentals = (call: Call): DwelioListing[] =>
  call.store.all(listings).flatMap((listing) => (isShared(listing, call.store) && toRental(listing, call)) || []);
