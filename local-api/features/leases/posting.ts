import { percentage } from '@app/core/model/money';
import type { UserSettings } from '@app/core/user/user';
import { UserClientRole, UserLandlordMode } from '@app/core/user/user-role';
import {
  type NextInvoice,
  addDays,
  dueDayOf,
  following,
  invoiceOn,
  nextDate,
  upcoming,
} from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { LeaseType } from '@app/features/leases/api/lease';
import { getManagementFee } from '@app/features/leases/api/management-fee';
import { FeeType } from '@app/features/properties/api/ownership';
import { repeatedJob } from '../../core/feature';
import type { Rows } from '../../core/store';
import { isClosed, todayOf, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { hasFailed, paymentsOf } from '../accounting/figures';
import { type RecurringRow, type Share, type TransactionRow, plainInvoice, recurringTable, transactionTable } from '../accounting/rows';
import { invoiceContacts } from '../accounting/recurring-invoices';
import { clients } from '../contacts/clients';
import { ownerships } from '../properties/ownership';
import { properties } from '../properties/properties';
import { dueIn, reviseInvoices } from './asked-invoices';
import { type ChargeRow, chargeTable } from './charges';
import { chargeLateFees } from './late-fees';
import { endOf, hasEnded } from './lease-status';
import { type LeaseRow, leases, renewedBy } from './leases';
import { endRenewed, takeOver } from './renewals';
import { followRentChange, rentOn } from './rent-changes';
import { isSeparated, sharesOf, tenantsOf } from './tenants';

type Invoice = Pick<TransactionRow, 'section' | 'account_id' | 'amount' | 'date'> & Partial<TransactionRow>;

/** By so many days invoices come early. */
const noticeOf = (accountId: number, store: Rows): number =>
  (store.find(userTable, accountId)?.settings as UserSettings).accounting?.recurring_notify_period ?? 0;

/** In the books of the account, for whoever stands in `client_ids`. */
function addInvoice({ store, now }: Work, { id, accountId, property_id, unit_id }: LeaseRow, invoice: Invoice): number {
  const { currency } = store.find(properties, property_id)!;
  const place = { accountId, property_id, unit_id, lease_id: id, currency };
  const { Income: category } = TransactionCategory;
  return store.add(transactionTable, { ...plainInvoice, ...place, client_ids: [], category, created_at: now, ...invoice }).id;
}

/** One for all tenants, or one for each with their share. An amount of 0 gets none. */
function invoiceTenants(work: Work, lease: LeaseRow, invoice: Invoice, shares: readonly Share[]): number[] {
  if (!invoice.amount) return [];
  const tenants = tenantsOf(lease, work.store);
  if (!isSeparated(lease, work.store)) return [addInvoice(work, lease, { ...invoice, client_ids: tenants })];
  return sharesOf(invoice.amount, shares, tenants)
    .filter(({ amount }) => amount > 0)
    .map(({ client_id, amount }) => addInvoice(work, lease, { ...invoice, amount, client_ids: [client_id] }));
}

function postCharge(work: Work, lease: LeaseRow, charge: ChargeRow): void {
  const { id, account_id, account_sub_id, amount, invoice_date: date, is_deposit, shares } = charge;
  const section = is_deposit ? TransactionAccountSection.Deposits : TransactionAccountSection.PropertyIncome;
  const transaction_ids = invoiceTenants(work, lease, { section, account_id: account_sub_id ?? account_id, amount, date }, shares);
  work.store.change(chargeTable, id, { is_posted: true, transaction_ids });
}

const ownersOf = (propertyId: number, store: Rows): number[] =>
  (store.by(ownerships, 'property_id', propertyId)[0]?.owners ?? []).map(({ owner_id }) => owner_id);

type Due = Pick<TransactionRow, 'date' | 'pays_from'>;

/** Only property managers charge them. */
function chargeOwners(work: Work, lease: LeaseRow, account_id: TransactionAccount, amount: number, due: Due): void {
  const { store } = work;
  if (!amount || store.find(userTable, lease.accountId)?.mode !== UserLandlordMode.PM) return;
  addInvoice(work, lease, {
    section: TransactionAccountSection.ManagementFees,
    category: TransactionCategory.Expense,
    amount,
    ...due,
    account_id,
    client_ids: ownersOf(lease.property_id, store),
  });
}

/** Once for each rent, however many tenants share it. */
function postManagementFee(work: Work, lease: LeaseRow, { amount: rent, posted_until }: RecurringRow, due: Due): void {
  const { from_first_rent, from_going_rent } = lease.management_fee_settings ?? {};
  const amount = getManagementFee(posted_until ? from_going_rent : from_first_rent, rent);
  chargeOwners(work, lease, TransactionAccount.ExpenseManagementFee, amount, due);
}

/** Once: when the last tenant has signed the renewal, or on its first day. */
export function postRenewalFee(work: Work, leaseId: number): void {
  const { store } = work;
  const lease = store.find(leases, leaseId)!;
  const { renewal_fee: fee } = lease;
  if (!fee) return;
  const rent = store.by(recurringTable, 'lease_id', leaseId).find(({ is_rent, is_off }) => is_rent && !is_off)?.amount;
  const amount = fee.amount_type === FeeType.Percent ? percentage(rent, fee.amount) : fee.amount!;
  chargeOwners(work, lease, TransactionAccount.ExpenseRenewalFee, amount, { date: todayOf(lease.accountId, work) });
  store.change(leases, leaseId, { renewal_fee: null });
}

/** The first one that is not posted yet. */
export const nextInvoiceOf = ({ next, posted_until, start_date, day, period }: RecurringRow): NextInvoice =>
  next ?? invoiceOn(posted_until ? nextDate(posted_until, day, period) : start_date, day);

/** Nothing once the lease brings no more. */
export const nextDateOf = (recurring: RecurringRow, lease: LeaseRow): string | null => dueIn(lease, nextInvoiceOf(recurring), recurring);

/** Whoever has left a lease gets no more of what was to be asked of them there. */
const isOfFormerTenant = ({ client_ids = [], item_id }: RecurringRow, store: Rows): boolean =>
  !!item_id &&
  client_ids.some((id) => store.find(clients, id)?.role === UserClientRole.Tenant && !tenantsOf({ id: item_id }, store).includes(id));

/** It asks for nothing now, and may do so again. */
const isPaused = (recurring: RecurringRow, store: Rows): boolean =>
  isOfFormerTenant(recurring, store) ||
  (!!recurring.distribution && store.find(userTable, recurring.accountId)?.mode !== UserLandlordMode.PM);

/** Nothing where none is to come. */
function dueDateOf(recurring: RecurringRow, store: Rows): string | null {
  const { lease_id, item_id, end_date = null, is_off, ended_on } = recurring;
  const lease = store.find(leases, lease_id ?? item_id);
  // A draft posts nothing yet.
  if (is_off || ended_on || (lease && !lease.activated_on)) return null;
  if (lease_id) return nextDateOf(recurring, lease!);
  const { date } = nextInvoiceOf(recurring);
  return [end_date, lease && endOf(lease)].some((end) => end && end < date) ? null : date;
}

/** When the next invoice of any recurrence is due. */
export const upcomingDate = (recurring: RecurringRow, { store }: { store: Rows }): string | null =>
  isPaused(recurring, store) ? null : dueDateOf(recurring, store);

/** Each date once, whoever asks. Answers with the invoices. */
export function postNext(work: Work, known: RecurringRow, date: string): number[] {
  const { store } = work;
  const lease = store.find(leases, known.lease_id);
  const recurring = lease ? rentOn(work, lease, known, date) : known;
  const { id, section, category, account_id, amount, details, is_public, shares, is_rent } = recurring;
  const due = { date, pays_from: nextInvoiceOf(recurring).owed.date };
  const invoice = { section, category, account_id, amount, ...due, details, is_public, recurring_id: id };
  const posted = lease ? invoiceTenants(work, lease, invoice, shares) : invoiceContacts(work, recurring, invoice);
  if (lease && is_rent && amount) postManagementFee(work, lease, recurring, due);
  passBy(work, recurring, date);
  return posted;
}

function passBy({ store }: Work, recurring: RecurringRow, date: string): void {
  const next = recurring.next && following(recurring.next, recurring);
  store.change(recurringTable, recurring.id, { posted_until: date, next, put_off: null });
}

/** All that is due by now, or early enough. */
export function postRecurring(work: Work, known: RecurringRow): void {
  const { store } = work;
  const { id, accountId, distribution, property_id } = known;
  // Its dates pass, or all of them would be made up for once it is back. What an archived home has brought is still distributed.
  const isPassing = isPaused(known, store) || (!distribution && !!store.find(properties, property_id)?.archived_at);
  // What is left for the owners is known on the day itself.
  const notice = isPassing || distribution === 'net' ? 0 : noticeOf(accountId, store);
  const until = addDays(todayOf(accountId, work), notice);
  for (;;) {
    const recurring = store.find(recurringTable, id)!;
    const date = dueDateOf(recurring, store);
    if (!date || date > until) return;
    if (isPassing) passBy(work, recurring, date);
    else postNext(work, recurring, date);
  }
}

/** After each change of a lease: what it asks for may be less now, or more. */
export function postDue(work: Work, leaseId: number): void {
  reviseInvoices(work, work.store.find(leases, leaseId)!);
  postToday(work, leaseId);
}

/** Posts all that is due of an active lease until its end, and nothing twice. */
function postToday(work: Work, leaseId: number): void {
  const { store } = work;
  const known = store.find(leases, leaseId)!;
  if (!known.activated_on) return;
  const today = todayOf(known.accountId, work);
  endRenewed(work, known, today);
  followRentChange(work, store.find(leases, leaseId)!, today);
  const lease = store.find(leases, leaseId)!;
  if (lease.rent_from <= today) {
    if ((lease.checked_on ?? '') < lease.rent_from) takeOver(work, lease);
    postRenewalFee(work, leaseId);
  }
  for (const charge of store.by(chargeTable, 'lease_id', leaseId)) if (!charge.is_posted) postCharge(work, lease, charge);
  for (const recurring of store.by(recurringTable, 'lease_id', leaseId)) postRecurring(work, recurring);
  const isOver = hasEnded(lease, today);
  const last = renewedBy(lease, store);
  chargeLateFees(work, lease, hasEnded(last, today) ? addDays(last.move_out_date!, -1) : today);
  const isConverted = !isOver && lease.convert_type_after_end && lease.rent_to && lease.rent_to < today;
  const monthly = { lease_type: LeaseType.MonthToMonth, rent_to: null, convert_type_after_end: 0 };
  store.change(leases, leaseId, { checked_on: today, ...(isConverted && monthly) });
}

/** Nothing recurs before the lease begins, also where its first day was entered wrong. What is posted stays. */
export function followStart({ store }: Work, { id, rent_from }: LeaseRow, before: string): void {
  for (const recurring of store.by(recurringTable, 'lease_id', id)) {
    const { period, posted_until, put_off } = recurring;
    const next = nextInvoiceOf(recurring);
    if (rent_from > before) {
      if (next.date >= rent_from) continue;
      const begun = { start_date: rent_from, day: dueDayOf(period, rent_from) };
      const later = { next: upcoming(next, recurring, rent_from), put_off: put_off ?? next };
      store.change(recurringTable, recurring.id, posted_until ? later : begun);
    } else if (put_off) {
      // It comes after all, once the first day is put right.
      const first = upcoming(put_off, recurring, rent_from);
      store.change(recurringTable, recurring.id, { next: first, put_off: first === put_off ? null : put_off });
    }
  }
}

/** A lease that was entered for another home takes along what nobody has paid yet: its owners would get the money. */
export function followHome({ store }: Work, { id, property_id, unit_id }: LeaseRow): void {
  const home = { property_id, unit_id, currency: store.find(properties, property_id)!.currency };
  for (const invoice of store.by(transactionTable, 'lease_id', id)) {
    if (invoice.request_id || !paymentsOf(invoice, store).every(hasFailed)) continue;
    const isFee = invoice.section === TransactionAccountSection.ManagementFees;
    store.change(transactionTable, invoice.id, { ...home, ...(isFee && { client_ids: ownersOf(property_id, store) }) });
  }
  for (const recurring of store.by(recurringTable, 'item_id', id)) store.change(recurringTable, recurring.id, home);
}

/** Every hour, since each account has midnight at its own time. After a pause it catches up. */
export const leaseJob = repeatedJob('leases', 'hourly', (work) => {
  const { store } = work;
  work.each(new Set([...store.all(leases), ...store.all(recurringTable)].map(({ accountId }) => accountId)), (accountId) => {
    if (isClosed(accountId, store)) return;
    const today = todayOf(accountId, work);
    for (const { id, activated_on, checked_on } of store.by(leases, 'accountId', accountId)) {
      if (activated_on && (checked_on ?? '') < today) postToday(work, id);
    }
    for (const recurring of store.by(recurringTable, 'accountId', accountId)) if (!recurring.lease_id) postRecurring(work, recurring);
  });
});
