/*
 * Plays entries into the application through the real EntryService, hooks and found features,
 * while requests, portal loading and whole page loads are mocked. Each call of openTab rebuilds
 * the injector, so that services begin afresh, yet localStorage and sessionStorage last until the
 * next test. Two calls within one test therefore act as two pages of the same browser tab. After
 * enter, a test compares the address that the user ends at, or looks at what was requested, stored
 * or shown.
 */
import { TestBed } from '@angular/core/testing';
import type { EntryParams } from '@app/core/auth/entry-params.service';
import { APP_CONFIG } from '@app/core/config/app-config.token';
import { PageLocationService } from '@app/core/http/page-location.service';
import { FEATURES, type Feature } from '@app/core/portals/feature';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import type { User } from '@app/core/user/user';
import { UserRole } from '@app/core/user/user-role';
import { SetUser, UserState } from '@app/core/user/user.state';
import { ApplicationApi } from '@app/features/applications/api/application.api';
import { AuthRoute } from '@app/features/auth/api/auth-route';
import { LeadApi } from '@app/features/leads/api/lead.api';
import { OnBoardingStatusService } from '@app/features/on-boarding/api/on-boarding-status.service';
import { OnBoardingApi } from '@app/features/on-boarding/api/on-boarding.api';
import { NotifyService } from '@app/ui/notify/notify.service';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { UIRouter } from '@uirouter/core';
import { foundFeatures } from '../portals/found-features';
import { PortalLoaderService } from '../portals/portal-loader.service';
import { DeepLinkService } from './deep-link.service';
import { EntryService } from './entry.service';

/**
 * Neither call leaves the test page, so the router's address stays as it was when one of them is
 * used.
 */
const page = { assign: vi.fn(), reload: vi.fn() };
/**
 * Without an implementation it returns undefined, which openPortal awaits like a portal that has
 * opened.
 */
const loadModule = vi.fn();
const apply = vi.fn();
const createLead = vi.fn();

/**
 * Found once for all tests, and awaited here because openTab needs the finished list when it
 * builds its providers.
 */
const features = await foundFeatures();

/** A page whose address carries the parameters and shows the path by now. */
function openTab(path: string, params: EntryParams = {}, stored?: User, feature: Feature = {}) {
  // The parameters go into the name of the page's performance entry, apart from the path, which
  // the router gets below.
  Object.assign(performance, { getEntriesByType: () => [{ name: `http://app.test${path}?${new URLSearchParams(params)}` }] });
  // A new array for each tab keeps the statistics of one entry out of the next.
  Object.assign(window, { dataLayer: [] });
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  // The reset drops the store, router and services of the former tab. Without it, a second tab
  // would still know the first one's user.
  TestBed.resetTestingModule().configureTestingModule({
    providers: [
      provideStore([UserState]),
      provideMemoryRouter([
        { name: 'home', abstract: true },
        { name: 'home.main', url: '/' },
        { name: 'any', url: '/{path:.*}' },
      ]),
      { provide: APP_CONFIG, useValue: {} },
      { provide: FEATURES, useValue: [feature, ...features] },
      { provide: PageLocationService, useValue: page },
      { provide: PortalLoaderService, useValue: { loadModule } },
      { provide: ApplicationApi, useValue: { apply, acceptInvitation: async () => ({ application_id: 8 }) } },
      { provide: LeadApi, useValue: { createLeadFromTenantPublic: createLead } },
      { provide: OnBoardingApi, useValue: { finish: async () => undefined } },
    ],
  });
  // Router, path and stored user have to be in place before a test calls start or enter, since the
  // hooks read all three.
  const router = TestBed.inject(UIRouter);
  // EntryService hands this config to routerHref for an answer with an href, and the tests expect
  // those addresses without a hash.
  Object.assign(router.urlService.config, { html5Mode: () => true });
  router.urlService.url(path);
  // This is the user whom MultiAccountEntryHook finds present. Without one, anybody may enter on
  // the same page.
  if (stored) TestBed.inject(Store).dispatch(new SetUser(stored));
  const entry = TestBed.inject(EntryService);
  return {
    store: TestBed.inject(Store),
    // For the start of the page: with null it asks only the followers, and keeps an address that
    // no state matches.
    start: (user: User | null) => entry.startVisit(user),
    /** Where the user is led: a whole page load, or an address within the page. */
    enter: async (user: User | null) => {
      // The redirect only sets the address. The sync lets the router act on it, and the pause
      // gives transitions and their onFinish callbacks time to run.
      await entry.entryRedirect(user);
      router.urlService.sync();
      await new Promise((resolve) => setTimeout(resolve, 5));
      // A page load wins over the router's address, and only the last one counts. A test that
      // enters again after one must clear page.assign first.
      return page.assign.mock.lastCall?.[0] ?? router.urlService.url();
    },
  };
}

