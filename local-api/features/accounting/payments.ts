import type { PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { goesWith, resource, staysWithout } from '../../core/feature';
import { oneOf } from '../../core/rules';
import type { Rows } from '../../core/store';
import { clients } from '../contacts/clients';
import { rowFiles } from '../files/row-files';
import { refundableOf } from './figures';
import { type PaymentRow, type TransactionRow, paymentTable } from './rows';
import { paymentRules } from './transaction-rules';
import { landlordOf, ofInvoice, section, transactions } from './transactions';

export const paymentFiles = rowFiles(paymentTable.type);

function statusOf(payment: PaymentRow, { store }: { store: Rows }): PaymentStatus {
  const left = refundableOf(payment, store);
  if (payment.is_refund || left === payment.amount) return PaymentStatus.Success;
  return left ? PaymentStatus.PartialRefunded : PaymentStatus.Refunded;
}

export const invoiceOf = ({ transaction_id }: PaymentRow, { store }: { store: Rows }): TransactionRow =>
  store.find(transactions, transaction_id)!;

export const payments = resource<PaymentRow, PaymentRecord>({
  type: 'transaction_payment',
  section,
  visible: ofInvoice,
  hidden: { refund_of: true },
  attributes: {
    currency: (payment, call) => invoiceOf(payment, call).currency,
    status: statusOf,
    refundable: (payment, { store }) => refundableOf(payment, store),
  },
  relations: {
    transaction: { of: 'transaction', one: 'transaction_id' },
    client: { of: 'userClient', one: 'client_id' },
    user: { of: 'user', made: landlordOf },
    files: paymentFiles.many('files'),
    rules: { of: 'transaction_payment_rules', attributes: paymentRules },
    bank_account: { of: 'bank_account', made: () => null },
  },
  filters: { transaction_id: oneOf(({ transaction_id }) => transaction_id), is_refund: oneOf(({ is_refund }) => is_refund) },
  sorts: { date: (payment) => payment.date },
});

export const paymentsOfTransaction = goesWith(transactions, payments, 'transaction_id');
export const refundsOfPayment = goesWith(payments, payments, 'refund_of');
export const paymentsOfClient = staysWithout(clients, payments, 'client_id');
