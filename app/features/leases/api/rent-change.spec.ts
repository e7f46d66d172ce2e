/*
 * Pins down the arithmetic and the calendar rules behind a changed rent and a renewed lease,
 * without Angular or a server. Amounts go through RentChangeAmountHelper, start dates through
 * RentChangeDateHelper, and the first invoice of a follow-up lease through firstInvoiceAfter. The
 * current day is passed in as a string, so the results don't depend on when the tests run.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { LeaseIncreaseRentMethod, LeaseIncreaseRentType, RentChangeAmountHelper, RentChangeDateHelper } from './rent-change';
import { firstInvoiceAfter } from './renewal';

const { Increase, Decrease } = LeaseIncreaseRentType;
const { Fixed, Percent } = LeaseIncreaseRentMethod;
const { Frequency1day, Frequency1week, Frequency1month } = RecurrenceFrequency;

// The last row guards against binary fractions: plain 0.3 - 0.1 gives 0.19999999999999998, which
// toBe would reject. A decrease of 1500 from 1000 stops at 0.
it.each([
  [1000, Increase, Percent, 5, 1050],
  [2150, Increase, Percent, 3.33, 2221.6],
  [1000, Decrease, Percent, 100, 0],
  [1000, Decrease, Fixed, 1500, 0],
  [0.3, Decrease, Fixed, 0.1, 0.2],
])('%d with an %s by %s of %d is %d', (currentAmount, type, method, by, expected) => {
  // Both amount and percent are filled, so the method alone decides which one is read.
  expect(RentChangeAmountHelper.getNewRentAmount({ type, method, amount: by, percent: by, currentAmount })).toBe(expected);
});

// Shares are cut from running totals: 716.67, 1433.34 and 2150 become 740.54, 1481.07 and 2221.6,
// and each new share is the step from the total before. So the cents depend on the order of the
// shares.
it('divides the new rent in whole cents that add up', () => {
  const change = { type: Increase, method: Percent, amount: null, percent: 3.33 };
  const shares = [716.67, 716.67, 716.66].map((amount, client_id) => ({ client_id, amount }));
  expect(RentChangeAmountHelper.getNewShares(shares, change).map(({ amount }) => amount)).toEqual([740.54, 740.53, 740.53]);
});

// Weekly rents count in steps of seven days from 2027-03-01: the 15th is two steps on, the 9th is
// eight days on. 2028-03-06 is 53 whole weeks on and fails only because the year ends on
// 2028-03-01.
it.each([
  ['due on the 31st, in April', Frequency1month, 31, '2027-04-30', true],
  ['due on the 31st, in February', Frequency1month, 31, '2027-02-28', true],
  ['due on the 31st, in a leap year', Frequency1month, 31, '2028-02-28', false],
  ['due on the 5th', Frequency1month, 5, '2027-04-06', false],
  ['without a due day', Frequency1month, null, '2027-04-01', false],
  ['every week', Frequency1week, null, '2027-03-15', true],
  ['every week, on another day', Frequency1week, null, '2027-03-09', false],
  ['every week, after more than a year', Frequency1week, null, '2028-03-06', false],
  ['every day, today', Frequency1day, null, '2027-03-04', false],
  ['every day, tomorrow', Frequency1day, null, '2027-03-05', true],
])('begins with a rent %s', (_what, period, day, date, isValid) => {
  expect(RentChangeDateHelper.isValidDate({ last_date: '2027-03-01', period, day }, date, '2027-03-04')).toBe(isValid);
});

// The result is the later of the next invoice that the old lease won't bring and the day after its
// end. With an end on 2027-01-17, the invoice of January 1 still belongs to the old lease, so
// February 1 follows.
it.each([
  ['in the middle of a month', '2027-01-17', '2027-02-01'],
  ['with a month', '2027-01-31', '2027-02-01'],
  ['on the due day, whose rent the old lease leaves out', '2027-02-01', '2027-02-02'],
  ['before an invoice that is posted already', '2026-12-24', '2027-01-01'],
])('brings the first rent of a renewal when the old lease ends %s', (_when, to, expected) => {
  const next = { date: '2027-01-01', owed: { date: '2027-01-01', day: 1 } };
  expect(firstInvoiceAfter({ from: '2026-01-17', to }, next, { period: Frequency1month, day: 1 })).toBe(expected);
});
