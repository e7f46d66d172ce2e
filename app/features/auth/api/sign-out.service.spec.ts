/*
 * Checks that signing out ends the session locally before the host has answered, and that a
 * sign-out the host never heard of is repeated by `finish`. `setUp` stores an old token and
 * replaces the redirect and the channel to other tabs by mocks.
 */
import { TestBed } from '@angular/core/testing';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { EntryService } from '@app/shell/entry/entry.service';
import { SignOutService } from './sign-out.service';

const LOGOUT = `${API}/auth/logout`;

function setUp() {
  // Stored before the service is created, so that there is a token to sign the request with.
  localStorage.setItem('access_token', 'old');
  const entryRedirect = vi.fn(async () => undefined);
  const postMessage = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: EntryService, useValue: { entryRedirect } },
      { provide: BroadcastChannelService, useValue: { postMessage } },
    ],
  });
  return { ...setUpCoreHttp({ id: 1 }), entryRedirect, postMessage, service: TestBed.inject(SignOutService) };
}

afterEach(() => {
  localStorage.clear();
  vi.useRealTimers();
});

it('takes the token away here and in the other tabs at once, and waits for no host that hangs', async () => {
  vi.useFakeTimers();
  const { host, entryRedirect, postMessage, service } = setUp();
  // Not awaited: the three checks below must hold while the host is still silent.
  void service.signOut();
  expect(host.expectOne(LOGOUT).request.headers.get('Authorization')).toBe('Bearer old');
  expect(localStorage.getItem('access_token')).toBeNull();
  expect(postMessage).toHaveBeenCalledWith(AppChannel.Action, { type: 'logout' });
  // The service waits 2000 ms for the host and then redirects without its answer.
  await vi.advanceTimersByTimeAsync(2000);
  expect(entryRedirect).toHaveBeenCalledWith(null);
});

// A status of 0 means that no answer came, so one repeat is expected. A refusal with 401 is an
// answer too and is not repeated.
it.each([
  ['offline', 0, 1],
  ['refused', 401, 0],
  ['done', 200, 0],
])('tells the host with the next visit what it has missed: %s (%i)', async (_how, status, times) => {
  const { host, notify, page, service } = setUp();
  const done = service.signOut();
  const request = host.expectOne(LOGOUT);
  if (status) request.flush({}, { status, statusText: 'Answered' });
  else request.error(new ProgressEvent('error'));
  await done;
  expect(notify.error).not.toHaveBeenCalled();
  expect(page.reload).not.toHaveBeenCalled();

  void service.finish();
  // `expectOne` has already taken the first request, so only those that `finish` sends are
  // counted.
  expect(host.match(LOGOUT)).toHaveLength(times);
});
