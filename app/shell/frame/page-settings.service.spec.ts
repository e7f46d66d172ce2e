/*
 * Navigates a memory router as a tenant and asks the service whether the page has the bottom
 * navigation. The table covers the three ways to get it: being the home page, being an exact
 * target of the role's navigation, or asking for it in the state's data.
 */
import { TestBed } from '@angular/core/testing';
import { FEATURES, type Feature } from '@app/core/portals/feature';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { UserRole } from '@app/core/user/user-role';
import { SetUser, UserState } from '@app/core/user/user.state';
import { Company } from '@frontend/global/company/company';
import { Store, provideStore } from '@ngxs/store';
import { PageSettings } from './page-settings';
import { PageSettingsService } from './page-settings.service';

const entry = { place: 1, icon: '', label: '' };
/**
 * The second tenant entry belongs to `create-new`, which the service passes over although the
 * route matches. The staff entry shows that another role's navigation doesn't count.
 */
const feature: Feature = {
  navigation: {
    tenant: [
      { ...entry, route: '/transactions' },
      { ...entry, route: '/transactions/add', group: 'create-new' },
    ],
    staff: [{ ...entry, route: '/ticket' }],
  },
};

// Routes are compared whole: `/transactions/5` differs from `/transactions`, so a record's page
// gets no bottom navigation.
it.each([
  ['the home page', '/', true],
  ['a page that the navigation leads to', '/transactions', true],
  ['a page below it', '/transactions/5', false],
  ['a form that begins something new', '/transactions/add', false],
  ['a page of another role', '/ticket', false],
  ['a page that asks for it', '/chat', true],
])('leads on from the bottom edge of phones on %s: %s %s', async (_page, path, expected) => {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'KS' } });
  TestBed.configureTestingModule({
    providers: [
      provideStore([UserState]),
      { provide: FEATURES, useValue: [feature] },
      provideMemoryRouter([
        { name: 'home', abstract: true },
        { name: 'home.main', url: '/' },
        { name: 'list', url: '/transactions' },
        { name: 'add', url: '/transactions/add' },
        { name: 'view', url: '/transactions/{id:int}' },
        { name: 'tickets', url: '/ticket' },
        { name: 'chat', url: '/chat', data: { pageSettings: new PageSettings({ isMobileNavigation: true }) } },
      ]),
    ],
  });
  TestBed.inject(Store).dispatch(new SetUser({ id: 1, name: 'Ann Lee', email: 'ann@demo.test', role: UserRole.Tenant }));
  // The service looks at the last successful navigation, so this one has to end before the
  // question is asked.
  await TestBed.inject(HybridRouter).navigateByUrl(path);
  // `isMobileNavigation` would depend on the width of the window too, so only the page's part is
  // asked for.
  expect(TestBed.inject(PageSettingsService).hasMobileNavigation()).toBe(expected);
});
