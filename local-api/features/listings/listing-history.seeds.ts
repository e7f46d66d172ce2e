/*
 * Makes up the timeline of the seeded listings from the state they are in: up to two changes of
 * status for a listing, numbered in one run from the first id of the range.
 */
import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { listingStatusI18n } from '@app/features/listings/api/listing-labels';
import { ListingStatus, UnlistedReason } from '@app/features/listings/api/listing-terms';
import { seeds } from '../../core/feature';
import { history } from '../timeline/history';
import { listings } from './listings';

const FIRST = 7000;

/** All have been listed once, but for drafts. */
export const listingHistorySeeds = seeds(history, [FIRST, FIRST + 199], (seeded) =>
  seeded
    .all(listings)
    .flatMap(({ id, accountId, expired_at, listed_at, status, unlisted_reason }) => {
      const isExpired = unlisted_reason === UnlistedReason.Expired;
      // The second move of an expired listing is dated to its expired_at and has no author. For
      // others it was a day ago, under the id of the account.
      const all = [
        { status: ListingStatus.Listed, created_at: listed_at!, author_id: accountId },
        { status, created_at: isExpired ? expired_at! : seeded.time(-1), author_id: isExpired ? null : accountId },
      ];
      // Drafts have no moves, listed ones just the first, the rest both.
      const moves = status === ListingStatus.Draft ? [] : status === ListingStatus.Listed ? all.slice(0, 1) : all;
      return moves.map(({ status: text, ...move }) => ({ ...move, accountId, entity_id: id, text: listingStatusI18n[text] }));
    })
    .map((row, index) => ({ ...row, id: FIRST + index, entity_type: EntityKind.Listing, action: TimelineAction.ChangedStatus })),
);
