/*
 * Defines what the payments can be filtered by, how each field is labelled and which ones aren't
 * in sight from the start. The page sizes are shared with the list of statement lines.
 */
import type { PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { reconciliationStatusI18n } from '../api/reconciliation-labels';
import { sizes } from '../review/statement.filter';

/**
 * Units have no label of their own, as the field of the property names both. The bank is a part
 * instead of a field, because the tabs stand for it.
 */
export const registryFilter = new ListFilter<PaymentRecord>(
  {
    date: { label: $localize`Date`, range: 'date' },
    property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
    unit_id: { isMultiple: true },
    client_id: { label: $localize`Contact` },
    account_id: { label: $localize`Category`, isAlwaysVisible: false },
    amount: { label: $localize`Amount`, range: 'amount', isAlwaysVisible: false },
    reconciliation_status: { label: $localize`Reconciliation`, isAlwaysVisible: false, options: transMapper(reconciliationStatusI18n) },
  },
  // Without a bank, it finds payments that are linked to none.
  { parts: { bank_account_id: {} }, sizes },
);
