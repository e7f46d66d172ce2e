/*
 * Defines two filters for the list of leads from one set of fields, the manager's having a
 * category on top.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { LeadRecord } from '../api/lead';
import { leadCategoryI18n, leadSourceI18n, leadStatusI18n, leadTypeI18n } from '../api/lead-labels';

const fields = {
  statuses: { label: $localize`Status`, options: transMapper(leadStatusI18n), isMultiple: true },
  listing_ids: { label: $localize`Listing`, isMultiple: true },
  sources: { label: $localize`Source`, options: transMapper(leadSourceI18n), isMultiple: true },
  type: { label: $localize`Type`, options: transMapper(leadTypeI18n) },
};

/**
 * Taken apart so that the category can go in the middle. Keys keep the order of insertion:
 * statuses, listing_ids, category, sources, type.
 */
const { statuses, listing_ids, ...others } = fields;

/** Owners are leads of those who manage homes for them. */
export const managerLeadListFilter = new ListFilter<LeadRecord>({
  statuses,
  listing_ids,
  category: { label: $localize`Category`, options: transMapper(leadCategoryI18n) },
  ...others,
});

export const leadListFilter = new ListFilter<LeadRecord>(fields);
