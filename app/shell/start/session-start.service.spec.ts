import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { UIRouter } from '@uirouter/core';
import { EntryService } from '../entry/entry.service';
import { PortalLoaderService } from '../portals/portal-loader.service';
import { SessionStartService } from './session-start.service';

/** A page that is opened at the address by somebody whose token is still stored. */
function open(path = '/') {
  localStorage.setItem('access_token', 'token');
  const loadModule = vi.fn().mockResolvedValue(undefined);
  const startVisit = vi.fn(() => new Promise(() => undefined));
  TestBed.configureTestingModule({
    providers: [
      { provide: EntryService, useValue: { startVisit } },
      { provide: PortalLoaderService, useValue: { loadModule, prepare: () => undefined } },
    ],
  });
  const { host, go, page } = setUpCoreHttp();
  Object.assign(TestBed.inject(UIRouter), { urlService: { path: () => path } });
  const failed = vi.fn();
  TestBed.inject(SessionStartService).start().catch(failed);
  return { host, go, page, loadModule, startVisit, failed };
}

afterEach(() => {
  localStorage.clear();
  vi.useRealTimers();
});

it('opens the page that explains it for a user whose organization is closed', async () => {
  const { host, go, loadModule } = open();
  host.expectOne(`${API}/auth/user`).flush(['organization_deactivated'], { status: 226, statusText: 'IM Used' });
  await vi.waitFor(() => expect(go).toHaveBeenLastCalledWith('deactivated.view', { force: true }, { location: 'replace' }));
  expect(loadModule).toHaveBeenCalledOnce();
});

it('goes on as a visitor when the session is over, whichever tab has found out, and loads no page anew', async () => {
  const { host, page, startVisit } = open();
  // Another tab was first.
  localStorage.removeItem('access_token');
  host.expectOne(`${API}/auth/user`).flush({}, { status: 401, statusText: 'Unauthorized' });
  await vi.waitFor(() => expect(startVisit).toHaveBeenCalledWith(null));
  expect(page.reload).not.toHaveBeenCalled();
});

it.each([
  ['/', 403, false],
  ['/login', 403, true],
  ['/login', 429, true],
  ['/login', 500, false],
])('lets somebody else sign in at %s when the host answers %i: %s', async (path, status, isOpen) => {
  const { host, startVisit, failed } = open(path);
  host.expectOne(`${API}/auth/user`).flush({ message: 'No' }, { status, statusText: 'Refused' });
  await vi.waitFor(() => expect(isOpen ? startVisit : failed).toHaveBeenCalledOnce());
  expect(localStorage.getItem('access_token')).toBe('token');
});

it('asks nobody before a sign-out', async () => {
  const { host, startVisit } = open('/logout');
  await vi.waitFor(() => expect(startVisit).toHaveBeenCalledWith(null));
  host.verify();
});

it('gives up on a host that never answers', async () => {
  vi.useFakeTimers();
  const { failed } = open();
  await vi.advanceTimersByTimeAsync(15_000);
  expect(failed).toHaveBeenCalledOnce();
});
