/*
 * Opens the owner list on its real route and follows the filters from the address to the request,
 * then the answer to the rows and the menu. The second test follows a suggested filter value,
 * which may reach the server only after the user has opened that filter and applied it.
 */
import { documentOf } from '@app/core/testing/played-host';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../contacts.lazy-states';

const [yes, no] = [{ allowed: true }, { allowed: false }];
/**
 * An accepted owner who is not archived. The ids of the properties come from the owner's, so owner
 * 7 has 70 and 71, and they stay distinct up to ten properties each.
 */
const owner = (id: number, name: string, properties: string[]) => ({
  id,
  name,
  email: null,
  phone: null,
  status: ContactStatus.Accepted,
  archived_at: null,
  avatar: null,
  rules: { id, archive: yes, unarchive: no, connect: no, disconnect: yes, reconnect: no },
  properties: properties.map((property, index) => ({ id: id * 10 + index, name: property })),
});

it('asks for owners as its address says, and tells what they have', async () => {
  const owners = [
    owner(7, 'Grace Whitfield', ['Oak House', 'Maple Court']),
    owner(8, 'Ravi Menon', ['Elm House']),
    owner(9, 'Joyce Hale', []),
  ];
  const answers = { 'GET /contacts': documentOf(owners, { import_forbid_reason: null }), 'GET /landlord/property/filter': { list: [] } };
  // Three filters are set by the address alone, without touching the page.
  const screen = await openScreen('/users/owners?owner_agreement_status=2&statuses=connected&search=a', {
    feature,
    user: 'pm',
    answers,
  });
  // "connected" goes out as 2, while the agreement status and the search go out as written.
  expect(screen.sent('GET /contacts')).toMatchObject([
    { 'filter[roles]': 'owner', 'filter[owner_agreement_status]': '2', 'filter[statuses]': '2', 'filter[search]': 'a' },
  ]);
  // One text for each owner, in the order of the answer: several properties, one, and none.
  expect(await screen.texts('[data-test=properties]')).toEqual(['2 properties', 'Elm House', 'No properties']);
  const menu = await screen.get(MenuHarness.with({ ancestor: 'column-table' }));
  // The entries follow the rules above: disconnecting and archiving are allowed and offered,
  // connecting and reconnecting are not. Report permissions appear because the owner is not
  // archived.
  expect(await menu.entries()).toEqual(['Edit', 'Send message', 'Remove connection', 'Report permissions', 'Archive', 'Delete']);
});

it('suggests owners with an agreement to whoever opens that filter, and to nobody else', async () => {
  const answers = { 'GET /contacts': documentOf([owner(7, 'Grace Whitfield', [])], {}), 'GET /landlord/property/filter': { list: [] } };
  const screen = await openScreen('/users/owners', { feature, user: 'pm', answers });
  await screen.click('Agreement');
  await screen.click('Apply');
  // Two requests: the first load without the filter, and the one after Apply with the suggested
  // value.
  expect(screen.sent('GET /contacts').map((query) => (query as Record<string, string>)['filter[owner_contact_type]'])).toEqual([
    undefined,
    'with_agreement',
  ]);
});
