/*
 * Serves the listings of homes: begins them, changes them, puts them on the market and takes them
 * off again, be it by request, by a job once their days are over, or because their property was
 * archived. Changes of status go through move, changes of terms through the store. Going on the
 * market leaves a job behind, and row and job are tied by the expired_at that both hold.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { CounterType } from '@app/core/counters/counter-type';
import {
  LeaseLengthType,
  type ListingSyndication,
  ListingStatus,
  RentStyle,
  UnitPetType,
  UnlistedReason,
} from '@app/features/listings/api/listing-terms';
import { RibbonColor } from '@app/features/listings/forms/terms/ribbon-options';
import { CommunityAmenity, PropertyType } from '@app/features/properties/api/property-terms';
import { CoolingType, LaundryType, ParkingType, UnitFeature } from '@app/features/properties/api/unit-terms';
import { ScreeningConstants } from '@app/features/screening/api/screening-package-type';
import { toPlain } from '@app/ui/services/text/to-plain';
import type { Call } from '../../core/call';
import { itemDocument } from '../../core/document';
import { forbidden, invalid } from '../../core/errors';
import { beforeLanding, counters, extend, job, routes } from '../../core/feature';
import {
  choice,
  date,
  idOf,
  list,
  maybe,
  money,
  nullable,
  number,
  optional,
  record,
  richText,
  text,
  whole,
  yesNo,
} from '../../core/fields';
import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY, toServerTime } from '../../core/time';
import { userTable } from '../../core/user';
import { fileSent, filesSent } from '../files/row-files';
import { listedWithProperty } from '../properties/listed-with.part';
import { type PropertyRow, homeOf, properties, propertyFiles, unitFiles, units } from '../properties/properties';
import { siteSettings } from '../websites/site-address';
import { demandTerms } from './application-terms';
import { type ListingRow, demandKept, emptyListing, knownOf, listingFiles, listings, mayList, mayUnlist, move } from './listings';
import { demandPartners, freeSites } from './syndication';

type Site = keyof ListingSyndication;

/** So many days a home is on the market, unless it is listed again. */
const DAYS = 30;

const amount = maybe(number(0, 999_999_999));
/**
 * From 1 on, so price, deposit and refundable amount can't be 0, while the deposit and fee for
 * pets can.
 */
const rent = maybe(number(1, 100_000_000));
const answer = maybe(yesNo);
const words = (most: number) => maybe(text(most, 0));
const choices = <Value extends string>(terms: Record<string, Value>) => optional(list(choice(Object.values(terms))));
const own = optional(list(text(50)));
const site = record({ enabled: yesNo });

/**
 * What a client may send. The status and the days of listing and expiry aren't among these fields,
 * as they follow from listing and unlisting.
 */
const fields = {
  unit_id: idOf('units'),
  avatar: fileSent,
  gallery: filesSent,
  price: rent,
  deposit: rent,
  refundable_amount: rent,
  available: maybe(date),
  lease_length: optional(
    nullable(
      record({
        type: choice(Object.values(LeaseLengthType)),
        min_months: nullable(whole(1, 36)),
        max_months: nullable(whole(1, 36)),
      }),
    ),
  ),
  is_month_to_month_after_end: optional(yesNo),
  rent_style: maybe(choice(Object.values(RentStyle))),
  rent_schedule: optional(whole(0, 8)),
  terms: maybe(richText(250)),
  parking_type: maybe(choice(Object.values(ParkingType))),
  laundry_type: maybe(choice(Object.values(LaundryType))),
  air_conditioning_type: maybe(choice(Object.values(CoolingType))),
  amenities: choices(CommunityAmenity),
  custom_amenities: own,
  features: choices(UnitFeature),
  custom_features: own,
  description: maybe(richText(5000)),
  video_tour_link: words(500),
  pets_allowed: answer,
  pets: choices(UnitPetType),
  pets_deposit: amount,
  pets_fee: amount,
  pets_policy: words(1000),
  enable_receive_online: answer,
  screening_required: answer,
  screening_package_type: maybe(choice(ScreeningConstants.activePackages)),
  fee_enabled: answer,
  fee_amount: maybe(money),
  ribbon: maybe(record({ text: text(20), color: choice(Object.values(RibbonColor)) })),
  contact_id: maybe(idOf('user')),
  contact_name: words(128),
  contact_phone: words(24),
  display_phone: optional(yesNo),
  can_copy_emails: optional(yesNo),
  // A payment alone says until when the last of them is paid.
  syndication: optional(
    record({ apartments: site, dormly: site, realtor: site, dwelio: site, zillow: site, rent_path: record({ enabled: yesNo }) }),
  ),
};

