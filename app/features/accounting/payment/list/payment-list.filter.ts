import { paymentPayoutStatusI18n } from '@app/features/payments/api/payment-payout-labels';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { reconciliationStatusI18n } from '@app/features/reconciliation/api/reconciliation-labels';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import type { PaymentRecord } from '../../transaction/api/payment';
import type { TransactionCategory } from '../../transaction/api/transaction-terms';
import { PaymentTabHelper } from './payment-tab';

class PaymentListFilter extends ListFilter<PaymentRecord> {
  /** Whatever categories an address names, they mean one of the tabs. */
  override read(key: string, value: unknown): unknown {
    if (key !== 'category' || !value) return super.read(key, value);
    const tab = PaymentTabHelper.getTabByCategories([value].flat() as TransactionCategory[]);
    return PaymentTabHelper.getCategoriesByTab(tab) ?? null;
  }
}

const fields = {
  date: { label: $localize`Date`, range: 'date' as const },
  property_id: { label: $localize`Property & Units`, isMultiple: true, dependentKeys: ['unit_id'] },
  unit_id: { isMultiple: true },
  client_id: { label: $localize`Contact` },
  account_id: { label: $localize`Category`, isAlwaysVisible: false },
  payout_history_status: {
    label: $localize`Payout`,
    isMultiple: true,
    isAlwaysVisible: false,
    options: Object.values(PaymentPayoutStatus).map((key) => ({ key, value: paymentPayoutStatusI18n[key] })),
  },
  amount: { label: $localize`Amount`, range: 'amount' as const, isAlwaysVisible: false },
};

export const paymentListFilter = new PaymentListFilter(fields, { addressKeys: ['category'] });

/** For those whose banks are compared with the ledger. */
export const reconciledPaymentListFilter = new PaymentListFilter(
  {
    ...fields,
    reconciliation_status: { label: $localize`Reconciliation`, isAlwaysVisible: false, options: transMapper(reconciliationStatusI18n) },
    bank_account_id: { label: $localize`Bank account`, isAlwaysVisible: false },
  },
  { addressKeys: ['category'] },
);
