import { sum } from '@app/core/model/money';
import { FORM_METHODS, PaymentMethod, isRequiredMethodDetails } from '@app/features/accounting/transaction/api/payment-method';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import type { OnlinePayment, PaymentRecord } from '@app/features/accounting/transaction/api/payment';
import { paymentMethodI18n } from '@app/features/accounting/transaction/api/payment-method-labels';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { RefundCode } from '@app/features/payments/api/refund-code';
import type { Call } from '../../core/call';
import { type FilterTest, goesWith, resource, staysWithout } from '../../core/feature';
import { choice, idOf, maybe, type Sent, text } from '../../core/fields';
import { between, containing, oneOf } from '../../core/rules';
import type { Rows } from '../../core/store';
import { merchants } from '../accounts/merchants';
import { clients } from '../contacts/clients';
import { isDisputed } from '../disputes/disputes';
import { type filesSent, rowFiles } from '../files/row-files';
import { debitedFor, isPaidOut, payoutOf } from '../merchant-accounts/payout-rows';
import { checkoutOf } from '../payments/checkout-rows';
import { isOpen } from '../reconciliation/banks';
import { bankTable } from '../reconciliation/rows';
import { accounts } from './accounts';
import { creditedWith, leftOf, refundableOf, refundsOf, takenFrom } from './figures';
import { isDeposit, isHolding, ownerOf } from './held';
import { mayCancel } from './online-rules';
import { type PaymentRow, type TransactionRow, paymentTable, plainPayment } from './rows';
import { paymentRules } from './transaction-rules';
import { closedClient, isPaidIn, landlordOf, ofInvoice, section, textsOf as textsOfInvoice, transactions } from './transactions';

export const paymentFiles = rowFiles(paymentTable.type);

export function statusOf(payment: PaymentRow, { store }: { store: Rows }): PaymentStatus {
  const { status = PaymentStatus.Success } = payment.online ?? {};
  if (status !== PaymentStatus.Success) return status;
  if (isDisputed(payment, store)) return PaymentStatus.Disputed;
  const left = refundableOf(payment, store);
  if (payment.is_refund || left === payment.amount) return PaymentStatus.Success;
  return left ? PaymentStatus.PartialRefunded : PaymentStatus.Refunded;
}

/** The days in which a bank takes a payment back. */
const MOST_DAYS = 170;

/** Why the provider can't give back what came online. */
export function refundRefusal({ accountId, date, id, method, online }: PaymentRow, call: Call): RefundCode | undefined {
  if (!online) return undefined;
  const { store } = call;
  // Nobody takes back by themselves what they have paid to others.
  if (online.payer_id === accountId && checkoutOf(online.token, store)?.receiverId !== accountId) return RefundCode.PaidToOthers;
  const isConnected = store.by(merchants, 'userId', accountId).some(({ gateway }) => gateway === online.gateway);
  if (online.is_entity_deleted || (online.token && !isConnected)) return RefundCode.AccountNotExists;
  const payout = payoutOf(id, store);
  if (payout && isPaidOut(payout) && !debitedFor(payout, store)) return RefundCode.AccountNotExists;
  const isOld = method === PaymentMethod.PaymentsACH && addDays(date, MOST_DAYS) < call.today;
  return isOld ? RefundCode.InitiationTimeLimit : undefined;
}

/** Only who has paid may stop it. */
function onlineOf(payment: PaymentRow, call: Call): OnlinePayment | null {
  if (!payment.online) return null;
  const { gateway, token, status_info, payer_id, is_entity_deleted } = payment.online;
  const can_cancel = payer_id === call.me.accountId && mayCancel(payment, call);
  const refund_refusal = refundRefusal(payment, call);
  return { gateway, token, status_info, is_entity_deleted, refund_refusal, status: statusOf(payment, call), can_cancel };
}

export const invoiceOf = ({ transaction_id }: PaymentRow, { store }: { store: Rows }): TransactionRow =>
  store.find(transactions, transaction_id)!;

/** What was given back is a refund. What a service pro has given back lowers the expense. */
export function categoryOf(payment: PaymentRow, call: Call): TransactionCategory {
  const { category } = invoiceOf(payment, call);
  return payment.is_refund && category !== TransactionCategory.Expense ? TransactionCategory.Refund : category;
}

/** A filter that asks the same of the invoice. */
const ofItsInvoice =
  (name: string): FilterTest<PaymentRow> =>
  (payment, asked, call, _name, filter) =>
    transactions.filters![name]!(invoiceOf(payment, call), asked, call, name, filter);

/** Where a search looks. */
const textsOf = (payment: PaymentRow, call: Call) => [
  ...textsOfInvoice({ ...invoiceOf(payment, call), amount: payment.amount }, call),
  payment.is_refund ? 'Refund' : null,
  payment.method && paymentMethodI18n[payment.method],
  payment.method_details,
  payment.details,
];

const accountOf = (payment: PaymentRow, call: Call): number | null => {
  const invoice = invoiceOf(payment, call);
  return isHolding(invoice) ? invoice.account_id : null;
};

const heldOf = (payment: PaymentRow, call: Call): number => (isHolding(invoiceOf(payment, call)) ? leftOf(payment, call.store) : 0);

