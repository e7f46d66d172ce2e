import { paymentMethodI18n } from '@app/features/accounting/transaction/api/payment-method-labels';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { paymentPayoutStatusI18n } from '@app/features/payments/api/payment-payout-labels';
import { paymentStatusI18n } from '@app/features/payments/api/payment-labels';
import { ReportGenerateOptionalColumn as Optional, ReportGroupByType } from '@app/features/reports/api/report-filters';
import { ReportType } from '@app/features/reports/api/report-type';
import { hasFailed, paidBy, paymentsOf } from '../accounting/figures';
import { statusOf } from '../accounting/payments';
import type { PaymentRow, TransactionRow } from '../accounting/rows';
import { isOwed } from '../accounting/statistics';
import { wentOnline } from '../accounting/transaction-rules';
import { transactions } from '../accounting/transactions';
import { historyOf } from '../merchant-accounts/payout-history';
import { payoutOf } from '../merchant-accounts/payout-rows';
import { generatedReport } from './generated.part';
import { type InvoiceLine, accountOf, day, isWithin, partyOf, pick, propertyOf, unitOf } from './invoice-lines';

interface OnlineLine extends InvoiceLine {
  readonly payment: PaymentRow;
}

const methodOf = ({ payment }: OnlineLine) => payment.method && paymentMethodI18n[payment.method];

/** Of a deposit, or of what a bank has taken back. */
const isReturn = ({ category, is_disputed }: TransactionRow): boolean => category === TransactionCategory.Refund || !!is_disputed;

/** What has come in online, and went back that way. Payments without money, since they have failed, are none. */
export const onlinePayments = generatedReport<OnlineLine>(ReportType.OnlinePayments, {
  values: ['date', 'property_id', 'unit_id', 'category_id', 'sub_category_id'],
  rows: ({ date }, call) =>
    call
      .rows(transactions)
      .filter((invoice) => invoice.accountId === call.me.accountId && !invoice.is_void && (isOwed(invoice) || isReturn(invoice)))
      .flatMap((invoice) => {
        const { account_id, client_ids, currency, lease_id, property_id, unit_id } = invoice;
        const about = { invoice, account_id, client_ids, currency, lease_id, property_id, unit_id };
        return paymentsOf(invoice, call.store)
          .filter((payment) => wentOnline(payment) && !hasFailed(payment) && isWithin(payment.date, date))
          .map((payment): OnlineLine => ({
            ...about,
            payment,
            date: payment.date,
            amount: isReturn(invoice) ? -payment.amount : paidBy([payment]),
          }));
      })
      .sort((one, other) => one.date.localeCompare(other.date) || one.payment.id - other.payment.id),
  columns: [
    day,
    { title: 'Invoice', value: ({ invoice }) => `#${invoice.id}` },
    { title: 'Category', value: (line, call) => accountOf(line, call)?.name },
    { title: 'Method', value: methodOf },
    { title: 'Status', value: ({ payment }, call) => paymentStatusI18n[statusOf(payment, call)] },
    {
      title: 'Payout',
      value: ({ payment }, call) => {
        const payout = historyOf(payment, call);
        return payout && (payout.amount < 0 ? 'Taken back' : paymentPayoutStatusI18n[payout.status]);
      },
    },
    {
      title: 'Fee',
      kind: 'money',
      isSummed: true,
      value: ({ amount, payment }, { store }) => (amount > 0 ? (payoutOf(payment.id, store)?.fee ?? 0) : 0),
    },
    { title: 'Amount', kind: 'money', isSummed: true, value: ({ amount }) => amount },
  ],
  optional: {
    [Optional.PayerPayee]: { value: partyOf },
    [Optional.Property]: { value: propertyOf },
    [Optional.Unit]: { value: unitOf },
    [Optional.Details]: { value: ({ payment }) => payment.details },
    [Optional.TransactionID]: { value: ({ payment }) => payment.online?.token },
  },
  groups: {
    ...pick(ReportGroupByType.PayerPayee, ReportGroupByType.Category, ReportGroupByType.Property),
    [ReportGroupByType.PaymentMethod]: methodOf,
  },
  each: 'property_id',
});
