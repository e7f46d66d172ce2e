/*
 * Describes the two filters of the task list. Both draw status, date and frequency from `fields`,
 * so a change there reaches both; the second adds property, unit and assignee.
 */
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { TaskRecord } from '../api/task';

/**
 * `as const` keeps `'date'` a literal instead of widening it to `string`, although the object is
 * declared apart from the filters.
 */
const fields = {
  is_resolved: {
    label: $localize`Status`,
    options: [
      { key: 0, value: $localize`Open` },
      { key: 1, value: $localize`Resolved` },
    ],
  },
  date: { label: $localize`Date`, range: 'date' },
  frequency_type: {
    label: $localize`Frequency`,
    options: transMapper(recurrenceFrequencyLabels),
    isMultiple: true,
    isAlwaysVisible: false,
  },
} as const;

/** Service pros have neither properties nor a team. */
export const professionalTaskListFilter = new ListFilter<TaskRecord>(fields);

/**
 * Names the shared fields one by one instead of spreading them, which puts the additional keys
 * between `date` and `frequency_type`.
 */
export const taskListFilter = new ListFilter<TaskRecord>({
  is_resolved: fields.is_resolved,
  date: fields.date,
  property_id: { label: $localize`Property`, isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { isMultiple: true },
  assignee_ids: { label: $localize`Assignee`, isMultiple: true },
  frequency_type: fields.frequency_type,
});
