/*
 * Plays changes to an application through its details page, against a local host that answers the
 * requests. Each test opens the page under a name and an application id, works the dialogs through
 * component harnesses and checks page texts, sent requests or the address. The tests lean on the
 * data of the chosen application, such as its number of blank documents or the units of a
 * property.
 */
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ButtonHarness } from '@app/ui/buttons/testing/button.harness';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../applications.lazy-states';

const features = [
  ...['accounting', 'applications', 'contacts', 'documents', 'files', 'leases', 'listings', 'merchant-accounts', 'messenger'],
  ...['payments', 'properties', 'screenings'],
];

/** On the page of the application. */
async function open(name: string, id: number, answers = {}) {
  // An entry in answers, keyed by method and path, replaces the host's own reply to that request;
  // the first test refuses one PATCH this way.
  const screen = await openScreen(`/applications/${id}/details`, { feature, host: await localHost(features, name), answers });
  // The button is looked up on each call, so edit works again after a dialog has closed and the
  // page has been redrawn.
  const edit = async (selector: string) => (await screen.get(ButtonHarness.with({ selector }))).click();
  return { screen, edit };
}

it('shows what was saved of an applicant when the rest is refused', async () => {
  // Only the renter profile is refused while the application's own update goes through, which
  // makes the half-saved case. The key name.middle leads the message to the nested field that is
  // checked below.
  const { screen, edit } = await open('tenant', 2, {
    'PATCH /renter_profiles/2': refusal(422, { errors: { 'name.middle': ['Is this a name?'] } }),
  });
  await edit('[data-test=edit-applicant]');
  await (await screen.get(InputHarness.with({ label: 'Middle name' }))).setValue('Q');
  await (await screen.get(DatePickerHarness.with({ label: 'Preferred move-in date' }))).setDate('05/01/2030');
  await screen.click('Update');
  expect(await (await screen.get(InputHarness.with({ label: 'Middle name' }))).errorText()).toBe('Is this a name?');
  // Both requests went out although one was refused, and each is matched on its own share of the
  // changes. toMatchObject also compares the length of an array, so a second PATCH to either path
  // would fail here.
  expect(screen.sent('PATCH /applications/2')).toMatchObject([{ data: { attributes: { preferred_move_in_date: '05/01/2030' } } }]);
  expect(screen.sent('PATCH /renter_profiles/2')).toMatchObject([{ data: { attributes: { name: { middle: 'Q' } } } }]);
  // The dialog is dismissed, not completed, and the page must show the new date all the same.
  await screen.click('Cancel');
  expect(await screen.texts('[data-test=move-in-date]')).toEqual([expect.stringContaining('May 01, 2030')]);
});

it('asks for as many documents as the landlord has given out, and for every answer', async () => {
  const { screen, edit } = await open('tenant', 1);
  await edit('[data-test=edit-filled-out-documents]');
  await screen.click('Update');
  // The minimum of 2 follows from the number of blank documents of application 1, so a change to
  // that data changes this text.
  expect(await screen.texts('.pkl-error')).toEqual(['Must be at least 2 items.']);
  await screen.click('Cancel');
  // The form was invalid, so Update must not have reached the API.
  expect(screen.sent('PATCH /applications/1')).toEqual([]);

  await edit('[data-test=edit-questions]');
  // The first group is set apart to get a Yes; the others stay open, so that the next Update has
  // errors to show.
  const [evicted, ...others] = await screen.all(ChoiceGroupHarness);
  await evicted!.choose('Yes');
  await screen.click('Update');
  expect(await screen.texts('.pkl-error')).toHaveLength(5);
  for (const other of others) await other.choose('No');
  // The fields are looked up only after the choices have been made, so that one which appears with
  // a choice is filled as well. The ancestor keeps inputs of the page behind the dialog out of it.
  for (const field of await screen.all(InputHarness.with({ ancestor: '[role=dialog]' }))) await field.setValue('A new job');
  await screen.click('Update');
  expect(await screen.texts('.answer :not(strong)')).toEqual(['Yes', 'A new job', 'No', 'A new job', 'No', 'A new job', 'No', 'A new job']);
});

it('needs a unit where there are several, and takes the only one by itself', async () => {
  const { screen, edit } = await open('pm', 4);
  const choose = async (property: string) => (await screen.get(PickerHarness.with({ label: 'Property' }))).choose(property);
  // Reads the page anew on each call, so the same helper serves after both saves.
  const home = async () => (await screen.texts('[data-test=home]'))[0];
  await edit('[data-test=edit-property]');
  await choose('Camden Mews');
  await screen.click('Update');
  // A property with several units is not enough by itself: the single error stands for the missing
  // unit.
  expect(await screen.texts('.pkl-error')).toEqual(['Required field']);
  await (await screen.get(PickerHarness.with({ label: 'Unit' }))).choose('3');
  await screen.click('Update');
  expect(await home()).toBe('Camden Mews, Unit 3');

  await edit('[data-test=edit-property]');
  // No unit is chosen this time. The save goes through because the only unit of this property is
  // filled in for the user.
  await choose('12 Pine Ridge');
  await screen.click('Update');
  expect(await home()).toBe('12 Pine Ridge');
});

it('takes a word about a history, and takes it out again', async () => {
  const { screen, edit } = await open('tenant', 2);
  const explained = () => screen.texts('[data-test=explanation] p');
  await edit('[data-test=incomes-section] [data-test=add-additional-information]');
  await (await screen.get(InputHarness.with({ ancestor: '[role=dialog]' }))).setValue('I have changed my job.');
  await screen.click('Add');
  expect(await explained()).toEqual(['I have changed my job.']);
  await (await screen.get(MenuHarness.with({ ancestor: '[data-test=explanation]' }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await explained()).toEqual([]);
  // The requests are listed in the order they were sent. Taking the text out is another PATCH,
  // with null as the value, and not a DELETE.
  expect(screen.sent('PATCH /renter_profiles/2')).toMatchObject([
    { data: { attributes: { employments_explain: 'I have changed my job.' } } },
    { data: { attributes: { employments_explain: null } } },
  ]);
});

it('deletes an application once that is confirmed', async () => {
  const { screen } = await open('tenant', 2);
  const remove = async () => (await screen.get(MenuHarness.with({ ancestor: '.tools' }))).choose('Delete');
  await remove();
  await (await screen.get(ConfirmHarness)).decline();
  // Declining must send nothing. The menu is then opened a second time, and the confirmed round
  // gives exactly one DELETE and leads back to the list.
  expect(screen.sent('DELETE /applications/2')).toEqual([]);
  await remove();
  await (await screen.get(ConfirmHarness)).confirm();
  expect([screen.sent('DELETE /applications/2').length, screen.url]).toEqual([1, '/applications']);
});
