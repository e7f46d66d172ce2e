/*
 * Defines which filters the transaction lists offer, in three sets that share their common fields.
 * The set for lists with tabs also reads `category` from the address and widens it to the
 * categories of a whole tab, while the other two are plain filters.
 */
import type { ApiRecord } from '@app/core/http/api-record';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { TransactionRecord } from '../api/transaction';
import { transactionFilterStatusI18n, transactionScheduleI18n } from '../api/transaction-labels';
import { TransactionTabHelper } from '../api/transaction-tab';
import type { TransactionCategory } from '../api/transaction-terms';

/** Of a list with `<transaction-tabs>`. */
export class TabbedListFilter<R extends ApiRecord> extends ListFilter<R> {
  /** Whatever categories an address names, they mean one of the tabs. */
  override read(key: string, value: unknown): unknown {
    // Other keys, and an empty category, are read as in any list.
    if (key !== 'category' || !value) return super.read(key, value);
    // An address may give one category or several; wrapping and flattening makes a list of both.
    const tab = TransactionTabHelper.getTabByCategories([value].flat() as TransactionCategory[]);
    // A tab that has no categories of its own gives null, not undefined.
    return TransactionTabHelper.getCategoriesByTab(tab) ?? null;
  }
}

const common = {
  date: { label: $localize`Date`, range: 'date' as const },
  status: { label: $localize`Transaction status`, options: transMapper(transactionFilterStatusI18n) },
  schedule: { label: $localize`Transaction schedule`, options: transMapper(transactionScheduleI18n) },
  // Other pages link here with it.
  account_id: {},
};

export const transactionListFilter = new TabbedListFilter<TransactionRecord>(
  {
    ...common,
    property_id: { label: $localize`Property`, isAlwaysVisible: false, dependentKeys: ['unit_id'] },
    unit_id: {},
    client_id: { label: $localize`Contact`, isAlwaysVisible: false },
    op_type: {},
  },
  { addressKeys: ['category'] },
);

/**
 * Takes just two of the common fields, so neither schedule nor account can narrow this list.
 */
export const professionalTransactionListFilter = new ListFilter<TransactionRecord>({ date: common.date, status: common.status });
export const tenantTransactionListFilter = new ListFilter<TransactionRecord>({ ...common, property_id: {} });
