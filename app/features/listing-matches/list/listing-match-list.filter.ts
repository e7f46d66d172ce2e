/*
 * Defines the list's single filter, which accepts several listings at once.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { ListingMatchRecord } from '../api/listing-match';

export const listingMatchListFilter = new ListFilter<ListingMatchRecord>({
  listing_ids: { label: $localize`Listing`, isMultiple: true },
});
