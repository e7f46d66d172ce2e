import { sum } from '@app/core/model/money';
import { TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import type { TransactionCode } from '@app/features/accounting/transaction/api/transaction-code';
import { transactionReasonI18n } from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionRemoveOption } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { allOptional, date, idOf, list, maybe, money, text, whole } from '../../core/fields';
import { isAskedFor } from '../leases/asked-invoices';
import { figuresOf, paymentsOf } from './figures';
import type { DiscountRow, TransactionRow } from './rows';
import { GENERAL, OF_PROPERTY, demandAccount, details, entryFields, told } from './new-invoices';
import { demandAllowed, discountRules, transactionRules } from './transaction-rules';
import { discounts, section, transactionFiles, transactions } from './transactions';

/** Each kind of invoice has an address of its own. */
function change(call: Call, isMeant: (madeBy: Section) => boolean) {
  const row = call.row(transactions);
  if (!isMeant(row.section)) throw notFound();
  demandAllowed(transactionRules.can_edit(row, call));
  const { files, ...sent } = call.body(allOptional(entryFields));
  const { store } = call;
  if (sent.is_public !== undefined && row.accountId !== call.me.accountId) throw invalid({ is_public: 'The landlord decides on this.' });
  if (sent.account_id && sent.account_id !== row.account_id) demandAccount(call, sent.account_id, row.section, 'account_id');
  if (
    sent.date &&
    sent.date !== row.date &&
    call.related(transactions, row, 'recurring').some((each) => 'is_system' in each && each.is_system)
  ) {
    throw invalid({ date: 'The recurring invoice sets this date.' });
  }
  const { paid, settled } = figuresOf(row, store);
  if (sent.amount && sent.amount < settled) throw invalid({ amount: `${settled.toFixed(2)} is paid or discounted already.` });
  // Whoever has paid can neither change nor void it.
  if (row.billed_by && paid && (sent.amount ?? 0) > row.amount) {
    throw invalid({ amount: 'Some of this invoice is paid already. Please write a new one for what is added.' });
  }
  transactionFiles.keep(call, row.id, { files });
  return told(call, store.change(transactions, row.id, sent as Partial<TransactionRow>));
}

/** All that were asked for, or none. */
function remove(call: Call): void {
  const row = call.row(transactions);
  demandAllowed(transactionRules.can_delete(row, call));
  const { option } = { option: call.query['option'] ?? TransactionRemoveOption.This };
  if (!Object.values<unknown>(TransactionRemoveOption).includes(option)) throw invalid({ option: 'Choose one of the offered values.' });
  const isMeant = ({ id, date: due }: TransactionRow): boolean =>
    id === row.id || option === TransactionRemoveOption.All || (option === TransactionRemoveOption.Future && due >= row.date);
  const meant = row.recurring_id ? call.rowsBy(transactions, 'recurring_id', row.recurring_id).filter(isMeant) : [row];
  if (meant.some((each) => paymentsOf(each, call.store).length)) {
    throw invalid({ option: 'Some of these invoices have payments, and can only be voided. Nothing was deleted.' });
  }
  meant.forEach(({ id }) => call.removeWhole(transactions, id));
}

/** Those that can go do, and each of the others says why it stays. */
function removeSeveral(call: Call): { results: { id: number; error?: string }[] } {
  const { transaction_ids } = call.body({ transaction_ids: list(whole(1, Infinity)) });
  const results = [...new Set(transaction_ids)].map((id) => {
    const row = call.seen(transactions, id);
    // Another window may have deleted one of them.
    if (!row) return { id, error: 'One that was chosen is not there any more.' };
    const { allowed, code } = transactionRules.can_delete(row, call);
    if (!allowed) return { id, error: transactionReasonI18n[code as TransactionCode] ?? 'You can not delete this invoice.' };
    call.removeWhole(transactions, id);
    return { id };
  });
  return { results };
}

function makeVoid(call: Call) {
  const row = call.row(transactions);
  demandAllowed(transactionRules.can_void(row, call));
  const { void_reason = null } = call.body({ void_reason: maybe(text(255, 0)) });
  return told(call, call.store.change(transactions, row.id, { is_void: true, void_reason }));
}

function restore(call: Call) {
  const row = call.row(transactions);
  if (!row.is_void) throw invalid({}, 'This invoice is not void.');
  demandAllowed(transactionRules.can_unvoid(row, call));
  // With `false`, the landlord asks for it whatever the lease says.
  const asks_nothing = isAskedFor(row, call.store) && row.asks_nothing;
  return told(call, call.store.change(transactions, row.id, { is_void: false, void_reason: null, asks_nothing }));
}

const discountFields = { date, amount: money, details };

/** No more than is left to pay; `own` is what the discount takes off already. */
function demandLeft({ store }: Call, transaction: TransactionRow, amount: number, own = 0): void {
  const left = sum([figuresOf(transaction, store).balance, own]);
  if (amount > left) throw invalid({ amount: `No more than ${left.toFixed(2)} is left to pay.` });
}

function addDiscount(call: Call) {
  const { transaction_id, ...sent } = call.body({ ...discountFields, transaction_id: idOf('transaction') });
  const transaction = call.row(transactions, transaction_id);
  demandAllowed(transactionRules.can_add_discount(transaction, call), 'amount');
  demandLeft(call, transaction, sent.amount);
  const { accountId } = transaction;
  const discount = { details: null, ...sent, transaction_id, accountId };
  return call.record(discounts, call.store.add(discounts, discount), ['rules']);
}

function changeDiscount(call: Call) {
  const discount = call.row(discounts);
  demandAllowed(discountRules.can_edit(discount, call));
  const sent = call.body(allOptional(discountFields));
  if (sent.amount) demandLeft(call, call.row(transactions, discount.transaction_id), sent.amount, discount.amount);
  return call.record(discounts, call.store.change(discounts, discount.id, sent as Partial<DiscountRow>), ['rules']);
}

function removeDiscount(call: Call): void {
  const discount = call.row(discounts);
  demandAllowed(discountRules.can_delete(discount, call));
  call.removeWhole(discounts, discount.id);
}

const path = '/landlord/transactions';
const edit = { section, action: 'edit' } as const;
const isGeneral = (madeBy: Section): boolean => GENERAL.includes(madeBy);
const isFee = (madeBy: Section): boolean => madeBy === Section.ManagementFees;

export const transactionRoutes = routes((api) => {
  api.resource('/transactions', transactions);
  api.put(`${path}/:id`, edit, (call) => change(call, (madeBy) => !isGeneral(madeBy) && !isFee(madeBy)));
  api.put('/professional/transactions/:id', edit, (call) => change(call, (madeBy) => OF_PROPERTY.includes(madeBy)));
  api.put(`${path}/general/:id`, edit, (call) => change(call, isGeneral));
  api.put(`${path}/management_fee/:id`, edit, (call) => change(call, isFee));
  api.put(`${path}/delete`, { section, action: 'delete' }, removeSeveral);
  for (const role of ['landlord', 'admin', 'professional']) api.delete(`/${role}/transactions/:id`, { section }, remove);
  for (const role of ['landlord', 'professional']) {
    api.post(`/${role}/transactions/:id/void`, edit, makeVoid);
    api.delete(`/${role}/transactions/:id/void`, edit, restore);
  }
  api.post(`${path}/discounts`, edit, addDiscount);
  api.put(`${path}/discounts/:id`, edit, changeDiscount);
  api.delete(`${path}/discounts/:id`, edit, removeDiscount);
});
