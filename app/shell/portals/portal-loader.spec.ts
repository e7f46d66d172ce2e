import { NgModule } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { PORTAL_INITIALIZER } from '@app/core/portal-initializer';
import type { PortalStates } from '@app/core/portals/portal-states';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { Company } from '@frontend/global/company/company';
import { UIRouterModule } from '@uirouter/angular';
import { UIRouter } from '@uirouter/core';
import { PortalLoaderService } from './portal-loader.service';

const start = vi.fn(async () => undefined);
const loaded = vi.fn();

@NgModule({
  imports: [UIRouterModule.forChild({ states: [{ name: 'root', abstract: true }] })],
  providers: [{ provide: PORTAL_INITIALIZER, useValue: start }],
})
class Portal {}

vi.mock('./found-states', () => ({
  foundStates: async (): Promise<PortalStates[]> => [found],
}));
vi.mock('./tenant/app-tenant.module', () => ({ AppTenantModule: Portal }));
vi.mock('./landlord/app-landlord.module', () => (loaded(), { AppLandlordModule: Portal }));

const found: PortalStates = {
  open: [{ name: 'login', url: '/login' }],
  everyone: [{ name: 'help', url: '/help' }],
  tenant: [{ name: 'rentals', parent: 'root', url: '/rentals' }],
  landlord: [{ name: 'books', parent: 'root', url: '/books' }],
};

function setUp() {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  TestBed.configureTestingModule({ providers: [provideMemoryRouter([])] });
  const { stateRegistry } = TestBed.inject(UIRouter);
  const known = () => ['login', 'help', 'rentals', 'books'].filter((name) => stateRegistry.get(name));
  return { loader: TestBed.inject(PortalLoaderService), known };
}

beforeEach(() => vi.clearAllMocks());

it('knows what a visitor may open, and after the sign-in the portal of the role alone', async () => {
  const { loader, known } = setUp();
  await loader.loadModule();
  expect(known()).toEqual(['login']);
  await loader.loadModule('tenant');
  expect(known()).toEqual(['login', 'help', 'rentals']);
  expect(loaded).not.toHaveBeenCalled();
});

it('loads a portal once, however often and early it is asked for', async () => {
  const { loader } = setUp();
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
  expect(logged).not.toHaveBeenCalled();
});