/**
 * An account from 2020 is older than the ten minutes of NEW_ACCOUNT, so nobody here is welcomed by
 * accident.
 */
const person = { id: 4, name: 'Ann', email: 'ann@demo.test', created_at: '2020-01-01 10:00:00' };
const tenant: User = { ...person, role: UserRole.Tenant };
const landlord: User = { ...person, role: UserRole.Landlord };
const staff: User = { ...person, role: UserRole.Support };
/**
 * The flag makes the first steps due, although role and name are complete.
 */
const started = { ...tenant, has_active_on_boarding: true };
/**
 * Three reasons at once, to show which one wins: applying comes before the screening, and both
 * come before dashboardUrl.
 */
const renter = { apply_listing_id: '5', screening_id: '6', dashboardUrl: '/calendar' };

beforeEach(() => {
  // Clears the recorded calls but not the implementations, hence the two answers are set again
  // after it.
  vi.clearAllMocks();
  // The ids come back in the expected addresses: 7 for an application, 8 for an accepted
  // invitation, 9 for a lead.
  apply.mockResolvedValue({ application_id: 7 });
  createLead.mockResolvedValue({ lead_id: 9 });
  localStorage.clear();
  sessionStorage.clear();
});

// The columns are the name, the path, the parameters, the user who enters and the expected
// address. Some rows guard an escape: the screening id "6/../.." must arrive as one encoded
// segment, and "//evil.test" must end at "/". The landlord with the renter's link gets
// "/calendar", because the renters' hooks give no answer and dashboardUrl is next.
it.each<[string, string, EntryParams, User | null, string]>([
  ['a visitor outside the sign-in', '/properties', {}, null, '/login'],
  ['a visitor who signs up', '/signup', {}, null, '/signup'],
  ['a user who signs in', '/login', {}, landlord, '/'],
  ['a user who was on the way to a page', '/login', { dashboardUrl: '/calendar' }, landlord, '/calendar'],
  ['a user whom a link sends to another site', '/login', { dashboardUrl: '//evil.test' }, landlord, '/'],
  ['a user who opens a page', '/leases', {}, landlord, '/leases'],
  ['a user who has switched accounts', '/?multiAccount=1', {}, landlord, '/'],
  ['a renter who applies before anything else', '/login', renter, started, '/applications/7/edit'],
  ['a renter with an invitation', '/login', { application_invitation: 'token' }, tenant, '/applications/8/edit'],
  ['a renter who was asked for a screening', '/', { screening_id: '6/../..' }, started, '/screening/6%2F..%2F../wizard'],
  ['a user whom an e-mail tells to choose a new password', '/reset_password', {}, landlord, '/settings/account/profile'],
  ['staff whom it tells so', '/reset_password', {}, staff, '/settings/profile'],
  ['a landlord with a link for renters', '/login', renter, landlord, '/calendar'],
  ['a landlord who found a renter', '/login', { profile_id: '3' }, landlord, '/leads/9/view'],
  ['somebody without a role', '/login', {}, { ...person }, '/on_boarding'],
  ['somebody whose name is blank', '/', {}, { ...tenant, name: '  ' }, '/on_boarding'],
  ['somebody in the first steps', '/rentals', {}, started, '/on_boarding'],
  ['somebody in the midst of the first steps', '/on_boarding', {}, started, '/on_boarding'],
])('leads %s to the right page', async (_who, path, params, user, goal) => {
  expect(await openTab(path, params).enter(user)).toBe(goal);
  // All hooks are asked even after one has answered, so a wrong role would show here as a request,
  // though the address were right.
  expect(apply).toHaveBeenCalledTimes(goal.includes('applications/7') ? 1 : 0);
});

