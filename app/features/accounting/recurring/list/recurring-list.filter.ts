/*
 * Describes what the list of recurring invoices can be filtered by, and gives the routes their
 * address and parameters.
 */
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { TabbedListFilter } from '../../transaction/list/transaction-list.filter';
import type { RecurringRecord } from '../api/recurring';
import { recurringStatusLabels } from '../api/recurring-labels';

/**
 * The unit is tied to the property it lies in. The category has no label here, as the tabs of the
 * list set it.
 */
export const recurringListFilter = new TabbedListFilter<RecurringRecord>(
  {
    status: { label: $localize`Status`, options: transMapper(recurringStatusLabels) },
    date: { label: $localize`Runs in`, range: 'date' },
    account_id: { label: $localize`Category`, isAlwaysVisible: false },
    property_id: { label: $localize`Property`, isAlwaysVisible: false, dependentKeys: ['unit_id'] },
    unit_id: {},
    client_id: { label: $localize`Contact`, isAlwaysVisible: false },
  },
  { addressKeys: ['category'] },
);
