/*
 * Lets landlords see, invite or ignore the renters who match their homes, and keeps both sides'
 * counters. Each request works out the matches anew, so a wish id in a path counts only while it
 * is among them. Inviting and ignoring both end in the same stored answer, which takes the renter
 * out of later matches. Before work lands, the accounts whose matches may have changed are told.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { LeadSource } from '@app/features/leads/api/lead-terms';
import { ListingMatchEvent } from '@app/features/listing-matches/api/listing-match-event';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { notFound } from '../../core/errors';
import { beforeLanding, counters, goesWith, routes } from '../../core/feature';
import { tellAccounts } from '../../core/tell-accounts';
import { userTable } from '../../core/user';
import { inviteLead } from '../leads/lead-routes';
import { makeOrExtendLead, personOf } from '../leads/making';
import { listings } from '../listings/listings';
import { searchPreferences } from '../on-boarding/search-preferences';
import { homeOf, properties, units } from '../properties/properties';
import { fits, homesOnMarket } from './fitting';
import { type MatchRow, answeredMatches, listingMatches, matchesFor } from './matches';

export const answersOfWish = goesWith(searchPreferences, answeredMatches, 'wish_id');

/** One that was answered meanwhile, or fits no longer, has gone. */
function matchOf(call: Call, wishId: unknown): MatchRow {
  // The id from the path is text, hence Number. Something that is no number becomes NaN, equals no
  // id, and ends in the same 404.
  const match = matchesFor(call).find(({ id }) => id === Number(wishId));
  if (!match) throw notFound('This renter no longer looks for one of your homes.');
  return match;
}

/**
 * Names no listing: one answer settles the renter for all homes of the account.
 */
const answer = (call: Call, { accountId, id: wish_id }: MatchRow) => call.store.add(answeredMatches, { accountId, wish_id });

/** They become a lead, from which the other homes can be offered. */
function invite(call: Call): void {
  const match = matchOf(call, call.asked.params['wishId']);
  const listing = call.row(listings, Number(call.asked.params['listingId']));
  // The listing may be the landlord's own and still not suit this renter: with matches for 11 and
  // 14, an invitation for 10 stops here, before a lead is made.
  if (!match.listing_ids.includes(listing.id)) throw notFound('This home no longer fits.');
  const renter = call.store.find(userTable, match.user_id)!;
  const found = { source: LeadSource.PremiumLeads, action: TimelineAction.FoundMatch, text: homeOf(listing, call.store) };
  const lead = makeOrExtendLead(call, { ...found, accountId: match.accountId, person: personOf(renter), listing_id: listing.id });
  inviteLead(call, lead, listing, renter.email);
  // From here on matchesFor leaves the renter out, so a second invitation, even for another
  // fitting home, is a 404.
  answer(call, match);
}

export const matchRoutes = routes((api) => {
  const section = 'leads';
  api.get('/premium_leads', { section }, (call) => listDocument(call, listingMatches, matchesFor(call)));
  api.post('/landlord/listings/:listingId/nestora/:wishId/invite', { section, action: 'create' }, invite);
  // The void keeps the stored answer from becoming the result of the handler.
  api.delete('/landlord/nestora/:wishId', { section }, (call) => void answer(call, matchOf(call, call.asked.params['wishId'])));
});

export const matchCounters = counters([searchPreferences, listings, units, properties, answeredMatches], {
  [CounterType.ListingMatches]: (call) => matchesFor(call).length,
});

/** What a renter finds by what they look for. */
export const homeCounters = counters([searchPreferences, listings, units, properties], {
  // Asks for is_enabled first, which spares going through the whole market when the wish is off. A
  // user without a wish gets 0.
  [CounterType.Nestora]: ({ me, store }) => {
    const [wish] = store.by(searchPreferences, 'userId', me.id);
    return wish?.is_enabled ? homesOnMarket(store).filter((home) => fits(wish, home)).length : 0;
  },
});

/** Landlords whose homes a renter has looked for, or looks for now. Of their own homes, and of what colleagues do, they hear anyway. */
export const toldMatches = beforeLanding((work) => {
  const wishes = work.changed(searchPreferences);
  const answered = work.changed(answeredMatches).map(({ accountId }) => accountId);
  if (!wishes.length && !answered.length) return;
  // Takes each wish as it is now and as it was. When a renter moves their search from Austin to
  // Chicago, landlords in Austin have to hear that they lost one. A new wish has no former version
  // and adds nothing for it.
  const versions = wishes.flatMap((wish) => [wish, work.former(searchPreferences, wish.id) ?? []].flat());
  const around = homesOnMarket(work.store).filter((home) => versions.some((wish) => fits(wish, home)));
  // The set tells an account once, however many of its homes or answers are concerned.
  tellAccounts(work, new Set([...answered, ...around.map(({ listing }) => listing.accountId)]), 'leads', ListingMatchEvent.Changed);
});
