/*
 * Runs both settings pages against a local host and checks which requests they send. `open`
 * gathers the Update buttons once, in the order of the sections, and the tests then work with them
 * by index. They cover the dependent privacy switches, choosing and clearing an assignee, and what
 * members see with few rights or none.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { localHost } from '@app/core/testing/local-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

const features = [
  ...['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team'],
  ...['accounting', 'inspections', 'calendar', 'timeline'],
];
const PATCH = 'PATCH /settings/maintenance_requests';

async function open(page: 'request' | 'automation', name = 'pm', changes = {}) {
  const screen = await openScreen(`/settings/maintenance/${page}`, { feature, host: await localHost(features, name, changes) });
  const toggle = async (label: string) => (await screen.get(SwitchHarness.with({ label }))).toggle();
  const updates = await screen.all(ButtonHarness.with({ name: 'Update' }));
  // On the request page the order is recurring days, privacy, communication, so `[true, true,
  // false]` means that just the communication settings can be saved.
  const areOff = () => Promise.all(updates.map((update) => update.isDisabled()));
  return { areOff, screen, toggle, updates };
}

it('hides how to reach somebody together with their name, and has nothing to save once all is as it was', async () => {
  const { areOff, screen, toggle, updates } = await open('request');
  await toggle('Automatically create new message channel');
  expect(await areOff()).toEqual([true, true, false]);
  // Turned twice, the switch is back at its stored value, and its button is off again.
  await toggle('Automatically create new message channel');
  expect(await areOff()).toEqual([true, true, true]);

  // The label occurs once for each person shown. Index 0 is the tenant's switch, index 1 the
  // service pro's.
  await (await screen.all(SwitchHarness.with({ label: 'Display email address' })))[1]!.toggle();
  await toggle('Show assigned Service Pro to Tenant');
  await updates[1]!.click();
  // All six privacy fields go out, also those nobody touched. Email and phone of the service pro
  // are false because the person was hidden after them.
  expect(screen.sent(PATCH)).toEqual([
    {
      show_tenant: true,
      show_tenant_email: false,
      show_tenant_phone: false,
      show_professional: false,
      show_professional_email: false,
      show_professional_phone: false,
    },
  ]);
  expect([await areOff(), await screen.notices()]).toEqual([[true, true, true], ['Changes have been saved']]);
});

it('names who gets new requests, and takes it back', async () => {
  const { screen, updates } = await open('automation');
  const assignee = await screen.get(PickerHarness.with({ label: 'Assignee' }));
  await assignee.choose('Diego Moreno');
  await updates[0]!.click();
  await screen.click('Clear');
  await updates[0]!.click();
  // Clearing sends an explicit null; leaving the field out would change nothing in a partial
  // update.
  expect(screen.sent(PATCH)).toEqual([{ assignee: { id: 205, type: 'UserClient' } }, { assignee: null }]);
});

it.each([
  ['shows members without the right nothing', {}, [0, 0]],
  ['lets members look who may not change anything', { view: true }, [5, 0]],
])('%s', async (_what, actions, switches) => {
  const permissions = [{ section: PermissionSection.Requests, actions }];
  const { screen } = await open('request', 'member', { permissions });
  // Three switches are there whoever is shown, and each person shown adds two, so five means that
  // one person is shown.
  const count = (which: string) => document.querySelectorAll(`pickline-switch input${which}`).length;
  expect([count(''), count(':enabled')]).toEqual(switches);
  // The number of switches, capped at one, is the number of fetches: 0 gives 0, and 5 gives 1.
  expect(screen.sent('GET /settings/maintenance_requests')).toHaveLength(Math.min(switches[0]!, 1));
});
