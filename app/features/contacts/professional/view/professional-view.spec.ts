/*
 * Checks the view, edit and add pages of a service pro against played answers. A shared record can
 * be varied for each case, and the tests look at what the user is offered, what is sent, and where
 * the page ends up. Opening the screen by its address makes the routes part of each test.
 */
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { ProfessionalCategory, ProfessionalHomeService } from '@app/features/professional-categories/api/professional-category';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { SelectHarness } from '@app/ui/forms/select/testing/select.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../contacts.lazy-states';

const [yes, no] = [{ allowed: true }, { allowed: false }];
const kenji = {
  id: 7,
  name: 'Kenji Mori',
  firstName: 'Kenji',
  lastName: 'Mori',
  isCompany: false,
  email: 'kenji@mail.test',
  phone: null,
  category: ProfessionalHomeService.Electricians,
  status: ContactStatus.Draft,
  created_at: '2026-01-02 03:04:05',
  archived_at: null,
  avatar: null,
  files: [],
  rules: { archive: yes, unarchive: no, connect: yes, disconnect: no, reconnect: no },
};

/**
 * Spreads the variations over the base record in the GET answer, so { email: null } changes that
 * field and keeps the rest. Saving and adding are answered with the unvaried record.
 */
const open = (path: string, more = {}) => {
  const answers = {
    'GET /landlord/professionals/7': { ...kenji, ...more },
    'PATCH /professionals/7': kenji,
    'POST /landlord/professionals': kenji,
  };
  return openScreen(path, { feature, answers });
};

// The rules allow connecting in all three cases, so a missing invitation comes from the missing
// email or from can_edit being false.
it.each([
  ['invites a service pro', {}, ['Invite to connect', 'Add invoice', 'Archive', 'Delete']],
  ['invites nobody without an address', { email: null }, ['Add invoice', 'Archive', 'Delete']],
  ['invites nobody who can’t be edited', { meta: { can_edit: false } }, ['Add invoice', 'Archive', 'Delete']],
])('%s', async (_what, more, entries) => {
  const screen = await open('/users/professionals/7/view', more);
  const menu = await screen.get(MenuHarness.with({ ancestor: 'view-page' }));
  const next = await screen.texts('next-steps :is(a, button)');
  // The suggested next steps come first and the enabled menu entries after them, so the expected
  // order spans both places.
  expect([...next, ...(await menu.entries({ isEnabled: true }))]).toEqual(entries);
});

it('changes what a service pro works in, and leaves the rest', async () => {
  const screen = await open('/users/professionals/7/edit');
  await (await screen.get(SelectHarness)).choose('Other');
  await screen.click('Update');
  // Compares the whole body, so the test fails if an untouched field such as the name is sent
  // along.
  expect(screen.sent('PATCH /professionals/7')).toEqual([{ category: ProfessionalCategory.Other }]);
  expect(screen.url).toBe('/users/professionals/7/view');
});

it('adds nobody without a category', async () => {
  const screen = await open('/users/professionals/add');
  // Fills in both names so that the category is the one thing left to complain about. The empty
  // list of requests then proves that the form stopped before sending.
  for (const label of ['First name', 'Last name']) await (await screen.get(InputHarness.with({ label }))).setValue('Ada');
  await screen.click('Add');
  expect([screen.sent('POST /landlord/professionals'), await (await screen.get(SelectHarness)).errorText()]).toEqual([
    [],
    'Required field',
  ]);
});
