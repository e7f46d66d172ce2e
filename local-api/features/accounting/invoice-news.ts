import { UserClientRole, UserRoleHelper } from '@app/core/user/user-role';
import { EntityType } from '@app/core/model/entity-type';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { FeedType } from '@app/features/feed/api/feed-type';
import type { Call } from '../../core/call';
import { callAs } from '../../core/call-as';
import { isWithin } from '../../core/time';
import type { Rows } from '../../core/store';
import { userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { clients } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { homeFor, tenantFor } from '../feed/hidden-names';
import { accountName, asMarkup, dayText, listed, moneyText } from '../feed/texts';
import { addedTo, changesOf } from '../feed/changes';
import { dailyNews } from '../feed/daily-news.part';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { counterpartIn } from '../leases/asked-invoices';
import { leases, successorOf } from '../leases/leases';
import { upcomingDate } from '../leases/posting';
import { numberAt, requests } from '../maintenance/requests';
import { homeOf, properties } from '../properties/properties';
import { accounts } from './accounts';
import { isOpen, figuresOf } from './figures';
import { sidesOf } from './online-rules';
import { type TransactionRow, recurringTable, transactionTable } from './rows';
import { section, transactions } from './transactions';

/** "Rent $1,450.00" */
export const invoiceText = ({ account_id, amount, currency }: TransactionRow, { store }: { readonly store: Rows }): string =>
  asMarkup(`${store.find(accounts, account_id)?.name ?? ''} ${moneyText(amount, currency)}`.trim());

/** Whoever has to pay hears of all invoices that one run has brought as of one thing. */
export const postedInvoices = feedNews((work) => {
  const posted = new Map<string, { payer: number; invoices: TransactionRow[] }>();
  for (const invoice of addedTo(work, transactionTable)) {
    if (invoice.is_void || invoice.category === TransactionCategory.Credits) continue;
    tellBilled(work, invoice);
    for (const payer of sidesOf(invoice, work.store).payers) {
      if (payer === invoice.accountId) continue;
      const key = `${payer} ${invoice.accountId}`;
      const known = posted.get(key) ?? { payer, invoices: [] };
      posted.set(key, { payer, invoices: [...known.invoices, invoice] });
    }
  }
  for (const { payer, invoices } of posted.values()) tellPayer(work, payer, invoices);
});

function tellPayer(work: Work, userId: number, invoices: readonly TransactionRow[]): void {
  const reader = callAs(work, { userId, host: '' });
  // What isn't shared is nobody's news. What is paid already asks for nothing.
  const seen = invoices.filter(
    (invoice) => reader.user && reader.sees(transactions, invoice) && figuresOf(invoice, work.store).balance > 0,
  );
  const [first] = seen;
  if (!first) return;
  const isOwner = UserRoleHelper.isOwnerRole(reader.me.role);
  const landlord_name = accountName(first.accountId, work.store);
  const isOfOneHome = seen.every(({ property_id }) => property_id && property_id === first.property_id);
  const property_name = isOfOneHome ? work.store.find(properties, first.property_id)!.name : undefined;
  const common = { landlord_name, property_name, count: seen.length };
  const line = ({ account_id, amount, currency, date }: TransactionRow): string =>
    `${work.store.find(accounts, account_id)?.name ?? ''} ${moneyText(amount, currency)}, due on ${dayText(date, userId, work.store)}`.trim();
  const more = listed(seen.map(line));
  if (seen.length > 1) {
    const several = isOfOneHome ? FeedType.TenantPropertyInvoices : FeedType.TenantInvoicesFromLandlord;
    work.notify(userId, isOwner ? FeedType.OwnerInvoicesReceived : several, common, { more });
    return;
  }
  const { item_id, item_category } = reader.record(transactions, first);
  const single = item_category === EntityType.Workorder ? FeedType.TenantMaintenanceInvoice : FeedType.TenantInvoice;
  const amount = moneyText(first.amount, first.currency);
  const details = { ...common, item_id, item_category, amount, description: invoiceText(first, work) };
  work.notify(userId, isOwner ? FeedType.OwnerInvoiceReceived : single, details, {
    more,
    ...(first.is_latefee && { about: NotificationGroupKey.InvoicesLateFeePosted }),
  });
}

/** A service pro has written a bill. */
function tellBilled(work: Work, invoice: TransactionRow): void {
  const { accountId, amount, billed_by, currency, property_id, request_id, account_id } = invoice;
  if (!billed_by) return;
  const request = work.store.find(requests, request_id);
  work.notify({ accountId, section, property_id }, FeedType.TransactionCreatedByProfessional, {
    amount: moneyText(amount, currency),
    category_name: work.store.find(accounts, account_id)?.name,
    client_name: accountName(billed_by, work.store),
    order_id: request?.id,
    maintenance_request_id: request && numberAt(request, accountId),
    property: asMarkup(homeOf(invoice, work.store)),
  });
}

const isOfTenant = ({ category, client_ids }: TransactionRow, store: Rows): boolean =>
  category === TransactionCategory.Income && client_ids.some((id) => store.find(clients, id)?.role === UserClientRole.Tenant);

/** A series that has a last date has reached it. */
export const lastInvoices = feedNews((work) => {
  const { store } = work;
  for (const { now, before } of changesOf(work, recurringTable)) {
    const { accountId, amount, account_id, ended_on, id, is_off, lease_id, posted_until } = now;
    const renewal = lease_id && successorOf({ id: lease_id }, store);
    if (renewal && counterpartIn(renewal, now, store)) continue;
    const isPosted = before && posted_until !== before.posted_until && !ended_on && !is_off;
    const invoice =
      isPosted && !upcomingDate(now, work) && store.by(transactionTable, 'recurring_id', id).find(({ date }) => date === posted_until);
    if (!invoice || !isOfTenant(invoice, store)) continue;
    const { client_ids, currency, property_id } = invoice;
    work.notify({ accountId, section, property_id }, FeedType.TransactionRecurringLastInvoicePosted, {
      amount: moneyText(amount, currency),
      category: store.find(accounts, account_id)?.name,
      payer_name: nameOf(store.find(clients, client_ids[0]) ?? {}),
      recurring_id: id,
    });
  }
});

/** What the ledger says of tenants this morning, to each of a team as far as they see it. */
export const dueInvoices = dailyNews((call) => {
  const { me, store } = call;
  if (!UserRoleHelper.isLandlordRole(me.role)) return;
  // Of a late fee, they have heard when its invoice was overdue.
  const own = store
    .by(transactionTable, 'accountId', me.accountId)
    .filter((row) => isOfTenant(row, store) && !row.is_void && !row.is_latefee);
  for (const { id } of store.by(userTable, 'accountId', me.accountId)) {
    const reader = call.seenBy(id);
    tellLedger(
      reader,
      own.filter((invoice) => reader.sees(transactions, invoice)),
    );
  }
});

function tellLedger(reader: Call, own: readonly TransactionRow[]): void {
  const { me, store, today, zone } = reader;
  const open = own.filter((invoice) => isOpen(figuresOf(invoice, store).status));
  const overdue = open.filter(({ date }) => date < today);
  const isToday = isWithin(zone, { from: today, to: today });
  const told = [
    [FeedType.InvoiceRemindLandlordInvoicesPosted, own.filter(({ created_at }) => isToday(created_at))],
    [FeedType.InvoiceRemindLandlordForDue, open.filter(({ date }) => date === today)],
    // Only when there is another one: it would be the same sentence every day.
    [FeedType.InvoiceRemindLandlordForOverdue, overdue.some(({ date }) => date === addDays(today, -1)) ? overdue : []],
  ] as const;
  const line = (invoice: TransactionRow): string => {
    const tenants = invoice.client_ids.map((id) => tenantFor(reader, nameOf(store.find(clients, id) ?? {}), ''));
    const amount = moneyText(figuresOf(invoice, store).balance || invoice.amount, invoice.currency);
    return [[...tenants, homeFor(reader, homeOf(invoice, store), '')].filter(Boolean).join(', '), amount].filter(Boolean).join(': ');
  };
  for (const [type, invoices] of told) {
    const number = invoices.length;
    // What has become overdue yesterday comes first.
    const newest = [...invoices].sort((one, other) => other.date.localeCompare(one.date));
    if (number) reader.notify(me.id, type, { number }, { more: listed(newest.map(line)) });
  }
}

export const invoiceSubject = feedSubject('transaction_id', (id, call) => call.seen(transactions, id) && {});

/** What an invoice is for. */
export const billedSubject = feedSubject('item_id', (id, call, { details }) => {
  if (details['item_category'] === EntityType.Workorder) return call.rowsBy(requests, 'numbers', id).length ? {} : null;
  return call.seen(leases, id) && {};
});
