/*
 * Seeds recurrences together with the invoices they would have posted by today and the payments of
 * these. Dates are counted from the seeding day, so the data stays equally old whenever it is
 * made. Two builders give the recurrences, by hand and for owners; invoicesOf walks both in that
 * order and derives dates, parts and ids. Invoice and payment seeds each call it anew, so it must
 * give the same rows every time.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { addDays, datesUntil, dueDayOf, inMonth } from '@app/features/accounting/recurring/api/recurrence-dates';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import {
  TransactionAccount as Account,
  TransactionAccountSection as Section,
} from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionCategory } from '@app/features/accounting/transaction/api/transaction-terms';
import { seeds } from '../../core/feature';
import type { SeededRows } from '../../core/seeded-rows';
import { leases } from '../leases/leases';
import { properties } from '../properties/properties';
import { distributionDetails, plainDistribution } from './distributions';
import { payments } from './payments';
import { type RecurringRow, plainInvoice, plainPayment, plainRecurring, recurringTable } from './rows';
import { transactions } from './transactions';

const { PropertyIncome, PropertyExpense, GeneralIncome, GeneralExpense, OwnerDistributions } = Section;
const {
  Frequency1week: weekly,
  Frequency2week: fortnightly,
  Frequency1month: monthly,
  Frequency3month: quarterly,
  Frequency6month: halfYearly,
  Frequency1year: yearly,
} = RecurrenceFrequency;

/** [contact, section, account, amount, property or lease, frequency, days until its start, days until its end, description]. */
type Seeded = readonly [number, Section, number, number, number | null, RecurrenceFrequency, number, number, string];

/**
 * The position gives the id, 70_000 plus the index, and also the ids of the invoices. Add new ones
 * at the end: the tests expect 70_010 to be the one that starts in 12 days.
 */
const made: readonly Seeded[] = [
  [214, PropertyIncome, 90_002, 85, 10202, monthly, -100, 265, 'Space 4'],
  [217, PropertyIncome, Account.IncomeTenantChargesAndFees, 40, 10205, monthly, -70, 290, 'Storage room'],
  [226, PropertyIncome, Account.IncomeTenantChargesAndFees, 30, 10401, monthly, -45, 320, 'Bicycle store'],
  [444, GeneralIncome, Account.IncomeOther, 250, null, quarterly, -120, 245, 'Sublet desk'],
  [441, PropertyExpense, Account.ExpenseProServices, 95, 101, monthly, -80, 285, 'Garden'],
  [440, PropertyExpense, 90_006, 140, 102, fortnightly, -50, 315, 'Stairs and hallways'],
  [442, GeneralExpense, Account.ExpenseGeneral, 412.5, null, halfYearly, -200, 530, 'Liability insurance of the office'],
  [443, GeneralExpense, Account.ExpenseGeneralSoftware, 49, null, monthly, -65, 300, 'Website'],
  [216, PropertyIncome, 90_003, 25, 10204, monthly, -180, -60, 'Washing machine'],
  [204, PropertyExpense, Account.ExpenseProServices, 120, 103, monthly, -150, -40, 'Emergency lights'],
  [220, PropertyIncome, 90_002, 110, 10302, monthly, 12, 377, 'Space 9'],
  [203, PropertyExpense, Account.ExpenseGeneralProperty, 260, 102, yearly, 25, 755, 'Water test'],
  [101, PropertyIncome, 90_001, 60, 101, monthly, -60, 305, 'Garage'],
  [400, PropertyExpense, Account.ExpenseProServices, 35, 1, weekly, -20, 120, 'Pool'],
  [421, PropertyExpense, 90_004, 75, 1, monthly, -150, -30, 'Hedges'],
  [102, PropertyIncome, Account.IncomeTenantChargesAndFees, 20, 201, monthly, 9, 374, 'Storage box'],
];

const EXPENSES = [PropertyExpense, GeneralExpense, OwnerDistributions];

function byHand(seeded: SeededRows): RecurringRow[] {
  return made.map(([contact, section, account_id, amount, place, period, from, to, details], index) => {
    // The contact's number tells the account: 102 and 421 belong to account 1, 214 and 440 to
    // account 2.
    const accountId = contact < 200 || (contact >= 400 && contact < 440) ? 1 : 2;
    // The fifth value is a lease for property income and a property for property expenses. General
    // entries have null there.
    const lease = section === PropertyIncome ? seeded.find(leases, place) : undefined;
    const start_date = seeded.day(from);
    const end_date = seeded.day(to);
    // One that is over has posted up to its end, the others up to today. The washing machine ran
    // from 180 to 60 days ago and has nothing after that.
    const until = to < 0 ? end_date : seeded.day();
    // posted_until is the last date reached, or null where the start is still to come; such a
    // recurrence gets no invoices.
    return {
      ...plainRecurring,
      id: 70_000 + index,
      accountId,
      section,
      category: EXPENSES.includes(section) ? TransactionCategory.Expense : TransactionCategory.Income,
      account_id,
      amount,
      details,
      period,
      start_date,
      end_date,
      day: dueDayOf(period, start_date),
      posted_until: datesUntil(until, start_date, period).at(-1) ?? null,
      lease_id: null,
      is_system: false,
      client_ids: [contact],
      item_id: lease?.id ?? null,
      property_id: lease?.property_id ?? (section === PropertyExpense ? place : null),
      unit_id: lease?.unit_id ?? null,
      currency: seeded.find(properties, lease?.property_id)?.currency ?? 'USD',
    };
  });
}

