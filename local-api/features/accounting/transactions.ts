import { StatisticsPermission } from '@app/back-office/shell/api/staff-permissions';
import { EntityType } from '@app/core/model/entity-type';
import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import type { TransactionDiscountRecord, TransactionRecord } from '@app/features/accounting/transaction/api/transaction';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionFilterStatus, TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { OperationType, TransactionCategory, TransactionSchedule } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { dependents, goesWith, resource, usedBy } from '../../core/feature';
import { containing, during, isAsked, oneOf } from '../../core/rules';
import type { Rows, Table } from '../../core/store';
import { type User, isStaff, userTable } from '../../core/user';
import { toldPaymentsOf } from '../accounts/merchants';
import { type ClientRow, clients } from '../contacts/clients';
import { emptyClients } from '../contacts/empty-client';
import { nameOf } from '../contacts/name-of';
import { rowFiles } from '../files/row-files';
import { leases } from '../leases/leases';
import { type RequestRow, numberFor, requests } from '../maintenance/requests';
import { checkoutOf } from '../payments/checkout-rows';
import { belongsToUser } from '../properties/ownership';
import { type PropertyRow, type UnitRow, homeOf, placeName, properties, units } from '../properties/properties';
import { looksAfter } from '../staff-users/looks-after';
import { OF_OWNERS, accounts, serviceFees } from './accounts';
import { figuresOf, hasFailed, isOpen, isOverdue, paymentsOf } from './figures';
import { heldOn } from './held';
import { onlineRules } from './online-rules';
import { type DiscountRow, type PaymentRow, type TransactionRow, sentInvoices, transactionTable } from './rows';
import { discountRules, transactionRules } from './transaction-rules';

export const section = 'accounting';

export const transactionFiles = rowFiles(transactionTable.type);

const receiverOf = ({ online }: PaymentRow, store: Rows): number | undefined => checkoutOf(online?.token, store)?.receiverId;

/** It belongs to the books of whoever has got the money, also once they are no longer connected. */
const wasPaidOnline = (transaction: TransactionRow, { me, store }: Call): boolean =>
  paymentsOf(transaction, store).some((payment) => receiverOf(payment, store) === me.accountId);

/** Who has billed the landlord, or was paid by them online. */
const otherReceiverOf = (transaction: TransactionRow, store: Rows): number | undefined =>
  transaction.billed_by ??
  paymentsOf(transaction, store)
    .filter((payment) => !hasFailed(payment))
    .map((payment) => receiverOf(payment, store))
    .find((id) => id && id !== transaction.accountId);

/** It stays in those, whatever else the landlord deletes. */
export const isInOtherBooks = (transaction: TransactionRow, store: Rows): boolean => !!otherReceiverOf(transaction, store);

/** Tenants and service pros see what they stand on, owners what is public at their homes. */
function isShared(transaction: TransactionRow, call: Call): boolean {
  const { billed_by, client_ids, is_public, property_id, section: madeBy } = transaction;
  const { me, store } = call;
  if (billed_by === me.accountId) return true;
  // What service pros write down of jobs for their own clients is theirs alone.
  if (UserRoleHelper.isLandlordStackRole(me.role)) return false;
  const isNamed = () => client_ids.some((id) => store.find(clients, id)?.relation_id === me.id) || wasPaidOnline(transaction, call);
  if (!UserRoleHelper.isOwnerRole(me.role)) return isNamed();
  return is_public && (OF_OWNERS.includes(madeBy) ? isNamed() : !!property_id && belongsToUser(property_id, me.id, store));
}

function isForStaff({ account_id, accountId }: TransactionRow, call: Call): boolean {
  if (!StatisticsPermission.view(call.me.role) || !serviceFees.includes(account_id)) return false;
  const owner = call.store.find(userTable, accountId);
  return !!owner && looksAfter(call, owner);
}

type StatusTest = (transaction: TransactionRow, call: Call) => boolean;

