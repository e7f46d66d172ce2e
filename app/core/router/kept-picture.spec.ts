/*
 * Follows one page change through a faked view transition, with the test deciding when the browser
 * calls back. The steps build on each other: a change that needs no picture, the old page held
 * until the callback runs, the wait for the new page's data, and the end of patience.
 */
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

/** The browser's part: it takes the picture some time after it has been asked to. */
function playBrowser() {
  const skipTransition = vi.fn();
  // The callback is only recorded here. The test calls it later, as a browser does once it has its
  // picture.
  const change = vi.fn<(update: () => Promise<void>) => object>(() => ({ ready: Promise.resolve(), skipTransition }));
  Object.assign(document, { startViewTransition: change });
  onTestFinished(() => void delete (document as Partial<Document>).startViewTransition);
  return { change, skipTransition };
}

it('keeps the old page in sight until the new one has its data, or is slow', async () => {
  // With `setTimeout` faked, the patience of 300 ms runs down only as the test moves the time.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  TestBed.configureTestingModule({ providers: [provideMemoryRouter(states)] });
  const { globals, stateService } = TestBed.inject(UIRouter);
  const { change, skipTransition } = playBrowser();
  await stateService.go('list');
  await stateService.go('list', { page: 2 });
  // The first navigation has no page to keep, and the second changes only a dynamic parameter.
  expect(change).not.toHaveBeenCalled();

  const breadcrumbs = TestBed.inject(BreadcrumbService);
  const trail = () => breadcrumbs.crumbs.map(({ label }) => label);
  breadcrumbs.addLinkCrumb('Tenants');
  const step = stateService.go('view');
  await vi.waitFor(() => expect(change).toHaveBeenCalled());
  // The transition is held in its finish hook until the callback runs, so state and trail are
  // still the old ones.
  expect([globals.current.name, trail()]).toEqual(['list', ['Dashboard', 'Tenants']]);

  document.body.innerHTML = '<main><ui-view><p aria-busy="true">Tenants</p></ui-view></main>';
  const drawn = vi.fn();
  // Lets the transition go on; the returned promise resolves only once the page is no longer busy.
  void change.mock.calls[0]![0]().then(drawn);
  await step;
  expect([globals.current.name, trail()]).toEqual(['view', ['Dashboard']]);
  vi.advanceTimersByTime(100);
  expect(skipTransition).not.toHaveBeenCalled();
  expect(drawn).not.toHaveBeenCalled();

  document.querySelector('p')!.removeAttribute('aria-busy');
  await vi.waitFor(() => expect(drawn).toHaveBeenCalled());
  // Together with the 100 ms above this passes the 300 ms, after which the picture is given up.
  vi.advanceTimersByTime(300);
  expect(skipTransition).toHaveBeenCalled();
});
