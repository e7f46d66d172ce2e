import { DateTime } from 'luxon';
import { sum } from '@app/core/model/money';
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import {
  LAST_DAY,
  dueDayOf,
  hasDueDay,
  isLastDayOfTheMonth,
  reschedule,
  upcoming,
} from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { todayOf } from '../../core/user';
import { findAccount } from '../accounting/accounts';
import { isPending, paymentsOf } from '../accounting/figures';
import { type RecurringRow, type Share, plainRecurring, recurringTable, transactionTable } from '../accounting/rows';
import { counterpartIn, replaces } from './asked-invoices';
import { type ChargeRow, chargeTable } from './charges';
import type { SentCharge, SentRent } from './lease-fields';
import { type LeaseRow, hasPayment, leases } from './leases';
import { nextDateOf, nextInvoiceOf } from './posting';
import { isSeparated, tenantsOf } from './tenants';

const { Deposits, PropertyIncome } = TransactionAccountSection;

/** Where forms show what is wrong. */
const keyOf = (path: string, name: string) => `lease_transactions.${path}.${name}`;

/** Nobody who pays jointly has shares. */
function sharesIn(call: Call, lease: LeaseRow, { amount, split }: SentCharge, path: string): readonly Share[] {
  if (!split?.length || !isSeparated(lease, call.store)) return [];
  const tenants = tenantsOf(lease, call.store);
  const fault = (text: string) => invalid({ [keyOf(path, 'split')]: text });
  const isEach = split.length === tenants.length && tenants.every((id) => split.some(({ client_id }) => client_id === id));
  if (!isEach) throw fault('Each tenant of the lease must have a share.');
  if (sum(split.map((share) => share.amount)) !== amount) throw fault(`The shares must add up to ${amount.toFixed(2)}.`);
  return split.map(({ client_id, amount: part }) => ({ client_id, amount: part }));
}

function demandAccounts(call: Call, { account_id, account_sub_id }: SentCharge, section: TransactionAccountSection, path: string): void {
  const isOffered = [account_id, account_sub_id ?? account_id].every((id) => findAccount(call, id, section));
  if (!isOffered) throw invalid({ [keyOf(path, 'account_id')]: 'Choose one of the offered values.' });
}

function demandDate({ invoice_date }: SentCharge, path: string): string {
  if (!invoice_date) throw invalid({ [keyOf(path, 'invoice_date')]: 'Required field' });
  return invoice_date;
}

function addOnce(call: Call, lease: LeaseRow, sent: SentCharge, path: string, is_deposit: boolean): void {
  demandAccounts(call, sent, is_deposit ? Deposits : PropertyIncome, path);
  const { account_id, account_sub_id = null, amount } = sent;
  call.store.add(chargeTable, {
    accountId: lease.accountId,
    lease_id: lease.id,
    is_deposit,
    account_id,
    account_sub_id,
    amount,
    invoice_date: demandDate(sent, path),
    shares: sharesIn(call, lease, sent, path),
    is_posted: false,
    transaction_ids: null,
  });
}

type Begun = Pick<RecurringRow, 'account_id' | 'is_rent' | 'start_date'>;

/** Invoices come early, and are paid early: the lease before a renewal may have had the money for its time. */
function demandUnpaid({ store }: Call, { previous_id, rent_from }: LeaseRow, charge: Begun, path: string): void {
  const before = store.find(leases, previous_id);
  const known = before && counterpartIn(before, charge, store);
  if (!known) return;
  // Other charges may begin earlier than the lease.
  const since = [rent_from, charge.start_date].sort()[0]!;
  const last = store
    .by(transactionTable, 'recurring_id', known.id)
    .filter(({ date, pays_from = date }) => pays_from >= since && replaces(charge.start_date, pays_from, known.period))
    .filter((invoice) => hasPayment(invoice, store) || paymentsOf(invoice, store).some(isPending))
    .map(({ date }) => date)
    .sort()
    .at(-1);
  if (!last) return;
  const day = DateTime.fromISO(last).toFormat('MMMM d, yyyy');
  throw invalid({ [keyOf(path, 'invoice_date')]: `The invoice of ${day} is paid already. Choose a later day, or refund it first.` });
}

