import { ListingViewSource } from '@app/features/listings/api/listing-statistic';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { goesWith, seeds, table } from '../../core/feature';
import type { Call } from '../../core/call';
import type { Row } from '../../core/store';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { todayOf } from '../../core/user';
import { type ListingRow, listings } from './listings';

/** How often a home was looked at in one place, on one day. */
interface ListingViews extends Row {
  readonly listing_id: number;
  readonly place: ListingViewSource;
  readonly day: string;
  readonly count: number;
}

export const listingViews = table<ListingViews>('listing_views');

export const viewsOfListing = goesWith(listings, listingViews, 'listing_id');

/** Somebody has looked at it. The landlord's own people don't count. */
export function countView(call: Call, { accountId, id: listing_id }: ListingRow, place: ListingViewSource): void {
  const { store, user } = call;
  if (user?.accountId === accountId) return;
  const day = todayOf(accountId, call);
  const known = store.by(listingViews, 'listing_id', listing_id).find((views) => views.day === day && views.place === place);
  if (known) store.change(listingViews, known.id, { count: known.count + 1 });
  else store.add(listingViews, { listing_id, place, day, count: 1 });
}

/** Since each was listed, with more on some days than on others. The landlord's website has fewer visitors than the map of all homes. */
export const listingViewSeeds = seeds(listingViews, (seeded) =>
  seeded
    .all(listings)
    .filter(({ status }) => status !== ListingStatus.Draft)
    .flatMap(({ id: listing_id, created_at }) => {
      const days = Math.floor((Date.parse(seeded.time()) - Date.parse(created_at)) / MILLISECONDS_PER_DAY);
      return Array.from({ length: Math.min(days, 30) }, (_, ago) => [
        { listing_id, place: ListingViewSource.Map, day: seeded.day(-ago), count: 2 + ((listing_id * 7 + ago * 5) % 11) },
        { listing_id, place: ListingViewSource.Website, day: seeded.day(-ago), count: (listing_id * 3 + ago * 7) % 8 },
      ]).flat();
    })
    .map((row, index) => ({ id: index + 1, ...row })),
);
