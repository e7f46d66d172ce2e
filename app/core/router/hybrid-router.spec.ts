/*
 * Exercises navigation by address over a router kept in memory: writing an address from commands
 * and extras, reading one back into a state with its parameters, and moving between pages. Each
 * test begins on the second page of a tenant list searched for "ann", and the relative addresses,
 * the refused navigation and the first value of the parameter stream are measured against that
 * start. The leases module is registered as a future state, so its addresses have no state of
 * their own until the loader has run.
 */
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';
import { HybridActivatedRoute } from './hybrid-activated-route';
import { HybridRouter, type HybridUrlExtras } from './hybrid-router';
import { provideMemoryRouter } from './testing/memory-router';

describe('HybridRouter', () => {
  let router: HybridRouter;
  let route: HybridActivatedRoute;
  let states: UIRouter;

  beforeEach(async () => {
    window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
    TestBed.configureTestingModule({
      providers: [
        provideMemoryRouter([
          { name: 'home', abstract: true },
          { name: 'home.main', url: '/' },
          { name: 'tenants', url: '/tenants', abstract: true },
          { name: 'tenants.view', url: '/:id?tab&{date:urlObject}', params: { tab: { dynamic: true } } },
          { name: 'tenants.list', url: '/list?page&display&q' },
          {
            name: 'leases.**',
            url: '/leases',
            // The router puts these states in the place of "leases.**" and then tries the address
            // again.
            lazyLoad: async () => ({
              states: [
                { name: 'leases', url: '/leases' },
                { name: 'leases.wizard', url: '/wizard?step' },
              ],
            }),
          },
        ]),
      ],
    });
    router = TestBed.inject(HybridRouter);
    route = TestBed.inject(HybridActivatedRoute);
    states = TestBed.inject(UIRouter);
    await router.navigateByUrl('/tenants/list?page=2&q=ann');
  });

  // Laid over the current page=2 and q=ann, "merge" with page 3 gives page=3&q=ann, and a null
  // takes its parameter out. "preserve" ignores the given page 9, and without handling only the
  // given parameters count.
  it.each<[string, string[], HybridUrlExtras, string]>([
    ['a path with its query', ['/tenants/5'], { queryParams: { tab: 'files', date: null } }, '/tenants/5?tab=files'],
    [
      'the current page with one parameter changed',
      ['.'],
      { queryParams: { page: 3 }, queryParamsHandling: 'merge' },
      '/tenants/list?page=3&q=ann',
    ],
    [
      'the current page with a parameter taken away',
      [],
      { queryParams: { q: null }, queryParamsHandling: 'merge' },
      '/tenants/list?page=2',
    ],
    ['the current page with nothing but the given ones', [], { queryParams: { page: 1 } }, '/tenants/list?page=1'],
    ['another page with the current query', ['/x'], { queryParams: { page: 9 }, queryParamsHandling: 'preserve' }, '/x?page=2&q=ann'],
    ['a fragment', ['/x'], { fragment: 'end' }, '/x#end'],
  ])('writes %s', (_what, commands, extras, url) => {
    // Rows with a path of their own ignore `relativeTo`; it matters for "." and for empty
    // commands.
    expect(router.createUrlTree(commands, { relativeTo: route, ...extras })).toBe(url);
  });

  // The date is unescaped once to "gte=2026-01-01&lte=", which its parameter type then splits into
  // a record. "100%" is no valid escape, so the path is taken as it stands instead of failing.
  it.each([
    ['/tenants/5?tab=files', 'tenants.view', { id: '5', tab: 'files' }],
    ['/tenants/5?date=gte%3D2026-01-01%26lte%3D', 'tenants.view', { date: { gte: '2026-01-01', lte: '' } }],
    ['/tenants/a%20b%25', 'tenants.view', { id: 'a b%' }],
    ['/tenants/list?display=a&display=b', 'tenants.list', { display: ['a', 'b'] }],
    ['/tenants/100%?tab=50%#top', 'tenants.view', { id: '100%', tab: '50%', '#': 'top' }],
  ])('reads %s as %s', (url, name, params) => {
    // Only the named parameters are compared: the second row says nothing of the id, though the
    // match has it.
    const found = router.getStateFromUrl(url);
    expect(found?.state.name).toBe(name);
    expect(found?.params).toMatchObject(params);
  });

  // The first address meets only the placeholder of a future state, the second no state at all,
  // and the third an abstract state, which can't be opened by address.
  it.each(['/leases/wizard', '/no/such/page', '/tenants'])('knows no state yet for %s', (url) => {
    expect(router.getStateFromUrl(url)).toBeUndefined();
  });

  // Without a known state the address goes to the router's own rules, and the promise doesn't wait
  // for the module; hence the polling below.
  it('loads the module behind an address that has no state yet', async () => {
    await router.navigateByUrl('/leases/wizard?step=2');
    await vi.waitFor(() => expect(states.globals.current.name).toBe('leases.wizard'));
    expect(route.snapshot.queryParams['step']).toBe('2');
  });

  // The hook's false makes the router reject the transition. `navigate` swallows that, so the
  // await must not throw.
  it('stays where it is, without an error, when a navigation is turned away', async () => {
    const stop = states.transitionService.onStart({ to: 'tenants.view' }, () => false);
    await router.navigate(['/tenants/5']);
    stop();
    expect(router.url).toBe('/tenants/list?page=2&q=ann');
  });

  // The list has a page but no id, so "2" is noted on subscribing. The later "5" comes one timer
  // tick after the transition, so it has to be waited for.
  it('tells the parameters at once, and those of each later page', async () => {
    const ids: unknown[] = [];
    route.params.subscribe(({ id, page }) => ids.push(id ?? page));
    await router.navigateByUrl('/tenants/5');
    await vi.waitFor(() => expect(ids).toEqual(['2', '5']));
  });
});