/** What a home needs before anybody sees it, under the names of its fields. */
function lacking(listing: ListingRow, call: Call): Record<string, string> {
  const files = (name: string) => listingFiles.find(call, listing.id, name).length;
  // The keys are the fields that a form shows the error at, not always the value tested:
  // contact_id is judged by the name of the contact. For pictures the value is their number, so 0
  // counts as missing.
  const needed: Record<string, unknown> = {
    price: listing.price,
    available: listing.available,
    contact_id: listing.contact_name,
    avatar: files('avatar'),
    gallery: files('gallery'),
  };
  // Whatever is falsy is reported, all at once. A listing that has just its price gets four
  // errors: available, contact_id, avatar and gallery.
  return Object.fromEntries(Object.entries(needed).flatMap(([field, value]) => (value ? [] : [[field, 'Required field']])));
}

const hasSite = ({ me, store }: Call): boolean => !!siteSettings(store.find(userTable, me.accountId)!).is_inited;

function demandListable(listing: ListingRow, call: Call): void {
  // The first refusal wins, so the order decides what the landlord reads: the status comes before
  // the property and the website, and missing details come last. Publishing and validating share
  // these checks and can't disagree.
  if (!mayList(listing)) throw forbidden('This home is on the market already.');
  demandKept(listing, call);
  if (!hasSite(call)) throw forbidden('Please activate your listing website first.');
  const errors = lacking(listing, call);
  if (Object.keys(errors).length) throw invalid(errors, 'Some details are missing before this home can be listed.');
}

/** Somebody who has listed it anew meanwhile has another day. */
export const expiring = job<Pick<ListingRow, 'id' | 'expired_at'>>('take a home off the market', ({ id, expired_at }, work) => {
  const listing = work.store.find(listings, id);
  // Jobs aren't called off when a listing is withdrawn or listed again, so a stale one has to
  // notice it here. Listed on day 0 and again on day 10, the row holds day 40: the job of day 30
  // finds another expired_at and leaves it alone.
  if (listing?.status !== ListingStatus.Listed || listing.expired_at !== expired_at) return;
  move(work, id, { status: ListingStatus.Unlisted, unlisted_reason: UnlistedReason.Expired });
  const { accountId, property_id } = listing;
  const whom = { accountId, section: 'listings', property_id } as const;
  work.notify(whom, FeedType.ListingExpired, { listing_title: homeOf(listing, work.store) });
});

function publish(call: Call) {
  const listing = call.row(listings);
  // Has to come before the status is chosen, as putOnMarket checks nothing itself.
  demandListable(listing, call);
  // Staff look at what they have declined before.
  const status = listing.status === ListingStatus.Rejected ? ListingStatus.Pending : ListingStatus.Listed;
  return itemDocument(call, listings, putOnMarket(call, listing, status, { lister_id: call.me.id }));
}

/** From now on, until its time is over. */
export function putOnMarket(call: Call, { id }: ListingRow, status: ListingStatus, more: Partial<ListingRow> = {}): ListingRow {
  // One value for both the row and the job: expiring compares them for equality, and a second
  // reading of the clock could make them differ.
  const expired_at = toServerTime(call.time + DAYS * MILLISECONDS_PER_DAY);
  // The delay is in minutes, 30 * 1440 = 43200, while the line above counts in milliseconds. A
  // listing sent in as Pending gets this job too, which passes over whatever isn't Listed by then.
  call.later(expiring, DAYS * MINUTES_PER_DAY, { id, expired_at });
  // Clears the reason for which it left the market before. What the caller adds comes last, and so
  // wins over the values set here.
  return move(call, id, { status, expired_at, listed_at: call.now, unlisted_reason: null, ...more });
}

function withdraw(call: Call) {
  const listing = call.row(listings);
  // takeOff doesn't ask whether the listing is on the market, so its callers have to.
  if (!mayUnlist(listing)) throw forbidden('This home isn’t on the market.');
  return itemDocument(call, listings, takeOff(call, listing));
}

/** What waits for the staff is declined as before: or else "List" would ask nobody the next time. */
const off = ({ status }: ListingRow, now: string) =>
  status === ListingStatus.Pending
    ? { status: ListingStatus.Rejected, unlisted_reason: UnlistedReason.Declined, expired_at: now }
    : { status: ListingStatus.Unlisted, unlisted_reason: UnlistedReason.Unlisted, expired_at: now };

/** By whoever asks for it. */
export const takeOff = (call: Call, listing: ListingRow): ListingRow =>
  move(call, listing.id, { ...off(listing, call.now), lister_id: call.me.id });

/** A home has one. */
export function begin(call: Call, unit_id: number): ListingRow {
  const { store } = call;
  const [known] = store.by(listings, 'unit_id', unit_id);
  // Returned as it is, whatever its status: asking twice gives the same listing, and neither its
  // terms nor its pictures are reset.
  if (known) return known;
  // The unit and its property have to exist; nothing here handles a missing one.
  const unit = store.find(units, unit_id)!;
  const property = store.find(properties, unit.property_id)!;
  const syndication = freeSites(unit, property, call);
  const listing = store.add(listings, { ...emptyListing, ...knownOf(unit, property), syndication, created_at: call.now });
  // The only unit of a property is shown by those of the house.
  const pictures = (name: string) => {
    // Decided for cover and gallery separately: a unit with a cover of its own but no gallery
    // keeps the cover, and takes the gallery of the house.
    const own = unitFiles.find(call, unit_id, name);
    return own.length || property.type !== PropertyType.Single ? own : propertyFiles.find(call, property.id, name);
  };
  // Pictures are kept under the id of the listing, so the row has to be added first.
  listingFiles.keep(call, listing.id, { avatar: pictures('avatar'), gallery: pictures('gallery') });
  return listing;
}