// The second row has a query, which isPage cuts off before it matches the path.
it.each([
  ['follows a link', '/inspection/5/view/in', {}],
  ['has signed in on the way', '/login', { dashboardUrl: '/inspection/5/view/in?tab=1' }],
])('tells whoever %s that the page belongs to another account', async (_who, path, params) => {
  // Spied on the prototype, because the instance is made anew with each tab.
  const info = vi.spyOn(NotifyService.prototype, 'info').mockReturnValue();
  const tab = openTab(path, params);
  // The state "any" matches every path. Without it only "/" is a page, so that the inspection is
  // unknown to this account.
  TestBed.inject(UIRouter).stateRegistry.deregister('any');
  expect(await tab.enter(landlord)).toBe('/');
  expect(info).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("isn't part of this account"));
  info.mockRestore();
});

// Ann opens Ben's invitation and is told to sign out, then opens her own and is just led in. One
// message for both entries proves the difference.
it('tells whoever is signed in already how to follow an invitation to a team', async () => {
  const info = vi.spyOn(NotifyService.prototype, 'info').mockReturnValue();
  expect(await openTab('/signup/team?email=ben@demo.test').enter(landlord)).toBe('/');
  expect(await openTab('/signup/team?email=ann@demo.test').enter(landlord)).toBe('/');
  expect(info).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('signed in as ann@demo.test'));
  info.mockRestore();
});

// The same address is entered twice, and only the router's current state differs.
it('tells whoever is signed in already how to use the code for a new password, and nobody whom that code has let in', async () => {
  const info = vi.spyOn(NotifyService.prototype, 'info').mockReturnValue();
  const waiting = openTab('/reset_password/code?confirmation_code=123456');
  const { globals } = TestBed.inject(UIRouter);
  // The first transition has to end before the next line, or it would replace the state that is
  // set there.
  await vi.waitFor(() => expect(globals.current.name).toBe('any'));
  // A current state of the sign-in pages marks a tab that waits for the code, for which the hook
  // skips the message.
  globals.current = { name: AuthRoute.ResetPasswordCode };
  expect(await waiting.enter(landlord)).toBe('/');
  expect(info).not.toHaveBeenCalled();
  expect(await openTab('/reset_password/code?confirmation_code=123456').enter(landlord)).toBe('/');
  expect(info).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('signed in as ann@demo.test'));
  info.mockRestore();
});

// Three entries share one localStorage. "/rentals" respects the delay, "/login" calls beginAgain,
// which ends it, and so "/rentals" then leads to the first steps.
it('leaves alone whoever has put off the first steps', async () => {
  localStorage.setItem('first_steps_put_off', `${started.id}`);
  expect(await openTab('/rentals').enter(started)).toBe('/rentals');
  // The next session begins with them again.
  expect(await openTab('/login').enter(started)).toBe('/on_boarding');
  expect(await openTab('/rentals').enter(started)).toBe('/on_boarding');
});

// The last column is what takePurpose returns later. The start page is no purpose, so "/" gives
// undefined.
it.each<[string, string, EntryParams, string | undefined]>([
  ['a link that they follow', '/rentals/5/view?tab=agreement', {}, '/rentals/5/view?tab=agreement'],
  ['a page that asked for a sign-in', '/login', { dashboardUrl: '/calendar' }, '/calendar'],
  ['nothing', '/', {}, undefined],
])('keeps for the end of the first steps that somebody came for %s', async (_what, path, params, purpose) => {
  expect(await openTab(path, params).enter(started)).toBe('/on_boarding');
  expect(await TestBed.inject(OnBoardingStatusService).takePurpose()).toBe(purpose);
});

// The visitor's page leaves the parameters for the sign-in in a later tab. There the application
// fails, and the screening, asked next, decides.
it('uses a parameter once, however many tabs are open, and goes on without it when the request fails', async () => {
  // The failed request reaches Angular's ErrorHandler, which writes to the console.
  const error = vi.spyOn(console, 'error').mockReturnValue();
  apply.mockRejectedValue(new Error('No'));
  await openTab('/login', renter).start(null);
  expect(await openTab('/login').enter(tenant)).toBe('/screening/6/wizard');
  expect(await openTab('/rentals').enter(tenant)).toBe('/rentals');
  // Counted over all the tabs: the third did not ask again.
  expect(apply).toHaveBeenCalledTimes(1);
  error.mockRestore();
});

// User 5 enters where user 4 is present. The redirect returns before it removes the parameters
// from sessionStorage, where the next page finds them.
it('starts a new page for another user, which goes on with the parameters', async () => {
  expect(await openTab('/leases', renter, landlord).enter({ ...tenant, id: 5 })).toBe('/?multiAccount=1');
  expect(apply).not.toHaveBeenCalled();
  // The former user's portal has no place for another one.
  expect(loadModule).not.toHaveBeenCalled();
  // Otherwise enter would return the address of the first page load again.
  page.assign.mockClear();
  expect(await openTab('/').enter(tenant)).toBe('/applications/7/edit');
});

