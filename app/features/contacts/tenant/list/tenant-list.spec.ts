/*
 * Checks the tenant list from the text on a card up to whole screens. The first table of cases
 * calls getLeaseInfo directly; the later tests open a page by its address, mostly against prepared
 * answers, and look at the requests sent, the address or the text shown. The permission cases use
 * a local host instead, with a user whose rights they choose.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { localHost } from '@app/core/testing/local-host';
import { documentOf, refusal } from '@app/core/testing/played-host';
import type { User } from '@app/core/user/user';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import type { UserClientItem } from '@app/features/contacts/contact/api/user-client';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../contacts.lazy-states';
import { TenantListHelper } from './tenant-list.helper';

const court = { id: '102', name: 'Maple Court', type: PropertyType.Multi };
const oak = { id: '101', name: 'Oak House', type: PropertyType.Single };
/**
 * The name serves as the unit's id too, so 4A twice is one unit, and 4A with 4B are two.
 */
const flat = (name: string) => ({ property: court, unit: { id: name, name } });
/**
 * The unit is named as the house is, and the text names it once: Oak House alone, nothing at all
 * in a lane.
 */
const house = { property: oak, unit: { id: '1', name: 'Oak House' } };

// A row gives the homes, the text outside a lane and the text inside one. The last value,
// has_active_lease, is true unless the row says false.
it.each([
  ['one house', [house], 'Oak House', ''],
  ['one flat', [flat('4B')], 'Maple Court, Unit 4B', 'Unit 4B'],
  ['two flats of a house', [flat('4A'), flat('4B')], 'Maple Court, Unit 4A, 4B', 'Maple Court, Unit 4A, 4B'],
  ['one flat twice', [flat('4A'), flat('4A')], 'Maple Court, Unit 4A', 'Maple Court, Unit 4A'],
  ['two houses', [flat('4A'), house], '2 properties', '2 properties'],
  ['a flat, on notice', [{ ...flat('4B'), lease_status: LeaseStatus.OnNotice }], 'Maple Court, Unit 4B', 'Unit 4B'],
  ['a flat, in the past', [{ ...flat('4B'), lease_status: LeaseStatus.Ended }], 'No lease', 'No lease', false],
  ['a lease that the user may not see', [], 'Moved in', 'Moved in'],
  ['a flat, in the future', [{ ...flat('4B'), lease_status: LeaseStatus.Future }], 'No lease', 'No lease', false],
])('tells of a tenant with %s', (_what, homes, alone, inLane, has_active_lease = true) => {
  // Active is the default, and a lease_status in the home replaces it because the spread comes
  // second.
  const leases = homes.map((home) => ({ lease_status: LeaseStatus.Active, ...home }));
  const tenant = { leases, meta: { has_active_lease } } as unknown as UserClientItem;
  expect([TenantListHelper.getLeaseInfo(tenant), TenantListHelper.getLeaseInfo(tenant, true)]).toEqual([alone, inLane]);
});

const [yes, no] = [{ allowed: true }, { allowed: false }];
const ann = {
  id: 7,
  name: 'Ann Lee',
  email: 'ann@demo.test',
  phone: null,
  status: ContactStatus.Accepted,
  archived_at: null,
  avatar: null,
  rules: { id: 7, archive: yes, unarchive: no, connect: no, disconnect: yes, reconnect: no },
  meta: { id: 7, has_active_lease: true },
  leases: [{ id: 1, lease_status: LeaseStatus.Active, ...flat('4B') }],
};
/**
 * The count of 6 differs from the single tenant answered, which shows that the lane's header takes
 * it from here and not from the cards.
 */
const lane = { ...court, units: [{ id: 10201, name: '4B' }], meta: { id: 102, tenants_count: 6 } };

/**
 * Answers passed in are spread last, so a test can replace one of them by its key and keep the
 * rest.
 */
const open = (path: string, answers = {}) =>
  openScreen(path, {
    feature,
    answers: {
      'GET /contacts': documentOf([ann], { import_forbid_reason: null }),
      'GET /property': documentOf([lane]),
      'GET /landlord/property/filter': { list: [] },
      'DELETE /landlord/tenants/7': {},
      ...answers,
    },
  });

