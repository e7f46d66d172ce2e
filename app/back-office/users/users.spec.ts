/*
 * Drives the users section through its real states against a local host, and tests two of its
 * services directly. The screens cover the list, the profile, the connections and the tenants
 * without an account; the services decide which actions an account offers and sign staff in as a
 * user. Components are imported up front so that the states' dynamic imports find them loaded.
 */
import { TestBed } from '@angular/core/testing';
import { PageLocationService } from '@app/core/http/page-location.service';
import { localHost } from '@app/core/testing/local-host';
import { refusal } from '@app/core/testing/played-host';
import type { UserRole } from '@app/core/user/user-role';
import { ADMIN_SESSION_URL } from '@app/shell/entry/hooks/admin-session-entry-hook';
import { openScreen } from '@app/ui/testing/open-screen';
import type { UserInfo } from './api/user-stats';
import { LoginAsUserService } from './profile/login-as-user.service';
import './contacts/connections.component';
import './contacts/not-registered.component';
import './list/users-list.component';
import { UserActionService } from './profile/user-action.service';
import './profile/user-profile-stats.component';
import { states } from './users.states';

const features = ['account-settings', 'affiliates', 'contacts', 'files', 'staff-users', 'timeline', 'websites'];
/**
 * The second argument picks the staff account the host answers for, which is support unless a test
 * says otherwise.
 */
const open = async (path: string, name = 'support') =>
  openScreen(path, { feature: { states: { staff: states } }, host: await localHost(features, name) });

it('lists the users of a role, and leads to each', async () => {
  const screen = await open('/users/admin?search=Castillo');
  expect(await screen.texts('tbody .title')).toEqual(['NC Nina Castillo member@demo.test']);
  await screen.click('Nina Castillo');
  expect(screen.url).toBe('/users/admin/stats/3');
  expect((await screen.texts())[0]).toContain('Team Administrator');
});

// Needs more features than the shared list holds, so it builds its own host instead of calling
// open.
it('tells of each way to be paid online whether it works', async () => {
  const host = await localHost([...features, 'merchant-accounts', 'payment-provider', 'payments'], 'support');
  const screen = await openScreen('/users/admin/stats/2', { feature: { states: { staff: states } }, host });
  expect(await screen.texts('[data-test=online-payments-widget] li')).toEqual(['Stripe Connect Active']);
});

it('leads from a user to what the affiliate programme owes them', async () => {
  const screen = await open('/users/professional/stats/6');
  expect((await screen.texts('[data-test=affiliate]'))[0]).toMatch(/\$\d.* qualified referral/);
  expect(document.querySelector('[data-test=affiliate-profile]')?.getAttribute('href')).toMatch(/profile_info\/6\/\d+$/);
});

// The second half is the control: the same selectors find three elements at a tenant, so the empty
// result at the colleague cannot come from selectors that match nothing.
it('offers nothing at a colleague that the host refuses', async () => {
  const screen = await open('/users/super/stats/7');
  expect((await screen.texts())[0]).toContain('Sam Okafor');
  expect(await screen.texts('view-actions button, [data-test=vip-status], user-sessions, user-people')).toEqual([]);
  await screen.goTo('/users/tenant/stats/4');
  expect(await screen.texts('[data-test=vip-status], user-sessions, user-people')).toHaveLength(3);
});

/**
 * Only the fields these cases need, hence the cast. The rows below spread it and override what
 * they vary.
 */
const account = { id: 4, name: 'Ethan Brooks', is_of_page: true, meta: { is_deleted: false } } as UserInfo;

// Each row gives the staff role, the account and the expected action types in order. Support may
// delete where a developer may not, and marketing gets nothing. A super account offers no action
// even to support. A deleted account without deleted_at leaves only restore, and one that has it
// leaves nothing. Several rows share a role, so %# adds the row's index to the test name.
it.each([
  ['support', account, ['login-as-user', 'tickets', 'delete']],
  ['developer', account, ['login-as-user', 'tickets']],
  ['marketing', account, []],
  ['support', { ...account, role: 'super' }, []],
  ['support', { ...account, meta: { is_deleted: true }, delete_started_at: '2026-12-20 10:00:00' }, ['restore']],
  ['support', { ...account, meta: { is_deleted: true }, delete_started_at: '2026-10-20 10:00:00', deleted_at: '2026-11-19 10:00:00' }, []],
])('%s finds what can be done with an account (%#)', async (role, user, expected) => {
  await openScreen('/', { user: { role: role as UserRole } });
  const actions = TestBed.inject(UserActionService).actionsFor(user as UserInfo);
  // Hidden actions are returned too, marked by isShown, so they are filtered out before the types
  // are compared.
  expect(actions.filter(({ isShown }) => isShown).map(({ type }) => type)).toEqual(expected);
});

it.each([
  ['/users/tenant/connections/2', 'Connected'],
  ['/users/tenant/not_registered', 'No account'],
])('shows %s', async (path, text) => {
  expect((await (await open(path)).texts())[0]).toContain(text);
});

// The page location is replaced by a mock, so a redirect would be recorded instead of carried out.
// After the 403 there must be neither a redirect nor a stored admin session URL, or staff would
// seem to be signed in as somebody else.
it('stays where it is when nobody can be signed in as that user', async () => {
  const page = { assign: vi.fn() };
  await openScreen('/', {
    user: 'staff',
    answers: { 'GET /auth/login-as/8': refusal(403, 'Another organization') },
    providers: [{ provide: PageLocationService, useValue: page }],
  });
  // The refusal has to reach the caller; awaiting it also makes sure the checks below run after
  // the attempt has ended.
  await expect(TestBed.inject(LoginAsUserService).login(8)).rejects.toMatchObject({ status: 403 });
  expect(page.assign).not.toHaveBeenCalled();
  expect(localStorage.getItem(ADMIN_SESSION_URL)).toBeNull();
});
