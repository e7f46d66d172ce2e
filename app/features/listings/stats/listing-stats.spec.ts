/*
 * Two specs cover a listing's statistics from both ends. The first opens the whole page on stubbed
 * answers and reads its widgets as text, the second calls leadRows directly to see which rows
 * remain and in which colour.
 */
import { localHost } from '@app/core/testing/local-host';
import { ChartLegendHarness } from '@app/ui/display/chart/testing/chart-legend.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ListingLeadSource, ListingViewSource } from '../api/listing-statistic';
import { feature } from '../listings.lazy-states';
import { leadRows } from './statistic-rows';

const hosts = ['properties', 'files', 'listings', 'screenings', 'leases', 'applications', 'team', 'timeline', 'leads'];

it('tells how many have come from each source, and says it when nobody has', async () => {
  // This observer never calls back, so no resize reaches the page during the test.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  // No lead source is answered here, so each counts 0 and the leads widget falls back to its
  // placeholder, while the views add up as 3 + 2 = 5.
  const answers = { 'GET /listings/10/statistics': { [ListingViewSource.Map]: 3, [ListingViewSource.Website]: 2 } };
  const screen = await openScreen('/listings/10/stats', { feature, answers, host: await localHost(hosts, 'pm') });
  expect(await screen.texts('home-widget')).toEqual([
    expect.stringContaining('There are no leads for this listing.'),
    expect.stringMatching(/^Listing views sources ?5 since /),
  ]);
  expect(await (await screen.get(ChartLegendHarness)).rows()).toEqual(['Map 3', 'Website 2']);
});

it('names partner sites where they show homes, in the colour of each wherever it is', () => {
  const { Dwelio, RentalApplication } = ListingLeadSource;
  const labels = (isUSA: boolean, statistic = {}) => leadRows(statistic, isUSA).map(({ label }) => label);
  // An empty statistic keeps all seven sources in the USA; elsewhere the three partner sites go,
  // which leaves 7 - 3 = 4.
  expect(labels(true)).toHaveLength(7);
  expect(labels(false)).toEqual(['Applications', 'Requested tours', 'Questions', 'Premium leads']);
  expect(labels(false, { [Dwelio]: 1 })).toContain('Dwelio');
  expect(leadRows({ [RentalApplication]: 3 }, false)[0]).toMatchObject({ count: 3, color: '#ba2525' });
});