it('asks the host for what its filters mean', async () => {
  const screen = await open('/users/tenants?expires_in=60_days&statuses=not_connected&search=lee&page=2');
  const [sent] = screen.sent('GET /contacts') as Record<string, string>[];
  // The lease filter is nested, while roles and exclude_system are sent though the address does
  // not ask for them.
  expect(sent).toMatchObject({
    'filter[lease][expires_in]': '60_days',
    'filter[roles]': 'tenant',
    'filter[exclude_system]': '1',
    'filter[search]': 'lee',
    page: '2',
  });
  expect(sent).not.toHaveProperty('filter[expires_in]');
});

it('gives up a property that is gone, and the units chosen with it', async () => {
  // Index 1 is the second property in the address, 9. The host refuses as long as a value starting
  // with 9 is sent, so the names appear only after a further request without it.
  const gone = refusal(422, { errors: { 'filter.lease.property_id.1': ['It is gone.'] } });
  const screen = await open('/users/tenants?property_id=102&property_id=9&unit_id=10201', {
    'GET /contacts': ({ urlWithParams }: { urlWithParams: string }) =>
      urlWithParams.includes('=9') ? gone : documentOf([ann], { import_forbid_reason: null }),
  });
  expect(await screen.texts('[data-test=tenant-name] a')).toEqual(['Ann Lee']);
  // unit_id has gone as well, though 102 stays, since it depends on the property filter as a
  // whole.
  expect(screen.url).toBe('/users/tenants?property_id=102');
});

it('shows who has moved in in lanes of their properties, which load anew once somebody has gone', async () => {
  const screen = await open('/users/tenants?tenant_contact_type=moved_in');
  expect(await screen.texts('swimlane header')).toEqual(['Maple Court( 6 Tenants )']);
  expect(await screen.texts('[data-test=lease-info]')).toEqual(['Unit 4B']);
  await (await screen.get(MenuHarness.with({ ancestor: 'column-table' }))).choose('Delete');
  await (await screen.get(ConfirmHarness)).confirm();
  await screen.texts();
  // One request of each kind for the first load and one after the delete: the lanes are asked for
  // again, and so are the tenants of the one lane.
  expect([screen.sent('GET /property').length, screen.sent('GET /contacts').length]).toEqual([2, 2]);
});

/**
 * The order matters: the cases below take the first two to leave out Properties.
 */
const everything = [PermissionSection.Contacts, PermissionSection.Leases, PermissionSection.Properties];

// Grouping depends on the right to see properties, and the switch on the width: at 375 pixels it
// is absent, though the lanes remain for whoever has that right.
it.each([
  ['whoever sees properties', everything, 1280, true, 1],
  ['a phone, without a choice,', everything, 375, true, 0],
  ['whoever does not see them', everything.slice(0, 2), 1280, false, 1],
  ['a phone of theirs', everything.slice(0, 2), 375, false, 0],
])('groups who has moved in for %s (%o, %d pixels): %s', async (_who, sections, width, isGrouped, switches) => {
  const permissions = sections.map((section) => ({ section, actions: { view: true } }));
  const host = await localHost(['contacts', 'leases', 'properties', 'files'], 'member', { permissions } as Partial<User>);
  const screen = await openScreen('/users/tenants?tenant_contact_type=moved_in', { feature, host, width });
  expect((await screen.texts('swimlane')).length > 0).toBe(isGrouped);
  expect(await screen.texts('[data-test=tenant-name] a')).not.toEqual([]);
  expect(await screen.texts('header-page-swimlane')).toHaveLength(switches);
});

it('has no lanes for those without a lease', async () => {
  const screen = await open('/users/tenants?tenant_contact_type=no_lease');
  // Besides the missing switch, the empty list of requests shows that the properties are not even
  // asked for.
  expect([screen.sent('GET /property'), await screen.texts('header-page-swimlane')]).toEqual([[], []]);
});

it('offers properties among all its filters at the side too', async () => {
  const screen = await open('/users/tenants');
  await screen.click('Filter');
  expect(await screen.texts('filter-main property-unit-filter-select')).toHaveLength(1);
});
