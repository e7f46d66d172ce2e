/*
 * Opens the campaign pages against a local host and checks how many charts they show and how their
 * series can be switched off.
 */
import { localHost } from '@app/core/testing/local-host';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from './campaigns.lazy-states';

// Without a drawing context the charts paint nothing; the tests count widgets and read checkboxes
// only.
beforeEach(() => vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null));

const hosts = localHost(['campaigns', 'contacts', 'files', 'imports', 'statistics', 'staff-users'], 'staff');

// A campaign in the query narrows the statistics page from 6 figures to 2.
it.each([
  ['/cac_stats', 6],
  ['/cac_stats?campaign_id=2', 2],
  ['/cac-tool/2', 1],
])('%s has %i figures', async (path, count) => {
  const screen = await openScreen(path, { feature, host: await hosts });
  expect((await screen.texts('chart-widget')).length).toBe(count);
});

it('leaves one series on the chart', async () => {
  const screen = await openScreen('/cac_stats', { feature, host: await hosts });
  const boxes = await screen.all(ControlCheckboxHarness);
  await boxes[0]!.toggle();
  await boxes[1]!.toggle();
  // With two of three series off, the last box is locked, so the chart can't be emptied; switching
  // one on again frees it.
  expect(await Promise.all(boxes.map((box) => box.isDisabled()))).toEqual([false, false, true]);
  await boxes[0]!.toggle();
  expect(await Promise.all(boxes.map((box) => box.isDisabled()))).toEqual([false, false, false]);
});
