/*
 * Decides what of a listing the public may learn and words it for display. publicListing gathers
 * the unit, the property, the owner, the costs and the pictures and returns one flat object of
 * mostly finished text, whose inferred type is PublicListing. It does not check whether the home
 * may be shown: isOpenToAll answers that for a single listing, and callers have to ask it first.
 * listedBy picks the listed homes of one account.
 */
import { LeaseLengthHelper } from '@app/features/listings/api/lease-length.helper';
import { rentScheduleI18n, unitPetTypeI18n } from '@app/features/listings/api/listing-labels';
import { ListingStatus, RentStyle } from '@app/features/listings/api/listing-terms';
import { CommunityAmenityLabels } from '@app/features/properties/api/property-labels';
import { CommunityAmenity } from '@app/features/properties/api/property-terms';
import {
  BathroomLabels,
  BedroomLabels,
  CoolingTypeLabels,
  LaundryTypeLabels,
  ParkingTypeLabels,
  UnitFeatureLabels,
  UnitTypeLabels,
} from '@app/features/properties/api/unit-labels';
import { LaundryType } from '@app/features/properties/api/unit-terms';
import { squareSymbol } from '@app/ui/services/text/square-symbol';
import { youtubeWatchUrl } from '@app/ui/media/youtube-watch';
import { MeasurementConverter } from '@app/ui/forms/controls/measurement-converter';
import type { Call } from '../../core/call';
import type { Rows } from '../../core/store';
import { dayIn } from '../../core/time';
import { isResting, userTable } from '../../core/user';
import { costsOf } from '../applications/applying';
import { positionOf } from '../geocode/positions';
import { uuidOf } from '../listings/listing-uuid';
import { type ListingRow, listingFiles, listings } from '../listings/listings';
import { homeOf, properties, units } from '../properties/properties';
import { screeningPrices } from '../screenings/prices';

/**
 * One picture under three addresses, for the full file, the slide and the thumb. Width and height
 * are those of the original.
 */
export interface Photo {
  url: string;
  large: string;
  small: string;
  width: number;
  height: number;
}

/**
 * Here cents is only the least number of decimals. With 0, 1500 becomes "$1,500", but 1500.5 still
 * shows its fraction.
 */
const money = (amount: number, currency: string, cents = 2): string =>
  new Intl.NumberFormat('en-US', { style: 'currency', currency, minimumFractionDigits: cents }).format(amount);

/**
 * The day is read as midnight UTC and written in UTC, so it cannot slip to a neighbouring date.
 * The style adds to month and day: 2030-05-01 gives "May 1, 2030", and with an empty style "May
 * 1".
 */
export const dayText = (day: string, style: Intl.DateTimeFormatOptions = { year: 'numeric' }): string =>
  new Intl.DateTimeFormat('en-US', { month: 'short', day: 'numeric', ...style, timeZone: 'UTC' }).format(new Date(`${day}T00:00:00Z`));