const has =
  (...asked: TransactionStatus[]): StatusTest =>
  (transaction, { store }) =>
    asked.includes(figuresOf(transaction, store).status);

const statuses: Record<TransactionFilterStatus, StatusTest> = {
  [TransactionFilterStatus.Unpaid]: has(TransactionStatus.Unpaid),
  [TransactionFilterStatus.Paid]: has(TransactionStatus.Paid),
  [TransactionFilterStatus.Partial]: has(TransactionStatus.Partial),
  [TransactionFilterStatus.Pending]: has(TransactionStatus.Pending),
  [TransactionFilterStatus.Refunded]: has(TransactionStatus.Refunded),
  [TransactionFilterStatus.Void]: has(TransactionStatus.Void),
  [TransactionFilterStatus.OpenAndOverdue]: (transaction, { store }) => isOpen(figuresOf(transaction, store).status),
  [TransactionFilterStatus.WithBalance]: (transaction, { store }) => figuresOf(transaction, store).balance > 0,
  [TransactionFilterStatus.Overdue]: isOverdue,
  [TransactionFilterStatus.Waive]: ({ is_void, is_latefee }) => is_void && is_latefee,
};

export const hasStatus = (transaction: TransactionRow, asked: unknown, call: Call): boolean =>
  Object.hasOwn(statuses, String(asked)) && !!statuses[asked as TransactionFilterStatus]?.(transaction, call);

const isDueIn = during<TransactionRow>(({ date }) => date);
export const isPaidIn = during<PaymentRow>(({ date }) => date);

const amounts = new Intl.NumberFormat('en-US', { minimumFractionDigits: 2 });

/** The other side learns which home an invoice is for. All else that a landlord writes down of it stays closed. */
const closedProperty = ({ accountId, name, type }: PropertyRow, { me }: Call) => (accountId === me.accountId ? null : { name, type });
const closedUnit = ({ accountId, name }: UnitRow, { me }: Call) => (accountId === me.accountId ? null : { name });

/**
 * Others find themselves under their own name, and not under that in the address book of the landlord, who learns of applicants no more
 * than that.
 */
export const closedClient = (client: ClientRow, { me }: Call) => {
  const { accountId, is_applicant, relation_id, role, status } = client;
  if (relation_id === me.id) return { name: nameOf(me), role, relation_id, status };
  // Of a role that has no page in an address book.
  return !accountId || (is_applicant && accountId === me.accountId)
    ? { name: nameOf(client), role: UserClientRole.Client, relation_id: null, status }
    : null;
};

/** Somebody who has billed the landlord, or was paid by them online, and is in no address book any more. */
const formerContact = ({ id, firstName, lastName, isCompany, company }: User): ClientRow => {
  const [role, names] = [UserClientRole.Client, { firstName, lastName, isCompany, company: company || null }] as const;
  return { ...emptyClients[role], ...names, role, id: -id, accountId: 0, created_at: '' } as ClientRow;
};

function clientsOf(transaction: TransactionRow, { store }: Call): ClientRow[] {
  const found = transaction.client_ids.flatMap((id) => store.find(clients, id) ?? []);
  const other = found.length ? undefined : store.find(userTable, otherReceiverOf(transaction, store));
  return other ? [formerContact(other)] : found;
}

/** Whoever looks, if the invoice is for them too. Else the one whom the form has named. */
function clientOf(transaction: TransactionRow, call: Call): ClientRow | undefined {
  const found = clientsOf(transaction, call);
  return found.find(({ relation_id }) => relation_id === call.me.id) ?? found[0];
}

/** Who stands on the other side and where, as rows show it. */
function partiesOf(transaction: TransactionRow, call: Call): (string | undefined)[] {
  const { accountId, client_ids } = transaction;
  const { me, store } = call;
  return accountId === me.accountId
    ? [...client_ids.map((client) => nameOf(call.seen(clients, client) ?? {})), placeName(transaction, call)]
    : [landlordOf(transaction, call)?.name, homeOf(transaction, store)];
}

