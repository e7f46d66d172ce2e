/*
 * Describes the columns of the recurring table as plain data, each reading its value from a
 * series, and links each row to its view.
 */
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { RowTable } from '@app/ui/patterns/table/column';
import type { MaintenanceRecurring } from '../api/maintenance-recurring';
import { maintenanceRecurringEStatus, recurringRequestFrequencyI18n } from '../api/maintenance-recurring-labels';
import { MaintenanceRecurringRoute } from '../api/maintenance-route';

/** Series, each with its dates. */
export const maintenanceRecurringTable: RowTable<MaintenanceRecurring> = {
  columns: [
    { title: $localize`Status`, status: ({ meta }) => meta.status, options: maintenanceRecurringEStatus },
    {
      title: $localize`Request`,
      key: 'recurring-info',
      text: ({ title }) => title,
      // Series 12 in Oak House gives `#12 · Oak House`. If the name is empty, `filter(Boolean)`
      // removes it, so no separator is left hanging after the number.
      note: ({ id, property, unit }) => [`#${id}`, PropertyHelper.getName(property, unit?.name)].filter(Boolean).join(' · '),
      width: '2fr',
    },
    { title: $localize`Frequency`, text: ({ period }) => recurringRequestFrequencyI18n[period], card: 'note' },
    { title: $localize`Start date`, day: ({ start_date }) => start_date },
    { title: $localize`Posted until`, day: ({ last_date }) => last_date, card: 'none' },
    { title: $localize`End date`, day: ({ end_date }) => end_date },
  ],
  // Goes by the same id that the note shows.
  link: ({ id }) => MaintenanceRecurringRoute.View(id),
};
