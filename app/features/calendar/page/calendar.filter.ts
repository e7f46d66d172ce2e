import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { CalendarEventFilterType, type CalendarEventRecord } from '../events/api/calendar-event';

const types: Record<CalendarEventFilterType, string> = {
  [CalendarEventFilterType.Todo]: $localize`Tasks`,
  [CalendarEventFilterType.MaintenanceReminder]: $localize`Maintenance due dates`,
  [CalendarEventFilterType.NoteReminder]: $localize`Notes`,
};

/** Links may name a colleague, a property or a unit too. The address also holds what is shown: `view` and `date`. */
export const calendarFilter = new ListFilter<CalendarEventRecord>(
  {
    type: { label: $localize`Event type`, options: transMapper(types), isMultiple: true },
    frequency_type: { label: $localize`Frequency`, options: transMapper(recurrenceFrequencyLabels), isMultiple: true },
    assignee_id: {},
    property_id: { dependentKeys: ['unit_id'] },
    unit_id: {},
  },
  { searchKey: '', addressKeys: ['view', 'date'] },
);
