/*
 * Tests the balances from the conversion of dates up to the whole screen. The screen tests open
 * "/balances" with the real feature, against a local host or a fixed answer, and look at what is
 * drawn and which requests were sent. Expected dates are counted back from today, so no fixed day
 * is built in.
 */
import { localHost } from '@app/core/testing/local-host';
import { documentOf } from '@app/core/testing/played-host';
import { DateTime } from '@app/ui/services/dates/date-time';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../accounting.lazy-states';
import { BalancePeriod, BalancePeriodHelper } from './api/balance-period';

const back = (days: number) => DateTime.from().subtractDays(days).format();

// The cases lie on the edges: 30 days back still belong to the first period, 31 to the next. A
// start 91 days back means "All", because "Over 90 days" is known by a range without a start.
// Empty strings count as missing dates.
it.each([
  [null, BalancePeriod.Prev30],
  [{ gte: back(30), lte: back(0) }, BalancePeriod.Prev30],
  [{ gte: back(31) }, BalancePeriod.Prev60],
  [{ gte: back(60), lte: back(30) }, BalancePeriod.Prev60],
  [{ gte: back(90) }, BalancePeriod.Prev90],
  [{ gte: back(91) }, BalancePeriod.All],
  [{ lte: back(90) }, BalancePeriod.After90],
  [{ gte: '', lte: '' }, BalancePeriod.All],
])('takes the days %o for the period "%s"', (range, period) => {
  expect(BalancePeriodHelper.transformToKey(range)).toBe(period);
});

it('keeps each period in the address, so that a reload shows it again', async () => {
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'team'], 'pm');
  const screen = await openScreen('/balances', { feature, host });
  const active = () => screen.texts('.tab-action.is-active');
  // The latest request, as opening the screen again sends another.
  const asked = () => screen.sent('GET /transactions/balances').at(-1);
  expect([await active(), asked()]).toEqual([
    ['0–30 days'],
    expect.objectContaining({ 'filter[date][gte]': back(30), 'filter[date][lte]': back(0) }),
  ]);
  // Leaving for "/" between the two visits means the period has to be read from the address. The
  // loop ends with 30–60 days, which the last expectation relies on.
  for (const period of ['All', 'Over 90 days', '30–60 days']) {
    await screen.click(period);
    const { url } = screen;
    await screen.goTo('/');
    await screen.goTo(url);
    expect(await active()).toEqual([period]);
  }
  expect(asked()).toMatchObject({ 'filter[date][gte]': back(60), 'filter[date][lte]': back(30) });
});

it('offers to clear no filter where nobody owes anything', async () => {
  const screen = await openScreen('/balances', { feature, answers: { 'GET /transactions/balances': documentOf([]) } });
  expect(await screen.texts('placeholder-title')).toEqual(['No balances']);
});

it('offers a notice to those who owe alone', async () => {
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'team'], 'pm');
  const screen = await openScreen('/balances', { feature, host });
  await screen.click('All');
  await expect.poll(() => document.querySelectorAll('[data-test=notice] a').length).toBeGreaterThan(0);
  // Rows of several contacts must exist, or the check that none of them has a notice would pass on
  // an empty list.
  const several = [...document.querySelectorAll('tr:has([data-test=others])')];
  expect([several.length > 0, several.filter((row) => row.querySelector('[data-test=notice] a'))]).toEqual([true, []]);
});

it('keeps the notice in sight of members who may not send it', async () => {
  const permissions = ['accounting', 'contacts', 'leases', 'properties'].map((section) => ({ section, actions: { view: true } }));
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'team'], 'member', { permissions });
  const screen = await openScreen('/balances', { feature, host });
  await screen.click('All');
  // Polling for a set of just "true" waits for the first link and fails if one stays enabled.
  const notices = () => [...document.querySelectorAll('[data-test=send-notice]')].map((link) => link.ariaDisabled);
  await expect.poll(() => new Set(notices())).toEqual(new Set(['true']));
});
