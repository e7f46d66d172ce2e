/*
 * Runs the flag service, the sync service and the guards against a real store and an in-memory
 * router; the options API is replaced by subjects that the tests answer by hand. `beforeEach`
 * rebuilds `requests`, `router` and `sync`, which the helpers share. A test announces a change
 * with `register`, moves with `go`, settles the request under way with `answer`, and then looks
 * where the router stands.
 */
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { UIRouter } from '@uirouter/core';
import { Subject } from 'rxjs';
import { FailureNotice } from '../failure-notice';
import { guardHook } from '../guards/guard-hook';
import { provideMemoryRouter } from '../router/testing/memory-router';
import type { User } from '../user/user';
import { UserOptionsApi } from '../user/user-options.api';
import { UserRole } from '../user/user-role';
import { SetUser, UserState } from '../user/user.state';
import { FeatureFlagSyncGuard } from './feature-flag-sync.guard';
import { FeatureFlagSyncService } from './feature-flag-sync.service';
import { FeatureFlagGuard } from './feature-flag.guard';
import { FeatureFlagService } from './feature-flag.service';
import { RouteFeatureFlag, RouteFeatureFlagSync } from './route-feature-flag';

/**
 * Says nothing about being forbidden, which counts as on: `!undefined` gives true.
 */
const on = (option: string) => ({ option });
const off = (option: string) => ({ option, feature_flag_forbidden: true });
const wait = () => new Promise((resolve) => setTimeout(resolve, 5));

const notify = { error: vi.fn() };
const entered = vi.fn();
let requests: Subject<object[]>[];
let router: UIRouter;
let sync: FeatureFlagSyncService;

/**
 * Settles the newest request only, so one must have been asked before, else `at(-1)` finds nothing
 * and this throws.
 */
const answer = async (...options: object[]) => {
  requests.at(-1)!.next(options);
  requests.at(-1)!.complete();
  await wait();
};

/**
 * Tells where the router stands after the wait, not whether the transition has ended: while a
 * guard holds it up, the page before still shows.
 */
const go = async (name: string) => {
  void router.stateService.go(name);
  await wait();
  return router.globals.current.name;
};

beforeEach(async () => {
  vi.clearAllMocks();
  requests = [];
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  // `push` returns the new length, so minus one is the index of the subject just added: each call
  // gets its own, and the list's length counts the requests.
  TestBed.configureTestingModule({
    providers: [
      provideStore([UserState]),
      { provide: FailureNotice, useValue: notify },
      { provide: UserOptionsApi, useValue: { getUserOptions: () => requests[requests.push(new Subject()) - 1] } },
      provideMemoryRouter([
        { name: 'home', abstract: true },
        { name: 'home.main', url: '/' },
        { name: 'root', abstract: true, data: { featureFlagGlobalSync: { feature: 'search', reload: true } } },
        { name: 'root.list', url: '/list', data: { featureFlagSync: new RouteFeatureFlagSync('leads') }, onEnter: entered },
        {
          name: 'leads',
          url: '/leads',
          data: { flag: new RouteFeatureFlag('leads', 'home.main') },
          onEnter: guardHook([FeatureFlagGuard]),
        },
        { name: 'part', url: '/part', data: { part: [new RouteFeatureFlagSync('leads')] }, onEnter: guardHook([FeatureFlagSyncGuard]) },
      ]),
    ],
  });
  const owner = { id: 1, role: UserRole.Landlord, package_options: [on('leads')] };
  TestBed.inject(Store).dispatch(new SetUser({ id: 2, role: UserRole.LandlordAdmin, master: owner } as Partial<User> as User));
  router = TestBed.inject(UIRouter);
  sync = TestBed.inject(FeatureFlagSyncService);
  await go('home.main');
});

// The team member's own `off('a')` loses to the master's `on('a')`, and staff get an empty record
// despite their option.
it.each<[string, Partial<User>, object]>([
  ['an account', { role: UserRole.Tenant, package_options: [on('a'), off('b')] }, { a: true, b: false }],
  [
    'a team member',
    { role: UserRole.LandlordAdmin, package_options: [off('a')], master: { package_options: [on('a')] } as User },
    { a: true },
  ],
  ['staff', { role: UserRole.Support, package_options: [on('a')] }, {}],
])('knows the features of %s', (_who, user, flags) => {
  TestBed.inject(Store).dispatch(new SetUser(user as User));
  expect(TestBed.inject(FeatureFlagService).featureFlags()).toEqual(flags);
});

it('asks for a changed feature when a page needs it, and no sooner', async () => {
  void sync.register('leads');
  await wait();
  expect(requests).toHaveLength(0);
  expect(await go('leads')).toBe('home.main');
  await answer(off('leads'));
  expect(router.globals.current.name).toBe('home.main');
  expect(notify.error).toHaveBeenCalledWith('Sorry, this feature is temporarily unavailable.');
  // `part` needs `leads` as well, but that has been answered by now, so the count stays at one.
  await go('part');
  expect(requests).toHaveLength(1);
});

it('keeps in mind what is announced while the answer is on its way', async () => {
  void sync.register('leads');
  void sync.register('search');
  void sync.sync();
  // Announced after the request went out, so its answer may be older than this change: `leads`
  // stays due, `search` does not.
  void sync.register('leads');
  await answer(on('leads'));
  expect([sync.isNeedSync('leads'), sync.isNeedSync('search')]).toEqual([true, false]);
});

it('leaves a page whose feature is gone, and starts another one again', async () => {
  await go('root.list');
  void sync.register('leads');
  await answer(on('leads'));
  // One entry for the visit and one for the restart, though `leads` is on before and after.
  expect(entered).toHaveBeenCalledTimes(2);

  await go('leads');
  void sync.register('leads');
  await answer(off('leads'));
  expect(router.globals.current.name).toBe('home.main');
});

it('lets a user go on who has left the page before the answer', async () => {
  await go('root.list');
  void sync.register('leads');
  // The page left behind isn't started again: `entered` stays at the one call of the visit.
  await go('home.main');
  await answer(off('leads'));
  expect([router.globals.current.name, entered.mock.calls.length]).toEqual(['home.main', 1]);
});
