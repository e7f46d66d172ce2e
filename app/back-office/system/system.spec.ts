import { localHost } from '@app/core/testing/local-host';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from './system.lazy-states';

it('adds a category below another one, and leaves the branch open', async () => {
  const host = await localHost(['system', 'accounting', 'maintenance', 'staff-users', 'counters'], 'staff');
  const screen = await openScreen('/categories', { feature, host });
  await screen.click('0 subcategories');
  await screen.click('Add sub-category');
  await (await screen.get(InputHarness.with({ label: 'Name' }))).setValue('Gutters');
  await screen.click('Confirm');
  expect((await screen.texts('system-category-branch column-table')).join()).toContain('Gutters');
});
