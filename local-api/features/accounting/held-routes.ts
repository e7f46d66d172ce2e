import { difference, sum, toCents } from '@app/core/model/money';
import { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { PaymentMethod, isRequiredMethodDetails } from '@app/features/accounting/transaction/api/payment-method';
import type { LiabilityAccount } from '@app/features/accounting/transaction/api/liability-account';
import { TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCode } from '@app/features/accounting/transaction/api/transaction-code';
import { transactionReasonI18n } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { listDocument } from '../../core/document';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { anything, choice, date, idOf, list, maybe, money, number, optional, record, text, whole } from '../../core/fields';
import { filesSent } from '../files/row-files';
import { publishableKey } from '../payment-provider/provider';
import { returnPayments } from '../payment-provider/provider-payments';
import { customerSources, isBank } from '../payments/customer-sources';
import { demandBankFor } from '../reconciliation/banks';
import { accounts, findAccount } from './accounts';
import { figuresOf } from './figures';
import { type Held, heldIn, isDeposit, isLocked, isSpendableOn, offeredOf } from './held';
import { type PaymentValues, addPayment, bankSent, invoiceOf, methodFields, payments, refundRefusal } from './payments';
import { type TransactionRow, plainInvoice } from './rows';
import { demandAllowed, transactionRules } from './transaction-rules';
import { section, transactions } from './transactions';

/** As far as this member of the team may see it. */
const seen = (held: readonly Held[], call: Call) => held.filter(({ invoice }) => call.sees(transactions, invoice));

/** The oldest first. */
function listHeld(call: Call) {
  const { lease_id, client_id } = call.filter;
  const invoices = lease_id
    ? call.rowsBy(transactions, 'lease_id', Number(lease_id))
    : client_id
      ? call.rowsBy(transactions, 'client_ids', Number(client_id))
      : call.rows(transactions);
  const held = heldIn(invoices, call.store).filter(({ invoice }) => !isLocked(invoice, call));
  return listDocument(
    call,
    payments,
    held.map(({ payment }) => payment),
  );
}

/** One entry for each account and currency: all, or what may pay a certain invoice. */
function listAccounts(call: Call): { list: LiabilityAccount[] } {
  const lease = call.query['lease_id'] ? Number(call.query['lease_id']) : undefined;
  const onlyDeposits = call.query['only_deposits'] === '1';
  const paid = call.query['transaction_id'] ? call.row(transactions, Number(call.query['transaction_id'])) : undefined;
  const held = seen(offeredOf(Number(call.query['client_id']), call), call).filter(
    (each) =>
      (!lease || each.invoice.lease_id === lease) && (!onlyDeposits || isDeposit(each.invoice)) && (!paid || isSpendableOn(paid, each)),
  );
  const found = new Map<string, LiabilityAccount>();
  for (const { invoice, balance: more } of held) {
    const { account_id, currency } = invoice;
    const key = `${account_id}|${currency}`;
    const { name } = call.store.find(accounts, account_id)!;
    found.set(key, { id: account_id, name, currency, balance: sum([found.get(key)?.balance, more]), is_deposit: isDeposit(invoice) });
  }
  return { list: [...found.values()].sort((one, other) => one.name.localeCompare(other.name)) };
}

/** What a page has shown as held or as left to pay: the same may have been spent or paid in another window meanwhile. */
const balance = maybe(number(0, Infinity));

const item = {
  transaction_id: idOf('transaction'),
  account_id: idOf('transaction_account'),
  currency: text(3, 3),
  amount: money,
  balance,
};
/** Whoever keeps the books alone sees neither contacts nor leases. Both are compared with what the invoices say. */
const id = whole(1, Infinity);
const details = maybe(text(200, 0));

const isOutdated = (shown: number | null | undefined, amount: number, now: number): boolean =>
  amount > now || (shown != null && difference(shown, now) !== 0);

/** Pays invoices with held money: all of them, or none. */
function transfer(call: Call): void {
  const { client_id, items, ...more } = call.body({
    details: methodFields.details,
    date,
    client_id: id,
    files: filesSent,
    items: list(record(item)),
  });
  if (!items.length) throw invalid({ items: 'Required field' });
  const errors: Record<string, string> = {};
  for (const { transaction_id, account_id, currency, amount, balance: shown } of items) {
    const field = `payment_amount_${transaction_id}`;
    const invoice = call.row(transactions, transaction_id);
    demandAllowed(transactionRules.can_record_payment(invoice, call), field);
    const { balance: open } = figuresOf(invoice, call.store);
    const offered = seen(offeredOf(client_id, call), call).filter(
      (held) => held.invoice.account_id === account_id && held.invoice.currency === currency && isSpendableOn(invoice, held),
    );
    const most = sum(offered.map((held) => held.balance));
    if (!invoice.client_ids.includes(client_id)) errors[field] = 'This invoice is not for this contact.';
    else if (isOutdated(shown, amount, open)) errors[field] = `${open.toFixed(2)} is left to pay by now.`;
    else if (amount > most) errors[field] = `No more than ${most.toFixed(2)} is held.`;
    else spend(call, invoice, offered, amount, { ...more, client_id });
  }
  if (Object.keys(errors).length) throw invalid(errors);
}

/** The oldest money first: each payment names where it comes from. */
function spend(call: Call, invoice: TransactionRow, offered: readonly Held[], amount: number, more: PaymentValues): void {
  let left = amount;
  for (const { payment, balance: held } of offered) {
    if (!left) return;
    const taken = Math.min(left, held);
    addPayment(call, invoice, { ...more, amount: taken, debited_from: payment.id });
    left = difference(left, taken);
  }
}

/** The bank account of the landlord that pays for it. */
const debited = record({ source_id: id });

/** Whoever has paid gets the money the way it came, and a bank account of the landlord is debited. */
function sendBack(call: Call, sources: readonly { id: number; amount: number; params?: { source_id: number } | null }[]): void {
  call.demand('payments', 'edit');
  const { me, store } = call;
  const bank = store.find(customerSources, sources[0]!.params?.source_id);
  if (bank?.userId !== me.accountId || !isBank(bank)) throw invalid({ source_id: 'Choose a bank account.' });
  if (bank.setup.status !== PaymentIntentStatus.Succeeded) throw invalid({ source_id: 'This bank account has not been verified yet.' });
  returnPayments(call, {
    key: publishableKey(me.organization),
    customer: me.accountId,
    method: bank.method,
    amount: toCents(sum(sources.map(({ amount }) => amount))),
    currency: 'USD',
    refunds: sources.map(({ id: paid, amount }) => ({ token: store.find(payments, paid)!.online!.token!, amount: toCents(amount) })),
  });
}

/** Gives deposits back to whoever has paid them. */
function returnDeposit(call: Call) {
  const {
    sources,
    client_id,
    item_id = null,
    account_id,
    amount,
    status,
    ...more
  } = call.body({
    ...methodFields,
    date,
    /** What is still to be paid goes back online, the way it came. */
    status: choice([TransactionStatus.Paid, TransactionStatus.Unpaid]),
    client_id: id,
    item_id: maybe(id),
    account_id: idOf('transaction_account'),
    amount: money,
    sources: list(record({ id: idOf('transaction_payment'), amount: money, balance, params: maybe(debited) })),
  });
  const isOnline = status === TransactionStatus.Unpaid;
  if (!sources.length) throw invalid({ sources: 'Required field' });
  if (isRequiredMethodDetails(more.method) && !more.method_details) throw invalid({ method_details: 'Required field' });
  const offered = seen(offeredOf(client_id, call), call).filter(({ invoice }) => isDeposit(invoice) && invoice.account_id === account_id);
  const chosen = sources.map((each) => offered.find(({ payment }) => payment.id === each.id));
  const [first] = chosen;
  const errors: Record<string, string> = {};
  chosen.forEach((held, index) => {
    const { amount: returned, balance: shown } = sources[index]!;
    const now = held && chosen.indexOf(held) === index ? held.balance : 0;
    const field = `sources.${index}.amount`;
    const invoice = invoiceOf(call.row(payments, sources[index]!.id), call);
    if (isLocked(invoice, call)) errors[field] = transactionReasonI18n[TransactionCode.LeaseEnded];
    else if (isOutdated(shown, returned, now)) errors[field] = `${now.toFixed(2)} is held by now.`;
    else if (held!.invoice.lease_id !== item_id) errors[field] = 'This belongs to another lease, and goes back separately.';
    else if (held!.invoice.currency !== first?.invoice.currency) errors[field] = 'Another currency goes back separately.';
    else if (isOnline && (!held!.payment.online?.token || refundRefusal(held!.payment, call)))
      errors[field] = 'This can not go back online, only be marked as paid.';
  });
  if (Object.keys(errors).length) throw invalid(errors);
  if (sum(sources.map((each) => each.amount)) !== amount) throw invalid({ amount: 'This must be the sum of what goes back.' });

  const { property_id, unit_id, lease_id, currency, accountId } = first!.invoice;
  const made = call.store.add(transactions, {
    ...plainInvoice,
    property_id,
    unit_id,
    lease_id,
    currency,
    accountId,
    account_id,
    amount,
    section: Section.ReturnDeposit,
    category: TransactionCategory.Refund,
    client_ids: [client_id],
    date: more.date,
    details: more.details ?? null,
    created_at: call.now,
  });
  if (isOnline) sendBack(call, sources);
  for (const { id: debited_from, amount: returned } of sources) {
    const { method, method_details, online } = call.store.find(payments, debited_from)!;
    const way = isOnline && { method, method_details, online: { gateway: online!.gateway, status: PaymentStatus.Success } };
    addPayment(call, made, { ...more, ...way, client_id, amount: returned, debited_from });
  }
  return [call.record(transactions, made, ['meta', 'account', 'client'])];
}

/** What the form of invoices sends. */
const creditFields = {
  section: choice([Section.Credits]),
  category: choice([TransactionCategory.Credits]),
  client: record({ id: idOf('userClient') }),
  currency: choice(Intl.supportedValuesOf('currency')),
  item_category: maybe(anything),
  transactions: list(record({ account_id: idOf('transaction_account'), date, amount: money, details, currency: optional(anything) })),
  payments: optional(list(record({ ...methodFields, date, details, files: filesSent, bank_account_id: bankSent }))),
};

/** Held at once, since a credit records what was received. */
function addCredits(call: Call) {
  const { section: madeBy, category, client, currency, transactions: entries, payments: paid = [] } = call.body(creditFields);
  if (!entries.length) throw invalid({ transactions: 'Required field' });
  return entries.map(({ currency: _currency, ...entry }, index) => {
    if (!findAccount(call, entry.account_id, madeBy)) {
      throw invalid({ [`transactions.${index}.account_id`]: 'Choose one of the offered values.' });
    }
    const made = call.store.add(transactions, {
      ...plainInvoice,
      ...entry,
      category,
      currency,
      section: madeBy,
      accountId: call.me.accountId,
      client_ids: [client.id],
      property_id: null,
      unit_id: null,
      lease_id: null,
      created_at: call.now,
    });
    const { method, method_details = null, files, bank_account_id } = paid[index] ?? {};
    const { date: day, amount } = entry;
    demandBankFor(bank_account_id, currency, call.store, `payments.${index}.bank_account_id`);
    addPayment(call, made, { date: day, amount, method: method ?? PaymentMethod.Other, method_details, files, bank_account_id });
    return call.record(transactions, made, ['meta', 'account', 'client']);
  });
}

const path = '/landlord/transactions';
const edit = { section, action: 'edit' } as const;

export const heldRoutes = routes((api) => {
  api.get('/transactions/payments/liability', { section }, listHeld);
  api.get(`${path}/accounts/liability`, { section }, listAccounts);
  api.post(`${path}/account_transfer`, edit, transfer);
  api.post(`${path}/deposit/return`, edit, returnDeposit);
  api.post(`${path}/credits`, { section }, addCredits);
});