/** Where a search looks. */
export const textsOf = (transaction: TransactionRow, call: Call) => [
  `#${transaction.id}`,
  call.store.find(accounts, transaction.account_id)?.name,
  ...partiesOf(transaction, call),
  transaction.details,
  amounts.format(transaction.amount),
  transaction.amount.toFixed(2),
];

/** The other side learns no more of a landlord than this. */
export function landlordOf({ accountId }: { accountId: number }, { store }: Call) {
  const user = store.find(userTable, accountId);
  return user ? { id: user.id, name: nameOf(user), role: user.role } : null;
}

const payerOf = ({ category, accountId, client_ids }: TransactionRow, { store }: Call): number | null =>
  category === TransactionCategory.Expense || category === TransactionCategory.Refund
    ? accountId
    : (store.find(clients, client_ids[0])?.relation_id ?? null);

/** Somebody else may have kept it. */
function requestOf({ request_id }: TransactionRow, { me, store }: Call): RequestRow | undefined {
  const request = store.find(requests, request_id);
  return request?.accounts.includes(me.accountId) ? request : undefined;
}

function categoryOf(transaction: TransactionRow, call: Call): EntityType | null {
  const { application_id, lease_id } = transaction;
  if (application_id) return EntityType.Application;
  return requestOf(transaction, call) ? EntityType.Workorder : lease_id ? EntityType.PropertyUnitLease : null;
}

export const transactions = resource<TransactionRow, TransactionRecord>({
  type: 'transaction',
  section,
  property: 'property_id',
  visible: (transaction, call) =>
    isStaff(call.me) ? isForStaff(transaction, call) : transaction.accountId === call.me.accountId || isShared(transaction, call),
  hidden: {
    section: true,
    client_ids: true,
    lease_id: true,
    request_id: true,
    application_id: true,
    is_void: true,
    asks_nothing: true,
    pays_from: true,
    is_disputed: true,
    billed_by: true,
  },
  attributes: {
    status: (transaction, { store }) => figuresOf(transaction, store).status,
    paid: (transaction, { store }) => figuresOf(transaction, store).paid,
    balance: (transaction, { store }) => figuresOf(transaction, store).balance,
    user_id: ({ accountId }) => accountId,
    user_payer_id: payerOf,
    client_id: ({ client_ids }) => client_ids[0] ?? null,
    item_id: (transaction, call) => {
      const request = requestOf(transaction, call);
      return request ? numberFor(request, call) : (transaction.application_id ?? transaction.lease_id);
    },
    item_category: categoryOf,
    is_recurring: ({ recurring_id }) => !!recurring_id,
  },
  relations: {
    meta: {
      of: 'transaction_meta',
      attributes: {
        is_latefee: ({ is_latefee }) => is_latefee,
        is_overdue: isOverdue,
        is_management_fee: ({ section: madeBy }) => madeBy === TransactionAccountSection.ManagementFees,
        is_maintenance_request: ({ request_id }) => !!request_id,
        request_number: (transaction, call) => requestOf(transaction, call)?.id ?? null,
        account_section: ({ section: madeBy }) => madeBy,
        held: heldOn,
        rules: onlineRules,
      },
    },
    rules: { of: 'transaction_rules', attributes: transactionRules },
    account: { of: 'transaction_account', one: 'account_id' },
    user: {
      of: 'user',
      made: landlordOf,
      further: {
        avatar: { of: 'avatar', made: () => null },
        meta: {
          of: 'user_meta',
          attributes: { is_system: () => false, payments: ({ accountId }, { store }) => toldPaymentsOf(accountId, store) },
        },
      },
    },
    client: { of: 'userClient', found: clientOf, closed: closedClient },
    clients: { of: 'userClient', found: clientsOf, closed: closedClient },
    property: { of: 'property', one: 'property_id', closed: closedProperty },
    unit: { of: 'units', one: 'unit_id', closed: closedUnit },
    leases: { of: 'leases', found: ({ lease_id }, { store }) => [store.find(leases, lease_id) ?? []].flat() },
    discounts: { of: 'transaction_discount', by: 'transaction_id' },
    files: transactionFiles.many('files'),
    recurring: { of: 'transactions_recurring', one: 'recurring_id' },
    quickbooks: {
      of: 'quickbooks',
      made: ({ accountId, id }, { me, store }) =>
        accountId === me.accountId ? store.by(sentInvoices, 'transaction_id', id).map((sent) => ({ id, updated_at: sent.updated_at })) : [],
    },
  },
  filters: {
    search: containing(textsOf),
    category: oneOf(({ category }) => category),
    status: hasStatus,
    account_id: ({ account_id }, asked, { store }, _name, { with_child_accounts }) =>
      account_id === Number(asked) || (with_child_accounts === '1' && store.find(accounts, account_id)?.parent_id === Number(asked)),
    with_child_accounts: () => true,
    client_id: ({ accountId, client_ids }, asked, { me, store }) => {
      if (client_ids.includes(Number(asked))) return true;
      // Service pros know the landlord as a contact of their own.
      const contact = store.find(clients, Number(asked));
      return accountId !== me.accountId && contact?.accountId === me.accountId && contact.relation_id === accountId;
    },
    property_id: oneOf(({ property_id }) => property_id),
    unit_id: oneOf(({ unit_id }) => unit_id),
    item_id: ({ lease_id, request_id }, asked, { store }, _name, { item_category }) =>
      item_category === EntityType.Workorder
        ? !!store.find(requests, request_id)?.numbers.includes(Number(asked))
        : isAsked(asked, lease_id ?? 0),
    item_category: oneOf((transaction, call) => categoryOf(transaction, call) ?? ''),
    recurring_id: oneOf(({ recurring_id }) => recurring_id),
    has_property: oneOf(({ property_id }) => !!property_id),
    date: (transaction, asked, call, name, filter) =>
      filter['op_type'] === OperationType.Cash
        ? paymentsOf(transaction, call.store).some((payment) => isPaidIn(payment, asked, call, name, filter))
        : isDueIn(transaction, asked, call, name, filter),
    schedule: ({ recurring_id }, asked) => (asked === TransactionSchedule.Recurring) === !!recurring_id,
    // Means something together with a date only.
    op_type: () => true,
  },
  sorts: {
    // Numbers are compared faster than texts.
    date: ({ date }) => Date.parse(date),
    amount: ({ amount }) => amount,
    created_date: ({ created_at }) => Date.parse(created_at),
    id: ({ id }) => id,
  },
});