/** What is posted stays: of a charge that recurs, the account and the dates until now. */
function writeRecurring(call: Call, lease: LeaseRow, sent: SentCharge, path: string, known?: RecurringRow): void {
  const { store } = call;
  const period = sent.period as RecurrenceFrequency;
  if (!period) throw invalid({ [keyOf(path, 'period')]: 'Required field' });
  const changes = { amount: sent.amount, period, shares: sharesIn(call, lease, sent, path), is_off: false };
  if (known?.posted_until) {
    const asked = sent.day ?? known.day ?? dueDayOf(period, known.posted_until);
    const day = hasDueDay(period) && asked ? (isLastDayOfTheMonth(asked) ? LAST_DAY : asked) : null;
    const today = todayOf(lease.accountId, call);
    // Nobody pays for the time in which there was no rent.
    const posted = { previous: known.posted_until, next: upcoming(nextInvoiceOf(known), known, today) };
    const next = reschedule(posted, known, { day, period }, today);
    return void store.change(recurringTable, known.id, { ...changes, day, next, put_off: known.is_off ? null : known.put_off });
  }
  const start_date = demandDate(sent, path);
  const account_id = sent.account_sub_id ?? sent.account_id;
  demandUnpaid(call, lease, { account_id, is_rent: path === 'rent', start_date }, path);
  const begun = { ...changes, account_id, start_date, day: dueDayOf(period, start_date) };
  if (known) return void store.change(recurringTable, known.id, begun);
  store.add(recurringTable, {
    ...plainRecurring,
    accountId: lease.accountId,
    lease_id: lease.id,
    section: PropertyIncome,
    category: TransactionCategory.Income,
    is_system: true,
    is_rent: path === 'rent',
    ...begun,
  });
}

const openRecurrings = ({ store }: Call, { id }: LeaseRow) => store.by(recurringTable, 'lease_id', id).filter(({ ended_on }) => !ended_on);

export function setRent(call: Call, lease: LeaseRow, sent: SentRent): void {
  const known = openRecurrings(call, lease).find(({ is_rent }) => is_rent);
  if (!sent.is_zero) {
    const account_id = sent.account_id ?? known?.account_id ?? TransactionAccount.IncomeRent;
    demandAccounts(call, { ...sent, account_id }, PropertyIncome, 'rent');
    if (!known?.posted_until && sent.invoice_date && sent.invoice_date < lease.rent_from) {
      throw invalid({ [keyOf('rent', 'invoice_date')]: 'The lease has not begun on this day.' });
    }
    return writeRecurring(call, lease, { ...sent, account_id }, 'rent', known);
  }
  if (known) return void call.store.change(recurringTable, known.id, { is_off: true });
  // It is remembered that there shall be none.
  call.store.add(recurringTable, {
    ...plainRecurring,
    accountId: lease.accountId,
    lease_id: lease.id,
    section: PropertyIncome,
    category: TransactionCategory.Income,
    account_id: TransactionAccount.IncomeRent,
    amount: 0,
    period: RecurrenceFrequency.Frequency1month,
    day: null,
    start_date: lease.rent_from,
    is_system: true,
    is_rent: true,
    is_off: true,
  });
}

const openCharges = ({ store }: Call, { id }: LeaseRow, isDeposit: boolean): readonly ChargeRow[] =>
  store.by(chargeTable, 'lease_id', id).filter(({ is_deposit, is_posted }) => is_deposit === isDeposit && !is_posted);

