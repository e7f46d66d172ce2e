import { HttpErrorResponse } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { PageLocationService } from '@app/core/http/page-location.service';
import { provideMemoryRouter } from '@app/core/router/testing/memory-router';
import { NotifyService } from '@app/ui/notify/notify.service';
import { Company } from '@frontend/global/company/company';
import { UIRouter } from '@uirouter/core';
import { UnopenedPageService } from './unopened-page.service';

afterEach(() => {
  vi.restoreAllMocks();
  localStorage.clear();
  document.body.replaceChildren();
});

it.each([
  ['by its address', (router: UIRouter) => router.urlService.url('/notes/5?tab=files'), '/notes/5?tab=files'],
  ['by its name', (router: UIRouter) => void router.stateService.go('note', { id: 7 }).catch(() => undefined), '/note/7'],
])('offers a page again that was opened %s and could not be loaded', async (_how, open, address) => {
  window.company = new Company('keystead', { keystead: { host: 'keystead.test', name: 'Keystead', short_name: 'Keystead' } });
  vi.spyOn(console, 'error').mockReturnValue();
  const lazyLoad = vi.fn().mockRejectedValue(new TypeError('Failed to fetch'));
  const error = vi.fn();
  const assign = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      provideMemoryRouter([
        { name: 'home', url: '/' },
        { name: 'notes.**', url: '/notes', lazyLoad },
        { name: 'note', url: '/note/:id', lazyLoad },
      ]),
      { provide: NotifyService, useValue: { error } },
      { provide: PageLocationService, useValue: { assign } },
    ],
  });
  const router = TestBed.inject(UIRouter);
  Object.assign(router.urlService.config, { html5Mode: () => true });
  await router.stateService.go('home');
  TestBed.inject(UnopenedPageService).listen();

  open(router);
  await vi.waitFor(() => expect(error).toHaveBeenCalledTimes(1));
  const tryAgain = () => error.mock.lastCall![1].action.act();
  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  tryAgain();
  await vi.waitFor(() => expect(error).toHaveBeenCalledTimes(2));
  expect(assign).not.toHaveBeenCalled();

  onLine.mockReturnValue(true);
  tryAgain();
  expect(assign).toHaveBeenCalledWith(address);
});

it.each([
  ['that stays silent', 0, 'home', [["This page can't be opened right now."], undefined]],
  ['that refuses it', 404, 'home', [[], undefined]],
  ['that falls silent after a sign-in', 0, 'auth.login', [[], "The page can't be opened right now"]],
])('tells of a page that waits for a host %s', async (_host, status, from, told) => {
  vi.spyOn(console, 'error').mockReturnValue();
  localStorage.setItem('access_token', 'token');
  const error = vi.fn();
  const ask = () => Promise.reject(new HttpErrorResponse({ status }));
  TestBed.configureTestingModule({
    providers: [
      provideMemoryRouter([{ name: 'auth' }, { name: from }, { name: 'note', url: '/note', resolve: { note: ask } }]),
      { provide: NotifyService, useValue: { error } },
    ],
  });
  const { stateService } = TestBed.inject(UIRouter);
  await stateService.go(from);
  TestBed.inject(UnopenedPageService).listen();
  await stateService.go('note').catch(() => undefined);
  expect([error.mock.calls.map(([text]) => text), document.querySelector('.page-notice h1')?.textContent]).toEqual(told);
});

it('tells of a dialog whose code is missing, and of no other fault', () => {
  const error = vi.fn();
  TestBed.configureTestingModule({ providers: [provideMemoryRouter([]), { provide: NotifyService, useValue: { error } }] });
  TestBed.inject(UnopenedPageService).listen();
  const [missing, other] = [new TypeError('Failed to fetch'), new TypeError('Not a function')];
  dispatchEvent(Object.assign(new Event('vite:preloadError'), { payload: missing }));
  expect(error).not.toHaveBeenCalled();
  for (const reason of [other, missing]) dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason }));
  expect(error).toHaveBeenCalledExactlyOnceWith(expect.stringContaining("can't be opened"));
});