/** Maple Court has both. What is posted of them belongs to Grace Whitfield and Henry Lowell by 60 and 40 percent. */
function distributions(seeded: SeededRows): RecurringRow[] {
  // The first such day of a month that is no more than 150 days ago. If that limit is 10 March and
  // the day is 5, then 5 March is too early. 31 days after 1 March is 1 April, which gives 5
  // April. From the first of a month, 31 days lead into the next month, however long it is.
  const since = (day: number) => {
    const date = inMonth(seeded.day(-150), day);
    return date < seeded.day(-150) ? inMonth(addDays(inMonth(date, 1), 31), day) : date;
  };
  const of = (id: number, distribution: 'flat' | 'net', day: number, amount: number): RecurringRow => ({
    ...plainDistribution,
    id,
    distribution,
    details: distributionDetails[distribution],
    day,
    amount,
    accountId: 2,
    property_id: 102,
    currency: 'USD',
    start_date: since(day),
    posted_until: datesUntil(seeded.day(), since(day), monthly).at(-1)!,
  });
  // The net one has amount 0, as its real amount is worked out when asked for.
  return [of(70_100, 'flat', 1, 3200), of(70_101, 'net', 5, 0)];
}

/**
 * Stands in for the computed net amount in past invoices: 900 and 600 for the two owners.
 */
const NET = 1500;

/** Each with its contacts. All but the last of each recurrence are paid. */
function invoicesOf(seeded: SeededRows) {
  // Contacts 201 and 202 in this order. The flat 3200 becomes 1920 and 1280.
  const ofOwners = ({ distribution, amount }: RecurringRow) =>
    [0.6, 0.4].map((share, index) => ({ client_ids: [201 + index], amount: (distribution === 'net' ? NET : amount) * share }));
  // Each recurrence has a hundred ids and each date two of them, one per owner. The flat
  // distribution is row 16, so the second owner's part on its second date is 70_000 + 1600 + 2 + 1
  // = 71_603. More than 50 dates would run into the ids of the next row.
  return [...byHand(seeded), ...distributions(seeded)].flatMap((recurring, row) => {
    const { start_date, posted_until, period, client_ids = [], amount, distribution } = recurring;
    const dates = posted_until ? datesUntil(posted_until, start_date, period) : [];
    const parts = distribution ? ofOwners(recurring) : [{ client_ids, amount }];
    return dates.flatMap((date, turn) =>
      parts.map((part, index) => ({
        ...part,
        date,
        recurring,
        id: 70_000 + row * 100 + turn * 2 + index,
        isPaid: date !== dates.at(-1),
      })),
    );
  });
}

export const madeRecurringSeeds = seeds(recurringTable, [70_000, 70_999], (seeded) => [...byHand(seeded), ...distributions(seeded)]);

/**
 * The lease goes from item_id of the recurrence to lease_id of the invoice, as it does when
 * invoices are really posted.
 */
export const madeInvoiceSeeds = seeds(transactions, [70_000, 74_999], (seeded) =>
  invoicesOf(seeded).map(({ id, date, amount, client_ids, recurring }) => {
    const { accountId, section, category, account_id, details, property_id = null, unit_id = null, item_id = null } = recurring;
    return {
      ...plainInvoice,
      id,
      date,
      amount,
      client_ids,
      accountId,
      section,
      category,
      account_id,
      details,
      property_id,
      unit_id,
      lease_id: item_id,
      currency: recurring.currency!,
      recurring_id: recurring.id,
      created_at: `${date} 05:00:00`,
    };
  }),
);

/**
 * A payment shares the id of its invoice, which works because each is paid in full by a single
 * payment.
 */
export const madePaymentSeeds = seeds(payments, [70_000, 74_999], (seeded) =>
  invoicesOf(seeded)
    .filter(({ isPaid }) => isPaid)
    .map(({ id, date, amount, client_ids, recurring: { accountId } }) => ({
      ...plainPayment,
      id,
      accountId,
      date,
      amount,
      transaction_id: id,
      client_id: client_ids[0]!,
      method: PaymentMethod.Ach,
    })),
);
