/*
 * Opens the tenant page by its address, then checks what it shows and what it asks of the server.
 * Most tests use `open`, which replays fixed answers built from `ann` and `lease`, so that a test
 * can vary one field. The others start `localHost` with the features and the account they need,
 * and read the data it holds, such as tenants 213 and 244. Requests are read back through
 * `screen.sent`, texts mostly through `data-test` attributes.
 */
import { localHost } from '@app/core/testing/local-host';
import { documentOf } from '@app/core/testing/played-host';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserRole } from '@app/core/user/user-role';
import { VehicleType } from '@app/features/applications/api/vehicle-type';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { InputHarness } from '@app/ui/forms/controls/testing/input.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../contacts.lazy-states';

const [yes, no] = [{ allowed: true }, { allowed: false }];
/**
 * Has no `statistics` and no roommates, so those sidebar sections stay away. The truck's state is
 * stored as a code, which the test of registrations relies on.
 */
const ann = {
  id: 7,
  name: 'Ann Lee',
  firstName: 'Ann',
  lastName: 'Lee',
  email: 'ann@demo.test',
  phone: '12125550104',
  birthday: '1991-04-18',
  status: ContactStatus.Accepted,
  archived_at: null,
  created_at: '2026-01-01 10:00:00',
  avatar: null,
  files: [],
  roommates: [],
  emergency_contacts: [],
  pets: [],
  vehicles: [{ type: VehicleType.Truck, license_state: 'TX' }],
  rules: { archive: yes, unarchive: no, connect: no, disconnect: yes, reconnect: no },
  meta: { has_active_lease: true },
};
const lease = {
  id: 3,
  name: '1101',
  lease_status: LeaseStatus.Active,
  lease_type: LeaseType.Fixed,
  rent_from: '2026-03-07',
  rent_to: '2027-03-06',
  property: { id: 102, name: 'Maple Court', type: PropertyType.Multi },
  unit: { id: 1, name: '4B' },
  roommates: [],
};

/**
 * `options` is spread last, so `answers` from a caller replace the whole set and are not merged
 * with it. To change just the tenant, pass the third argument.
 */
const open = (path: string, options: Parameters<typeof openScreen>[1] = {}, tenant: object = ann) =>
  openScreen(path, {
    feature,
    answers: {
      'GET /landlord/tenants/7': tenant,
      'GET /leases': documentOf([lease]),
      'GET /transactions': documentOf([]),
      'GET /contacts/insurances': documentOf([]),
    },
    ...options,
  });

// Roommates have no tab of their own, so that address ends up without one. In the last case 12
// belongs to the policy and must not be taken for the tenant's id.
it.each([
  ['/users/tenants/7/leases', '/users/tenants/7/view?tab=leases'],
  ['/users/tenants/7/transactions?page=2', '/users/tenants/7/view?tab=transactions&page=2'],
  ['/users/tenants/7/roommates', '/users/tenants/7/view'],
  ['/users/tenants/7/insurance/12/edit', '/users/tenants/7/view?tab=insurance'],
])('leads from the old address %s to %s', async (old, url) => {
  expect((await open(old)).url).toBe(url);
});

it('asks for leases once their tab is open, and for the page that the address names', async () => {
  const screen = await open('/users/tenants/7/view?page=2');
  // The address names no tab, so leases must not be loaded yet, although it does name a page.
  expect(screen.sent('GET /leases')).toEqual([]);
  await screen.goTo('/users/tenants/7/view?tab=leases&page=2');
  // An array has to match in length too, so this also proves that there was exactly one request.
  // Further parameters would pass.
  expect(screen.sent('GET /leases')).toMatchObject([{ 'filter[contact_id]': '7', page: '2', take: '20' }]);
  expect(await screen.texts('[data-test=lease-date], [data-test=property-name]')).toEqual([
    'Mar 07, 2026 - Mar 06, 2027',
    'Maple Court, Unit 4B',
  ]);
});

it('names the kind of a lease without an end', async () => {
  // Without an end date, the kind of lease takes the place of the second date.
  const endless = { ...lease, lease_type: LeaseType.MonthToMonth, rent_to: null };
  const answers = { 'GET /landlord/tenants/7': ann, 'GET /leases': documentOf([endless]) };
  const screen = await open('/users/tenants/7/view?tab=leases', { answers });
  expect(await screen.texts('[data-test=lease-date]')).toEqual(['Mar 07, 2026 - month-to-month']);
});

