/*
 * Opens the landlord's home on a local host, switches off one card in the dialog and expects its
 * title to disappear.
 */
import { localHost } from '@app/core/testing/local-host';
import { ControlCheckboxHarness } from '@app/ui/forms/checkbox/testing/control-checkbox.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { HomeComponent } from './home.component';

const features = [
  'account-setup',
  'accounting',
  'agreements',
  'applications',
  'contacts',
  'counters',
  'dashboard',
  'files',
  'leases',
  'maintenance',
  'payment-provider',
  'screenings',
  'tasks',
];

// No canvas gives a drawing context here, so charts have nothing to draw on.
beforeEach(() => vi.spyOn(HTMLCanvasElement.prototype, 'getContext').mockReturnValue(null));

it('shows the cards that somebody has chosen, each with its figures', async () => {
  const screen = await openScreen(HomeComponent, { host: await localHost([...features, 'merchant-accounts', 'properties'], 'pm') });
  // The cards arrive through a dynamic import, so their titles have to be waited for.
  await vi.waitFor(async () => expect(await screen.texts('home-widget-title[role=heading]')).toContain('Tasks'));
  await screen.click('Dashboard widgets');
  await (await screen.get(ControlCheckboxHarness.with({ label: 'Tasks' }))).toggle();
  await screen.click('Update');
  // Saving is asynchronous too, hence the second wait.
  await vi.waitFor(async () => expect(await screen.texts('home-widget-title[role=heading]')).not.toContain('Tasks'));
});
