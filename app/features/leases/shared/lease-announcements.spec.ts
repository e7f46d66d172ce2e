/*
 * Checks the texts that explain a rent's invoices and late fees, and the sum due on the first day.
 * Most of the work is done by inputs handed to a component, whose title and dates are then
 * compared. Where the text depends on today, the clock is stopped on December 10, 2026 and set
 * going again at the end.
 */
import { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import { openScreen } from '@app/ui/testing/open-screen';
import { FeeDailyType, FeeOnetimeType } from '../api/late-fee';
import { getFirstDue } from './first-due';
import { LeaseLateFeeExplanationComponent } from './lease-late-fee-explanation.component';
import { LeaseRentRecurringExplanationComponent } from './lease-rent-recurring-explanation.component';

const { Frequency1month, Frequency2week, Frequency1year } = RecurrenceFrequency;

// With several invoices and an end, the first two dates and the last are shown; without an end, or
// with the year 9999, just the first two. The first row counts 12 invoices, from December 31 to
// November 30: short months fall back to their last day, and December 31, 2027 brings no
// thirteenth.
it.each([
  ['12/31/2026', '12/31/2027', Frequency1month, '$100.00 monthly, 12 times', ['Dec 31, 2026', 'Jan 31, 2027', 'Nov 30, 2027']],
  ['01/15/2027', null, Frequency2week, '$100.00 every two weeks', ['Jan 15, 2027', 'Jan 29, 2027']],
  ['01/15/2027', '12/31/9999', Frequency1month, '$100.00 monthly', ['Jan 15, 2027', 'Feb 15, 2027']],
  ['01/15/2027', '06/15/2027', Frequency1year, '$100.00, once', ['Jan 15, 2027']],
  ['06/15/2027', '06/15/2027', Frequency1month, 'The lease ends before the first invoice is due.', []],
])('announces the invoices of a rent from %s until %s', async (invoiceDate, rentTo, period, title, dates) => {
  const inputs = { amount: 100, invoiceDate, rentFrom: invoiceDate, rentTo, period };
  const screen = await openScreen(LeaseRentRecurringExplanationComponent, { inputs });
  expect(await screen.texts('explanation-message-title')).toEqual([title]);
  expect(await screen.texts('dd')).toEqual(dates);
});

// Monthly from March 2019 to December 2026 makes 10 + 6 × 12 + 12 = 94 invoices. A rent from
// December 10, the day of the test, has no earlier invoice and so no warning. hasDateField decides
// which advice follows.
it.each([
  ['03/01/2019', true, /^94 invoices of earlier days are posted at once, from Mar 01, 2019 on\. A later “First invoice date”/],
  ['12/01/2026', false, /^1 invoice of an earlier day is posted at once: that of Dec 01, 2026\. .*“All on one page”/],
  ['12/10/2026', true, undefined],
])('warns of the rents since %s that are posted at once', async (rentFrom, hasDateField, warning) => {
  // Date alone is faked, so real timeouts go on and the awaits below can finish.
  vi.useFakeTimers({ now: new Date('2026-12-10T17:00:00Z'), toFake: ['Date'] });
  const inputs = { amount: 100, invoiceDate: rentFrom, rentFrom, rentTo: null, period: Frequency1month, hasDateField };
  const screen = await openScreen(LeaseRentRecurringExplanationComponent, { inputs });
  expect(await screen.texts('[data-test="early-invoices"]')).toEqual(warning ? [expect.stringMatching(warning)] : []);
  vi.useRealTimers();
});

it('announces the next rent of a running lease, and what another due day puts off until its end', async () => {
  // The rent owed on October 31 is posted on November 1, as the due day has become the 1st. The
  // one after that comes on December 1, and the last stays on December 31, where the lease ends.
  // That leaves 3 to come; the one of September 30 is shown but not counted.
  const posted = { previous: '2027-09-30', next: { date: '2027-11-01', owed: { date: '2027-10-31', day: 31 } } };
  const dates = { day: 1, invoiceDate: '01/31/2027', rentFrom: '2027-01-01', rentTo: '2027-12-31' };
  const inputs = { amount: 100, period: Frequency1month, posted, ...dates };
  const screen = await openScreen(LeaseRentRecurringExplanationComponent, { inputs });
  expect(await screen.texts('explanation-message-title')).toEqual(['$100.00 monthly, 3 more times']);
  const rows = ['PreviousSep 30, 2027', 'NextNov 01, 2027', 'After thatDec 01, 2027', 'LastDec 31, 2027'];
  expect(await screen.texts('dl > div')).toEqual(rows);
});

it('announces both late fees of the next rent, for each of the tenants who pay individually', async () => {
  vi.useFakeTimers({ now: new Date('2026-12-10T12:00:00Z'), toFake: ['Date'] });
  const settings = {
    type_onetime: true,
    type_onetime_type: FeeOnetimeType.Recurring,
    type_onetime_amount_recurring: 5,
    type_daily: true,
    type_daily_type: FeeDailyType.Fixed,
    type_daily_amount_fixed: 2,
    type_daily_limit_amount: 20,
  };
  // Monthly from August 31, the next rent after December 10 is due on December 31. Five days of
  // grace end on January 5, so the one-time fee falls on January 6: 5 percent of 600 is $30.00,
  // and of 400 it is $20.00. The daily fee starts a day later, and ten of $2.00 make up its limit.
  const inputs = { invoices: [600, 400], invoiceDate: '08/31/2026', period: Frequency1month, gracePeriod: 5, settings };
  const screen = await openScreen(LeaseLateFeeExplanationComponent, { inputs });
  expect(await screen.texts('p')).toEqual([
    "If the rent of Dec 31, 2026 isn't paid by Jan 05, 2027, a late fee of $30.00 or $20.00 is charged on Jan 06, 2027.",
    'After that, a fee of $2.00 is charged every day from Jan 07, 2027 on, until it is paid or these fees reach $20.00.',
    'This holds for the invoice of each tenant.',
  ]);
  vi.useRealTimers();
});

it('adds up what is due on the first day', () => {
  const charge = (amount: number, invoice_date: string) => ({ account_id: 1, amount, invoice_date });
  // The further fields complete the shape of a deposit; getFirstDue reads the date and the amount.
  const deposits = [charge(500, '2027-01-01'), charge(50, '2027-02-01')].map((deposit) => ({
    ...deposit,
    id: 1,
    account: { id: 1, name: 'Deposits' },
    account_sub: null,
    is_posted: false,
    paid: 0,
    paid_at: null,
  }));
  const rent = { ...charge(900.1, '2027-01-01'), meta: { is_zero: false } };
  // The rent of 900.10 and the deposit of 500 fall on January 1 and make 1400.10; the 50 of
  // February 1 is left out.
  expect(getFirstDue({ lease_transactions: { rent, deposits, additional: [] } })).toEqual({ date: '2027-01-01', amount: 1400.1 });
  // A zero rent is no charge, even with a date, so nothing is left to add up and there is no first
  // day.
  const noRent = { ...charge(0, '2026-01-01'), meta: { is_zero: true } };
  expect(getFirstDue({ lease_transactions: { rent: noRent, deposits: [], additional: [] } })).toBeUndefined();
});
