/*
 * Sends requests through the real `HttpService` and the interceptors of the core module, and looks
 * at what reaches the host, what the caller gets and what the user is told. `setUp` builds an
 * injector for one user and a queue of answers, and replaces the network and the services of the
 * current generation. The mocks for notices, navigation and token renewal are shared, so they are
 * cleared before each test; token, queue and list of sent requests belong to one `setUp`.
 */
import 'angular';
import { HttpErrorResponse } from '@angular/common/http';
import { UserRole } from '@app/core/user/user-role';
import type { User } from '@app/core/user/user';
import angular from 'angular';
import { NEVER, of, throwError } from 'rxjs';
import { coreModule } from '../core.module';
import { AuthTransformer } from '../user/auth-transformer';
import type { LegacyRootScope } from '../user/legacy-root-scope';
import type { HttpService, LegacyRequestOptions } from './http.service';

const API = 'http://api.test';
interface Sent {
  method: string;
  url: string;
  body?: string;
  headers: Record<string, string>;
}
/**
 * Without a body the host answers with an empty object.
 */
type Answer = [status: number, body?: unknown];

const log = { error: vi.fn() };
const notify = { error: vi.fn() };
const page = { assign: vi.fn() };
const router = { path: '/', navigateByUrl: vi.fn() };
const state = { go: vi.fn() };
const refresh = { token: vi.fn(), catchErrorToken: vi.fn() };

/** Legacy requests in front of a host that the test plays: what it answers, in its order. */
function setUp(user: Partial<User>, ...answers: Answer[]) {
  // Another id than the company filter below holds, so that a query with the wrong one would show.
  Object.assign(window, { company: { id: 'keystead' } });
  let token = 'old';
  // Installed anew by each `setUp`: clearing mocks forgets their calls but not their behaviour,
  // and this function has to change the token of its own set-up.
  refresh.token.mockImplementation(() => ((token = 'new'), of(token)));
  const sent: Sent[] = [];
  const services = {
    $httpBackend: (method: string, url: string, body: string, done: (...answer: unknown[]) => void, headers: Record<string, string>) => {
      sent.push({ method, url, body, headers });
      // Answers go out in the order in which requests arrive, repetitions included. Once the queue
      // is empty, each further request succeeds with 200.
      const [status, answer = {}] = answers.shift() ?? [200];
      // The answer comes after the call has returned, as from a network, so requests started
      // together are all under way before the first is answered.
      queueMicrotask(() => done(status, JSON.stringify(answer), 'content-type: application/json', '', 'complete'));
    },
    $log: log,
    $state: state,
    AppConfigService: { externalApiUrl: API, appEnv: 'local' },
    CompanyFilterService: { companyFilter: { id: 'dormly' } },
    EntryService: {},
    GEN2HttpOptionsService: {
      getBasicHeaders: () => ({ Authorization: `Bearer ${token}` }),
      // The slash at the end keeps a host whose name merely begins like this one from passing for
      // the API.
      isApiAddress: (url: string) => url.startsWith(`${API}/`),
    },
    GEN2PageLocationService: page,
    GEN2RefreshAccessService: refresh,
    GEN2UserService: { user$: NEVER, meta$: NEVER, isAdmin: () => user.role === UserRole.Support },
    HybridRouter: router,
    NgZone: { runOutsideAngular: (run: () => unknown) => run() },
    NotifyService: notify,
    TranslationService: { getText: async (key: string) => key },
  };
  const module = angular.module('test', [coreModule.name]);
  // Loaded after the core module, so these take the place of its own services of the same name,
  // such as `TranslationService`.
  for (const [name, service] of Object.entries(services)) module.value(name, service);
  const injector = angular.injector(['ng', 'test'], true);
  injector.get<LegacyRootScope>('$rootScope').auth = new AuthTransformer(user as User);
  const http = injector.get<HttpService>('HttpService');
  // Turns a rejection into the negative status: 401 gives -401, and a 200 that an interceptor has
  // refused gives -200. It never rejects, so tests can await it without a catch.
  const outcome = (path: string, options?: LegacyRequestOptions, method: 'get' | 'delete' = 'get') =>
    http[method](path, options).then(
      ({ status }) => status,
      ({ status }) => -status,
    );
  return { http, outcome, sent };
}

