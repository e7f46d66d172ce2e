import { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { PublicationRecord } from '../api/publication';

export const publicationFilter = new ListFilter<PublicationRecord>(
  {
    date: { label: $localize`Date`, range: 'date' },
    property_id: { label: $localize`Property` },
    author_id: { label: $localize`Author name` },
  },
  { searchKey: 'q' },
);

/** Tenants have a few, and only search. */
export const tenantPublicationFilter = new ListFilter<PublicationRecord>({}, { searchKey: 'q' });

/** Of the page: which post is open. */
export const publicationAddress = (filter: ListFilter<PublicationRecord>) => ({
  url: `${filter.url}&post_id`,
  params: { ...filter.params, post_id: { dynamic: true } },
});