/** Whoever sees an invoice sees what belongs to it. */
export const ofInvoice = ({ transaction_id }: PaymentRow | DiscountRow, call: Call): boolean => !!call.seen(transactions, transaction_id);

export const discounts = resource<DiscountRow, TransactionDiscountRecord>({
  type: 'transaction_discount',
  section,
  visible: ofInvoice,
  hidden: { transaction_id: true },
  relations: { rules: { of: 'transaction_discount_rules', attributes: discountRules } },
});

const isOwedToService = (transaction: TransactionRow, store: Rows): boolean =>
  serviceFees.includes(transaction.account_id) && figuresOf(transaction, store).balance > 0;

const isStaying = (transaction: TransactionRow, store: Rows): boolean =>
  isInOtherBooks(transaction, store) || isOwedToService(transaction, store);

const goesUnlessShared = (owner: Table, key: string) => dependents({ of: owner.type, table: transactions, key, isStaying });

export const transactionsOfProperty = goesUnlessShared(properties, 'property_id');
export const transactionsOfUnit = goesUnlessShared(units, 'unit_id');
export const transactionsOfClient = goesUnlessShared(clients, 'client_ids');
export const transactionsOfRequest = goesUnlessShared(requests, 'request_id');
export const accountOfTransaction = usedBy(accounts, transactions, 'account_id');
export const transactionsOfLease = goesUnlessShared(leases, 'lease_id');
export const discountsOfTransaction = goesWith(transactions, discounts, 'transaction_id');
