/*
 * Checks the date arithmetic of recurring invoices: how one due date leads to the next, how many
 * invoices fit into a term, and what happens to the one to come when the schedule changes. Most
 * cases are tables of dates, and one test runs through many pairs of due days to prove that a
 * change neither drops an invoice nor adds one. A last table covers when the next date is shown.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import {
  type NextInvoice,
  type Schedule,
  addDays,
  dueDayOf,
  dueWithin,
  following,
  hasNotifyPeriod,
  inMonth,
  invoiceOn,
  nextDate,
  reschedule,
  upcoming,
} from './recurrence-dates';
import { RecurringErrorCode, RecurringHelper } from './recurring.helper';

const { Frequency1week, Frequency4week, Frequency1month, Frequency2month, Frequency1year } = RecurrenceFrequency;

// Each row gives a first date and the ones that must follow it. Monthly from January 29 counts as
// the last day, so after February 28 comes March 31, while the 28th stays the 28th.
it.each([
  ['monthly, on the last day', '2028-01-31', Frequency1month, ['2028-02-29', '2028-03-31', '2028-04-30']],
  ['monthly from the 29th on, the last day', '2026-01-29', Frequency1month, ['2026-02-28', '2026-03-31', '2026-04-30']],
  ['monthly on the 28th', '2026-01-28', Frequency1month, ['2026-02-28', '2026-03-28', '2026-04-28']],
  ['every two months', '2026-12-30', Frequency2month, ['2027-02-28', '2027-04-30']],
  ['weekly', '2026-01-31', Frequency1week, ['2026-02-07', '2026-02-14']],
  ['yearly, whatever the due day', '2026-01-30', Frequency1year, ['2027-01-30', '2028-01-30']],
])('comes %s', (_how, first, frequency, expected) => {
  const dates: string[] = [];
  // The body moves the date on before the loop stores it, so the first date itself is not in the
  // list. The due day is taken from the first date each time, or a short month such as February
  // could change it for the months after.
  for (let date = first; dates.length < expected.length; dates.push(date)) date = nextDate(date, dueDayOf(frequency, first), frequency);
  expect(dates).toEqual(expected);
});

/**
 * Lists the due dates of a term, starting with the given invoice. The loop has no condition of its
 * own and ends only when dueWithin gives no date for an invoice.
 */
function datesOf(term: Parameters<typeof dueWithin>[0], first: NextInvoice, schedule: Schedule): string[] {
  const dates: string[] = [];
  for (let next = first; ; next = following(next, schedule)) {
    const date = dueWithin(term, next, schedule.period);
    if (!date) return dates;
    dates.push(date);
  }
}

// The last day of a term counts if it closes a period, but not if a new one would begin on it.
// From 2027-01-01 to 2028-01-01, due on the first, there are 12 and not 13; due on the last day
// until 2027-12-31, December 31 is the twelfth.
it.each([
  ['a year that is due on its last day', '2027-01-01', '2027-12-31', '2027-01-31', Frequency1month, 12],
  ['a year from the first to the first', '2027-01-01', '2028-01-01', '2027-01-01', Frequency1month, 12],
  ['a year from the 15th on, due when each of its months ends', '2027-03-15', '2028-03-14', '2027-04-14', Frequency1month, 12],
  ['one that begins within a month, and is due when it ends', '2027-01-15', '2027-12-31', '2027-01-31', Frequency1month, 12],
  ['one that begins within a month, and is due on the first', '2027-01-15', '2028-01-01', '2027-02-01', Frequency1month, 11],
  ['eleven months from the 31st on', '2027-01-31', '2027-12-31', '2027-01-31', Frequency1month, 11],
  ['a year from February 29 on', '2028-02-29', '2029-02-28', '2028-02-29', Frequency1month, 12],
  ['a year until February 29', '2027-03-01', '2028-02-29', '2027-03-31', Frequency1month, 12],
  ['52 weeks and a day', '2027-01-01', '2027-12-31', '2027-01-01', Frequency1week, 52],
  ['a single month that is paid when it ends', '2027-04-01', '2027-04-30', '2027-04-30', Frequency1month, 1],
  ['a year that is paid when it ends', '2027-01-01', '2027-12-31', '2027-12-31', Frequency1year, 1],
])('brings %s its rents', (_what, from, to, first, period, count) => {
  expect(datesOf({ from, to }, invoiceOn(first, dueDayOf(period, first)), { day: dueDayOf(period, first), period })).toHaveLength(count);
});

const monthly = (day: number) => ({ day, period: Frequency1month });

