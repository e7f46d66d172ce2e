/*
 * Runs the module's real frame state in a router kept in memory, to check when the frame is
 * entered and whom its guard turns away. `openAt` sets the user, registers the states and visits
 * the first address; the tests then go on with `visit`.
 */
import { TestBed } from '@angular/core/testing';
import { BroadcastActionEventService } from '@app/core/auth/broadcast-action-event.service';
import type { User } from '@app/core/user/user';
import { SetUser, UserState } from '@app/core/user/user.state';
import { FailureNotice } from '@app/core/failure-notice';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { type RootModule, UIROUTER_MODULE_TOKEN } from '@uirouter/angular';
import { type StateDeclaration, UIRouter } from '@uirouter/core';
import { AuthRoute } from './api/auth-route';
import { AppAuthModule } from './app-auth.module';

async function openAt(url: string, user: Partial<User> = {}) {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'KS' } });
  TestBed.configureTestingModule({
    imports: [AppAuthModule],
    providers: [
      provideStore([UserState]),
      { provide: FailureNotice, useValue: { error: vi.fn() } },
      provideMemoryRouter([
        { name: 'home', abstract: true },
        { name: 'home.main', url: '/' },
      ]),
      { provide: BroadcastActionEventService, useValue: { listen: () => undefined } },
    ],
  });
  // The user has to be in the store before the first visit, because the guard runs when the frame
  // is entered.
  TestBed.inject(Store).dispatch(new SetUser(user as User));
  const router = TestBed.inject(UIRouter);
  // Collects the states that the module hands to UI-Router, so that the test uses the real
  // declaration of the frame with its parameter and its guard.
  const declared = (TestBed.inject(UIROUTER_MODULE_TOKEN) as unknown as RootModule[]).flatMap(({ states = [] }) => states);
  router.stateRegistry.register(declared.find(({ name }) => name === AuthRoute.Main) as StateDeclaration);
  // Plain states take the place of the lazy ones, so no page module is loaded.
  router.stateRegistry.register({ name: AuthRoute.Login, url: '/login' });
  router.stateRegistry.register({ name: AuthRoute.LoginForm, url: '/login/form' });
  const entered: string[] = [];
  // Notes only states that are newly entered. One that is kept during a transition does not appear
  // again.
  router.transitionService.onSuccess({}, (transition) => void entered.push(...transition.entering().map(({ name }) => name!)));
  const visit = async (address: string) => {
    router.urlService.url(address);
    router.urlService.sync();
    // Transitions and redirects run asynchronously. The address is read after a short wait, so it
    // is the one where the router ended.
    await new Promise((resolve) => setTimeout(resolve, 20));
    return router.urlService.url();
  };
  await visit(url);
  return { entered, visit };
}

it('keeps the frame, and with it the focus, when the e-mail address changes', async () => {
  const { entered, visit } = await openAt('/login');
  expect(await visit('/login/form?email=ada@new.test')).toBe('/login/form?email=ada@new.test');
  // `auth` appears once although the address gained an `email`: the frame was kept, not left and
  // entered again.
  expect(entered).toEqual(['auth', 'auth.login', 'auth.loginForm']);
});

// A user with a role is sent from the sign-in to the start page. One with an id but no role still
// has to choose it and may stay.
it.each([
  ['a landlord', { id: 1, role: 'admin' }, '/'],
  ['an account that has no role yet', { id: 1 }, '/login'],
])('the back button shows %s %o the page %s', async (_who, user, page) => {
  const { visit } = await openAt('/', user as Partial<User>);
  expect(await visit('/login')).toBe(page);
});
