/*
 * Runs the client screens of a service pro from their addresses, with canned answers in place of a
 * server. Two clients cover the cases: one connected, one still pending. Each test walks through a
 * screen as a user would, then checks the requests sent and where the user ends up.
 */
import { documentOf } from '@app/core/testing/played-host';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { ContactStatus } from '../contact/api/contact-status';
import { feature } from '../contacts.lazy-states';

/**
 * A pending client without any address or phone; `more` is spread last and so overrides these
 * defaults.
 */
const client = (id: number, name: string, more = {}) => ({
  id,
  name,
  firstName: name,
  lastName: 'Lee',
  isCompany: false,
  email: null,
  email_2: null,
  phone: null,
  status: ContactStatus.Pending,
  created_at: '2026-01-02 03:04:05',
  archived_at: null,
  avatar: null,
  files: [],
  ...more,
});
/**
 * Has both the account's address and the pro's own entry, so a test can tell which of them a
 * screen shows.
 */
const olivia = client(7, 'Olivia', {
  status: ContactStatus.Accepted,
  email: 'olivia@demo.test',
  email_2: 'home@demo.test',
  real_user: { id: 1 },
});
const adrian = client(8, 'Adrian', { phone: '15125550603' });
/**
 * `documentOf` is called here just for the `pagination` and `meta` it builds, which the list
 * answer below reuses.
 */
const { meta } = documentOf([olivia, adrian]) as { meta: { pagination: object } };

const open = (path: string) =>
  openScreen(path, {
    feature,
    user: 'professional',
    answers: {
      'GET /professional/contacts': { list: [olivia, adrian], pagination: meta.pagination, meta },
      'GET /maintenance_requests': documentOf([]),
      'GET /professional/contacts/7': olivia,
      'PUT /professional/contacts/7': olivia,
      'POST /professional/contacts': adrian,
      'DELETE /professional/contacts/8': {},
    },
  });

it('lets a service pro delete a client who isn’t connected, and shows the others again', async () => {
  const screen = await open('/contacts?search=lee&page=2');
  // Search and page are read from the address: `?search=lee&page=2` has to reach the request,
  // together with the page size of 12.
  expect(screen.sent('GET /professional/contacts')).toEqual([{ search: 'lee', page: '2', take: '12' }]);
  const [connected, other] = await screen.all(MenuHarness.with({ ancestor: 'column-table' }));
  // An accepted client can be neither invited nor deleted, so just these two entries remain.
  expect(await connected!.entries()).toEqual(['Edit', 'Send message']);
  await other!.choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await screen.notices()).toEqual([expect.stringContaining('Contact has been deleted')]);
  // The first request opened the list, the second follows the deletion.
  expect(screen.sent('GET /professional/contacts')).toHaveLength(2);
});

it('shows the address that the pro has entered, and changes no other', async () => {
  const screen = await open('/contacts/7/view');
  expect(await screen.texts('contact-view-sidebar [data-test=email]')).toEqual(['home@demo.test']);
  await screen.goTo('/contacts/7/edit');
  const email = await screen.get(InputHarness.with({ label: 'Email' }));
  expect(await email.value()).toBe('home@demo.test');
  await email.setValue('new@demo.test');
  await screen.click('Update');
  // Replacing an address is sent as one added and one removed, not as a new value of `email_2`.
  expect(screen.sent('PUT /professional/contacts/7')).toMatchObject([
    { more_emails: { added: { 0: 'new@demo.test' }, removed: ['home@demo.test'] } },
  ]);
  expect(screen.url).toBe('/contacts/7/view');
});

it('refuses too long a company name, then adds the client', async () => {
  const screen = await open('/contacts/add');
  const fill = async (label: string, text: string) => (await screen.get(InputHarness.with({ label }))).setValue(text);
  await fill('First name', 'Adrian');
  await fill('Last name', 'Cole');
  // 33 characters go over `clientFormLimits.company`, which has to keep the form from being sent.
  await fill('Company name', 'x'.repeat(33));
  await screen.click('Add');
  expect(screen.sent('POST /professional/contacts')).toEqual([]);
  await fill('Company name', 'Cole Homes');
  await screen.click('Add');
  expect(screen.sent('POST /professional/contacts')).toMatchObject([{ firstName: 'Adrian', company: 'Cole Homes' }]);
  // Adding ends on the list, whereas an update ends on the client's own page.
  expect(screen.url).toBe('/contacts');
});