/** What everybody may know of a home on the market. */
export function publicListing(call: Call, listing: ListingRow) {
  const { store } = call;
  // A listing must have its unit, property and owner in the store. The assertions only quiet the
  // type checker, and a missing row would throw further down.
  const [unit, property, owner] = [
    store.find(units, listing.unit_id)!,
    store.find(properties, listing.property_id)!,
    store.find(userTable, listing.accountId)!,
  ];
  const { currency, address1, city, state, zip } = property;
  // Today is meant where the owner lives, not where the visitor or the server is.
  const today = dayIn(owner.time_zone, call.time);
  // Days are compared as text, which works because year, month and day stand in that order. A home
  // available today already counts as free, and where this is false the date is sure to be set.
  const isFree = !listing.available || listing.available <= today;
  // The main picture comes before the gallery. When there is none, the empty array vanishes in the
  // flattening.
  const pictures = [[listingFiles.one('avatar').made(listing, call) ?? []].flat(), listingFiles.many('gallery').made(listing, call)].flat();
  // The fee is shown in the currency of the property, but the screening price in US dollars.
  const { fee_amount, screening_package_type: report } = costsOf(call, listing);
  // A missing or zero size stays falsy here and becomes null below, so no "0" appears as an area.
  const area = unit.size && MeasurementConverter.metersToFeet(unit.size, owner.measurement);
  // Price and deposit are tested against null, so a zero is written out, while a pet deposit or
  // fee of 0 stays falsy and gets no row. Pets have three answers: null when nothing was said,
  // "None" when refused, and otherwise the kinds, or "Allowed" when the list is empty. The details
  // on pets and on applying are spread in only when switched on, so their keys are otherwise
  // absent.
  return {
    uuid: uuidOf(listing),
    id: listing.id,
    name: homeOf(listing, store),
    address: `${address1}, ${city}, ${state} ${zip}`,
    town: `${address1}, ${city}, ${state}`,
    position: positionOf(property),
    ribbon: listing.ribbon,
    rent: listing.price === null ? null : money(listing.price, currency),
    shortRent: listing.price === null ? null : money(listing.price, currency, 0),
    schedule: `${rentScheduleI18n[listing.rent_schedule]}${listing.rent_style === RentStyle.PerPerson ? ', per person' : ''}`,
    available: isFree ? 'Now' : dayText(listing.available!),
    availableShort: isFree ? 'Available now' : `Available ${dayText(listing.available!, {})}`,
    lease: listing.lease_length && LeaseLengthHelper.previewValue(listing.lease_length),
    deposit: listing.deposit === null ? null : money(listing.deposit, currency),
    type: UnitTypeLabels[unit.type],
    bedrooms: unit.bedrooms && BedroomLabels[unit.bedrooms],
    bathrooms: unit.bathrooms && BathroomLabels[unit.bathrooms],
    area: area ? `${area} ${squareSymbol(owner.measurement)}` : null,
    description: listing.description,
    terms: listing.terms,
    amenities: [
      ...listing.features.map((feature) => UnitFeatureLabels[feature]),
      ...listing.custom_features,
      ...listing.amenities
        // It follows below.
        .filter((amenity) => !(amenity === CommunityAmenity.OnSiteLaundry && listing.laundry_type === LaundryType.OnSite))
        .map((amenity) => CommunityAmenityLabels[amenity]),
      ...listing.custom_amenities,
      ...(listing.parking_type ? [`Parking: ${ParkingTypeLabels[listing.parking_type]}`] : []),
      ...(listing.laundry_type ? [`Laundry: ${LaundryTypeLabels[listing.laundry_type]}`] : []),
      ...(listing.air_conditioning_type ? [`Cooling: ${CoolingTypeLabels[listing.air_conditioning_type]}`] : []),
    ],
    pets:
      listing.pets_allowed === null
        ? null
        : listing.pets_allowed
          ? listing.pets.map((pet) => unitPetTypeI18n[pet]).join(', ') || 'Allowed'
          : 'None',
    ...(listing.pets_allowed && {
      petsDeposit: listing.pets_deposit && money(listing.pets_deposit, currency),
      petsFee: listing.pets_fee && money(listing.pets_fee, currency),
      petsPolicy: listing.pets_policy,
    }),
    video: youtubeWatchUrl(listing.video_tour_link),
    yearBuilt: property.year,
    contact: listing.contact_name,
    phone: listing.display_phone ? listing.contact_phone : null,
    mayApply: !!listing.enable_receive_online,
    ...(listing.enable_receive_online && {
      fee: fee_amount && money(fee_amount, currency),
      screening: report && money(screeningPrices[report]!, 'USD'),
    }),
    photos: pictures.map(({ file_url, sizes }): Photo => {
      // Sizes may be missing. The slide then takes the full file, and the thumb takes the slide's
      // version before the full file.
      const [large, small] = [sizes?.['gallery'], sizes?.['preview']];
      // Used only when the size of the original is not known.
      const { width = 1200, height = 800 } = sizes?.['original'] ?? {};
      return { url: file_url, large: large?.url ?? file_url, small: small?.url ?? large?.url ?? file_url, width, height };
    }),
  };
}

/**
 * Inferred from the function, so a field added there is at once part of what the pages may use.
 */
export type PublicListing = ReturnType<typeof publicListing>;

/** On the market, and its landlord is there. */
export const isOpenToAll = (listing: ListingRow | undefined, store: Rows): listing is ListingRow =>
  listing?.status === ListingStatus.Listed && !isResting(listing.accountId, store);

/** On a landlord's site, the newest first. */
export const listedBy = ({ store }: Pick<Call, 'store'>, accountId: number): ListingRow[] =>
  store
    .by(listings, 'accountId', accountId)
    .filter(({ status }) => status === ListingStatus.Listed)
    .sort((one, other) => (other.listed_at ?? '').localeCompare(one.listed_at ?? ''));
