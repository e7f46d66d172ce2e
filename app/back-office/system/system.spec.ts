/*
 * Tests the category screens through the user's eyes: each test starts a local host with the named
 * parts, opens a screen as staff, and then clicks and types. The steps depend on the order, since
 * later ones work on what earlier ones created.
 */
import { localHost } from '@app/core/testing/local-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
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
  // The texts are joined into one string so that toContain looks for a part of the text; on an
  // array it would need an element equal to 'Gutters'.
  expect((await screen.texts('system-category-branch column-table')).join()).toContain('Gutters');
});

it('offers a picture for a main category of maintenance', async () => {
  const host = await localHost(['system', 'accounting', 'maintenance', 'staff-users', 'counters', 'files'], 'staff');
  const screen = await openScreen('/categories?tab=maintenance', { feature, host });
  await screen.click('Add new category');
  await (await screen.get(InputHarness.with({ label: 'Name' }))).setValue('Gates');
  await screen.click('Confirm');
  // Opens the list again, searching for the new name, so that the menu used next is that of the
  // added category.
  await screen.goTo('/categories?tab=maintenance&q=Gates');
  await (await screen.get(MenuHarness.with({ ancestor: 'column-table' }))).choose('Rename');
  // Comparing with a list of one element also checks that the dialog has exactly one upload field.
  expect(await screen.texts('[role=dialog] upload-file')).toEqual([expect.stringContaining('Take svg file')]);
});
