/*
 * Checks that the page of a closed account opens only when `force` is passed, and that others are
 * sent to the first state. The states are taken out of the real module and registered with a
 * router in memory, so the module's own redirect is what decides.
 */
import { createNgModule } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { UIROUTER_MODULE_TOKEN } from '@uirouter/angular';
import { type StateDeclaration, UIRouter } from '@uirouter/core';
// The router's upgrade module looks for it.
import 'angular';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';

// `force` is no part of the address, so whoever types `/deactivated` arrives without it, like the
// second case.
it.each([
  ['the answer of the API host', { force: true }, 'deactivated.view'],
  ['the address', {}, 'home.main'],
])('opens the page of a closed account for %s alone: %o → %s', async (_what, params, expected) => {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'KS' } });
  TestBed.configureTestingModule({
    providers: [
      provideMemoryRouter([
        { name: 'home', abstract: true },
        { name: 'home.main', url: '/' },
      ]),
    ],
  });
  const { CompanyDeactivatedModule } = await import('./company-deactivated.module');
  const { stateRegistry, stateService } = TestBed.inject(UIRouter);
  // The token holds a list with one entry for each `forChild` declaration, of which the first is
  // needed. The cast only satisfies the type of `get`.
  const [declared] = createNgModule(CompanyDeactivatedModule).injector.get<{ states: StateDeclaration[] }[]>(
    UIROUTER_MODULE_TOKEN as never,
  );
  // The module is created apart from the test's router, so its states have to be registered by
  // hand.
  declared!.states.forEach((state) => stateRegistry.register(state));
  // Resolves after the redirect, so the current state is already the final one.
  await stateService.go('deactivated.view', params);
  expect(stateService.current.name).toBe(expected);
});
