import type { PropertyRecord } from '@app/features/properties/api/property';
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const teamMemberFilter = new ListFilter({}, { searchKey: 'q' });

/** The members are there once the team is loaded. */
export const teamPropertyFilter = new ListFilter<PropertyRecord>(
  { user_id: { label: $localize`Team member`, isMultiple: true } },
  { searchKey: 'q' },
);
