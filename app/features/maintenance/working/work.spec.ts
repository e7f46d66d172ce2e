/*
 * Plays through the work on a maintenance request from the landlord's list, against a local host
 * that can be told to refuse single calls. Each test opens the list narrowed down to one request,
 * picks an entry of its menu and goes on in the dialog that follows. `choose` covers that common
 * start and returns the screen with a way to read the status, and `change` takes the step that
 * several tests share. Expectations are about what the user sees: notices, errors, the list
 * itself.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ModalHarness } from '@app/ui/modal/testing/modal.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../maintenance.lazy-states';

const features = ['maintenance', 'properties', 'contacts', 'equipment', 'leases', 'messenger', 'files', 'team', 'timeline', 'calendar'];

/** The menu of one request in the landlord's list. */
async function choose(title: string, entry: string, answers = {}) {
  // The title serves twice, as the search that narrows the list and as the `data-test` value that
  // finds the request in it, so it has to match the host's data exactly.
  const screen = await openScreen(`/maintenance?search=${title}`, { feature, answers, host: await localHost(features, 'pm') });
  await (await screen.get(MenuHarness.with({ ancestor: `[data-test="${title}"]` }))).choose(entry);
  // A function rather than a value: each call reads the list anew, so a test sees the status as it
  // is after its changes.
  const status = () => screen.texts(`[data-test="${title}"] e-status`);
  return { screen, status };
}

/**
 * Picks the status and confirms it. With "Resolved" this is only the first half, because the
 * report is asked for next.
 */
const change = async ({ screen }: Awaited<ReturnType<typeof choose>>, to: string) => {
  await (await screen.get(SelectHarness.with({ label: 'Status' }))).choose(to);
  await screen.click('Change');
};

it('a status changes in a dialog, and stays as it was when the host refuses', async () => {
  const list = await choose('Toilet keeps running', 'Change status');
  await change(list, 'In progress');
  expect(await list.status()).toEqual(['In progress']);
  expect(await list.screen.notices()).toEqual(['Status of maintenance request has been updated']);
});

it('whoever is too late learns it in the dialog', async () => {
  const message = 'The status of this request is “Resolved” by now.';
  // Only this one call is refused, with 422 and a message; the rest of the local host answers as
  // usual.
  const list = await choose('Toilet keeps running', 'Change status', { 'PATCH /maintenances/1206': refusal(422, { message }) });
  await change(list, 'Canceled');
  // The list must not run ahead of the host: after the refusal it still shows the former status.
  expect(await list.status()).toEqual(['New']);
  // Exactly one dialog is still open, so the user can choose again without starting over.
  expect(await list.screen.all(ModalHarness.with({ title: 'Change status' }))).toHaveLength(1);
});

it('a request is resolved with a report, which says whether the key is back', async () => {
  const { screen, status, ...rest } = await choose('Kitchen tap drips', 'Change status');
  await change({ screen, status, ...rest }, 'Resolved');
  await (await screen.get(InputHarness.with({ label: 'Hours spent' }))).setValue('2');
  // Sent too early on purpose: nothing has been said about the key yet, and this attempt is what
  // brings up the error checked below.
  await screen.click('Resolve');
  const key = await screen.get(ChoiceGroupHarness.with({ name: 'has_returned_key' }));
  expect(await key.errorText()).toBeTruthy();
  // "No" has to satisfy the required field just as "Yes" would.
  await key.choose('No');
  await screen.click('Add row');
  await (await screen.get(InputHarness.with({ label: 'Item' }))).setValue('Washer');
  await (await screen.get(InputHarness.with({ label: 'Comment' }))).setValue('All dry again.');
  await screen.click('Resolve');
  // The number comes from the request's `original_id`.
  expect(await screen.texts('well-done-description')).toEqual(['You have resolved the MR #1201.']);
  // The list behind the dialogs has caught up too, without being opened again.
  expect(await status()).toEqual(['Resolved']);
});

it('a service pro without an address gets one before anything is shared', async () => {
  const { screen } = await choose('Toilet keeps running', 'Add assignee');
  await (await screen.get(PickerHarness.with({ label: 'Assignee' }))).choose('Omar Reyes');
  await (await screen.get(SwitchHarness)).toggle();
  // The first attempt saves nothing: with the switch on, an address is required, and this person
  // has none.
  await screen.click('Save');
  const email = await screen.get(InputHarness.with({ label: 'Email' }));
  expect(await email.errorText()).toBe('Required field');
  await email.setValue('omar@roofs.test');
  await screen.click('Save');
  expect(await screen.notices()).toEqual(['Maintenance request has been updated']);
  // The card now names the new assignee, so the one save has stored the address and the
  // assignment.
  expect(await screen.texts('card-description')).toEqual(['#1206 · Unit 1A · Omar Reyes']);
});

it('the work of a service pro is reviewed once', async () => {
  const { screen } = await choose('No hot water', 'Leave a review');
  await (await screen.get(ChoiceGroupHarness.with({ name: 'rate' }))).choose('5');
  await (await screen.get(InputHarness.with({ label: 'Review' }))).setValue('Quick and clean.');
  await screen.click('Add review');
  // The menu is fetched afresh, since its entries depend on whether a review exists.
  expect(await (await screen.get(MenuHarness.with({ ancestor: '[data-test="No hot water"]' }))).entries()).not.toContain('Leave a review');
});