/** All that are not posted yet are written anew. One that was written anew elsewhere, and posted since, is still the same. */
export function setDeposits(call: Call, lease: LeaseRow, sent: readonly SentCharge[]): void {
  const { store } = call;
  const posted = store.by(chargeTable, 'lease_id', lease.id).filter(({ is_deposit, is_posted }) => is_deposit && is_posted);
  const isPosted = ({ id, amount, invoice_date }: SentCharge) =>
    !!id && !store.find(chargeTable, id) && posted.some((each) => each.amount === amount && each.invoice_date === invoice_date);
  const open = sent.map((deposit) => !isPosted(deposit));
  for (const { id } of openCharges(call, lease, true)) store.remove(chargeTable, id);
  sent.forEach((deposit, index) => open[index] && addOnce(call, lease, deposit, `deposits.${index}`, true));
}

/** Whoever opened the lease before it was posted sends a charge without its id: it is still the same, and not invoiced again. */
function recognize({ store }: Call, { id: leaseId }: LeaseRow, sent: readonly SentCharge[]): SentCharge[] {
  const once = store.by(chargeTable, 'lease_id', leaseId).filter(({ is_deposit, is_posted }) => !is_deposit && is_posted);
  const recurring = store
    .by(recurringTable, 'lease_id', leaseId)
    .filter(({ is_rent, posted_until, ended_on }) => !is_rent && posted_until && !ended_on);
  const posted = [
    ...once.map(({ id, account_id, account_sub_id, invoice_date }) => ({ id, terms: [account_sub_id ?? account_id, invoice_date, 0] })),
    ...recurring.map(({ id, account_id, start_date, period }) => ({ id, terms: [account_id, start_date, period] })),
  ].filter(({ id }) => !sent.some((charge) => charge.id === id));
  return sent.map((charge) => {
    const terms = [charge.account_sub_id ?? charge.account_id, charge.invoice_date, charge.period ?? 0];
    const place = charge.id ? -1 : posted.findIndex((each) => each.terms.every((term, index) => term === terms[index]));
    return place < 0 ? charge : { ...charge, id: posted.splice(place, 1)[0]!.id };
  });
}

/** Recurring ones that aren't sent any more end, and their invoices stay. */
export function setAdditional(call: Call, lease: LeaseRow, charges: readonly SentCharge[]): void {
  const { store } = call;
  const sent = recognize(call, lease, charges);
  const isSent = ({ id }: { id: number }) => sent.some((each) => each.id === id);
  for (const { id } of openCharges(call, lease, false)) store.remove(chargeTable, id);
  for (const charge of store.by(chargeTable, 'lease_id', lease.id))
    if (!charge.is_deposit && !isSent(charge)) store.remove(chargeTable, charge.id);
  const recurring = openRecurrings(call, lease).filter(({ is_rent }) => !is_rent);
  for (const row of recurring) {
    if (!row.posted_until) store.remove(recurringTable, row.id);
    else if (!isSent(row)) store.change(recurringTable, row.id, { ended_on: todayOf(lease.accountId, call) });
  }
  sent.forEach((charge, index) => {
    const path = `additional.${index}`;
    const known = recurring.find(({ id, posted_until }) => posted_until && id === charge.id);
    if (known) return writeRecurring(call, lease, charge, path, known);
    const posted = store.find(chargeTable, charge.id);
    if (posted?.lease_id === lease.id) {
      if (posted.amount === charge.amount) return;
      throw invalid({ [keyOf(path, 'amount')]: `${posted.amount.toFixed(2)} is invoiced already. Please change the invoice itself.` });
    }
    demandAccounts(call, charge, PropertyIncome, path);
    if (charge.period) writeRecurring(call, lease, charge, path);
    else addOnce(call, lease, charge, path, false);
  });
}

/** What recurs must have a first date before the lease ends. */
export function demandRoom(call: Call, lease: LeaseRow): void {
  const late = openRecurrings(call, lease).find((row) => !row.is_off && !row.posted_until && !nextDateOf(row, lease));
  if (!late) return;
  const day = DateTime.fromISO(late.start_date).toFormat('MMMM d, yyyy');
  throw invalid({ rent_to: `The lease ends before the first invoice is due, on ${day}. Choose a later day.` });
}