// Each row holds the invoice before, the one to come, the old and the new schedule, and the next
// two dates after the change. From the 20th to the 15th, June 15 has passed on June 17, so June 20
// stays and July 15 follows.
it.each([
  ['the first, after the last day', '2027-05-31', '2027-06-30', monthly(31), monthly(1), ['2027-07-01', '2027-08-01']],
  ['the last day, after the first', '2027-06-01', '2027-07-01', monthly(1), monthly(31), ['2027-06-30', '2027-07-31']],
  ['the 15th, after the first', '2027-06-01', '2027-07-01', monthly(1), monthly(15), ['2027-07-15', '2027-08-15']],
  ['a day that has just passed', '2027-05-20', '2027-06-20', monthly(20), monthly(15), ['2027-06-20', '2027-07-15']],
  [
    'every week, after a month',
    '2027-06-01',
    '2027-07-01',
    monthly(1),
    { day: null, period: Frequency1week },
    ['2027-07-01', '2027-07-08'],
  ],
  [
    'every two months, after one',
    '2027-06-01',
    '2027-07-01',
    monthly(1),
    { day: 1, period: Frequency2month },
    ['2027-07-01', '2027-09-01'],
  ],
  [
    'a month after a week, on the day on which that was due',
    '2027-06-17',
    '2027-06-24',
    { day: null, period: Frequency1week },
    monthly(17),
    ['2027-06-24', '2027-07-17'],
  ],
])('goes on with %s', (_what, previous, date, before, after, expected) => {
  // The invoice to come is still built with the old due day, as it was planned before the change.
  // The fixed day at the end stands for today, so the results don't depend on when the test runs.
  const next = reschedule({ previous, next: invoiceOn(date, before.day) }, before, after, '2027-06-17');
  expect([next.date, following(next, after).date]).toEqual(expected);
});

it('keeps the number of rents whenever the due day changes, with none soon after another and none left out', () => {
  const days = [1, 5, 15, 28, 31];
  for (const to of ['2027-12-31', '2028-01-01']) {
    const term = { from: '2027-01-01', to };
    for (const [before, after] of days.flatMap((one) => days.map((other) => [one, other] as const))) {
      const first = invoiceOn(inMonth(term.from, before), before);
      const all = datesOf(term, first, monthly(before));
      // Today starts on the first due date, so at least one invoice is posted already and the last
      // posted one below exists. Steps of five days try changes at many points between two due
      // dates.
      for (let today = first.date; today < '2027-12-01'; today = addDays(today, 5)) {
        const posted = all.filter((date) => date <= today);
        // Looks from tomorrow on, because what is due today is already among the posted ones and
        // would count twice.
        const next = upcoming(first, monthly(before), addDays(today, 1));
        const moved = reschedule({ previous: posted.at(-1)!, next }, monthly(before), monthly(after), today);
        const dates = [...posted, ...datesOf(term, moved, monthly(after))];
        // Leaving out the first date shifts the index by one, so it points at the date before.
        // Days without a time parse as UTC, so a change of the clock can't make a gap uneven.
        const gaps = dates.slice(1).map((date, index) => (Date.parse(date) - Date.parse(dates[index]!)) / 86_400_000);
        // A change may shorten or stretch one gap, but not down to 12 days or up to 47. May 20,
        // June 20 and July 15 lie 31 and 25 days apart, which passes.
        const isEven = Math.min(...gaps) > 12 && Math.max(...gaps) < 47;
        // The inputs stand on both sides so that a failure shows which pair of days and which date
        // caused it.
        expect([before, after, today, dates.length, isEven]).toEqual([before, after, today, all.length, true]);
      }
    }
  }
});

it('keeps to the month', () => {
  expect([inMonth('2026-04-10', 31), inMonth('2026-04-10', 15)]).toEqual(['2026-04-30', '2026-04-15']);
  // The notice has to be shorter than the period: four weeks are 28 days, so 27 fits and 28 does
  // not.
  expect([hasNotifyPeriod(Frequency4week, 27), hasNotifyPeriod(Frequency4week, 28)]).toEqual([true, false]);
});

it.each([
  [{ allowed: true }, true],
  [{ allowed: false, code: RecurringErrorCode.CantPostInvoiceWhenHasUnpaidInvoices }, true],
  [{ allowed: false, code: RecurringErrorCode.CantPostInvoiceForEndedRecurring }, false],
  [{ allowed: false }, false],
])('shows the next date beside %o: %s', (rule, isShown) => {
  expect(RecurringHelper.isShowNextDate(rule)).toBe(isShown);
});
