/*
 * Tests an owner's page through its routes, with canned answers in place of the server. They cover
 * the properties tab with its paging, ending an agreement, the narrow layout under limited rights,
 * and saving report permissions. A shared helper opens the screen, and the checks look at the
 * texts shown, the requests sent, or both.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { documentOf } from '@app/core/testing/played-host';
import { UserRole } from '@app/core/user/user-role';
import { ContactStatus } from '@app/features/contacts/contact/api/contact-status';
import { PropertyType } from '@app/features/properties/api/property-terms';
import { Bathrooms, Bedrooms } from '@app/features/properties/api/unit-terms';
import { MenuHarness } from '@app/ui/display/menu/testing/menu.harness';
import { SwitchHarness } from '@app/ui/forms/controls/testing/switch.harness';
import { ConfirmHarness } from '@app/ui/modal/testing/confirm.harness';
import { openScreen } from '@app/ui/testing/open-screen';
import { feature } from '../../contacts.lazy-states';
import { AgreementStatus } from '../api/owner-agreement';
import { ownerReports } from '../api/owner-reports-permission';

const [yes, no] = [{ allowed: true }, { allowed: false }];
const grace = {
  id: 7,
  name: 'Grace Whitfield',
  firstName: 'Grace',
  lastName: 'Whitfield',
  email: null,
  phone: null,
  files: [],
  avatar: null,
  status: ContactStatus.Accepted,
  archived_at: null,
  created_at: '2026-01-01 10:00:00',
  emergency_contact: null,
  meta: {},
  rules: { archive: yes, unarchive: no, connect: no, disconnect: yes, reconnect: no },
};
/**
 * Has a single unit, so its card shows rooms and not a count of units. The numeric balance is what
 * makes the amounts appear.
 */
const house = {
  id: 1,
  name: 'Oak House',
  type: PropertyType.Single,
  address1: '1 Oak Street',
  archived_at: null,
  avatar: null,
  currency: 'USD',
  unitSingle: { id: 2, bedrooms: Bedrooms.Three, bathrooms: Bathrooms.One },
  meta: { id: 1, units_count: 1, owner_balance_amount: 0.2, owner_balance_income_amount: 0.3, owner_balance_expense_amount: 0.1 },
};
const agreement = { id: 3, number: 1003, status: AgreementStatus.Active, start_date: '2026-03-07', end_date: '2027-03-06' };
const pagination = { current_page: 1, per_page: 20, count: 1, total: 1, total_pages: 1 };

/**
 * Options are spread last and only one level deep: a test with its own answers replaces the whole
 * set and has to list the owner again. Tests that pass none keep all three.
 */
const open = (path: string, options: Parameters<typeof openScreen>[1] = {}) =>
  openScreen(path, {
    feature,
    user: 'pm',
    answers: {
      'GET /landlord/owners/7': grace,
      'GET /property': documentOf([house]),
      'GET /landlord/owners/agreements': { list: [agreement], pagination },
    },
    ...options,
  });

it('shows what belongs to an owner, archived or not', async () => {
  const screen = await open('/users/owners/7/view?tab=properties&page=2');
  // The page in the address reaches the request, and the display filter asks for archived
  // properties as well. Query values are compared as strings.
  expect(screen.sent('GET /property')).toMatchObject([{ 'filter[owner]': '7', 'filter[display]': 'all', page: '2', take: '20' }]);
  expect(await screen.texts('[data-test=property-name], [data-test=bedrooms], [data-test=bathrooms]')).toEqual(['Oak House', 'x 3', 'x 1']);
  // Income, expenses and balance, in the order in which the card lists them.
  expect(await screen.texts('[data-test=property-card] dd')).toEqual(['$0.30', '$0.10', '$0.20']);
});

it('ends an agreement, and asks for all of them anew', async () => {
  // Each request for the list takes the next answer: active on opening, ended after the reload. A
  // third request would find the array empty and put undefined in the list.
  const answers = [agreement, { ...agreement, status: AgreementStatus.Ended }];
  const screen = await open('/users/owners/7/view?tab=agreements', {
    answers: {
      'GET /landlord/owners/7': grace,
      'GET /landlord/owners/agreements': () => ({ list: [answers.shift()], pagination }),
      'POST /landlord/owners/agreements/3/end': {},
    },
  });
  expect(screen.url).toBe('/users/owners/7/view?tab=agreements');
  const menu = await screen.get(MenuHarness.with({ ancestor: 'owner-view-agreement-card' }));
  // The agreement is active, which rules out Edit, kept for drafts, and Delete, kept for whatever
  // is not active.
  expect(await menu.entries()).toEqual(['End']);
  await menu.choose('End');
  await (await screen.get(ConfirmHarness)).confirm();
  expect(await screen.texts('owner-view-agreement-card e-status')).toEqual(['Ended']);
  // The status text alone would not prove a reload, as the card sets it by itself; the second
  // request does.
  expect(screen.sent('GET /landlord/owners/agreements')).toHaveLength(2);
});

it('shows phones all sections, and asks for no properties without the right to see them', async () => {
  const permissions = [{ section: PermissionSection.Contacts, actions: { view: true } }];
  // The only right given is to view contacts, so the one to view properties is lacking. At a width
  // of 375 the sections are expected together, without choosing a tab first.
  const screen = await open('/users/owners/7/view', { user: { role: UserRole.LandlordAdmin, permissions }, width: 375 });
  expect(await screen.texts('panel-main-title')).toEqual(['General information', 'Transactions', 'Properties', 'Agreements']);
  expect((await screen.texts('[data-test=owner-view-properties]'))[0]).toContain('Hidden from you');
  expect(screen.sent('GET /property')).toEqual([]);
});

it('saves which reports an owner may see', async () => {
  const all = Object.fromEntries(ownerReports.map((key) => [key, true]));
  const path = '/landlord/owners/7/reports_permission';
  const screen = await open('/users/owners/7/view', {
    answers: { 'GET /landlord/owners/7': grace, [`GET ${path}`]: all, [`PUT ${path}`]: all },
  });
  await (await screen.get(MenuHarness.with({ ancestor: '.view-head' }))).choose('Report permissions');
  await (await screen.get(SwitchHarness)).toggle();
  await screen.click('Save');
  // Only the changed report is sent, though all of them were loaded as true. The harness toggles
  // the first switch it finds, so the key expected here depends on the order of the reports in the
  // dialog.
  expect(screen.sent(`PUT ${path}`)).toEqual([{ property_owner_statement: false }]);
});
