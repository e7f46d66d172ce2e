/*
 * Runs the configured router in memory over states that are slow, broken, guarded or loaded on
 * demand, and checks what a navigation does to the trail, the title, the loading bar, the address
 * and the error log. Each test starts on "list", so to stay means to be there still. The order of
 * events rests on short real delays, except for the loading bar, where the time is faked.
 */
import { Injectable } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { type Transition, UIRouter } from '@uirouter/core';
import { LoadingBarService } from '../loading-bar/loading-bar.service';
import { BreadcrumbService } from './breadcrumb.service';
import { ENTRY_GUARDS, TRANSITION_GUARDS } from './guard-runner';
import { RedirectDataUtil, type RedirectTarget } from './redirect-data.util';
import { RouterStateService } from './router-state.service';
import { provideMemoryRouter } from './testing/memory-router';

const wait = (time: number) => new Promise((resolve) => setTimeout(resolve, time));

@Injectable({ providedIn: 'root' })
class LockedGuard {
  /**
   * Other states pass with true. For "locked" the answer is a target state, which redirects the
   * transition instead of merely ending it.
   */
  canActivate = (transition: Transition) =>
    transition.to().name !== 'locked' || transition.router.stateService.target('list', { q: 'sent' });
}

@Injectable({ providedIn: 'root' })
class ClosedGuard {
  /**
   * The answer comes as a promise, so the transition has to wait for it.
   */
  canActivate = async (transition: Transition) => transition.to().name !== 'closed';
}