export const begunWithProperty = listedWithProperty((call, { id }) => void begin(call, id));

function change(
  listing: ListingRow,
  sent: Partial<Pick<ListingRow, keyof ListingRow>> & { syndication?: unknown },
  call: Call,
): ListingRow {
  // Sites that are sent replace the stored ones as a whole; without any, the stored ones are
  // taken, and nothing counts as new below.
  const { rent_path, ...sites } = (sent.syndication ?? listing.syndication) as ListingSyndication;
  const isNew = Object.entries({ rent_path, ...sites }).some(
    ([name, { enabled }]) => enabled && !listing.syndication[name as Site].enabled,
  );
  // Asked just when a site goes from off to on. Sites that stay on, or are switched off, pass even
  // if the home would no longer be accepted.
  if (isNew) demandPartners(listing, call);
  // Starts from the stored rent_path and takes over nothing but enabled, so that switching the
  // site off and on again doesn't lose the days already paid.
  const syndication = { ...sites, rent_path: { ...listing.syndication.rent_path, enabled: rent_path.enabled } };
  return call.store.change(listings, listing.id, { ...sent, syndication });
}

/** Nobody can move into what is given up. */
export const archivedAreUnlisted = beforeLanding((work) => {
  // Looks at the properties changed in this piece of work, so it holds for whichever route
  // archived them.
  for (const [id] of work.store.changes.get(properties.type) ?? []) {
    // Passes over properties that are gone as well as those still in use. The listings below are
    // taken off without a lister_id, as no person asked for it.
    if (!work.store.find<PropertyRow>(properties, id)?.archived_at) continue;
    for (const listing of work.store.by(listings, 'property_id', id))
      if (mayUnlist(listing)) move(work, listing.id, { ...off(listing, work.now), lister_id: null });
  }
});

const withStatus = (status: ListingStatus) => (call: Call) => call.rows(listings).filter((listing) => listing.status === status).length;

export const listingCounters = counters([listings], {
  // Counts drafts, pending and rejected listings too, so it can be more than the two below
  // together.
  [CounterType.Listings]: (call) => call.rows(listings).length,
  [CounterType.ListingsListed]: withStatus(ListingStatus.Listed),
  [CounterType.ListingsUnlisted]: withStatus(ListingStatus.Unlisted),
});

export const listedAtProperty = extend(properties, {
  relations: {
    meta: {
      of: 'property_meta',
      attributes: {
        has_listings: ({ id }, { store }) => store.by(listings, 'property_id', id).some(({ status }) => status === ListingStatus.Listed),
      },
    },
  },
});

export const listingRoutes = routes((api) => {
  const access = { section: 'listings' };
  api.resource('/listings', listings, {
    fields,
    create: ({ unit_id }, call) => begin(call, unit_id),
    // The home is dropped, so a listing can't move to another unit. Pictures are taken out because
    // they are kept as files of the listing, not in its row.
    change: (listing, { unit_id: _home, avatar, gallery, ...sent }, call) => {
      demandTerms(listing, sent as Partial<ListingRow>, call);
      listingFiles.keep(call, listing.id, { avatar, gallery });
      return change(listing, sent as Partial<ListingRow>, call);
    },
  });
  /** Says what would be wrong with listing it. */
  api.post('/listings/validate', access, (call) => {
    // The id comes in the body, not in the path. An empty answer means that listing it would pass
    // now.
    demandListable(call.row(listings, call.body({ id: idOf('listings') }).id), call);
    return {};
  });
  api.put('/listings/:id/list', access, publish);
  api.put('/listings/:id/unlist', { ...access, action: 'delete' }, withdraw);

  api.get('/landlord/listings/filter', access, (call) => {
    const { enable_receive_online: online, search = '', with_unlisted } = call.query;
    // A query holds text, so '1' and 'true' mean yes, and anything else means no.
    const isYes = (asked: unknown) => ['1', 'true'].includes(String(asked));
    const offered = isYes(with_unlisted) ? [ListingStatus.Listed, ListingStatus.Unlisted] : [ListingStatus.Listed];
    const found = call.rows(listings).filter(({ status, enable_receive_online }) => {
      // Without enable_receive_online in the query both kinds are offered; '0' asks for those that
      // don't take applications online.
      return offered.includes(status) && (online === undefined || enable_receive_online === isYes(online));
    });
    const options = found.map((listing) => {
      return { key: listing.id, value: homeOf(listing, call.store) };
    });
    // Searched before it is cut into pages, so matches further down the list are found too. Both
    // sides go through toPlain, to be compared in the same form.
    return { list: call.page(options.filter(({ value }) => toPlain(value).includes(toPlain(String(search))))).list };
  });
});