const landlord = { role: UserRole.Landlord };
const staff = { role: UserRole.Support };

beforeEach(() => vi.clearAllMocks());

it('keeps the token from other hosts, and trims what users have typed', async () => {
  const { http, outcome, sent } = setUp(landlord);
  // Trimming reaches into lists and leaves numbers alone.
  await http.put('/units', { name: ' 4A ', tags: [' a'], size: 3 });
  await outcome('https://elsewhere.test/file', { isPublicApi: true });
  expect(sent.map(({ url, headers }) => [url, headers['Authorization']])).toEqual([
    [`${API}/units`, 'Bearer old'],
    ['https://elsewhere.test/file', undefined],
  ]);
  expect(sent[0]!.body).toBe('{"name":"4A","tags":["a"],"size":3}');
});

describe('after 401', () => {
  it('repeats requests with the new token, once', async () => {
    // The third answer must stay unused: the second request has already succeeded.
    const { outcome, sent } = setUp(landlord, [401], [200], [401]);
    // The parts of the list are evaluated in turn, so the header is read when the repetition has
    // been sent.
    expect([await outcome('/a'), sent.at(-1)!.headers['Authorization']]).toEqual([200, 'Bearer new']);

    const closed = setUp(landlord, [401], [401, { message: 'No' }]);
    // Two requests and no third: a refusal of the new token is final.
    expect([await closed.outcome('/a'), closed.sent.length]).toEqual([-401, 2]);
    expect(notify.error.mock.calls).toEqual([['No']]);
  });

  it('takes a token that was renewed while the request was under way', async () => {
    // Both leave with the old token and are refused. One renewal has to serve both, and their
    // repetitions get 200 from the empty queue.
    const { outcome } = setUp(landlord, [401], [401]);
    expect(await Promise.all([outcome('/a'), outcome('/b')])).toEqual([200, 200]);
    expect(refresh.token).toHaveBeenCalledTimes(1);
  });

  // Status 0 is what the current generation's client reports when no answer arrived. It says
  // nothing about the token, so the session stays; in both cases the caller gets the original 401.
  it.each([
    ['ends the session when the host refuses a new token', 401, 1],
    ['keeps it through a moment offline', 0, 0],
  ])('%s', async (_case, status, ended) => {
    const { outcome } = setUp(landlord, [401]);
    // Has to follow `setUp`, which would otherwise put its own renewal back.
    refresh.token.mockReturnValue(throwError(() => new HttpErrorResponse({ status })));
    expect(await outcome('/a')).toBe(-401);
    expect(refresh.catchErrorToken).toHaveBeenCalledTimes(ended);
  });
});

// Each row holds the case, the host's answer, the options of the request and the notices expected.
// The translation stub returns keys, which is why a key stands where the user would read a text.
it.each<[string, Answer, LegacyRequestOptions, string[]]>([
  ['the reason', [500, { message: 'Boom' }], {}, ['Boom']],
  ['that something went wrong when there is none', [500], {}, ['Ooops! Something went wrong.']],
  ['nothing when the caller does', [500, { message: 'Boom' }], { ignoreDefaultNotify: true }, []],
  ['to wait', [429, { message: 'Slow down' }], {}, ['notify_actions.too_many_requests']],
  [
    'what support says of a refused method',
    [405, { message: 'Ask us', support_interceptor: null }],
    { ignoreDefaultNotify: true },
    ['Ask us'],
  ],
  [
    'that something went wrong when a server in between answers with a page',
    [405, '<h1>Not Allowed</h1>'],
    {},
    ['Ooops! Something went wrong.'],
  ],
  ['nothing about a request that went to the wrong server', [421, { message: 'x' }], {}, []],
])('tells the user %s', async (_what, answer, options, notices) => {
  expect(await setUp(landlord, answer).outcome('/a', options)).toBe(-answer[0]);
  // The text for 429 comes through a promise, so a notice may follow the rejection.
  await vi.waitFor(() => expect(notify.error.mock.calls.flat()).toEqual(notices));
});

