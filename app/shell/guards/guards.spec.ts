/*
 * Runs the guards against a real router in memory and checks by the address where people end up.
 * `open` builds the app's states for a given user and opens the first address; the `go` it returns
 * then moves on from there. Most cases need both steps, because a refusal on the first opening is
 * handled differently from one on a later move: at first there is no page to stay on. Notices go
 * to the shared `notify` mock, which is cleared before each case.
 */
import { Injectable, type Type } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { BaseGuard } from '@app/core/guards/base.guard';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { RouteTarget } from '@app/core/router/route-target';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { SetAuthData, SetUser, UserState } from '@app/core/user/user.state';
import { FailureNotice } from '@app/core/failure-notice';
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { type StateDeclaration, type Transition, UIRouter } from '@uirouter/core';
import { provideGuards } from './guard.providers';
import { MainCompanyGuard } from './main-company.guard';
import { ParamsGuard } from './params.guard';
import { RouteRequiredParams } from './route-required-params';
import { RouteUserRole } from './route-user-role';
import { UrlValidator, UrlValidators } from './url-validator';
import { UrlGuard } from './url.guard';
import { UserRoleGuard } from './user-role.guard';

/**
 * The validators get one enum of texts and one of numbers. An address carries only text, so the
 * `1` in `/tabs/form/1` has to be accepted for the number in `Step`.
 */
enum Tab {
  Fee = 'fee',
  Form = 'form',
}

enum Step {
  First = 1,
}

const notify = { error: vi.fn() };
/**
 * Compared as a whole, so it has to match the guard's words exactly.
 */
const NO_TWO_FACTOR = 'Two-Step Authentication has not been enabled for your account.';

@Injectable({ providedIn: 'root' })
class ClosedGuard extends BaseGuard {
  /**
   * Refuses everybody, with a different target for each situation: a first opening ends at `other`
   * without a notice, a later move at `list` with one.
   */
  canActivate = (transition: Transition) => this.reject(transition, { redirectState: 'list', fallbackState: 'other', notice: 'Closed' });
}

/**
 * A state with a single guard, at an address made of its name unless another is given: `main`
 * stands at `/main`.
 */
const guarded = (name: string, guard: Type<BaseGuard>, data = {}, url = `/${name}`): StateDeclaration => ({
  name,
  url,
  data,
  onEnter: guardHook([guard]),
});

/** A page that was opened at the address, and what it shows once everything has settled. */
async function open(address: string, user: Partial<User> = { role: UserRole.Landlord }, authData = {}) {
  window.company = new Company('dormly', { dormly: { host: 'dormly.test', name: 'Dormly', short_name: 'Dormly' } });
  // `common.no_permission` has no address of its own, so entering it leaves the refused address in
  // place. The settings are a lazy placeholder, as a guard may have to send people to a state that
  // isn't loaded yet.
  TestBed.configureTestingModule({
    providers: [
      provideStore([UserState]),
      provideGuards(),
      { provide: FailureNotice, useValue: notify },
      provideMemoryRouter([
        { name: 'home', abstract: true },
        { name: 'home.main', url: '/' },
        { name: 'list', url: '/list' },
        { name: 'other', url: '/other' },
        { name: 'common', abstract: true },
        { name: 'common.suspended', url: '/suspended_account' },
        { name: 'common.no_permission' },
        { name: 'auth', url: '/login' },
        { name: 'logout', abstract: true },
        { name: 'logout.logout', url: '/logout' },
        { name: 'gen2account_settings.**', url: '/settings', lazyLoad: async () => ({ states: settings }) },
        guarded('closed', ClosedGuard),
        guarded('main', MainCompanyGuard),
        guarded('money', PermissionGuard, { permission: new RoutePermission(PermissionSection.Accounting) }),
        guarded('tenants', UserRoleGuard, { role: new RouteUserRole([UserRole.Tenant, UserRole.Owner]) }),
        { name: 'tenants.part', url: '/part' },
        guarded('code', ParamsGuard, { params: new RouteRequiredParams(['code'], 'list') }, '/code?code'),
        guarded(
          'tabs',
          UrlGuard,
          {
            validators: new UrlValidators([new UrlValidator('tab', Tab), new UrlValidator('step', Step)]),
            target: new RouteTarget('tabs', { tab: Tab.Fee }, { inherit: true }),
          },
          '/tabs/:tab/:step?q',
        ),
      ]),
    ],
  });
  // The guards judge by the user and the session, so both are in the store before the first
  // address is opened.
  TestBed.inject(Store).dispatch([new SetUser(user as User), new SetAuthData(authData)]);
  const router = TestBed.inject(UIRouter);
  // Acts like an address typed into the browser and returns the one that is left once redirects
  // are through.
  const go = async (url: string) => {
    router.urlService.url(url);
    router.urlService.sync();
    // `sync` returns nothing to wait for, and a redirect or a lazy state takes further turns. The
    // pause leaves room for all of them.
    await new Promise((resolve) => setTimeout(resolve, 20));
    return router.urlService.url();
  };
  // This first move has no page before it, which makes it the opening of the app. Whatever a case
  // passes to `go` afterwards starts from a page.
  return { go, shown: await go(address) };
}

