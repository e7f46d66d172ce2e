/*
 * Checks when the import button is disabled and what its tooltip says.
 */
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ImportBtnComponent } from './import-btn.component';

// The third case shows that a missing permission wins over the reason, the fourth that an unknown
// reason does not disable the button.
it.each([
  [true, null, false, ''],
  [true, 'import_in_progress', true, 'wait until your previous file is imported'],
  [false, 'geocode_limited', true, 'You do not have sufficient permissions'],
  [true, 'unheard_of', false, ''],
])('with the right to import: %s, and the reason "%s", it is disabled: %s', async (hasPermission, forbidReason, isDisabled, reason) => {
  const screen = await openScreen(ImportBtnComponent, { inputs: { link: '/users/tenants/import', hasPermission, forbidReason } });
  expect(await (await screen.get(ButtonHarness.with({ name: 'Import' }))).isDisabled()).toBe(isDisabled);
  // The event goes to the span around the button, which carries the tooltip.
  document.querySelector('[data-test=import-button-tooltip]')!.dispatchEvent(new MouseEvent('mouseenter'));
  // Gives the tooltip real time to open before its text is read.
  await new Promise((resolve) => setTimeout(resolve, 400));
  expect((await screen.texts('.cdk-overlay-container')).join('')).toContain(reason);
});