// The tenant is the same in both cases and only the account differs. An empty list means that no
// such element is rendered.
it.each([
  ['whoever may see all of it', 'pm', ['Maple Court, Unit 1A']],
  ['nobody without the right to leases', 'assistant', []],
])('begins with the current lease for %s', async (_who, account, facts) => {
  const host = await localHost(['accounting', 'contacts', 'leases', 'properties', 'files', 'messenger'], account);
  const screen = await openScreen('/users/tenants/213/view', { feature, host });
  expect(await screen.texts('[data-test=home]')).toEqual(facts);
});

it('shows phones all sections, and asks for no leases without the right to see them', async () => {
  // Permissions name contacts alone, so this admin has no right to leases.
  const user = { role: UserRole.LandlordAdmin, permissions: [{ section: PermissionSection.Contacts, actions: { view: true } }] };
  const screen = await open('/users/tenants/7/view', { user, width: 375 });
  expect(await screen.texts('panel-main-title')).toEqual([
    'General information',
    'Vehicles',
    'Leases',
    'Transactions',
    'Insurance',
    'Applications',
    'Requests',
  ]);
  expect((await screen.texts('[data-test=lease-view]'))[0]).toContain('Hidden from you');
  // At this width the leases section is rendered without its tab being opened, so it is the
  // missing right that holds the request back.
  expect(screen.sent('GET /leases')).toEqual([]);
});

// The 'TX' of `ann` is spelled out for an account in the United States and stays a code for one in
// Canada.
it.each([
  ['US', 'Texas'],
  ['CA', 'TX'],
])('tells an account in %s that a car is registered in %s', async (country, state) => {
  const screen = await open('/users/tenants/7/view', { user: { role: UserRole.Landlord, country } });
  expect(await screen.texts('[data-test=license-state]')).toEqual([state]);
});

it('offers no messages with an archived tenant, and says that they are archived', async () => {
  // The empty options only make room for the third argument. Nothing but `archived_at` differs
  // from `ann`, so that date alone has to bring the label and remove the cards.
  const screen = await open('/users/tenants/7/view', {}, { ...ann, archived_at: '2026-02-01 10:00:00' });
  expect(await screen.texts('[data-test=archived]')).toEqual(['Archived']);
  expect(await screen.texts('card-connection, card-message')).toEqual([]);
});

it('shows a lease to whoever may not see its property', async () => {
  // Properties are missing from the permissions, not from the host: it serves them, but this
  // account may not view them.
  const permissions = ['contacts', 'leases'].map((section) => ({ section, actions: { view: true } }));
  const host = await localHost(['agreements', 'contacts', 'inspections', 'leases', 'properties', 'files', 'messenger'], 'assistant', {
    permissions,
  });
  const screen = await openScreen('/users/tenants/213/view?tab=leases', { feature, host });
  expect(await screen.texts('[data-test=lease-name], [data-test=property-name]')).toEqual(['Lease #1201', 'Hidden property']);
  // Following the link proves that the lease itself opens and that only its property is refused.
  await screen.click('View');
  expect((await screen.texts('lease-view-home section'))[0]).toContain('You have no access to properties.');
});

it('notes a policy of a tenant, and takes it away once it is confirmed', async () => {
  // Fixed answers wouldn't do here: the list has to hold the policy after it is added and lose it
  // after the deletion.
  const host = await localHost(
    ['agreements', 'contacts', 'files', 'insurance', 'leases', 'messenger', 'payments', 'properties', 'team'],
    'pm',
  );
  const screen = await openScreen('/users/tenants/244/view?tab=insurance', { feature, host });
  await screen.click('Add insurance');
  await (await screen.get(InputHarness.with({ label: 'Policy number' }))).setValue('HCM-77');
  await screen.click('Add');
  expect(await screen.notices()).toContain('Insurance has been created');
  expect((await screen.texts('[data-test=insurance-card]')).join()).toContain('HCM-77');
  await (await screen.get(MenuHarness.with({ ancestor: 'contact-insurance-card' }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  // The list may change a moment after the confirmation, hence the polling. One deletion leaves no
  // card, so the policy added above was the only one.
  await expect.poll(() => screen.texts('[data-test=insurance-card]')).toEqual([]);
});
