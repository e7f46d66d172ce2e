/*
 * Tells renters and landlords what is new about homes and wishes. Some of it reacts to rows that a
 * piece of work has changed, the rest is gathered once a day. The two meet in a table of listing
 * updates: a change only notes its time there, and the daily news for renters reads it later. A
 * second table remembers which renters an account has been told of, so that they are new to it
 * only once.
 */
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import { goesWith, table } from '../../core/feature';
import type { Row } from '../../core/store';
import { MILLISECONDS_PER_DAY, toServerTime } from '../../core/time';
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { applicationInvitations } from '../applications/invitations';
import { changesOf } from '../feed/changes';
import { dailyNews } from '../feed/daily-news.part';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { listed } from '../feed/texts';
import { type ListingRow, listings } from '../listings/listings';
import { searchPreferences } from '../on-boarding/search-preferences';
import { fullAddress, homeOf, properties } from '../properties/properties';
import { listingBehind } from '../rentals/own-rentals';
import { favorites } from '../rentals/rental-routes';
import { publicUrlOf } from '../websites/site-address';
import { fits, homesOnMarket } from './fitting';
import { matchesFor } from './matches';

/**
 * The user is optional, as work can also be done without one. Then isOwn is false and nobody is
 * notified.
 */
export const savedWishes = feedNews((work: Work & Partial<Pick<Call, 'user'>>) => {
  for (const { now } of changesOf(work, searchPreferences)) {
    // A page that saves while somebody types saves often.
    const once = `preferences ${todayOf(now.userId, work)}`;
    // Staff who take down a profile change them, too.
    const isOwn = work.user?.id === now.userId;
    // The key holds the user's own day, so all saves of one day share it. A wish without an
    // address yet gives no notice.
    if (now.address && isOwn) work.notify(now.userId, FeedType.SearchPreferencesSaved, {}, { once });
  }
});

/** When a home that is offered last got another price, other terms or dates. */
const updates = table<Row & { listing_id: number; updated_at: string }>('listing_update');
export const updatesOfListing = goesWith(listings, updates, 'listing_id');

/**
 * One string for the six fields that count as news, so that values which are lists or objects are
 * compared by content. A change to any other field goes unnoticed by changedHomes.
 */
const termsOf = ({ available, deposit, lease_length, pets_allowed, price, terms }: ListingRow): string =>
  JSON.stringify([available, deposit, lease_length, pets_allowed, price, terms]);

export const changedHomes = feedNews((work) => {
  for (const { now, before } of changesOf(work, listings)) {
    // Only a home that was listed before and still is counts as updated. One that has just been
    // put on the market has another former status, or none; homesOfTheDay finds it by listed_at
    // instead. Listed at 1500 and now at 1450 passes, a draft listed at 1450 doesn't.
    if (now.status !== ListingStatus.Listed || before?.status !== now.status || termsOf(now) === termsOf(before)) continue;
    // One row for each listing: a later change moves its time, so a home that changed three times
    // in a day is still told once.
    const [known] = work.store.by(updates, 'listing_id', now.id);
    if (known) work.store.change(updates, known.id, { updated_at: work.now });
    else work.store.add(updates, { listing_id: now.id, updated_at: work.now });
  }
});

/** What is new since yesterday morning, for somebody who looks for a home. */
export const homesOfTheDay = dailyNews((call) => {
  const { me, store } = call;
  // The times are compared as text, which works because all of them are written in the same server
  // format.
  const since = toServerTime(call.time - MILLISECONDS_PER_DAY);
  const [wish] = store.by(searchPreferences, 'userId', me.id);
  // No account is passed, so homes of all landlords are looked through. A home without listed_at
  // is never new.
  const fitting = wish ? homesOnMarket(store).filter((home) => (home.listing.listed_at ?? '') >= since && fits(wish, home)) : [];
  const homes = fitting.map(({ listing }) => `${homeOf(listing, store)}, ${fullAddress(store.find(properties, listing.property_id)!)}`);
  if (fitting.length) call.notify(me.id, FeedType.ListingMatches, { count_new_matched: fitting.length }, { more: listed(homes) });

  // Favorites are kept under another id than updates are; listingBehind leads to the listing's
  // own.
  const liked = new Set(store.by(favorites, 'user_id', me.id).map(({ listing_id }) => listingBehind(listing_id)));
  // Invitations are found by email. Those that already carry a userId, or name no listing, turn
  // into an empty list and drop out.
  const invited = new Set(store.by(applicationInvitations, 'email', me.email).flatMap((each) => (!each.userId && each.listing_id) || []));
  for (const { listing_id, updated_at } of store.all(updates)) {
    // False when the update is too old, undefined when the listing is gone; the next line skips
    // both, and homes off the market with them.
    const listing = updated_at >= since && store.find(listings, listing_id);
    if (!listing || listing.status !== ListingStatus.Listed) continue;
    const listing_address = `${homeOf(listing, store)}, ${fullAddress(store.find(properties, listing.property_id)!)}`;
    const details = { home_id: listing_id, listing_address };
    // Invited goes before liked, so a home that is both gives one notice, not two.
    if (invited.has(listing_id)) call.notify(me.id, FeedType.InvitedListingUpdated, details);
    else if (liked.has(listing_id)) call.notify(me.id, FeedType.FavoriteListingUpdated, details);
  }
});

/** Renters who have begun to look for one of the landlord's homes since yesterday morning. */
export const rentersOfTheDay = dailyNews((call: Call) => {
  const { me, store } = call;
  const known = new Set(store.by(toldRenters, 'accountId', me.accountId).map(({ wish_id }) => wish_id));
  const found = matchesFor(call).filter(({ id }) => !known.has(id));
  // Noted before the early return and before any notice, and for the account, not the user: when a
  // colleague's news is made afterwards, the same renters are known already.
  for (const { id } of found) store.add(toldRenters, { accountId: me.accountId, wish_id: id });
  const [first] = found;
  if (!first) return;
  // There is a first listing, since findRenters leaves out wishes that fit none.
  const listing = store.find(listings, first.listing_ids[0])!;
  const whom = { accountId: me.accountId, section: 'leads' } as const;
  // Two renters may suit the same home; the set names it once.
  const homes = [...new Set(found.flatMap(({ listing_ids }) => listing_ids))].map((id) => homeOf(store.find(listings, id)!, store));
  // Several renters share one notice that lists the homes. A single one is told with the property
  // it concerns.
  if (found.length > 1) call.notify(whom, FeedType.PremiumLeadsMatches, {}, { more: listed(homes) });
  else {
    const about = { user_name: me.firstName, listing_name: homeOf(listing, store) };
    call.notify({ ...whom, property_id: listing.property_id }, FeedType.PremiumLeadFound, about);
  }
});

/** Each of a team is greeted by their own name. */
export const greetedReader = feedSubject('user_name', (_id, { me }, { type }) =>
  type === FeedType.PremiumLeadFound ? { user_name: me.firstName } : {},
);

/**
 * Stands below its use in rentersOfTheDay, which works because that callback runs only after the
 * module has loaded.
 */
const toldRenters = table<Row & { accountId: number; wish_id: number }>('told_listing_match');
export const toldRentersOfWish = goesWith(searchPreferences, toldRenters, 'wish_id');

/** The public page of a home that somebody else lists. */
export const homeSubject = feedSubject('home_id', (id, call) => {
  // If the listing is gone, undefined is returned instead of a link.
  const listing = call.store.find(listings, id);
  return listing && { url: publicUrlOf(call, listing) };
});
