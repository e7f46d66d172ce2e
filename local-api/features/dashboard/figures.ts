/*
 * Works out the figures on the landlord's dashboard: money received and spent, rent, deposits,
 * units, leases and online payments. Nothing is stored; each request counts the rows anew. The
 * figures of money start from the account's invoices in its own currency without the void ones,
 * and those of leases and units from the rows that the call gives for the account. Each path is
 * tied to a card, and the right to see that card is checked before anything is counted.
 */
import { difference, sum } from '@app/core/model/money';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { HomeStatisticWidgetType as Widget } from '@app/features/dashboard/api/home-statistic-widget';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { readRange } from '../../core/query';
import { type DayRange, MILLISECONDS_PER_DAY, dayIn, isWithin, millisecondsOf } from '../../core/time';
import { todayOf } from '../../core/user';
import { accounts, isRent } from '../accounting/accounts';
import { figuresOf, hasFailed, isOverdue, paidBy, paymentsOf, refundedOnline } from '../accounting/figures';
import { heldOn, isDeposit, isForSecurity, isHolding } from '../accounting/held';
import type { PaymentRow, TransactionRow } from '../accounting/rows';
import { currencyOf, isOwed, receivedOn } from '../accounting/statistics';
import { transactions } from '../accounting/transactions';
import { agreements } from '../agreements/agreements';
import { isDisputed } from '../disputes/disputes';
import { endOf, statusOf } from '../leases/lease-status';
import { type LeaseRow, leases, successorOf } from '../leases/leases';
import { listings } from '../listings/listings';
import { payouts } from '../merchant-accounts/payout-rows';
import { isOccupied, placeName, properties, units } from '../properties/properties';
import { type Found, chartOverTime } from '../statistics/counting';
import { demandWidget } from './dashboard';

const { Expense, Refund } = TransactionCategory;

/** In the account's own currency: amounts in others are never added to it. */
const invoicesOf = (call: Call): TransactionRow[] => {
  const currency = currencyOf(call);
  return call.rowsBy(transactions, 'accountId', call.me.accountId).filter((row) => row.currency === currency && !row.is_void);
};

interface Flow {
  readonly isIncome: boolean;
  readonly payment: PaymentRow;
}

/** What was received and spent in that time, as the ledger's figures count it under the filter "cash". */
function flowsIn(call: Call, range: DayRange): Found<Flow>[] {
  // The range applies to the day of each payment, not to the invoice: one from December that was
  // paid in January counts in January. An invoice paid in two parts gives two flows.
  const isAsked = isWithin(call.zone, range);
  return invoicesOf(call).flatMap((row) => {
    const isIncome = isOwed(row);
    // What is neither owed to the landlord nor an expense or a refund is left out of both sides.
    if (!isIncome && row.category !== Expense && row.category !== Refund) return [];
    const paid = receivedOn(row, call).filter((payment) => !hasFailed(payment) && isAsked(payment.date));
    return paid.map((payment) => ({ row: { isIncome, payment }, when: payment.date }));
  });
}

/**
 * Adds up one side of the flows, and leaves it to the accounting figures how payments and their
 * refunds are summed.
 */
const total = (flows: readonly Found<Flow>[], isIncome: boolean): number =>
  paidBy(flows.flatMap(({ row }) => (row.isIncome === isIncome ? row.payment : [])));

/**
 * A refund counts against its own side: 100 received and 20 given back show as 80 of income.
 */
const signed = ({ payment }: Flow): number => (payment.is_refund ? -payment.amount : payment.amount);

/** Cents that were added up one by one. */
const inCents = (chart: ReturnType<typeof chartOverTime>) => ({
  ...chart,
  chart: chart.chart!.map(([name, ...values]) => [name, ...values.map((each) => (typeof each === 'number' ? sum([each]) : each))]),
});

function financials(call: Call) {
  const range = readRange('date', call.query['date']);
  const flows = flowsIn(call, range);
  // The last series has no condition, so it takes every flow and turns the sign of the expenses.
  // With 100 received and 30 spent the three show 100, 30 and 70; a refunded expense raises the
  // net income again.
  const series = [
    { label: 'income', of: ({ isIncome }: Flow) => isIncome, value: signed },
    { label: 'expense', of: ({ isIncome }: Flow) => !isIncome, value: signed },
    { label: 'net_income', value: (flow: Flow) => (flow.isIncome ? signed(flow) : -signed(flow)) },
  ];
  return inCents(chartOverTime(call, flows, series, range));
}

function accounting(call: Call) {
  const flows = flowsIn(call, readRange('date', call.query['date']));
  // Not limited by the range asked for: what is overdue is overdue today, whatever period the paid
  // amounts cover.
  const overdue = invoicesOf(call).filter((row) => isOwed(row) && isOverdue(row, call));
  return {
    income: { paid: total(flows, true), overdue: sum(overdue.map((row) => figuresOf(row, call.store).balance)) },
    expense: { paid: total(flows, false) },
  };
}

