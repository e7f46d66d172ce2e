/*
 * Runs PortalLoaderService against a memory router with two made-up features, while the portal
 * start and the legacy shell are replaced by stubs. Each test builds its own injector through
 * setUp, calls loadModule, and then looks at the router's registry, the calls of the shared start
 * mock, or the rule that an address matches.
 */
import { TestBed } from '@angular/core/testing';
import { UpgradeModule } from '@angular/upgrade/static';
import { FEATURES, type Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { Company } from '@frontend/global/company/company';
import { type StateRule, UIRouter } from '@uirouter/core';
import { PortalLoaderService } from './portal-loader.service';
import { PortalStartService } from './portal-start.service';

const start = vi.fn(async () => undefined);

/**
 * One state for each group in use, so that the names in the registry tell which groups were taken.
 * The loader of "notes" rejects, but these tests only match its address and never open it.
 */
const feature: Feature = {
  states: {
    open: [{ name: 'login', url: '/login' }],
    everyone: [{ name: 'help', url: '/help' }],
    tenant: [{ name: 'rentals', url: '/rentals' }],
    owner: [lazyStates('notes', '/notes', () => Promise.reject(new Error()))],
    landlord: [{ name: 'books', url: '/books' }],
  },
};

/**
 * Stands after the feature with "/notes", so registering in the given order would put the shorter
 * address first.
 */
const archive: Feature = { states: { owner: [lazyStates('archive', '/notes_archive', () => Promise.reject(new Error()))] } };

/**
 * The stubbed $injector answers every get with a shell that loads at once. That suits all roles
 * but staff, whose branch calls loadNewModules.
 */
function setUp() {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  TestBed.configureTestingModule({
    providers: [
      provideMemoryRouter([]),
      { provide: FEATURES, useValue: [feature, archive] },
      { provide: PortalStartService, useValue: { start } },
      { provide: UpgradeModule, useValue: { $injector: { get: () => ({ load: async () => undefined }) } } },
    ],
  });
  const { stateRegistry } = TestBed.inject(UIRouter);
  // Filters a fixed list, so the expected arrays don't depend on the order of registration.
  const known = () => ['login', 'help', 'rentals', 'books'].filter((name) => stateRegistry.get(name));
  return { loader: TestBed.inject(PortalLoaderService), known };
}

beforeEach(() => vi.clearAllMocks());

it('knows what a visitor may open, and after the sign-in the portal of the role alone', async () => {
  const { loader, known } = setUp();
  await loader.loadModule();
  expect(known()).toEqual(['login']);
  expect(start).not.toHaveBeenCalled();
  await loader.loadModule('tenant');
  expect(known()).toEqual(['login', 'help', 'rentals']);
  expect(start.mock.calls).toEqual([['tenant']]);
});

it('starts a portal once, however often and early it is asked for', async () => {
  const { loader } = setUp();
  // The second call comes before the first has done anything; it waits in the queue and then finds
  // the portal started.
  await Promise.all([loader.loadModule('tenant'), loader.loadModule('tenant')]);
  expect(start).toHaveBeenCalledTimes(1);
});

it('tries a failed start again without registering a state twice', async () => {
  const { loader, known } = setUp();
  const logged = vi.spyOn(console, 'error');
  start.mockRejectedValueOnce(new Error('offline'));
  await expect(loader.loadModule('tenant')).rejects.toThrow('offline');
  await loader.loadModule('tenant');
  expect(start).toHaveBeenCalledTimes(2);
  expect(known()).toContain('rentals');
  // The loader catches a refusal by the router and logs it, so a silent console shows that nothing
  // was registered twice.
  expect(logged).not.toHaveBeenCalled();
});

it('finds each page at its own address, though another one begins alike', async () => {
  const { loader } = setUp();
  await loader.loadModule('owner');
  const { urlService } = TestBed.inject(UIRouter);
  const found = ['/notes/1', '/notes_archive'].map((path) => (urlService.match({ path })?.rule as StateRule).state.name);
  expect(found).toEqual(['notes.**', 'archive.**']);
});
