/*
 * Pins the arithmetic of shared rent and of late fees, with amounts in whole currency units and
 * dates as plain strings.
 */
import { FeeDailyType, FeeOnetimeType, LateFeeHelper } from './late-fee';
import { LeaseSplitHelper } from './lease-split.helper';

// 1000 among 7 is 14285.71 cents, rounded to 14286; six of those leave 14284 for the last.
it.each([
  [100, 3, [33.33, 33.33, 33.34]],
  [1000, 7, [...Array(6).fill(142.86), 142.84]],
  [0.05, 10, [...Array(5).fill(0.01), ...Array(5).fill(0)]],
])('splits %d among %d tenants to the cent', (total, count, shares) => {
  expect(LeaseSplitHelper.split(total, count)).toEqual(shares);
});

// The last two arguments are the whole invoice, 1000, and what is open of it, 401: 2.5 percent of
// 401 is 10.025, expected as 10.03.
it.each([
  ['fixed', { type_onetime_type: FeeOnetimeType.Fixed, type_onetime_amount_fixed: 50 }, 50],
  ['by what is open', { type_onetime_type: FeeOnetimeType.Outstanding, type_onetime_amount_outstanding: 2.5 }, 10.03],
  ['by the whole invoice', { type_onetime_type: FeeOnetimeType.Recurring, type_onetime_amount_recurring: 5 }, 50],
  ['without an amount', { type_onetime_type: FeeOnetimeType.Recurring }, 0],
])('charges a late fee %s', (_kind, settings, fee) => {
  expect(LateFeeHelper.getOnetimeAmount({ type_onetime: true, ...settings }, 1000, 401)).toBe(fee);
});

// Five days after February 28 is March 5, so the fee falls on March 6; daily fees wait one more
// day when a one-time fee comes first.
it('knows when an invoice is late', () => {
  const daily = { type_daily: true, type_daily_type: FeeDailyType.Fixed, type_daily_amount_fixed: 5, type_daily_limit_amount: 20 };
  const both = { ...daily, type_onetime: true, type_onetime_type: FeeOnetimeType.Fixed, type_onetime_amount_fixed: 50 };
  const dates = [daily, both].map((settings) => LateFeeHelper.getFirstDailyDate(settings, '2026-02-28', 5));
  expect([LateFeeHelper.getOnetimeDate('2026-02-28', 5), ...dates]).toEqual(['2026-03-06', '2026-03-06', '2026-03-07']);
  expect(LateFeeHelper.isDailyActive({ ...daily, type_daily_limit_amount: null })).toBe(false);
});
