import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import { ChoiceGroupHarness } from '@app/ui/forms/choices/testing/choice-group.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { DatePickerHarness } from '@app/ui/forms/dates/testing/date-picker.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { PickerHarness } from '@app/ui/patterns/picker/testing/picker.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import type { Application } from '../api/application';
import { ApplicationChangesComponent } from '../guideline/application-changes.component';

const features = ['applications', 'screenings', 'properties', 'files', 'contacts', 'payments', 'accounting', 'leases'];

async function open(name: string, application: string, answers = {}) {
  const screen = await openScreen(ApplicationChangesComponent, { host: await localHost(features, name), answers });
  await (await screen.get(SelectHarness.with({ label: 'Application' }))).choose(application);
  const answer = async () => JSON.parse((await screen.texts('pre'))[0]!);
  return { screen, answer };
}

it('hands back what was saved of an applicant when the rest is refused', async () => {
  const { screen, answer } = await open('tenant', '#2 Camden Mews, Unit 3', {
    'PATCH /renter_profiles/2': refusal(422, { errors: { 'name.middle': ['Is this a name?'] } }),
  });
  await screen.click('Applicant');
  await (await screen.get(InputHarness.with({ label: 'Middle name' }))).setValue('Q');
  await (await screen.get(DatePickerHarness.with({ label: 'Preferred move-in date' }))).setDate('05/01/2030');
  await screen.click('Update');
  expect(await (await screen.get(InputHarness.with({ label: 'Middle name' }))).errorText()).toBe('Is this a name?');
  expect(screen.sent('PATCH /applications/2')).toMatchObject([{ data: { attributes: { preferred_move_in_date: '05/01/2030' } } }]);
  expect(screen.sent('PATCH /renter_profiles/2')).toMatchObject([{ data: { attributes: { name: { middle: 'Q' } } } }]);
  await screen.click('Cancel');
  expect(await answer()).toEqual({ application: expect.objectContaining({ preferred_move_in_date: '2030-05-01' }) });
});

it('asks for as many documents as the landlord has given out, and for every answer', async () => {
  const { screen, answer } = await open('tenant', '#1 Birch Court, Unit 4');
  await screen.click('Documents');
  await screen.click('Update');
  expect(await screen.texts('.pkl-error')).toEqual(['Must be at least 2 items.']);
  await screen.click('Cancel');
  expect([await answer(), screen.sent('PATCH /applications/1')]).toEqual([null, []]);

  await screen.click('Screening questions');
  const [evicted, ...others] = await screen.all(ChoiceGroupHarness);
  await evicted!.choose('Yes');
  await screen.click('Update');
  expect(await screen.texts('.pkl-error')).toHaveLength(5);
  for (const other of others) await other.choose('No');
  for (const field of await screen.all(InputHarness.with({ ancestor: '[role=dialog]' }))) await field.setValue('A new job');
  await screen.click('Update');
  const given = (await answer()).answers.map(({ is_yes, explain }: Application['answers'][number]) => [is_yes, explain]);
  expect(given).toEqual([
    [true, 'A new job'],
    [false, null],
    [null, 'A new job'],
    [false, 'A new job'],
    [false, 'A new job'],
  ]);
});

it('needs a unit where there are several, and takes the only one by itself', async () => {
  const { screen, answer } = await open('pm', '#4 Cedar Row, Unit 18');
  const choose = async (property: string) => (await screen.get(PickerHarness.with({ label: 'Property' }))).choose(property);
  await screen.click('Property');
  await choose('Camden Mews');
  await screen.click('Update');
  expect(await screen.texts('.pkl-error')).toEqual(['Required field']);
  await (await screen.get(PickerHarness.with({ label: 'Unit' }))).choose('3');
  await screen.click('Update');
  expect(await answer()).toMatchObject({ unit_id: 10403, property: { name: 'Camden Mews', currency: 'GBP' } });

  await screen.click('Property');
  await choose('12 Pine Ridge');
  await screen.click('Update');
  expect(await answer()).toMatchObject({ unit_id: expect.any(Number), property: { name: '12 Pine Ridge' } });
});

it('takes a word about a history, and takes it out again', async () => {
  const { screen, answer } = await open('tenant', '#2 Camden Mews, Unit 3');
  await screen.click('Income explanation');
  await (await screen.get(InputHarness.with({ ancestor: '[role=dialog]' }))).setValue('I have changed my job.');
  await screen.click('Add');
  expect(await answer()).toMatchObject({ employments_explain: 'I have changed my job.' });
  await screen.click('Delete income explanation');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await answer()).toBe(true);
  expect(screen.sent('PATCH /renter_profiles/2')).toMatchObject([
    { data: { attributes: { employments_explain: 'I have changed my job.' } } },
    { data: { attributes: { employments_explain: null } } },
  ]);
});

it('deletes an application once that is confirmed', async () => {
  const { screen, answer } = await open('tenant', '#2 Camden Mews, Unit 3');
  await screen.click('Delete');
  await (await screen.get(ConfirmHarness)).decline();
  expect([await answer(), screen.sent('DELETE /applications/2')]).toEqual([null, []]);
  await screen.click('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await answer()).toBe(true);
});