/**
 * Takes the place of the `gen2account_settings.**` placeholder, hence the same name without the
 * stars. It can stand below `open`, because `lazyLoad` reads it only when a case runs.
 */
const settings: StateDeclaration[] = [
  { name: 'gen2account_settings', url: '/settings' },
  { name: 'gen2account_settings.security', url: '/security?redirectUrl' },
];

// The mock outlives the test bed, so without this the calls of one case would count in the next.
beforeEach(() => notify.error.mockClear());

const tenant = { role: UserRole.Tenant };
/**
 * Has what makes the second step mandatory: the right to edit payments and a master account that
 * uses two-step authentication. The cases below take away one condition at a time.
 */
const member = {
  role: UserRole.LandlordAdmin,
  permissions: [{ section: 'payments', actions: { edit: true } }],
  master: { two_factor: { google2fa_enabled: true } } as User,
} satisfies Partial<User>;
/**
 * Holds the gateway itself instead of naming a master, and has no second step.
 */
const payee: Partial<User> = {
  role: UserRole.Landlord,
  payments: { gateway: { stripe_connect: { ndp_settings: { status: FasterPaymentStatus.Enabled } } } },
};

// Covers both answers to a missing permission: a page that says so on the first opening, and on a
// later move a single notice while the user stays at `/other`.
it('says at the address of a page that the user may not see it, and from elsewhere leads nowhere', async () => {
  const page = await open('/money', { role: UserRole.LandlordAdmin, permissions: [] });
  // The address is `/money` either way, so only the state's name tells that the page itself wasn't
  // shown.
  const { current } = TestBed.inject(UIRouter).globals;
  expect([page.shown, current.name]).toEqual(['/money', 'common.no_permission']);

  await page.go('/other');
  expect(await page.go('/money')).toBe('/other');
  expect(notify.error).toHaveBeenCalledOnce();
});

// From `/other` the same refusal would leave the user in place. The sign-in page is no place to
// stay, so here the page about the missing permission has to appear.
it('leaves nobody on the sign-in page who came for a page that they may not see', async () => {
  const page = await open('/login', { role: UserRole.LandlordAdmin, permissions: [] });
  await page.go('/money');
  expect(TestBed.inject(UIRouter).globals.current.name).toBe('common.no_permission');
});

const WRONG_ROLE = 'You are not authorized to access this section.';

