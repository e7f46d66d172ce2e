import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import {
  LAST_DAY,
  type NextInvoice,
  inMonth,
  invoiceOn,
  isLastDayOfTheMonth,
  nextDate,
  reschedule,
  upcoming,
} from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionAccount, TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { beforeLanding } from '../../core/feature';
import { todayOf } from '../../core/user';
import type { Work } from '../../core/work';
import { nextInvoiceOf, postRecurring } from '../leases/posting';
import { type OwnershipRow, ownerships } from '../properties/ownership';
import { properties } from '../properties/properties';
import { type RecurringRow, plainRecurring, recurringTable } from './rows';

const period = RecurrenceFrequency.Frequency1month;

/** What every distribution is, whatever its amount. */
export const plainDistribution = {
  ...plainRecurring,
  period,
  lease_id: null,
  item_id: null,
  unit_id: null,
  end_date: null,
  section: TransactionAccountSection.OwnerDistributions,
  category: TransactionCategory.Expense,
  account_id: TransactionAccount.ExpenseOwnerDistribution,
  is_system: true,
};

/** A net one has another amount each time. */
export const distributionDetails = {
  flat: null,
  net: 'What the property has brought until its day, less all costs and the reserve',
} satisfies Record<NonNullable<RecurringRow['distribution']>, string | null>;

interface Terms {
  readonly amount: number;
  readonly day: number;
  readonly from: string;
}

const dueDay = (day: number): number => (isLastDayOfTheMonth(day) ? LAST_DAY : day);

/** The first such day from a date on. */
function firstFrom(from: string, day: number): string {
  const date = inMonth(from, day);
  return date < from ? nextDate(date, day, period) : date;
}

/** One recurrence for each kind, however often it is switched on: so no date is posted twice. */
function follow(work: Work, propertyId: number, distribution: NonNullable<RecurringRow['distribution']>, terms: Terms | false): void {
  const { store } = work;
  const { accountId, currency } = store.find(properties, propertyId)!;
  const today = todayOf(accountId, work);
  const known = store.by(recurringTable, 'property_id', propertyId).find((each) => each.distribution === distribution);
  if (!terms) {
    if (known && !known.ended_on) store.change(recurringTable, known.id, { ended_on: today });
    return;
  }
  const { amount, from } = terms;
  const day = dueDay(terms.day);
  const begun = { amount, day, start_date: firstFrom(from, day), ended_on: null, next: null };
  const about = { accountId, currency, distribution, property_id: propertyId, details: distributionDetails[distribution] };
  const { id, posted_until } = known ?? store.add(recurringTable, { ...plainDistribution, ...about, ...begun });
  const changes = posted_until ? { amount, day, ended_on: null, next: nextOf(known!, day, from, today) } : begun;
  postRecurring(work, store.change(recurringTable, id, changes));
}

/** Nobody gets anything for the time in which there was no distribution. */
function nextOf(known: RecurringRow, day: number, from: string, today: string): NextInvoice | null {
  if (!known.ended_on) {
    const posted = { previous: known.posted_until!, next: upcoming(nextInvoiceOf(known), known, today) };
    return day === known.day ? known.next : reschedule(posted, known, { day, period }, today);
  }
  const next = invoiceOn(firstFrom(from > today ? from : today, day), day);
  return next.date > known.posted_until! ? next : invoiceOn(nextDate(next.date, day, period), day);
}

/** Follows the owners' part of a property, whoever has changed it. */
export const distributionsFollow = beforeLanding((work) => {
  for (const row of [...(work.store.changes.get(ownerships.type)?.values() ?? [])]) {
    if (!row) continue;
    const { property_id, is_flat_distribution, flatDistributionRecurring: flat, ...net } = row as OwnershipRow;
    const today = todayOf(work.store.find(properties, property_id)!.accountId, work);
    follow(work, property_id, 'flat', is_flat_distribution && { ...flat!, from: flat!.start_date });
    follow(work, property_id, 'net', net.is_net_distribution && { amount: 0, day: net.netDistributionRecurring?.day ?? 1, from: today });
  }
});
