/*
 * Sends requests through `ApiService` or `HttpClient` to a mock host and checks what the chain
 * around them adds: token renewal, notices and redirects for failures, running counters, cached
 * answers and the organization that staff have chosen. Each test calls `setUp` first, starts its
 * requests, and then plays the host with `flush` or `refuse`. The token in local storage is shared
 * by all of them, so it is set before and cleared after each test. What the user would notice is
 * read from the mocks for notices, page and router.
 */
import { HttpClient, HttpContext, type HttpContextToken, HttpErrorResponse, HttpEventType } from '@angular/common/http';
import { HttpTestingController, type TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { firstValueFrom, toArray } from 'rxjs';
import { AuthenticationTokenService } from '../auth/authentication-token.service';
import { API, setUpCoreHttp } from '../testing/core-http-testing';
import type { User } from '../user/user';
import { UserRole } from '../user/user-role';
import { ApiService } from './api.service';
import { CompanyDeactivatedError } from './company-deactivated-error';
import { COMPANY_FILTER } from './company-filter';
import { LoaderService } from './loader.service';
import { ProgressBarService } from './progress-bar.service';
import {
  CACHE_REQUEST,
  EXTERNAL_API_URL,
  IGNORE_COMPANY_FILTER,
  JSON_API_REQUEST,
  NOT_FOUND_REDIRECT,
  WITH_COMPANY_FILTER,
  withoutNotice,
} from './request-context';
import { ValidationStore } from './validation-store';

const landlord = { id: 1, role: UserRole.Landlord };
const bearer = ({ request }: TestRequest) => request.headers.get('Authorization');
/**
 * Also used with 200 and 226, which are no errors by status: there the body decides what becomes
 * of the answer.
 */
const refuse = (request: TestRequest, status: number, body: object = {}) => request.flush(body, { status, statusText: 'Refused' });
const on = <Value>(token: HttpContextToken<Value>, value: Value) => new HttpContext().set(token, value);

/**
 * Without a user nobody is signed in. A test with providers of its own must configure them before
 * this call, since the first `inject` closes the `TestBed` to further configuration.
 */
function setUp(user: Partial<User> | null = null) {
  const chain = setUpCoreHttp(user);
  const api = TestBed.inject(ApiService);
  // `firstValueFrom` subscribes at once, so the host can be asked for the request on the next
  // line, before anything is awaited.
  const get = <Answer>(path: string, context?: HttpContext) => firstValueFrom(api.get<Answer>(path, { context }));
  /** The renewal needs the device's fingerprint first, which comes from a storage. */
  const renewal = () => vi.waitFor(() => chain.host.expectOne(`${API}/auth/token`));
  return { ...chain, api, get, renewal };
}

beforeEach(() => localStorage.setItem('access_token', 'old'));
// `verify` fails when a request was sent that no test line has picked up. That is how a needless
// renewal or repeat shows, even where no expectation names it.
afterEach(() => {
  TestBed.inject(HttpTestingController).verify();
  localStorage.clear();
  vi.useRealTimers();
});

describe('access token', () => {
  it('is renewed once for requests that fail together, and those that come meanwhile wait for it', async () => {
    const { host, get, renewal, notify } = setUp(landlord);
    const answers = ['/a', '/b', '/c'].map((path) => get(path));
    for (const path of ['/a', '/b', '/c']) refuse(host.expectOne(API + path), 401, { message: 'Expired' });
    // `expectOne` throws on two matches, so this also proves that three refusals lead to a single
    // renewal.
    const grant = await renewal();
    answers.push(get('/d'));
    // `/d` has been asked for but not sent: with the old token it would only be refused as well.
    host.expectNone(`${API}/d`);

    grant.flush({ access_token: 'new', refresh_token: 'r' });
    for (const path of ['/a', '/b', '/c', '/d']) {
      const repeat = host.expectOne(API + path);
      expect(bearer(repeat)).toBe('Bearer new');
      repeat.flush(path);
    }
    expect(await Promise.all(answers)).toEqual(['/a', '/b', '/c', '/d']);
    expect(grant.request.body).toEqual({ grant_type: 'refresh_token', fingerprint: expect.any(String) });
    expect(notify.error).not.toHaveBeenCalled();
    // The grant did hold a refresh token, but it must not end up in local storage.
    expect(localStorage.getItem('refresh_token')).toBeNull();

    // A finished renewal must not be reused: the next refusal starts another one, and the repeat
    // carries `newer`, not `new`.
    const later = get('/e');
    refuse(host.expectOne(`${API}/e`), 401);
    (await renewal()).flush({ access_token: 'newer', refresh_token: 'r' });
    const repeat = host.expectOne(`${API}/e`);
    expect(bearer(repeat)).toBe('Bearer newer');
    repeat.flush('e');
    expect(await later).toBe('e');
  });

  // The last column lists the requests that still reach the host, in their order. An early answer
  // counts only if it was asked with the token now stored, `old`. Its 401 leads straight to the
  // renewal, without asking for the user with the old token first.
  it.each([
    ['is answered by what the page has asked before', 'old', async () => new Response('{"id":5}'), []],
    ['is asked anew for somebody else', 'other', async () => new Response('{"id":6}'), ['/auth/user']],
    ['is asked anew when nothing has come back', 'old', () => Promise.reject(new TypeError('offline')), ['/auth/user']],
    ['renews a token that has run out at once', 'old', async () => new Response('{}', { status: 401 }), ['/auth/token', '/auth/user']],
  ])('who is signed in %s', async (_what, token, ask, expected) => {
    const { host, get } = setUp();
    // The ids tell the sources apart: the host says 5, so an early answer for somebody else, with
    // 6, would show up in the result.
    window.early = { config: Promise.reject(), user: { url: `${API}/auth/user`, token, answer: ask() } };
    // `window` outlives the test, and a leftover early answer would be taken by the next one.
    onTestFinished(() => void delete window.early);
    const answers = Promise.all([get('/auth/user')]);
    for (const path of expected) {
      const request = await vi.waitFor(() => host.expectOne(API + path));
      request.flush(path === '/auth/token' ? { access_token: 'new', refresh_token: 'r' } : { id: 5 });
    }
    expect(await answers).toEqual([{ id: 5 }]);
  });

  it('that was renewed while a request was under way is taken as it is', async () => {
    const { host, get } = setUp(landlord);
    const answer = get('/a');
    const request = host.expectOne(`${API}/a`);
    // The token changes between the request and its refusal. The 401 is then about `old`, so a
    // repeat with the stored `new` is enough; a call to `/auth/token` would make `verify` fail.
    TestBed.inject(AuthenticationTokenService).updateTokens({ access_token: 'new', refresh_token: 'r' });
    refuse(request, 401);
    const repeat = host.expectOne(`${API}/a`);
    expect(bearer(repeat)).toBe('Bearer new');
    repeat.flush('a');
    expect(await answer).toBe('a');
  });

  // Signing out takes a host that says no: to the renewal itself, or to the repeat with the new
  // token. A lost connection or a 500 proves nothing about the session, so the user stays signed
  // in. `/counters` and `/broadcasting/auth` never end the session here, even when the renewal is
  // refused.
  it.each([
    { renewed: 'refused', path: '/leads', user: landlord, signsOut: true },
    { renewed: 'refused', path: '/counters', user: landlord, signsOut: false },
    { renewed: 'refused', path: '/broadcasting/auth', user: landlord, signsOut: false },
    { renewed: 'offline', path: '/leads', user: landlord, signsOut: false },
    { renewed: 'broken', path: '/leads', user: landlord, signsOut: false },
    { renewed: 'in vain', path: '/leads', user: landlord, signsOut: true },
  ])('$renewed at $path: signs out $signsOut', async ({ renewed, path, user, signsOut }) => {
    const { host, get, renewal, page } = setUp(user);
    const answer = get(path).catch((error: HttpErrorResponse) => error);
    refuse(host.expectOne(API + path), 401);
    const grant = await renewal();
    if (renewed === 'refused') refuse(grant, 401);
    if (renewed === 'offline') grant.error(new ProgressEvent('error'));
    if (renewed === 'broken') refuse(grant, 500);
    if (renewed === 'in vain') {
      grant.flush({ access_token: 'new', refresh_token: 'r' });
      // The second 401 for the same request must not start another renewal, or the two would go
      // round forever.
      refuse(host.expectOne(API + path), 401);
    }
    expect(await answer).toBeInstanceOf(HttpErrorResponse);
    // Reload, removed token and `isSessionOver` go together: either all three happen or none.
    expect(page.reload).toHaveBeenCalledTimes(signsOut ? 1 : 0);
    expect(localStorage.getItem('access_token') === null).toBe(signsOut);
    expect(TestBed.inject(AuthenticationTokenService).isSessionOver).toBe(signsOut);
  });

  // With no access token stored, a 401 is an ordinary failure: no renewal, no reload, and the
  // host's own message is shown.
  it('that nobody has is not renewed by a cookie that has outlived a sign-out, and the refusal itself is told', async () => {
    localStorage.removeItem('access_token');
    const { host, get, page, notify } = setUp();
    const answer = get('/leads').catch(() => 'failed');
    refuse(host.expectOne(`${API}/leads`), 401, { message: 'Wrong password' });
    expect(await answer).toBe('failed');
    expect(page.reload).not.toHaveBeenCalled();
    expect(notify.error.mock.calls).toEqual([['Wrong password']]);
  });

  // Two of the addresses begin with the text of the API address and still lead elsewhere:
  // `.partner.test` makes the host name longer, and what stands before an `@` is user information,
  // not the host. Comparing beginnings alone would send the token there.
  it.each([
    [`${API}/leads`, true],
    [`${API}.partner.test/leads`, false],
    [`${API}@partner.test/leads`, false],
    ['https://files.test/upload', false],
    ['/config/map.json', false],
  ])('and cookies go to %s: %s', (url, expected) => {
    const { host } = setUp();
    // With this switch off, an address goes out as it stands: `/config/map.json` isn't put behind
    // the API host as `/a` is elsewhere.
    TestBed.inject(HttpClient)
      .get(url, { context: on(EXTERNAL_API_URL, false) })
      .subscribe();
    const sent = host.expectOne(url);
    expect({ token: bearer(sent), cookies: sent.request.withCredentials }).toEqual({
      token: expected ? 'Bearer old' : null,
      cookies: expected,
    });
  });
});

describe('failures', () => {
  // A null notice means that nothing is shown. For 405 the mere presence of `support_interceptor`
  // brings the message back, even with null as its value. `withoutNotice` silences a 500 but not a
  // 429, whose fixed text replaces the host's, as the one for the foreign organization does.
  it.each<[name: string, status: number, body: object, context: HttpContext, notice: string | null]>([
    ['any failure', 500, { message: 'Boom' }, new HttpContext(), 'Boom'],
    ['a failure without a text', 500, {}, new HttpContext(), null],
    ['a silenced failure', 500, { message: 'Boom' }, withoutNotice(), null],
    ['a misdirected request', 421, { message: 'Boom' }, new HttpContext(), null],
    ['a refused method', 405, { message: 'Boom' }, new HttpContext(), null],
    ['a refused method that support explains', 405, { message: 'Ask us', support_interceptor: null }, new HttpContext(), 'Ask us'],
    ['a flood', 429, { message: 'Boom' }, withoutNotice(), 'Too many requests. Please try again in a minute!'],
    [
      'a foreign organization',
      403,
      { message: 'No', code: 'organization.permissions.organization_restriction' },
      new HttpContext(),
      'Access restricted. This user is registered with other organization',
    ],
  ])('%s (%i) is shown once', async (_name, status, body, context, notice) => {
    const { host, get, notify } = setUp();
    const answer = get('/a', context).catch((error: HttpErrorResponse) => error.status);
    refuse(host.expectOne(`${API}/a`), status, body);
    expect(await answer).toBe(status);
    // Comparing the whole list of calls also catches a notice that is shown twice.
    expect(notify.error.mock.calls).toEqual(notice ? [[notice]] : []);
  });

  it('of a write are told also when no host has answered', async () => {
    const { host, api, notify } = setUp();
    // Status 0 stands for no response at all. There is no body to quote, so the notice has a text
    // of its own.
    const answer = firstValueFrom(api.post('/a')).catch((error: HttpErrorResponse) => error.status);
    host.expectOne(`${API}/a`).error(new ProgressEvent('error'));
    expect(await answer).toBe(0);
    expect(notify.error.mock.calls).toEqual([[expect.stringContaining('try again')]]);
  });

  it('come when nobody answers, and for uploads once they stand still', async () => {
    vi.useFakeTimers();
    const { host, api, get } = setUp();
    // Each end is noted when it comes, because awaiting the answers here would block: the clock
    // moves only when the test moves it.
    const ends = [get('/a'), firstValueFrom(api.post('/files', new FormData(), { reportProgress: true }))].map((answer) => {
      const end = { status: undefined as number | undefined };
      answer.catch((error: HttpErrorResponse) => (end.status = error.status));
      return end;
    });
    host.expectOne(`${API}/a`);
    const upload = host.expectOne(`${API}/files`);
    // Every minute brings progress, which starts the upload's wait anew, while `/a` hears nothing
    // and has failed by the end of the ten minutes.
    for (let minute = 0; minute < 10; minute++) {
      upload.event({ type: HttpEventType.UploadProgress, loaded: minute });
      await vi.advanceTimersByTimeAsync(60_000);
    }
    expect(ends).toEqual([{ status: 0 }, { status: undefined }]);
    // The last progress came at 540 s and the loop ended at 600 s, so these 120 s make 180 s of
    // silence, enough to give the upload up.
    await vi.advanceTimersByTimeAsync(120_000);
    expect(ends[1]).toEqual({ status: 0 });
    expect(upload.cancelled).toBe(true);
  });

  it('of a download say why as well', async () => {
    const { host, api, notify } = setUp();
    const answer = firstValueFrom(api.get('/file', { responseType: 'blob' })).catch((error: HttpErrorResponse) => error.error);
    // When a blob is asked for, the body of a failure comes as a blob too. It has to be read and
    // parsed before its message can be shown or handed to the caller.
    const body = new Blob([JSON.stringify({ message: 'No such payment' })]);
    host.expectOne(`${API}/file`).flush(body, { status: 404, statusText: 'Refused' });
    expect(await answer).toEqual({ message: 'No such payment' });
    expect(notify.error.mock.calls).toEqual([['No such payment']]);
  });

  it('of a download lead to the page about a closed organization too', async () => {
    const { host, api, go } = setUp();
    const answer = firstValueFrom(api.get('/file', { responseType: 'blob' })).catch((error: HttpErrorResponse) => error.error);
    // 226 lies in the 2xx range, which `HttpClient` takes for success, so the chain has to read
    // the blob to turn this answer into a failure.
    const body = new Blob([JSON.stringify(['organization_deactivated'])]);
    host.expectOne(`${API}/file`).flush(body, { status: 226, statusText: 'IM Used' });
    expect(CompanyDeactivatedError.isCompanyDeactivatedError(await answer)).toBe(true);
    expect(go).toHaveBeenCalledWith('deactivated.view', { force: true });
  });

  it('are remembered by field, until the next one fails', () => {
    const { host, api } = setUp();
    let shown: unknown;
    TestBed.inject(ValidationStore).errors$.subscribe((errors) => (shown = errors));
    api.post('/a').subscribe({ error: () => undefined });
    refuse(host.expectOne(`${API}/a`), 422, { errors: { email: ['Taken'] } });
    expect(shown).toEqual({ email: ['Taken'] });
    // A success in between leaves the remembered errors alone. Only the next failure replaces
    // them, here with nothing, as its body names no fields.
    api.get('/b').subscribe();
    host.expectOne(`${API}/b`).flush({});
    expect(shown).toEqual({ email: ['Taken'] });
    api.post('/a').subscribe({ error: () => undefined });
    refuse(host.expectOne(`${API}/a`), 422, {});
    expect(shown).toEqual({});
  });

  it('lead to the page that explains them', async () => {
    const { host, get, page, router, go, notify } = setUp({ id: 1, role: UserRole.Support });
    // Resolves with the error or with the answer, since the 200 below reaches the caller as a
    // success.
    const fail = async (path: string, status: number, body: object, context?: HttpContext) => {
      const answer = get(path, context).catch((error: unknown) => error);
      refuse(host.expectOne(API + path), status, body);
      return answer;
    };
    await fail('/down', 503, {});
    expect(page.assign).toHaveBeenCalledWith('/maintenance-mode');

    await fail('/gone', 404, {}, on(NOT_FOUND_REDIRECT, { routerLink: '/leads', queryParams: { page: 2 } }));
    expect(router.navigate).toHaveBeenCalledWith(['/leads'], { queryParams: { page: 2 } });

    await fail('/any', 422, { code: 'two_factor_setup_required' });
    // `go` gathers its calls over the whole test, so the latest one is what counts.
    expect(go).toHaveBeenLastCalledWith('staff_security');

    expect(await fail('/suspended', 200, { suspended_account: true })).toEqual({ suspended_account: true });
    expect(router.navigateByUrl).toHaveBeenCalledWith('/suspended_account');

    const closed = (await fail('/closed', 226, ['organization_deactivated'])) as HttpErrorResponse;
    expect(CompanyDeactivatedError.isCompanyDeactivatedError(closed.error)).toBe(true);
    expect(go).toHaveBeenLastCalledWith('deactivated.view', { force: true });
    // Covers all the steps above: their bodies hold no message, so the closed organization is the
    // only thing told.
    expect(notify.error.mock.calls).toEqual([['Current user company is deactivated!']]);
  });
});

it('counts running requests down however they end', async () => {
  const { host, api } = setUp();
  const bar: string[] = [];
  const loading: boolean[] = [];
  TestBed.inject(ProgressBarService).updateProgressBar$.subscribe((state) => bar.push(state));
  TestBed.inject(LoaderService).isLoading$.subscribe((state) => loading.push(state));
  api.get('/a').subscribe({ error: () => undefined });
  const cancelled = api.get('/b').subscribe();
  refuse(host.expectOne(`${API}/a`), 500);
  // Picks the request up before it is cancelled, otherwise `verify` would still find it open.
  host.expectOne(`${API}/b`);
  cancelled.unsubscribe();
  expect(bar).toEqual(['query', 'none']);
  // False at first, true as `/a` and then `/b` start, still true when `/a` fails because `/b` is
  // running, and false once that is cancelled. The bar reports only the first start and the last
  // end.
  expect(loading).toEqual([false, true, true, true, false]);
});

it('passes the progress of an upload', async () => {
  const { host, api } = setUp();
  // `toArray` gives its list when the stream completes, which the `flush` below brings about.
  const events = firstValueFrom(
    api.post<{ type: HttpEventType }>('/a', new FormData(), { observe: 'events', reportProgress: true }).pipe(toArray()),
  );
  const request = host.expectOne(`${API}/a`);
  request.event({ type: HttpEventType.UploadProgress, loaded: 5, total: 10 });
  request.flush({});
  expect((await events).map(({ type }) => type)).toEqual([HttpEventType.Sent, HttpEventType.UploadProgress, HttpEventType.Response]);
});

describe('cached answers', () => {
  const cached = on(CACHE_REQUEST, { maxAge: 1000 });

  it('are asked for once, shared by copies, and asked for again when old', async () => {
    vi.useFakeTimers();
    const { host, get } = setUp();
    const both = Promise.all([get<string[]>('/a', cached), get<string[]>('/a', cached)]);
    host.expectOne(`${API}/a`).flush(['one']);
    const [first, second] = await both;
    // Changes one caller's list: neither the other caller's nor the stored one may change with it,
    // as the next two lines check.
    first.push('two');
    expect(second).toEqual(['one']);
    expect(await get('/a', cached)).toEqual(['one']);

    // One millisecond beyond `maxAge`: an entry is expired when it was stored before now minus
    // 1000, so at exactly 1000 it would still serve.
    vi.advanceTimersByTime(1001);
    const later = get('/a', cached);
    host.expectOne(`${API}/a`).flush(['new']);
    expect(await later).toEqual(['new']);
  });

  it('are never failures', async () => {
    const { host, get } = setUp();
    const failed = get('/a', cached).catch(() => 'failed');
    refuse(host.expectOne(`${API}/a`), 500);
    expect(await failed).toBe('failed');
    // Reaches the host again, so the failure was neither stored nor left in the queue for later
    // requests to share.
    const again = get('/a', cached);
    host.expectOne(`${API}/a`).flush('a');
    expect(await again).toBe('a');
  });
});

describe('organization chosen by staff', () => {
  const staff = { id: 1, role: UserRole.Sale };
  const json = (context: HttpContext) => context.set(JSON_API_REQUEST, true);

  // The organization goes into the body where that is a record or missing, and into the query for
  // reads and for a list, which has no place for a key. JSON:API reads carry it as a filter.
  // Customers send it only if the request opts in.
  it.each<[name: string, user: Partial<User>, method: string, body: unknown, context: HttpContext, sent: object]>([
    ['a read', staff, 'GET', null, new HttpContext(), { query: 'organization=dormly', body: null }],
    ['a JSON:API read', staff, 'GET', null, json(new HttpContext()), { query: 'filter%5Borganization%5D=dormly', body: null }],
    ['a write', staff, 'POST', { a: 1 }, new HttpContext(), { query: '', body: { a: 1, organization: 'dormly' } }],
    ['a write without body', staff, 'PUT', null, new HttpContext(), { query: '', body: { organization: 'dormly' } }],
    ['a list', staff, 'PATCH', [1], new HttpContext(), { query: 'organization=dormly', body: [1] }],
    ['a request that opts out', staff, 'GET', null, on(IGNORE_COMPANY_FILTER, true), { query: '', body: null }],
    ['a customer', landlord, 'GET', null, new HttpContext(), { query: '', body: null }],
    ['a customer who opts in', landlord, 'GET', null, on(WITH_COMPANY_FILTER, true), { query: 'organization=dormly', body: null }],
  ])('goes with %s', (_name, user, method, body, context, expected) => {
    TestBed.configureTestingModule({ providers: [{ provide: COMPANY_FILTER, useValue: () => 'dormly' }] });
    const { host } = setUp(user);
    TestBed.inject(HttpClient).request(method, '/a', { body, context }).subscribe();
    // Matches by `url`, which leaves the query out; a plain string would be compared with the
    // address including its parameters.
    const { request } = host.expectOne(({ url }) => url === `${API}/a`);
    expect({ query: request.params.toString(), body: request.body }).toEqual(expected);
  });
});
