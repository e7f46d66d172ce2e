/*
 * Plays the owner form on its real routes, for adding and for editing, and checks a few validators
 * on the model directly. The first two tests look at the requests that leave the page, above all
 * at what an emergency contact does to them; the last needs no screen.
 */
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../contacts.lazy-states';
import { OwnerForm } from './owner-form.model';

const carol = { name: 'Carol Brooks', email: 'carol@mail.test', phone: '12125550177', relationship: 'Sister', details: null };
const no = { allowed: false };
const grace = {
  id: 7,
  name: 'Grace Whitfield',
  firstName: 'Grace',
  lastName: 'Whitfield',
  status: ContactStatus.Draft,
  files: [],
  emergency_contact: carol,
  created_at: '2026-01-02 03:04:05',
  rules: { archive: no, unarchive: no, connect: no, disconnect: no, reconnect: no },
};

it('adds an owner, and opens their page wherever the user came from', async () => {
  const answers = { 'POST /landlord/owners': { id: 8, name: 'Ravi Menon' }, 'GET /landlord/owners/8': grace };
  // The address asks to be sent to "/elsewhere" afterwards, which the last expectation shows to be
  // passed over.
  const screen = await openScreen('/users/owners/add?redirectUrl=%2Felsewhere', { feature, user: 'pm', answers });
  // Nothing is filled in yet, so the form holds the request back.
  await screen.click('Add');
  expect(screen.sent('POST /landlord/owners')).toEqual([]);
  await (await screen.get(InputHarness.with({ label: 'First name' }))).setValue('Ravi');
  await (await screen.get(InputHarness.with({ label: 'Last name' }))).setValue('Menon');
  await screen.click('Add emergency contact');
  // The names are there now, but the added emergency contact is empty and blocks the form until it
  // is removed.
  await screen.click('Add');
  expect(screen.sent('POST /landlord/owners')).toEqual([]);
  await screen.click('Remove emergency contact');
  await screen.click('Add');
  expect(screen.sent('POST /landlord/owners')).toMatchObject([{ firstName: 'Ravi', isCompany: false, emergency_contact: null }]);
  expect(await screen.notices()).toEqual([expect.stringContaining('Owner has been created')]);
  // The 8 is the id in the answer to the POST.
  expect(screen.url).toBe('/users/owners/8/view');
});

it('sends nothing for an emergency contact that is removed', async () => {
  const answers = { 'GET /landlord/owners/7': grace, 'PUT /landlord/owners/7': grace };
  const screen = await openScreen('/users/owners/7/edit', { feature, user: 'pm', answers });
  await screen.click('Remove emergency contact');
  await screen.click('Update');
  // Only the change is sent: the names and other fields of the loaded owner are not in the body.
  expect(screen.sent('PUT /landlord/owners/7')).toEqual([{ emergency_contact: null }]);
});

// For the zip, 3 characters are too few, 24 still pass and 25 are too many. The second line of the
// address is refused at 11 characters.
it.each([
  ['zip', '787', false],
  ['zip', '7'.repeat(25), false],
  ['zip', '7'.repeat(24), true],
  ['address2', 'x'.repeat(11), false],
  ['website', 'no site', false],
])('judges the %s "%s": %s', (key, value, isValid) => {
  // Each row fills a single field, and only that control is judged, as the empty required fields
  // would make the whole form invalid.
  const { formGroup } = new OwnerForm({ [key]: value });
  expect(formGroup.get(key)!.valid).toBe(isValid);
});