describe('routerConfig', () => {
  let router: UIRouter;
  let breadcrumbs: BreadcrumbService;
  const go = (name: string, params?: object) => router.stateService.go(name, params);
  const labels = () => breadcrumbs.crumbs.map(({ label }) => label);

  beforeEach(async () => {
    window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
    TestBed.configureTestingModule({
      providers: [
        provideMemoryRouter([
          { name: 'home', abstract: true },
          { name: 'home.main', url: '/' },
          { name: 'list', url: '/list?q&page', params: { page: { dynamic: true } } },
          { name: 'locked', url: '/locked' },
          { name: 'closed', url: '/closed' },
          { name: 'slow', url: '/slow', resolve: { data: () => wait(30) } },
          { name: 'broken', url: '/broken', resolve: { data: () => Promise.reject(new Error('No data')) } },
          { name: 'quick.**', url: '/quick', lazyLoad: () => wait(60).then(() => ({ states: [{ name: 'quick', url: '/quick' }] })) },
          { name: 'heavy.**', url: '/heavy', lazyLoad: () => wait(260).then(() => ({ states: [{ name: 'heavy', url: '/heavy' }] })) },
        ]),
        { provide: TRANSITION_GUARDS, useValue: [ClosedGuard] },
        { provide: ENTRY_GUARDS, useValue: [LockedGuard] },
      ],
    });
    router = TestBed.inject(UIRouter);
    breadcrumbs = TestBed.inject(BreadcrumbService);
    await go('list');
  });

  // `page` is dynamic and leaves the trail alone; `q` isn't, so changing it counts as opening a
  // new page.
  it('drops the trail of the page that is left, and keeps it while only a dynamic parameter changes', async () => {
    breadcrumbs.addLinkCrumb('Tenants');
    await go('list', { page: 2 });
    expect(labels()).toEqual(['Dashboard', 'Tenants']);
    await go('list', { q: 'ann' });
    expect(labels()).toEqual(['Dashboard']);
  });

  it('names the document after the last crumb, though not while a navigation runs', async () => {
    breadcrumbs.addLinkCrumb('Tenants');
    expect(document.title).toBe('Tenants - Keystead');
    const navigation = go('slow');
    // Falls within the 30 ms that "slow" needs for its data, so the next crumb arrives while the
    // navigation is still running.
    await wait(10);
    breadcrumbs.addLinkCrumb('Too early');
    expect(document.title).toBe('Tenants - Keystead');
    await navigation;
    breadcrumbs.addLinkCrumb('Slow');
    expect(document.title).toBe('Slow - Keystead');
    breadcrumbs.addLinkCrumb('');
    expect(document.title).toBe('Keystead');
  });

  // Pages that are there after 30 or 60 ms come too soon for the bar, one that takes 260 ms
  // doesn't. The first 0 is the value told on subscribing; a bar that shows adds 1 and then 0
  // again.
  it.each([
    ['quick', false],
    ['heavy', true],
    ['slow', false],
  ])('while "%s" opens, the loading bar shows: %s', async (name, isShown) => {
    // On a busy machine, the page may be there before the bar.
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const values: number[] = [];
    TestBed.inject(LoadingBarService).value$.subscribe((value) => values.push(value));
    void go(name);
    // Longer than the slowest loader's 260 ms, so each of the pages is open by now.
    await vi.advanceTimersByTimeAsync(300);
    expect([router.globals.current.name, values]).toEqual([name, isShown ? [0, 1, 0] : [0]]);
  });

  it('stays where the user has gone while another page was still loading', async () => {
    // The catch is attached at once, so that the rejection is never left unhandled while the other
    // navigation runs.
    const overtaken = go('heavy').catch(() => 'overtaken');
    await wait(10);
    await go('list', { q: 'ann' });
    expect(await overtaken).toBe('overtaken');
    // Gives the overtaken page time to push itself in after all, which must not happen.
    await wait(10);
    expect(router.globals.current.name).toBe('list');
  });

  // With a patience of 0 the user goes back while "slow" loads its data; with 30 the question
  // whether to leave is still open after the first 10 ms.
  it.each([
    ['another page is there', 0],
    ['they have said whether to leave', 30],
  ])('stays where the user is who goes back before %s', async (_when, patience) => {
    router.transitionService.onBefore({ to: 'slow' }, () => wait(patience).then(() => true));
    // The address is changed directly, as the browser does it, and not by way of a state.
    router.urlService.url('/slow');
    await wait(10);
    router.urlService.url('/list');
    // Question and data take 30 ms each at most, so a page that wrongly went on opening would be
    // there by now.
    await wait(80);
    expect([router.globals.current.name, router.urlService.url()]).toEqual(['list', '/list']);
  });

  // Both navigations lead to "slow" and differ only in the fragment. The end of the first must not
  // clear the mark while the second still runs.
  it('counts a navigation as running until the newest one has ended', async () => {
    const { isNavigationOnProgress, lastSuccessfulNavigation } = TestBed.inject(RouterStateService);
    const overtaken = go('slow');
    await wait(10);
    const newest = go('slow', { '#': 'end' });
    await overtaken.catch(() => undefined);
    expect(isNavigationOnProgress()).toBe(true);
    await newest;
    expect(isNavigationOnProgress()).toBe(false);
    // The fragment proves that the second navigation was recorded, since the state's name would be
    // the same for both.
    expect(lastSuccessfulNavigation()?.params()['#']).toBe('end');
  });

  // Replacing the entry keeps the unknown address out of the history, so "Back" doesn't lead to it
  // again.
  it('puts the home page in the place of an unknown address', async () => {
    const push = vi.spyOn(router.urlRouter, 'push');
    router.urlService.url('/no/such/page');
    await vi.waitFor(() => expect(router.globals.current.name).toBe('home.main'));
    expect(push).toHaveBeenCalledExactlyOnceWith(expect.anything(), expect.anything(), { replace: true });
  });

  it('keeps a user out where a guard says no, and sends them on where it names another state', async () => {
    // The router's rejection type 3 stands for an aborted transition.
    await expect(go('closed')).rejects.toMatchObject({ type: 3 });
    expect(router.globals.current.name).toBe('list');
    await go('locked');
    // The user was on "list" before, so only the parameter shows that the guard's target was
    // followed.
    await vi.waitFor(() => expect(router.globals.params['q']).toBe('sent'));
  });

  // The caller catches the rejection itself, and the error is logged all the same.
  it('keeps the errors that nobody handles, and tells the console why a page did not open', async () => {
    const log = vi.spyOn(console, 'error').mockReturnValue();
    await go('broken').catch(() => undefined);
    expect(window.myAppErrorLog).toHaveLength(1);
    expect(log).toHaveBeenCalledWith('Resolve Error: ', new Error('No data'));
    log.mockRestore();
  });

  // If "/broken" stayed in the address, a second click on its link would change nothing and so
  // start no navigation.
  it('takes the address back when a page does not open, so that its link works again', async () => {
    const log = vi.spyOn(console, 'error').mockReturnValue();
    router.urlService.url('/broken');
    await vi.waitFor(() => expect(log).toHaveBeenCalled());
    expect(router.urlService.url()).toBe('/list');
    log.mockRestore();
  });

  // The decision is given the transition that opened "list" and so returns that name. "heavy.part"
  // isn't registered itself, but the placeholder "heavy.**" answers for it; nothing answers for
  // "gone", so there is no redirect.
  it.each<[string, RedirectTarget | undefined, unknown]>([
    ['a name', 'list', ['list']],
    ['a name with parameters', { name: 'list', params: { q: 'ann' } }, ['list', { q: 'ann' }]],
    ['a decision', (transition) => `${transition.to().name}`, ['list']],
    ['a state of a module that is not loaded yet', 'heavy.part', ['heavy.part']],
    ['a state that nobody has registered', 'gone', undefined],
    ['nothing', undefined, undefined],
  ])('redirects to %s', (_what, target, data) => {
    expect(RedirectDataUtil.getRedirectData(TestBed.inject(RouterStateService).lastSuccessfulNavigation()!, target)).toEqual(data);
  });
});