/** Of the last twelve months, by the month in which it was due. */
function rentOutstanding(call: Call) {
  // The month read from the day counts from 1, but the date is built with months from 0, so taking
  // off 12 lands eleven months back. For 2026-03-15 that is month -9 of 2026, the 1st of April
  // 2025: April to March make twelve months, the current one in part.
  const [year, month] = call.today.split('-').map(Number) as [number, number];
  const range = { from: new Date(Date.UTC(year, month - 12, 1)).toISOString().slice(0, 10), to: call.today };
  const isAsked = isWithin(call.zone, range);
  // Rent is placed by the day of the invoice. A payment made in May for March's rent therefore
  // shows in March, and rent due after today is left out.
  const rents = invoicesOf(call).filter((row) => isRent(row, call.store) && isAsked(row.date));
  const paid = (row: TransactionRow) => figuresOf(row, call.store).paid;
  const series = [
    { label: 'paid', value: paid },
    { label: 'due', value: ({ amount }: TransactionRow) => amount },
    { label: 'outstanding', value: (row: TransactionRow) => figuresOf(row, call.store).balance },
  ];
  const found = rents.map((row) => ({ row, when: row.date }));
  return inCents(chartOverTime(call, found, series, range));
}

function depositsHeld(call: Call) {
  // Every holding row falls into exactly one of three groups: deposits for security, other
  // deposits, and credits for what isn't a deposit. No amount is counted twice.
  const holding = invoicesOf(call).filter(isHolding);
  // A row with no amount held counts as zero.
  const held = (rows: readonly TransactionRow[]) => ({ sum: sum(rows.map((row) => heldOn(row, call) ?? 0)) });
  const isSecurity = ({ account_id }: TransactionRow) => isForSecurity(account_id, call.store);
  const deposits = holding.filter(isDeposit);
  return {
    security_deposits: held(deposits.filter(isSecurity)),
    credits: held(holding.filter((row) => !isDeposit(row))),
    other_deposits: held(deposits.filter((row) => !isSecurity(row))),
  };
}

function unitCounts(call: Call) {
  // Units of an archived property are left out of both counts.
  const found = call
    .rowsBy(units, 'accountId', call.me.accountId)
    .filter((unit) => !call.store.find(properties, unit.property_id)?.archived_at);
  const occupied = found.filter((unit) => isOccupied(unit, call)).length;
  // Vacant is what remains, so both numbers always add up to the units counted.
  return { occupied, vacant: found.length - occupied };
}

const leasesOf = (call: Call): readonly LeaseRow[] => call.rowsBy(leases, 'accountId', call.me.accountId);

/** Each once: how far it is on its way to be signed. */
function leasesFunnel(call: Call) {
  // The order of the checks settles which stage a lease gets, and each lease gets one at most. A
  // future lease with an agreement still waiting for a signature counts as waiting, not as future.
  // One that has already begun counts as signed only if it has an agreement with a status and none
  // is pending; without such an agreement it isn't counted.
  const stages = leasesOf(call).flatMap((lease) => {
    const status = statusOf(lease, call);
    if (status === LeaseStatus.NotActive) return 'in_draft';
    if ([LeaseStatus.Ended, LeaseStatus.Expired].includes(status)) return [];
    // Agreements without a status are dropped, so they make a lease neither pending nor signed.
    const sent = call.store.by(agreements, 'lease_id', lease.id).flatMap((agreement) => agreement.status ?? []);
    if (sent.includes(SignatureStatus.Pending)) return 'not_reviewing';
    if (status === LeaseStatus.Future) return 'future';
    return sent.length ? 'signed' : [];
  });
  const count = (stage: string) => stages.filter((each) => each === stage).length;
  return { not_reviewing: count('not_reviewing'), in_draft: count('in_draft'), future: count('future'), signed: count('signed') };
}

const DAYS = 30;

/** What became of the payments of the last 30 days. */
function onlinePayments(call: Call) {
  // Today is one of the days, hence the 1 added back: 29 days ago up to today makes 30.
  const isAsked = isWithin(call.zone, { from: dayIn(call.zone, call.time, -DAYS + 1) });
  const paid = invoicesOf(call)
    .filter(isOwed)
    .flatMap((row) => paymentsOf(row, call.store))
    .filter(({ online, date, is_refund }) => online && !is_refund && isAsked(date));
  // The first match wins. A payment that failed or is disputed counts as failed even if it was
  // paid out before, and one without a completed payout is merely processed. The online part is
  // there for sure, since the payments were filtered by it above.
  const stateOf = (payment: PaymentRow): string => {
    if (payment.online!.status === PaymentStatus.Pending) return 'pending';
    if (hasFailed(payment) || isDisputed(payment, call.store)) return 'failed';
    const isPaidOut = call.store.by(payouts, 'payment_id', payment.id).some(({ status }) => status === PaymentPayoutStatus.Paid);
    return isPaidOut ? 'paid_out' : 'processed';
  };
  // What was refunded online is taken off in whichever state the payment is: of 100 with 30 given
  // back, 70 counts. Refunds themselves were filtered out above, so they don't count a second
  // time.
  const left = (payment: PaymentRow) => difference(payment.amount, refundedOnline(payment, call.store));
  const amountOf = (state: string) => sum(paid.flatMap((payment) => (stateOf(payment) === state ? left(payment) : [])));
  return Object.fromEntries(['pending', 'processed', 'paid_out', 'failed'].map((state) => [state, amountOf(state)]));
}

