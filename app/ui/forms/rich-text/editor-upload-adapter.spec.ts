/*
 * Checks what one upload settles with. Each test starts an upload through send, plays the API host
 * by answering the captured request, and then awaits the outcome. A rejection is turned into its
 * message, so stored pictures and failures fit into one table. Whether a token lies in local
 * storage decides how a 401 ends, so the storage is emptied after each test.
 */
import type { HttpTestingController, TestRequest } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { EditorUploadAdapter } from './editor-upload-adapter';

const FAILURE = "Couldn't upload file: plan.png.";
const refused = { status: 422, statusText: 'Refused' };
const signedOut = { status: 401, statusText: 'Signed out' };

let host: HttpTestingController;
beforeEach(() => ({ host } = setUpCoreHttp()));
afterEach(() => localStorage.clear());

/**
 * The adapter injects its services while it is constructed, hence the injection context. An abort
 * rejects without an error, which the optional chaining turns into undefined.
 */
function send(): [Promise<unknown>, TestRequest, EditorUploadAdapter] {
  const adapter = TestBed.runInInjectionContext(() => new EditorUploadAdapter(new File(['x'], 'plan.png')));
  const answer = adapter.upload().catch((error?: Error) => error?.message);
  return [answer, host.expectOne(`${API}/files?type=100&parent_id=999999999`), adapter];
}

it.each<[string, (request: TestRequest) => void, unknown]>([
  ['the stored picture', (request) => request.flush({ file_url: '/a' }), { default: '/a' }],
  ['the reason', (request) => request.flush({ message: 'Too big' }), 'Too big'],
  ['the reason of a refusal', (request) => request.flush({ message: 'Too big' }, refused), 'Too big'],
  ['a failure when the host gives no reason', (request) => request.flush({}, refused), FAILURE],
  ['a failure when the host gives no address', (request) => request.flush(null), FAILURE],
  ['a failure without a network', (request) => request.error(new ProgressEvent('error')), FAILURE],
  ['a failure for a visitor', (request) => request.flush(null, signedOut), FAILURE],
])('gives %s', async (_case, respond, result) => {
  const [answer, request] = send();
  respond(request);
  expect(await answer).toEqual(result);
});

// With a token in the storage, a 401 leads to a renewal instead of the plain failure. expectOne
// throws as long as no request for a token is pending, so waitFor repeats it until there is one.
it('renews the token that the host refuses', async () => {
  localStorage.setItem('access_token', 'old');
  const [answer, request] = send();
  request.flush(null, signedOut);
  await vi.waitFor(() => host.expectOne(({ url }) => url.endsWith('/token')).flush({ access_token: 'new' }));
  expect(await answer).toBe('Refresh tokens');
  expect(localStorage.getItem('access_token')).toBe('new');
});

it('can be given up', async () => {
  const [answer, request, adapter] = send();
  adapter.abort();
  expect(await answer).toBeUndefined();
  expect(request.cancelled).toBe(true);
});
