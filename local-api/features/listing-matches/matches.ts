/*
 * Works out which renters suit a landlord's homes and describes how such a match is shown. Matches
 * are not stored: they are put together for each call from wishes and listings, less those the
 * account has answered. The resource then looks up the wish and the user again by the ids in the
 * match, and gives out only part of them. Whatever lists, counts or answers matches should start
 * from matchesFor, as the checks on who may see them are made there.
 */
import type { ListingMatchRecord } from '@app/features/listing-matches/api/listing-match';
import type { Call } from '../../core/call';
import { resource, table } from '../../core/feature';
import { containing } from '../../core/rules';
import type { Row } from '../../core/store';
import { fullName, userTable } from '../../core/user';
import { listings } from '../listings/listings';
import { type SearchPreferences, publicProfileUrl, searchPreferences } from '../on-boarding/search-preferences';
import { fullAddress, homeOf, properties } from '../properties/properties';
import { findRenters, homesOnMarket } from './fitting';

/** A renter and the landlord's homes that suit them. It has the id of the renter's wish, and is found anew each time. */
export interface MatchRow extends Row {
  readonly accountId: number;
  readonly user_id: number;
  /**
   * Has at least one id, as a wish without fitting homes makes no match.
   */
  readonly listing_ids: readonly number[];
}

/** A landlord has invited or ignored them: they don't come back. */
interface AnsweredMatch extends Row {
  readonly accountId: number;
  readonly wish_id: number;
}

export const answeredMatches = table<AnsweredMatch>('answered_listing_match');

/**
 * The id of a match is the id of the wish, so the wish is found by it directly. The renter's own
 * id is in user_id.
 */
const wishOf = ({ id }: MatchRow, { store }: Call): SearchPreferences => store.find(searchPreferences, id)!;
const nameOf = ({ user_id }: MatchRow, { store }: Call): string => fullName(store.find(userTable, user_id)!);

export const listingMatches = resource<MatchRow, ListingMatchRecord>({
  type: 'listing_match',
  section: 'leads',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { user_id: true, listing_ids: true },
  relations: {
    nestora: {
      of: 'nestora',
      made: (match, call) => {
        // The wish is copied field by field, so its address and price limits stay behind. A field
        // added to wishes isn't shown until it is named here. Unset ones are given as null, not
        // left out.
        const { id, ...wish } = wishOf(match, call);
        return {
          id,
          min_bedrooms: wish.min_bedrooms ?? null,
          max_bedrooms: wish.max_bedrooms ?? null,
          min_bathrooms: wish.min_bathrooms ?? null,
          max_bathrooms: wish.max_bathrooms ?? null,
          pets_allowed: wish.pets_allowed ?? null,
        };
      },
      further: {
        user: {
          of: 'user',
          // How they can be reached is told once they are a lead.
          made: (match, call) => ({ id: match.user_id, name: nameOf(match, call), profile_url: publicProfileUrl(call, match.user_id) }),
          // Users have no pictures yet.
          further: { avatar: { of: 'avatar', made: () => null } },
        },
      },
    },
    listings: { of: 'listings', many: 'listing_ids' },
  },
  filters: {
    search: containing((match, call) => [
      nameOf(match, call),
      ...match.listing_ids.flatMap((id) => {
        // A home that the reader doesn't get to see adds no words, so a search can't find a renter
        // by it.
        const listing = call.seen(listings, id);
        return listing ? [homeOf(listing, call.store), fullAddress(call.store.find(properties, listing.property_id)!)] : [];
      }),
    ]),
    // One id or a list of them, as text or number: ['11', '14'] keeps renters who suit either
    // home.
    listing_ids: ({ listing_ids }, asked) => [asked].flat().some((id) => listing_ids.includes(Number(id))),
  },
  meta: { listed_count: (_found, { me, store }) => homesOnMarket(store, me.accountId).length },
});

/** Renters are shown to landlords alone of whom the service knows who they are. */
export function matchesFor(call: Call): MatchRow[] {
  const { me, store } = call;
  const { accountId } = me;
  // The user whose id is the account's own is looked up, so for team members the owner's
  // verification counts, not theirs.
  if (!call.may('leads', 'view') || !store.find(userTable, accountId)?.verified_at) return [];
  const answered = new Set(store.by(answeredMatches, 'accountId', accountId).map(({ wish_id }) => wish_id));
  // Narrowed before matching, so colleagues with different access can get different homes for the
  // same renter, or not see the renter at all.
  const homes = homesOnMarket(store, accountId).filter(({ listing }) => call.mayEnter(listings, listing));
  return [...findRenters(store, homes)].flatMap(([{ id, userId }, found]) =>
    answered.has(id) ? [] : { id, accountId, user_id: userId, listing_ids: found.map((listing) => listing.id) },
  );
}