/**
 * Counts whole days from today in the account to the given day: 0 for today, 1 for tomorrow, -1
 * for yesterday. Both are taken at midnight, so the hour of the request makes no difference.
 */
const daysUntil = (day: string, call: Call): number =>
  Math.round((millisecondsOf(`${day} 00:00:00`) - millisecondsOf(`${todayOf(call.me.accountId, call)} 00:00:00`)) / MILLISECONDS_PER_DAY);

/** Those that end soon, and that nothing follows: the nearest first. */
function expiringLeases(call: Call) {
  const ending = leasesOf(call).flatMap((lease) => {
    const end = endOf(lease);
    // The -1 stands for leases that don't belong here: without an end, not active, or already
    // followed by another. The check below drops them together with those whose end has passed.
    const days = end && statusOf(lease, call) === LeaseStatus.Active && !successorOf(lease, call.store) ? daysUntil(end, call) : -1;
    // Both limits are included: a lease that ends today is listed with 0 days, one that ends in 60
    // days is too, and one in 61 isn't.
    return days >= 0 && days <= 60 ? { lease, end: end!, days } : [];
  });
  return ending
    .sort((one, other) => one.days - other.days)
    .slice(0, 5)
    .map(({ lease, end, days }) => {
      // The first roommate stands for the tenant; a lease without any gets null.
      const [tenant] = call.related(leases, lease, 'roommates') as unknown as { contact_id: number }[];
      // Looked up as the caller may see it. Without the property the name falls back to the number
      // of the lease, and the address stays empty.
      const property = call.seen(properties, lease.property_id);
      // If the unit has several listings, the first one found is shown.
      const listing = call.rowsBy(listings, 'unit_id', lease.unit_id)[0];
      return {
        id: lease.id,
        // Not everybody may know the home.
        name: (property && placeName(lease, call)) || `Lease #${lease.name}`,
        address: property ? call.record(properties, property).fullAddress : '',
        tenant_id: tenant?.contact_id ?? null,
        unit_id: lease.unit_id,
        rent_to: end,
        days,
        listing: listing ? { id: listing.id, status: listing.status, contact_name: listing.contact_name } : null,
      };
    });
}

/** The largest balances first. */
function topOverdue(call: Call) {
  // Sorted before cutting to five, so that the largest balances are kept: the other balance minus
  // this one puts 900 before 200. The days are turned around, as a due day in the past gives a
  // negative count: an invoice due ten days ago shows 10. An account that can't be found shows an
  // empty name.
  return invoicesOf(call)
    .filter((row) => isOwed(row) && isOverdue(row, call))
    .map((row) => ({ row, ...figuresOf(row, call.store) }))
    .sort((one, other) => difference(other.balance, one.balance))
    .slice(0, 5)
    .map(({ row, paid, balance }) => ({
      id: row.id,
      account: call.store.find(accounts, row.account_id)?.name ?? '',
      place: placeName(row, call),
      days: -daysUntil(row.date, call),
      amount: row.amount,
      paid,
      balance,
      currency: row.currency,
    }));
}

export const figureRoutes = routes((api) => {
  // Ties a path to a card, so that no figure can be registered here without naming the right it
  // needs.
  const show = (path: string, widget: Widget, tell: (call: Call) => unknown) =>
    api.get(path, (call) => {
      // Runs on every request and throws before the figures are worked out, so a refusal costs no
      // counting.
      demandWidget(call, widget);
      return tell(call);
    });
  const statistics = '/landlord/statistics';
  show(`${statistics}/financials`, Widget.WidgetFinancials, financials);
  // Shares the card of the financials, and so the same right: whoever sees the chart sees these
  // totals too.
  show(`${statistics}/accounting`, Widget.WidgetFinancials, accounting);
  show(`${statistics}/rent_outstanding`, Widget.WidgetRent, rentOutstanding);
  show(`${statistics}/deposits_held`, Widget.WidgetDeposits, depositsHeld);
  show(`${statistics}/units`, Widget.WidgetUnits, unitCounts);
  show(`${statistics}/leases_funnel`, Widget.WidgetLeases, leasesFunnel);
  show(`${statistics}/expiring_leases`, Widget.WidgetExpiringLeases, expiringLeases);
  show(`${statistics}/top_overdue`, Widget.WidgetTopOverdue, topOverdue);
  show('/payments/stripe_connect/statistics', Widget.WidgetOnlinePayments, onlinePayments);
});
