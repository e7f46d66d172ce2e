/*
 * Checks where the focus goes, and what is read out, when pages change. The states render nothing,
 * so the tests write and alter the markup themselves, put the focus somewhere, navigate, and look
 * at the active element. An announcer that merely collects its texts shows what would have been
 * said.
 */
import { LiveAnnouncer } from '@angular/cdk/a11y';
import { TestBed } from '@angular/core/testing';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';
import { BreadcrumbService } from './breadcrumb.service';
import { provideMemoryRouter } from './testing/memory-router';

const states = [
  { name: 'home', abstract: true },
  { name: 'home.main', url: '/' },
  { name: 'list', url: '/list?page', params: { page: { dynamic: true } } },
  { name: 'view', url: '/view' },
];

async function setUp() {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  const said: string[] = [];
  const announcer = { announce: (text: string) => said.push(text) };
  TestBed.configureTestingModule({ providers: [provideMemoryRouter(states), { provide: LiveAnnouncer, useValue: announcer }] });
  // Without its tabindex, the main element couldn't take the focus.
  document.body.innerHTML = `
    <nav><a id="link" href="/list">Tenants</a></nav>
    <main tabindex="-1"><ui-view><a id="tab" href="/view">Keys</a></ui-view></main>
    <div role="dialog"><input id="field" /></div>
  `;
  const { stateService } = TestBed.inject(UIRouter);
  // The first page neither takes the focus nor is announced, so it is opened before a test begins.
  await stateService.go('home.main');
  const focus = (id: string) => document.getElementById(id)!.focus();
  // The main element has no id and is told by its tag name.
  const focused = () => document.activeElement!.id || document.activeElement!.localName;
  return { focus, focused, go: (name: string, params?: object) => stateService.go(name, params), said };
}

it('leads into a new page, and says its title once its data is there', async () => {
  const { focus, focused, go, said } = await setUp();
  focus('link');
  document.querySelector('ui-view')!.innerHTML = '<p aria-busy="true">Loading</p>';
  await go('list');
  expect(focused()).toBe('main');
  TestBed.inject(BreadcrumbService).addCrumb('Tenants');
  // The title is known by now, but the page is still busy.
  expect(said).toEqual([]);
  document.querySelector('p')!.removeAttribute('aria-busy');
  await vi.waitFor(() => expect(said).toEqual(['Tenants']));

  focus('link');
  // Only a dynamic parameter changes, which doesn't count as a new page.
  await go('list', { page: 2 });
  expect(focused()).toBe('link');
});

it('comes back to the link that led away', async () => {
  const { focus, focused, go } = await setUp();
  focus('tab');
  const page = document.querySelector('ui-view')!;
  const rows = page.innerHTML;
  // Removing the focused link drops the focus to the body. Were the link still there, it would
  // count as a tab of a page that stays, and keep the focus.
  TestBed.inject(UIRouter).transitionService.onFinish({ to: 'view' }, () => page.replaceChildren());
  await go('view');
  expect(focused()).toBe('main');
  // This event, not the navigation itself, marks the next page as a return.
  window.dispatchEvent(new PopStateEvent('popstate'));
  await go('home.main');
  // These are new elements: the link is found again by its href, "/view".
  page.innerHTML = rows;
  await vi.waitFor(() => expect(focused()).toBe('tab'));
});

// Focus inside the main element or a dialog is left alone, and the announcement is then left out
// as well.
it.each([
  ['a tab of the page that stays', 'tab'],
  ['an open dialog', 'field'],
])('stays in %s', async (_where, id) => {
  const { focus, focused, go, said } = await setUp();
  focus(id);
  await go('view');
  expect(focused()).toBe(id);
  expect(said).toEqual([]);
});
