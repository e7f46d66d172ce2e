/*
 * Opens the statistics pages by address against one shared host and checks what can be read in
 * them: how many figures there are, which rows a period leaves, and what a choice in a select
 * changes. The last two tests need no page, as they call the satisfaction score and the listing
 * sums directly with small numbers.
 */
import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { screeningPackageI18n } from '@app/features/screening/api/screening-package-labels';
import { FeedbackRating } from '@app/features/support/api/ticket-terms';
import { CustomerSatisfactionHelper } from './satisfaction/satisfaction';
import { feature } from './statistics.lazy-states';
import { ListingChartTransformer } from './use/listing-chart.transformer';

// No canvas gives a drawing context here, so the tests look at the text and elements around a
// chart, not at what is painted.
beforeEach(() => vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null));

/**
 * Made once as the module loads and awaited by each page test, so they all work on the same host.
 */
const hosts = localHost(
  [
    ...['statistics', 'accounting', 'account-settings', 'applications', 'autopays', 'contacts', 'leases', 'listings', 'maintenance'],
    ...['messenger', 'moving', 'properties', 'rentability', 'screenings', 'staff-users', 'support', 'timeline', 'files'],
  ],
  'staff',
);

// For the pages under /feature the number equals the length of the statistics list in their
// component, so a figure added there has to be counted here too.
it.each([
  ['/metrics/activity', 4],
  ['/metrics/recession', 2],
  ['/feature/properties', 9],
  ['/feature/transactions', 5],
  ['/feature/transactions/autopay', 2],
  ['/feature/applications', 2],
  ['/feature/maintenance', 15],
  ['/feature/listings', 3],
  ['/partner/screening', 1],
  ['/partner/property_market', 1],
  ['/partner/moving_services', 1],
  ['/customer_satisfaction', 1],
  ['/customer_satisfaction/individual', 1],
])('%s has all its figures', async (path, count) => {
  const screen = await openScreen(path, { feature, host: await hosts });
  expect((await screen.texts('chart-widget')).length).toBe(count);
});

it('lists the rows of the chosen period', async () => {
  const screen = await openScreen('/partner/property_market', { feature, host: await hosts });
  const count = async () => (await screen.texts('list-rows tbody tr')).length;
  // The count before the choice has to be above 0, or the 0 rows after it would prove nothing.
  const before = await count();
  await (await screen.get(SelectHarness.with({ label: 'Period' }))).choose('Today');
  expect([before > 0, await count()]).toEqual([true, 0]);
});

it('begins with the period of the address, which stays as it was', async () => {
  // Encoded because the value has its own = and &: left plain, the & would end the date after its
  // lower bound and begin another parameter, lte.
  const date = encodeURIComponent('gte=01/02/2020&lte=01/02/2020');
  const screen = await openScreen(`/partner/property_market?date=${date}`, { feature, host: await hosts });
  expect((await screen.texts('list-rows tbody tr')).length).toBe(0);
  await (await screen.get(SelectHarness.with({ label: 'Period' }))).choose('Last 12 months');
  expect((await screen.texts('list-rows tbody tr')).length).toBeGreaterThan(0);
  expect(screen.url).toContain('2020');
});

it('says that there were no tickets in the chosen period', async () => {
  const date = encodeURIComponent('gte=01/02/2020&lte=01/02/2020');
  const screen = await openScreen(`/customer_satisfaction?date=${date}`, { feature, host: await hosts });
  expect(await screen.texts('satisfaction-card, panel-main-placeholder')).toEqual(['No tickets in this time']);
});

it('shows screenings of the chosen payer alone, in the list too, and none without a package', async () => {
  const screen = await openScreen('/partner/screening', { feature, host: await hosts });
  // Both readings are joined into strings, so that a later pair can be compared with === instead
  // of list by list.
  const told = async () => [(await screen.texts('.chart-header-total')).join(), (await screen.texts('list-rows tbody tr')).join()];
  const [total, rows] = await told();
  await (await screen.get(SelectHarness.with({ label: 'Payer' }))).choose('Tenant');
  const [ofTenants, theirs] = await told();
  expect([ofTenants === total, theirs === rows]).toEqual([false, false]);
  await (await screen.get(SelectHarness.with({ label: 'Screening packages' }))).choose(...Object.values(screeningPackageI18n));
  expect((await told())[0]).toBe('Total: 0');
  // What is left out keeps its name, without a figure.
  expect(await screen.texts('chart-legend [role=listitem]')).toEqual([...new Set(Object.values(screeningPackageI18n))]);
});

// The expected scores agree with (great - bad) / (great + bad) in percent, where okay answers do
// not count: 20 of 40 is 50, and 3 of 9 is 33.3, rounded up to 34. Okay answers alone leave
// nothing to divide by, hence undefined, and more bad than great ones give 0, not a negative
// score.
it.each([
  [[30, 10, 10], 50],
  [[6, 2, 3], 34],
  [[0, 3, 0], undefined],
  [[1, 0, 4], 0],
])('%j answers give a satisfaction of %j', ([great, okay, bad], score) => {
  const items = [
    { title: FeedbackRating.Great, count: great!, previous: 0 },
    { title: FeedbackRating.Okay, count: okay!, previous: 0 },
    { title: FeedbackRating.NotGood, count: bad!, previous: 0 },
  ];
  expect(CustomerSatisfactionHelper.getScore(items)).toBe(score);
});

it('adds up listings, or takes those with paid syndication alone', () => {
  const series = [
    [1, 2],
    [3, 4],
  ];
  expect([false, true].map((isAdvanced) => ListingChartTransformer.filterChartData(series, isAdvanced))).toEqual([
    [4, 6],
    [3, 4],
  ]);
});
