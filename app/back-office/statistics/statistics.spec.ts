import { localHost } from '@app/core/testing/local-host';
import { openScreen } from '@app/ui/testing/open-screen';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { FeedbackRating } from '@app/features/support/api/ticket-terms';
import { CustomerSatisfactionHelper } from './satisfaction/satisfaction';
import { feature } from './statistics.lazy-states';
import { ListingChartTransformer } from './use/listing-chart.transformer';

beforeEach(() => vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null));

const hosts = localHost(
  [
    ...['statistics', 'accounting', 'account-settings', 'applications', 'autopays', 'contacts', 'leases', 'listings', 'maintenance'],
    ...['messenger', 'moving', 'properties', 'rentability', 'screenings', 'staff-users', 'support', 'timeline', 'files'],
  ],
  'staff',
);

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
  const before = await count();
  await (await screen.get(SelectHarness.with({ label: 'Period' }))).choose('Today');
  expect([before > 0, await count()]).toEqual([true, 0]);
});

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