// The columns are the user, the address, where it leads on the first opening, where it leads from
// `/other`, and the notice of that second move. The child at `/tenants/part` has no guard, but
// entering it enters its parent as well, whose guard runs. For `/tabs/x/1?q=a` only the tab is
// replaced, and the step and the query are inherited. For `/tabs/fee/2` the target would be the
// same address again, so no redirect follows.
it.each<[string, Partial<User>, string, string, string, string?]>([
  ['to the fallback at first, to the redirect later', {}, '/closed', '/other', '/list', 'Closed'],
  ['home at first, and nowhere later', {}, '/main', '/', '/other'],
  ['who have another role', { role: UserRole.Landlord }, '/tenants', '/', '/other', WRONG_ROLE],
  ['from below a guarded state too', { role: UserRole.Landlord }, '/tenants/part', '/', '/other', WRONG_ROLE],
  ['nowhere else when the role is right', tenant, '/tenants', '/tenants', '/tenants'],
  ['who lack a parameter', {}, '/code', '/list', '/list'],
  ['nowhere else when it is there', {}, '/code?code=5', '/code?code=5', '/code?code=5'],
  ['who ask for an unknown tab, with the rest of their address', {}, '/tabs/x/1?q=a', '/tabs/fee/1?q=a', '/tabs/fee/1?q=a'],
  ['nowhere else when the tab is known', {}, '/tabs/form/1', '/tabs/form/1', '/tabs/form/1'],
  ['nowhere when they would come back at once', {}, '/tabs/fee/2', '/tabs/fee/2', '/other'],
])('sends people %s', async (_what, user, address, atFirst, later, notice) => {
  const page = await open(address, user);
  expect(page.shown).toBe(atFirst);
  // A first opening redirects without a word; a notice belongs to the later move alone.
  expect(notify.error).not.toHaveBeenCalled();

  await page.go('/other');
  // Going to `/other` first gives the second attempt a page to come from.
  expect(await page.go(address)).toBe(later);
  // Compares the whole list of calls, so a second notice would fail as well as a missing one.
  expect(notify.error.mock.calls).toEqual(notice ? [[notice]] : []);
});

// The states opened here have no guards of their own, so the results come from those that
// `provideGuards` sets up for all states. The pages for suspended accounts, for the second step
// and for signing out have to stay within reach, or people would be sent round in circles. The
// address asked for travels along encoded: `/list` becomes `redirectUrl=%2Flist`.
it.each<[string, Partial<User>, object, string, string]>([
  ['a suspended account', { ...tenant, is_suspended: true }, {}, '/list', '/suspended_account'],
  ['a suspended account on its page', { ...tenant, is_suspended: true }, {}, '/suspended_account', '/suspended_account'],
  ['a suspended account that signs out', { ...tenant, is_suspended: true }, {}, '/logout', '/logout'],
  ['staff in a suspended account', { ...tenant, is_suspended: true }, { is_admin_session: true }, '/list', '/list'],
  ['a team member without the second step', member, {}, '/list', '/settings/security?redirectUrl=%2Flist'],
  ['a team member who sets it up', member, {}, '/settings/security', '/settings/security'],
  ['a team member who signs out', member, {}, '/logout', '/logout'],
  ['a team member with it', { ...member, two_factor: { google2fa_enabled: true } }, {}, '/list', '/list'],
  ['a team member in the first steps', { ...member, has_active_on_boarding: true }, {}, '/list', '/list'],
  ['a team member who may not edit payments', { ...member, permissions: [] }, {}, '/list', '/list'],
  ['whoever has faster payments and no second step', payee, {}, '/list', '/settings/security?redirectUrl=%2Flist'],
  ['staff in such an account', payee, { is_admin_session: true }, '/list', '/list'],
  ['a visitor', {}, {}, '/list', '/list'],
])('%s who opens a page sees the right one: %#', async (_who, user, authData, address, shown) => {
  expect((await open(address, user, authData)).shown).toBe(shown);
  expect(notify.error).not.toHaveBeenCalled();
});

// Opening `/list` has already brought the member to the security settings, so the move to `/other`
// starts there and ends there again. Only the address to return to changes, from `/list` to
// `/other`, and this time the reason is given.
it('tells those who go on without the second step why they stay', async () => {
  const page = await open('/list', member);
  expect(await page.go('/other')).toBe('/settings/security?redirectUrl=%2Fother');
  expect(notify.error).toHaveBeenCalledWith(NO_TWO_FACTOR);
});
