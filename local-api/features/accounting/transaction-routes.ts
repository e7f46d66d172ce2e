import { EntityType } from '@app/core/model/entity-type';
import { sum } from '@app/core/model/money';
import { UserClientRole } from '@app/core/user/user-role';
import { TransactionAccountSection as Section } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory, TransactionRemoveOption } from '@app/features/accounting/transaction/api/transaction-terms';
import { LeaseStatus } from '@app/features/leases/api/lease';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { type Sent, allOptional, choice, date, idOf, list, money, nullable, optional, record, text, yesNo } from '../../core/fields';
import { userTable } from '../../core/user';
import { clients } from '../contacts/clients';
import { filesSent } from '../files/row-files';
import { statusOf } from '../leases/lease-status';
import { leases, leasesOfContact } from '../leases/leases';
import { properties, units } from '../properties/properties';
import { findAccount } from './accounts';
import { figuresOf, paymentsOf } from './figures';
import { type DiscountRow, type TransactionRow, plainInvoice } from './rows';
import { demandAllowed, discountRules, transactionRules } from './transaction-rules';
import { discounts, section, transactionFiles, transactions } from './transactions';

const GENERAL = [Section.GeneralIncome, Section.GeneralExpense];
const OF_PROPERTY = [Section.PropertyIncome, Section.PropertyExpense, Section.Deposits];

const told = (call: Call, row: TransactionRow) =>
  call.record(transactions, row, ['meta', 'rules', 'account', 'user', 'client', 'discounts', 'files']);

const details = optional(nullable(text(200, 0)));
const entryFields = { account_id: idOf('transaction_account'), date, amount: money, details, is_public: optional(yesNo), files: filesSent };
const currency = optional(nullable(text(3, 3)));

const fields = (sections: readonly Section[]) => ({
  section: choice(sections),
  category: choice([TransactionCategory.Income, TransactionCategory.Expense]),
  client: record({ id: idOf('userClient') }),
  property_id: optional(nullable(idOf('property'))),
  unit_id: optional(nullable(idOf('units'))),
  item_id: optional(nullable(idOf('leases'))),
  item_category: optional(nullable(choice([EntityType.PropertyUnitLease]))),
  // That of the property counts, or of the account.
  currency,
  transactions: list(record({ ...entryFields, currency })),
});

type Place = Pick<TransactionRow, 'property_id' | 'unit_id' | 'lease_id' | 'currency'>;

/** A home and a tenant's lease must fit each other. */
function placeOf(
  call: Call,
  clientId: number,
  { property_id, unit_id = null, item_id = null }: Partial<Sent<ReturnType<typeof fields>>>,
): Place {
  const { store } = call;
  const property = store.find(properties, property_id);
  if (!property) throw invalid({ property_id: 'Required field' });
  if (unit_id && store.find(units, unit_id)?.property_id !== property.id)
    throw invalid({ unit_id: 'This unit belongs to another property.' });
  const lease = leasesOfContact(clientId, store).find(({ id }) => id === item_id);
  if (item_id && !lease) throw invalid({ item_id: 'This lease belongs to another tenant.' });
  if (!lease && store.find(clients, clientId)?.role === UserClientRole.Tenant) throw invalid({ item_id: 'Required field' });
  if (lease && (lease.property_id !== property.id || (unit_id && lease.unit_id !== unit_id))) {
    throw invalid({ item_id: 'This lease is for another home.' });
  }
  return { property_id: property.id, unit_id: unit_id ?? lease?.unit_id ?? null, lease_id: lease?.id ?? null, currency: property.currency };
}

function create(call: Call, sections: readonly Section[]) {
  const sent = call.body(fields(sections));
  const { accountId } = call.me;
  const isExpense = [Section.GeneralExpense, Section.PropertyExpense].includes(sent.section);
  if (isExpense !== (sent.category === TransactionCategory.Expense)) throw invalid({ category: 'Choose one of the offered values.' });
  const place = GENERAL.includes(sent.section)
    ? { property_id: null, unit_id: null, lease_id: null, currency: call.store.find(userTable, accountId)!.currency }
    : placeOf(call, sent.client.id, sent);
  if (sent.section === Section.Deposits) demandRunning(call, place);
  if (!sent.transactions.length) throw invalid({ transactions: 'Required field' });
  return sent.transactions.map(({ files, currency: _currency, ...entry }, index) => {
    demandAccount(call, entry.account_id, sent.section, `transactions.${index}.account_id`);
    const row = call.store.add(transactions, {
      ...plainInvoice,
      ...entry,
      ...place,
      accountId,
      section: sent.section,
      category: sent.category,
      client_ids: [sent.client.id],
      created_at: call.now,
    });
    transactionFiles.keep(call, row.id, { files });
    return told(call, row);
  });
}

/** A deposit belongs to a lease, and ends with it. */
function demandRunning(call: Call, { lease_id }: Place): void {
  const lease = call.store.find(leases, lease_id);
  if (!lease) throw invalid({ item_id: 'Required field' });
  if (statusOf(lease, call) === LeaseStatus.Ended) throw invalid({ item_id: 'This lease has ended.' });
}

function demandAccount(call: Call, id: number, madeBy: Section, field: string): void {
  if (!findAccount(call, id, madeBy)) throw invalid({ [field]: 'Choose one of the offered values.' });
}

function change(call: Call, isGeneral: boolean) {
  const row = call.row(transactions);
  if (GENERAL.includes(row.section) !== isGeneral) throw notFound();
  demandAllowed(transactionRules.can_edit(row, call));
  const { files, ...sent } = call.body(allOptional(entryFields));
  const { store } = call;
  if (sent.account_id && sent.account_id !== row.account_id) demandAccount(call, sent.account_id, row.section, 'account_id');
  if (
    sent.date &&
    sent.date !== row.date &&
    call.related(transactions, row, 'recurring').some((each) => 'is_system' in each && each.is_system)
  ) {
    throw invalid({ date: 'The recurring invoice sets this date.' });
  }
  const { settled } = figuresOf(row, store);
  if (sent.amount && sent.amount < settled) throw invalid({ amount: `${settled.toFixed(2)} is paid or discounted already.` });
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

function makeVoid(call: Call) {
  const row = call.row(transactions);
  demandAllowed(transactionRules.can_void(row, call));
  const { void_reason = null } = call.body({ void_reason: optional(nullable(text(255, 0))) });
  return told(call, call.store.change(transactions, row.id, { is_void: true, void_reason }));
}

function restore(call: Call) {
  const row = call.row(transactions);
  if (!row.is_void) throw invalid({}, 'This invoice is not void.');
  return told(call, call.store.change(transactions, row.id, { is_void: false, void_reason: null }));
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

export const transactionRoutes = routes((api) => {
  api.resource('/transactions', transactions);
  api.post(path, { section }, (call) => create(call, OF_PROPERTY));
  api.post(`${path}/general`, { section }, (call) => create(call, GENERAL));
  api.put(`${path}/:id`, edit, (call) => change(call, false));
  api.put(`${path}/general/:id`, edit, (call) => change(call, true));
  for (const role of ['landlord', 'admin']) api.delete(`/${role}/transactions/:id`, { section }, remove);
  api.post(`${path}/:id/void`, edit, makeVoid);
  api.delete(`${path}/:id/void`, edit, restore);
  api.post(`${path}/discounts`, edit, addDiscount);
  api.put(`${path}/discounts/:id`, edit, changeDiscount);
  api.delete(`${path}/discounts/:id`, edit, removeDiscount);
});