// The parameters are removed only once the portal is open, so they outlast the reload.
it('starts a new page when the portal does not open after a sign-in, which goes on with the parameters', async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  loadModule.mockRejectedValue(new Error('Replaced by a release'));
  expect(await openTab('/login', renter).enter(tenant)).toBe('/login');
  expect(page.reload).toHaveBeenCalledTimes(1);
  expect(apply).not.toHaveBeenCalled();
  // Clearing mocks before each test would leave this rejection in force for the tests that follow.
  loadModule.mockReset();
  expect(await openTab('/login').enter(tenant)).toBe('/applications/7/edit');
  error.mockRestore();
});

// The landlord's entry must leave the stored address alone; the first entry of staff uses it up.
it('brings staff back to where they left the back office, once', async () => {
  // Stored as JSON, hence the inner quotes.
  localStorage.setItem('ADMIN_SESSION_URL', '"/users/all?q=ann"');
  expect(await openTab('/login').enter(landlord)).toBe('/');
  expect(await openTab('/login').enter(staff)).toBe('/users/all?q=ann');
  expect(await openTab('/login').enter(staff)).toBe('/');
});

// The second form turns "2020-01-01T10:00:00.000Z" into "2020-01-01 10:00:00", which isNew has to
// read as UTC.
it.each([
  ['with its zone', (moment: string) => moment],
  ['without its zone', (moment: string) => moment.slice(0, 19).replace('T', ' ')],
])('greets a new account, dated %s, unless it came for something', async (_form, write) => {
  // Two minutes old, well within the ten that count as new.
  const user = { ...tenant, created_at: write(new Date(Date.now() - 120_000).toISOString()) };
  // Never settles, so no modal opens, and the test sees only whether the welcome was asked for.
  const load = vi.fn(() => new Promise<never>(() => undefined));
  const enter = (params: EntryParams) => openTab('/login', params, undefined, { welcome: { [UserRole.Tenant]: load } }).enter(user);
  expect(await enter(renter)).toBe('/applications/7/edit');
  expect(load).not.toHaveBeenCalled();
  // A dashboardUrl does not prevent the greeting, since the same hook answers with both.
  expect(await enter({ dashboardUrl: '/calendar' })).toBe('/calendar');
  expect(load).toHaveBeenCalledTimes(1);
});

// Entries with neither an event nor a userid are dropped. What is left shows that the tag manager
// starts for everybody, but learns only the tenant's id.
it('tells the statistics who is there, though not of staff', async () => {
  const reported = async (user: User | null) => {
    await openTab('/').enter(user);
    return window.dataLayer.map(({ event, userid }) => event ?? userid).filter(Boolean);
  };
  expect(await reported(tenant)).toEqual(['gtm.js', 4, 'DataCollected']);
  expect(await reported(staff)).toEqual(['gtm.js']);
  expect(await reported(null)).toEqual(['gtm.js']);
});

// A visit without a user asks only the followers, which cannot redirect. Both parameters are
// needed for the match to be stored.
it('lets visitors stay on the page that they open, and remembers what a partner has found for them', async () => {
  const match = { dwelio_preference_listing_match_id: '1', dwelio_preference_listing_match_signature: 'x' };
  await openTab('/properties', match).start(null);
  expect(page.assign).not.toHaveBeenCalled();
  expect(JSON.parse(localStorage.getItem('__DwelioPreferenceListingMatch__')!)).toEqual({ id: '1', signature: 'x' });
});

// Only the tenant gets an address at once. For null the parameter is kept, and the tenant who
// enters afterwards is led to the application; after a signed-in user nothing is left, so the goal
// is "/".
it.each([
  [null, []],
  [landlord, []],
  [tenant, ['/applications/7/edit']],
])('a link of a phone app leads %j to %j', async (user, addresses) => {
  const tab = openTab('/');
  expect(await TestBed.inject(DeepLinkService).addresses(user, { apply_listing_id: '5' })).toEqual(addresses);
  // Signed out, it waits for the sign-in.
  expect(await tab.enter(tenant)).toBe(user ? '/' : '/applications/7/edit');
});