it('tries once more when a gateway fails, unless that could do something twice', async () => {
  const read = setUp(landlord, [502], [200]);
  expect(await read.outcome('/a')).toBe(200);
  // The caller gets the first failure after two requests, and the user hears of neither.
  const failed = setUp(landlord, [502, { message: 'First' }], [502]);
  expect([await failed.outcome('/a'), failed.sent.length]).toEqual([-502, 2]);
  expect(notify.error).not.toHaveBeenCalled();
  // A POST may have been carried out before the gateway failed, so it is sent once only.
  const write = setUp(landlord, [502]);
  await write.http.post('/a', {}).catch(() => undefined);
  expect(write.sent).toHaveLength(1);
});

it('leads to the pages that explain closed accounts and hosts, and the caller never takes them for a success', async () => {
  // The host answers 200 here, yet the caller's promise is rejected, as it is for the 226 below.
  expect(await setUp(landlord, [200, { suspended_account: true }]).outcome('/a')).toBe(-200);
  expect(router.navigateByUrl).toHaveBeenCalledWith('/suspended_account');
  expect(await setUp(landlord, [503]).outcome('/a')).toBe(-503);
  expect(page.assign).toHaveBeenCalledWith('/maintenance-mode');
  expect(await setUp(landlord, [226, ['organization_deactivated']]).outcome('/a')).toBe(-226);
});

it.each([
  ['staff', staff, 'staff_security'],
  ['a customer', landlord, 'gen2account_settings.profile'],
])('leads %s who has to set up the second step to where that is done', async (_who, user, name) => {
  // The role decides the target, through `isAdmin` of the user service in `setUp`.
  await setUp(user, [422, { code: 'two_factor_setup_required' }]).outcome('/a');
  expect(state.go).toHaveBeenCalledWith(name);
});

// The chosen organization is a parameter of its own, or with `isJsonApi` joins the caller's
// `filter` without replacing its name.
it.each<[string, Partial<User>, string, LegacyRequestOptions, string]>([
  ['staff', staff, '/admin/users', { params: { page: 2 } }, '?organization=dormly&page=2'],
  [
    'staff, beside the filter of the caller',
    staff,
    '/admin/users',
    { isJsonApi: true, params: { filter: { name: 'Ann' } } },
    '?filter%5Bname%5D=Ann&filter%5Borganization%5D=dormly',
  ],
  ['staff who want all', staff, '/admin/users', { ignoreCompanyFilter: true }, ''],
  ['nobody else', landlord, '/counters', {}, ''],
])('asks for the chosen organization for %s', async (_who, user, path, options, query) => {
  const { outcome, sent } = setUp(user);
  await outcome(path, options);
  const asked = new URL(sent[0]!.url);
  // Puts the parameters in one order and one encoding, so the rows don't depend on how the query
  // was put together.
  asked.searchParams.sort();
  expect(asked.href).toBe(API + path + query);
});

it('sends the files of staff along with the chosen organization', async () => {
  const { http, sent } = setUp(staff);
  const form = new FormData();
  form.set('file', 'content');
  await http.post('/admin/files', form);
  // Form data reaches the backend as the object itself, not as JSON, hence the cast. The
  // organization goes into the form as one more field.
  expect([...(sent[0]!.body as unknown as FormData)]).toEqual([
    ['file', 'content'],
    ['organization', 'dormly'],
  ]);
});

it('logs no refused request that nobody has awaited: it holds the access token', async () => {
  const { http } = setUp(landlord, [500]);
  void http.get('/a');
  await vi.waitFor(() => expect(notify.error).toHaveBeenCalled());
  // An unhandled rejection is reported later than the notice, so the test gives it another turn
  // before it looks at the log.
  await new Promise((resolve) => setTimeout(resolve));
  expect(log.error).not.toHaveBeenCalled();
});

it('tells a team member that the rights of the account are the reason', async () => {
  await setUp({ role: UserRole.LandlordAdmin }, [403, { message: 'Forbidden' }]).outcome('/a');
  // The host's own 'Forbidden' gives way to the translated text, whose key the stub returns.
  expect(notify.error).toHaveBeenCalledWith('permission.no_section_permission');
});
