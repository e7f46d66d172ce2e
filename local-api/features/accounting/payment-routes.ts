import { difference, toCents } from '@app/core/model/money';
import { UserRole } from '@app/core/user/user-role';
import { FORM_METHODS, isRequiredMethodDetails } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { itemDocument, listDocument } from '../../core/document';
import { Refusal, invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, choice, date, idOf, list, maybe, money, number, record, type Sent, whole } from '../../core/fields';
import { filesSent } from '../files/row-files';
import { refundPayment } from '../payment-provider/provider-payments';
import { demandBankFor } from '../reconciliation/banks';
import { paymentsAskedFor } from '../reconciliation/candidates';
import { creditedWith, figuresOf, leftOf, paidBy, paymentsOf } from './figures';
import { addPayment, bankSent, invoiceOf, methodFields, paymentFiles, payments, refundRefusal, withMethod } from './payments';
import type { PaymentRow, TransactionRow } from './rows';
import { demandAllowed, isOverpayable, paymentRules, transactionRules } from './transaction-rules';
import { section, transactions } from './transactions';

const changeable = { ...methodFields, date, amount: money, files: filesSent };
const fields = {
  ...changeable,
  transaction_id: idOf('transaction'),
  /** One whom the invoice names. */
  client_id: maybe(whole(1, Infinity)),
  bank_account_id: bankSent,
  /** What the form has shown as left to pay: somebody else may have recorded the same payment meanwhile. */
  balance: maybe(number(0, Infinity)),
};

const told = (call: Call, payment: PaymentRow) => call.record(payments, payment, ['files', 'rules']);

/** Holds what a tenant has paid beyond an invoice. */
const creditFor = (call: Call, transaction: TransactionRow, amount: number, day: string): TransactionRow =>
  call.store.add(transactions, {
    ...transaction,
    category: TransactionCategory.Credits,
    section: TransactionAccountSection.Credits,
    account_id: TransactionAccount.LiabilityCredits,
    amount,
    date: day,
    details: `Paid beyond invoice #${transaction.id}`,
    created_at: call.now,
    recurring_id: null,
    request_id: null,
    is_latefee: false,
    is_latefee_onetime: false,
  });

function pay(call: Call, { transaction_id, client_id, balance: shown, ...sent }: Sent<typeof fields>, place: string): PaymentRow[] {
  const transaction = call.row(transactions, transaction_id);
  const wrong = (field: string, message: string) => invalid({ [`${place}.${field}`]: message });
  demandAllowed(transactionRules.can_record_payment(transaction, call), `${place}.amount`);
  if (client_id && !transaction.client_ids.includes(client_id)) throw wrong('client_id', 'This invoice is not for this contact.');
  demandBankFor(sent.bank_account_id, transaction.currency, call.store, `${place}.bank_account_id`);
  const { balance } = figuresOf(transaction, call.store);
  if (shown != null && toCents(shown) !== toCents(balance)) {
    throw wrong('amount', `This invoice has changed meanwhile: ${balance.toFixed(2)} is left to pay.`);
  }
  const { accountId } = call.me;
  const values = {
    ...withMethod(sent),
    ...(client_id && { client_id }),
    ...(accountId !== transaction.accountId && { recorded_by: accountId }),
  };
  const more = difference(sent.amount, balance);
  if (more <= 0) return [addPayment(call, transaction, values)];
  if (!isOverpayable(transaction, call)) throw wrong('amount', `No more than ${balance.toFixed(2)} is left to pay.`);
  const credit = creditFor(call, transaction, more, sent.date);
  const paid = addPayment(call, transaction, { ...values, amount: balance });
  return [paid, addPayment(call, credit, { ...values, amount: more, beyond: paid.id })];
}

function create(call: Call) {
  const sent = call.body({ payments: list(record(fields)) });
  if (!sent.payments.length) throw invalid({ payments: 'Required field' });
  return sent.payments.flatMap((payment, index) => pay(call, payment, `payments.${index}`)).map((payment) => told(call, payment));
}

/** What came online stays as it came, and what a bank has confirmed keeps its day and amount. */
function demandUntouched(payment: PaymentRow, sent: Partial<PaymentRow>): void {
  const { online, is_reconciled, debited_from } = payment;
  const locked = [
    ...(online ? (['method', 'method_details'] as const) : []),
    ...(online || is_reconciled ? (['date', 'amount'] as const) : []),
    ...(debited_from ? (['amount'] as const) : []),
  ];
  const changed = locked.filter((key) => sent[key] !== undefined && sent[key] !== payment[key]);
  const reason = online
    ? 'This was set when the payment was made online.'
    : is_reconciled
      ? 'This payment is reconciled.'
      : 'This was held before. Delete the payment to hold it again.';
  if (changed.length) throw invalid(Object.fromEntries(changed.map((key) => [key, reason])));
}

