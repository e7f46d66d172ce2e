/*
 * Checks the order of the reports and the page that lists them. The first test hands plain objects
 * to `orderByName`, while the others open `/reports` as `pm` on a local host and read the screen
 * by its `data-test` marks.
 */
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { ReportItem } from '../api/report-item';
import { reportTypeI18n } from '../api/report-labels';
import { ReportType } from '../api/report-type';
import { feature } from '../reports.lazy-states';
import { orderByName } from './report-order';

it('puts what is offered first, then favourites, each by name', () => {
  const { Amortization, DepositDetails, PropertyMarket, RentRoll } = ReportType;
  const reports = [Amortization, RentRoll, PropertyMarket, DepositDetails].map(
    (key) => ({ key, name: reportTypeI18n[key], is_active: key === RentRoll || key === DepositDetails }) as ReportItem,
  );
  // `PropertyMarket` leads though it isn't active here. The two active ones follow by name, and
  // `Amortization` comes last, for all that its name begins with an A.
  expect(orderByName(reports).map(({ key }) => key)).toEqual([PropertyMarket, DepositDetails, RentRoll, Amortization]);
});

it('is a table with the type of each report for who wants rows, within lanes too', async () => {
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'reports'], 'pm');
  const screen = await openScreen('/reports', { feature, host });
  await screen.click('Grid view');
  // A function, since the heads have to be read anew after each click.
  const heads = () => screen.texts('[data-test=report-table] th');
  expect((await heads()).slice(0, 4)).toEqual(['Report', 'Type', 'Report', 'Type']);
  await screen.click('Swimlane by type');
  expect([await heads(), (await screen.texts('[data-test=report-table] tbody tr'))[1]]).toEqual([
    ['Report', 'Type'],
    expect.stringMatching(/^Property expenses\s*Properties$/),
  ]);
});

it('moves a report up that somebody marks, also for the next visit', async () => {
  const host = await localHost(['accounting', 'contacts', 'files', 'leases', 'properties', 'reports'], 'pm');
  const screen = await openScreen('/reports', { feature, host, width: 375 });
  // Read again on each call, as the click below changes the order.
  const names = () => screen.texts('[data-test=report-name]');
  // Keeps just two names, so other reports may come and go without breaking the test.
  const finances = async () => (await names()).filter((name) => /^(General income|Provider statement)$/.test(name));
  expect(await finances()).toEqual(['Provider statement', 'General income']);
  await (await screen.get(ButtonHarness.with({ name: 'Mark as favourite', ancestor: '[data-test="General income"]' }))).click();
  expect([await finances(), await screen.notices()]).toEqual([['General income', 'Provider statement'], ['Report added to favorites!']]);

  // By name alone the amortization tracker would be the first of these two.
  await screen.goTo('/reports?q=tracker');
  expect(await names()).toEqual(['Depreciation tracker', 'Amortization tracker']);
});
