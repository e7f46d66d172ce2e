/*
 * Describes a listing as the API gives it out: the stored row, the attributes and relations worked
 * out from it, and the tests for which status may follow which. mayList and mayUnlist also feed
 * the listing_rules relation, so a page reads the same answer that a request can check. move sets
 * a new status and writes the timeline entry with it. emptyListing and knownOf hold starting
 * values for a row, the first blank, the second taken from the unit and its property.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { ListingRecord } from '@app/features/listings/api/listing';
import { listingStatusI18n } from '@app/features/listings/api/listing-labels';
import { ListingStatus, type ListingSyndication, RepeatFrequency } from '@app/features/listings/api/listing-terms';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { type RowOf, goesWith, resource } from '../../core/feature';
import type { Rows } from '../../core/store';
import { type User, fullName, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { rowFiles } from '../files/row-files';
import { type PropertyRow, type UnitRow, properties, units } from '../properties/properties';
import { requestablePackages } from '../screenings/packages';
import { remember } from '../timeline/history';
import { publicUrlOf } from '../websites/site-address';

/**
 * contact_email is left out because the row doesn't store it: the resource works it out from
 * contact_id through contactEmailOf, so a user's new address needs no change here.
 */
export interface ListingRow extends Omit<RowOf<ListingRecord>, 'contact_email'> {
  accountId: number;
  /** A user. */
  lister_id: number | null;
}

export const listingFiles = rowFiles('listings');

const { Draft, Listed, Pending, Rejected, Unlisted } = ListingStatus;

/** What may happen next, for pages and requests alike. */
export const mayList = ({ status }: Pick<ListingRow, 'status'>): boolean => [Draft, Unlisted, Rejected].includes(status);
/**
 * Shares no status with mayList: a Draft gives true there and false here, a Pending one the
 * reverse.
 */
export const mayUnlist = ({ status }: Pick<ListingRow, 'status'>): boolean => [Listed, Pending].includes(status);

/**
 * The property row has to exist. The assertion only quiets the compiler; without a row, demandKept
 * would fail on reading archived_at.
 */
const propertyOf = ({ property_id }: ListingRow, { store }: Pick<Call, 'store'>): PropertyRow => store.find(properties, property_id)!;

/**
 * Throws for an archived property and returns nothing otherwise, so it belongs before the first
 * write.
 */
export function demandKept(listing: ListingRow, call: Call): void {
  if (propertyOf(listing, call).archived_at) throw invalid({}, 'This property is archived. Restore it first.');
}

/** Gives it another status, and keeps that in mind. */
export function move(work: Work, id: number, changes: Partial<ListingRow> & Pick<ListingRow, 'status'>): ListingRow {
  // The entry names the status the listing goes to, not the one it leaves. Neither mayList nor
  // mayUnlist is asked here, so the caller has to do that first.
  remember(work, EntityKind.Listing, id, TimelineAction.ChangedStatus, { text: listingStatusI18n[changes.status] });
  return work.store.change(listings, id, changes);
}

/** Where the contact of a home is reached now. */
export const contactEmailOf = ({ contact_id }: ListingRow, { store }: { readonly store: Rows }): string | null =>
  store.find(userTable, contact_id)?.email ?? null;

const named = (user: User): object => ({ name: fullName(user) });

export const listings = resource<ListingRow, ListingRecord>({
  type: 'listings',
  section: 'listings',
  property: 'property_id',
  // Visibility goes by account and not by lister: colleagues who share an accountId see the same
  // listings.
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { lister_id: true },
  attributes: { contact_email: contactEmailOf },
  relations: {
    avatar: listingFiles.one('avatar'),
    gallery: listingFiles.many('gallery'),
    unit: { of: 'units', one: 'unit_id' },
    property: { of: 'property', one: 'property_id' },
    contact: { of: 'user', one: 'contact_id', closed: named },
    listed_by: { of: 'user', found: ({ lister_id }, { store }) => store.find(userTable, lister_id), closed: named },
    rules: {
      of: 'listing_rules',
      attributes: { list: (listing) => ({ allowed: mayList(listing) }), unlist: (listing) => ({ allowed: mayUnlist(listing) }) },
    },
    meta: {
      of: 'listing_meta',
      attributes: {
        public_url: (listing, call) => publicUrlOf(call, listing),
        requestable_screening_package_types: (listing, call) => requestablePackages(call, propertyOf(listing, call)),
      },
    },
  },
});

export const listingGoes = goesWith(units, listings, 'unit_id');

/**
 * One object stands for five sites below, so never change it in place: enabling one site would
 * enable all five. Build a new object, as freeSites does.
 */
const off = { enabled: false };
const noSites: ListingSyndication = {
  apartments: off,
  dormly: off,
  realtor: off,
  dwelio: off,
  zillow: off,
  rent_path: { enabled: false, synced_until: null },
};

/**
 * unit_id, accountId and property_id can come from knownOf; id and created_at are in neither. Both
 * objects name price, deposit, amenities and more, so where they are spread into one row knownOf
 * must come second, or these blanks win.
 */
export const emptyListing: Omit<ListingRow, 'id' | 'accountId' | 'unit_id' | 'property_id' | 'created_at'> = {
  status: Draft,
  unlisted_reason: null,
  listed_at: null,
  expired_at: null,
  lister_id: null,
  price: null,
  deposit: null,
  refundable_amount: null,
  available: null,
  lease_length: null,
  is_month_to_month_after_end: false,
  rent_style: null,
  rent_schedule: RepeatFrequency.Monthly,
  terms: null,
  parking_type: null,
  laundry_type: null,
  air_conditioning_type: null,
  amenities: [],
  custom_amenities: [],
  features: [],
  custom_features: [],
  description: null,
  video_tour_link: null,
  pets_allowed: null,
  pets: [],
  pets_deposit: null,
  pets_fee: null,
  pets_policy: null,
  enable_receive_online: null,
  screening_required: null,
  screening_package_type: null,
  fee_enabled: null,
  fee_amount: null,
  ribbon: null,
  contact_id: null,
  contact_name: null,
  contact_phone: null,
  display_phone: true,
  can_copy_emails: false,
  syndication: noSites,
};

/** What the home and its house say of themselves already. */
export function knownOf(unit: UnitRow, property: PropertyRow) {
  // The unit's id leaves here as unit_id, so that it can't be taken for the id of the listing.
  const { id, accountId, property_id, price, deposit, description, features, custom_features } = unit;
  const { parking_type, laundry_type, air_conditioning_type } = unit;
  // Amenities are the property's, features the unit's.
  const { amenities, custom_amenities } = property;
  return {
    unit_id: id,
    accountId,
    property_id,
    price,
    deposit,
    description,
    features,
    custom_features,
    amenities,
    custom_amenities,
    parking_type,
    laundry_type,
    air_conditioning_type,
  };
}