function change(call: Call) {
  const payment = call.row(payments);
  demandAllowed(paymentRules.can_edit(payment, call));
  const method = payment.online ? [payment.method!] : FORM_METHODS;
  const { files, ...body } = call.body({ ...allOptional(changeable), method: maybe(choice(method)) });
  const sent = payment.online ? body : withMethod(body);
  demandUntouched(payment, sent);
  const { amount = payment.amount } = sent;
  const { store } = call;
  const transaction = invoiceOf(payment, call);
  const most = difference(figuresOf(transaction, store).balance, -payment.amount);
  const least = difference(payment.amount, leftOf(payment, store));
  if (amount > most) throw invalid({ amount: `No more than ${most.toFixed(2)} is left to pay.` });
  if (amount < least) throw invalid({ amount: `${least.toFixed(2)} of this payment was given back or spent.` });
  paymentFiles.keep(call, payment.id, { files });
  const changed = store.change(payments, payment.id, sent as Partial<PaymentRow>);
  followPayments(call, transaction);
  return told(call, changed);
}

/** A credit is as large as what was paid on it, a return as what went back: both go with it. */
function followPayments(call: Call, transaction: TransactionRow): void {
  if (![TransactionCategory.Credits, TransactionCategory.Refund].includes(transaction.category)) return;
  const amount = paidBy(paymentsOf(transaction, call.store).filter(({ is_refund }) => !is_refund));
  if (amount) call.store.change(transactions, transaction.id, { amount });
  else call.removeWhole(transactions, transaction.id);
}

function remove(call: Call): void {
  const payment = call.row(payments);
  demandAllowed(paymentRules.can_delete(payment, call));
  const removed = [payment, ...creditedWith(payment, call.store)];
  const changed = removed.map((each) => invoiceOf(each, call));
  removed.forEach(({ id }) => call.removeWhole(payments, id));
  changed.forEach((invoice) => followPayments(call, invoice));
}

function refund(call: Call) {
  const payment = call.row(payments);
  demandAllowed(paymentRules.can_refund(payment, call), 'amount');
  // What came online goes back the same way, or in another one where the provider can't.
  const refusal = refundRefusal(payment, call);
  const token = refusal ? undefined : payment.online?.token;
  const sent = call.body({ ...methodFields, method: maybe(choice(token ? [payment.method!] : FORM_METHODS)), amount: money });
  // Whoever names no way counts on the provider.
  if (refusal && sent.method === undefined) {
    throw new Refusal(422, { message: 'The payment provider can not give this back.', code: refusal });
  }
  const left = leftOf(payment, call.store);
  if (sent.amount > left) throw invalid({ amount: `No more than ${left.toFixed(2)} can be given back.` });
  if (token) refundPayment(call, token, toCents(sent.amount));
  const { method, method_details, client_id, online } = payment;
  const values = {
    ...(online && !token ? { method: null, method_details: null } : { method, method_details }),
    ...withMethod(sent),
    ...(token && { method }),
  };
  if (!token && isRequiredMethodDetails(values.method) && !values.method_details) throw invalid({ method_details: 'Required field' });
  const given = { ...values, client_id, date: call.today, is_refund: true, refund_of: payment.id };
  return told(call, addPayment(call, invoiceOf(payment, call), { ...given, files: undefined }));
}

const access = { section, action: 'edit' } as const;

export const paymentRoutes = routes((api) => {
  api.get('/transactions/payments', { section }, (call) => listDocument(call, payments, paymentsAskedFor(call)));
  api.get('/transactions/payments/:id', { section }, (call) => itemDocument(call, payments, call.row(payments)));
  for (const role of ['landlord', 'professional']) {
    api.post(`/${role}/transactions/payments`, access, create);
    for (const write of [api.put, api.patch]) write(`/${role}/transactions/payments/:id`, access, change);
    api.delete(`/${role}/transactions/payments/:id`, access, remove);
  }
  api.post('/common/transactions/payments/:id/refund', { ...access, roles: [UserRole.Landlord, UserRole.LandlordAdmin] }, refund);
});