function originOf({ debited_from }: PaymentRow, call: Call): { transaction_id: number; name: string } | null {
  const origin = call.store.find(paymentTable, debited_from);
  const { id, account_id } = origin ? invoiceOf(origin, call) : {};
  return id ? { transaction_id: id, name: call.store.find(accounts, account_id)!.name } : null;
}

/** Where held money went, as far as whoever asks may see it. */
const destinationsOf = (payment: PaymentRow, call: Call) =>
  takenFrom(payment, call.store).flatMap(({ id, transaction_id, date, amount }) => {
    const invoice = call.seen(transactions, transaction_id);
    if (!invoice) return [];
    const { name } = call.store.find(accounts, invoice.account_id)!;
    return { id, transaction_id, date, amount, name, is_return: invoice.category === TransactionCategory.Refund };
  });

function creditOf(payment: PaymentRow, { store }: Call): PaymentRecord['attributes']['credit'] {
  const [credit] = creditedWith(payment, store);
  return credit ? { transaction_id: credit.transaction_id, amount: credit.amount } : null;
}

/** Payers learn nothing of the bank to which their money goes. */
function bankOf({ accountId, bank_account_id }: PaymentRow, { me, store }: Call) {
  const bank = accountId === me.accountId && store.find(bankTable, bank_account_id);
  if (!bank) return null;
  const { id, name, last4, currency, bank_name, source_id } = bank;
  return { id, name, last4, currency, bank_name, source_id, is_open: isOpen(bank, store) };
}

export const payments = resource<PaymentRow, PaymentRecord>({
  type: 'transaction_payment',
  section,
  visible: ofInvoice,
  hidden: { refund_of: true, beyond: true, bank_account_id: true, recorded_by: true, spent: true },
  attributes: {
    currency: (payment, call) => invoiceOf(payment, call).currency,
    status: statusOf,
    online: onlineOf,
    refunded: (payment, { store }) => sum(refundsOf(payment, store).map(({ amount }) => amount)),
    refund_reason: (payment, { store }) =>
      refundsOf(payment, store)
        .flatMap(({ details }) => details || [])
        .join(', ') || null,
    refundable: (payment, { store }) => leftOf(payment, store),
    account_to_id: accountOf,
    debited_from: originOf,
    spent_on: destinationsOf,
    credit: creditOf,
  },
  relations: {
    meta: { of: 'transaction_payment_meta', attributes: { balance: heldOf } },
    transaction: { of: 'transaction', one: 'transaction_id' },
    client: { of: 'userClient', one: 'client_id', closed: closedClient },
    user: { of: 'user', made: landlordOf },
    files: paymentFiles.many('files'),
    rules: { of: 'transaction_payment_rules', attributes: paymentRules },
    bank_account: { of: 'bank_account', made: bankOf },
  },
  filters: {
    transaction_id: oneOf(({ transaction_id }) => transaction_id),
    is_refund: oneOf(({ is_refund }) => is_refund),
    client_id: (payment, asked, call) => ownerOf(payment, invoiceOf(payment, call)) === Number(asked),
    search: containing(textsOf),
    date: isPaidIn,
    amount: between(({ amount }) => amount),
    category: oneOf(categoryOf),
    property_id: ofItsInvoice('property_id'),
    unit_id: ofItsInvoice('unit_id'),
    account_id: ofItsInvoice('account_id'),
    with_child_accounts: () => true,
    currency: (payment, asked, call) => invoiceOf(payment, call).currency === asked,
    lease_id: (payment, asked, call) => invoiceOf(payment, call).lease_id === Number(asked),
    only_deposits: (payment, asked, call) => asked !== '1' || isDeposit(invoiceOf(payment, call)),
  },
  sorts: { date: ({ date }) => Date.parse(date), amount: ({ amount }) => amount, id: ({ id }) => id },
});

export const paymentsOfTransaction = goesWith(transactions, payments, 'transaction_id');
export const refundsOfPayment = goesWith(payments, payments, 'refund_of');
/** A renewal may hold it by now, when the old lease is deleted with the invoice. */
export const creditOfPayment = staysWithout(payments, payments, 'beyond');
/** What was paid of held money stays paid when that is deleted. */
export const paymentsOfHeld = staysWithout(payments, payments, 'debited_from');
export const paymentsOfClient = staysWithout(clients, payments, 'client_id');

export const methodFields = {
  details: maybe(text(150, 0)),
  method: maybe(choice(FORM_METHODS)),
  method_details: maybe(text(255, 0)),
};

/** The bank that has the money. */
export const bankSent = maybe(idOf('bank_account'));

/** Some methods have a number or the like. */
export const withMethod = <Values extends Sent<typeof methodFields>>(sent: Values): Values =>
  sent.method === undefined || isRequiredMethodDetails(sent.method) ? sent : { ...sent, method_details: null };

export type PaymentValues = Omit<Partial<PaymentRow>, 'amount'> & Pick<PaymentRow, 'date'> & Sent<{ files: typeof filesSent }>;

/** On an invoice, by the first contact whom it names. */
export function addPayment(call: Call, invoice: TransactionRow, { files, ...values }: PaymentValues & { amount: number }): PaymentRow {
  const payment = call.store.add(payments, {
    ...plainPayment,
    client_id: invoice.client_ids[0] ?? null,
    accountId: invoice.accountId,
    transaction_id: invoice.id,
    ...values,
  });
  paymentFiles.keep(call, payment.id, { files });
  return payment;
}
