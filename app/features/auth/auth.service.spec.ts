/*
 * Checks where AuthService leads after an answer: into the application, on to the next screen, or
 * back with a message. Navigation, entry and broadcast are stubs that record their calls, while
 * tokens and user are read back from localStorage and the store. The first tests hand an answer
 * straight to onAuthResp; the last two come in through onSocialResp and play the API host for the
 * token exchange.
 */
import { TestBed } from '@angular/core/testing';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { FailureNotice } from '@app/core/failure-notice';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import type { User } from '@app/core/user/user';
import { UserState } from '@app/core/user/user.state';
import { EntryService } from '@app/shell/entry/entry.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { Store } from '@ngxs/store';
import { AuthRouterService } from './auth-router.service';
import { AuthService } from './auth.service';

/**
 * Shaped like a JWT, of which the middle part alone matters here: base64 of JSON such as
 * {"scopes":["full-access"]}, where isUserDeletedTokenResp looks through claimsOf.
 */
const tokenWith = (scope: string): string => `x.${btoa(JSON.stringify({ scopes: [scope] }))}.x`;
const ada = { id: 5, role: 'tenant', name: 'Ada Wolf' };
/**
 * Both tokens are filled, which is what makes an answer a finished sign-in; the test of refused
 * accounts spreads it and swaps the access token.
 */
const complete = { access_token: tokenWith('full-access'), refresh_token: 'cookie', user: ada, auth_data: {} };

/**
 * `present` is the user signed in before the answer comes; null stands for a visitor.
 */
function setUp(present: Partial<User> | null = null) {
  const navigate = vi.fn();
  const entryRedirect = vi.fn(async () => undefined);
  const postMessage = vi.fn();
  TestBed.configureTestingModule({
    providers: [
      { provide: AuthRouterService, useValue: { navigate } },
      { provide: EntryService, useValue: { entryRedirect } },
      { provide: NotifyService, useExisting: FailureNotice },
      { provide: BroadcastChannelService, useValue: { postMessage } },
    ],
  });
  const { host, notify } = setUpCoreHttp(present);
  const told = () => postMessage.mock.calls.filter(([channel]) => channel === AppChannel.Action).map(([, message]) => message);
  return { host, notify, navigate, entryRedirect, told, service: TestBed.inject(AuthService), store: TestBed.inject(Store) };
}

// Tokens outlive a test in localStorage, and the test of refused accounts expects to find none.
afterEach(() => localStorage.clear());

it.each([
  [
    'the e-mailed code',
    { error_type: 'email_two_factor_verification', email: 'a@b.test' },
    'auth.loginCode',
    { email: 'a@b.test', remember: true },
  ],
  ['the two-step code', { error_type: 'two_factor_verification' }, 'auth.twoFactorValidate', { email: 'typed@b.test', remember: true }],
  [
    'the confirmation',
    { error_type: 'email_verification', email: 'a@b.test', role: 'admin' },
    'auth.signupCode',
    { email: 'a@b.test', role: 'admin' },
  ],
  ['the role', { error_type: 'social_no_role', id: '7', provider: 'google' }, 'auth.signupRole', { id: '7', provider: 'google' }],
])('goes on to %s that the API host still asks for', async (_step, answer, state, params) => {
  const { navigate, service } = setUp();
  expect(await service.onAuthResp(answer, { email: 'typed@b.test', remember: true, password: 'secret' })).toBeUndefined();
  expect(navigate).toHaveBeenCalledExactlyOnceWith(state, expect.objectContaining(params));
  // The payload that nextStep gets holds the password, so the whole recorded call is searched for
  // it, at any depth.
  expect(JSON.stringify(navigate.mock.calls)).not.toContain('secret');
});

// null never reaches nextStep, and for the other answer nextStep finds no step; both end in the
// same notice.
it.each([[{ status: 'ok' }], [null]])('says so when the API host answers with %j, which is no sign-in', async (answer) => {
  const { navigate, notify, service } = setUp();
  expect(await service.onAuthResp(answer, {})).toBeUndefined();
  expect(notify.error).toHaveBeenCalledOnce();
  expect(navigate).not.toHaveBeenCalled();
});

it('keeps the tokens, knows the user and takes the other tabs along', async () => {
  const { entryRedirect, service, store, told } = setUp();
  expect(await service.onAuthResp(complete, {})).toEqual(ada);
  expect(localStorage.getItem('access_token')).toBe(complete.access_token);
  expect(store.selectSnapshot(UserState.user)).toEqual(ada);
  expect(told()).toEqual([{ type: 'switch', entryUser: ada }]);
  expect(entryRedirect).toHaveBeenCalledWith(ada);
});

// User 1 stays in the store because onAuthResp dispatches SetUser only when nobody is signed in,
// yet the entry is told of user 5.
it('leaves a present user in the page, so that the entry sees the change and loads it anew', async () => {
  const { entryRedirect, service, store } = setUp({ id: 1 });
  await service.onAuthResp(complete, {});
  expect(store.selectSnapshot(UserState.user).id).toBe(1);
  expect(entryRedirect).toHaveBeenCalledWith(ada);
});

// These answers carry both tokens, so they pass as complete; the scope alone turns them away, and
// closed_account picks the text.
it.each([
  ['a deleted account', {}, 'This account has been deleted.'],
  [
    "a member of a landlord's closed account",
    { closed_account: 'Olivia Bennett' },
    'The account of Olivia Bennett was closed, and yours with it.',
  ],
])('does not let %s in', async (_who, more, text) => {
  const { entryRedirect, navigate, notify, service } = setUp();
  await service.onAuthResp({ ...complete, ...more, access_token: tokenWith('deleting-access') }, {});
  expect(notify.error).toHaveBeenCalledWith(text);
  expect(navigate).toHaveBeenCalledWith('auth.login');
  // The refusal returns before updateTokens, so nothing was stored.
  expect(localStorage.getItem('access_token')).toBeNull();
  expect(entryRedirect).not.toHaveBeenCalled();
});

it('exchanges the token of another service, which is sent with this request alone', async () => {
  const { entryRedirect, host, service } = setUp();
  const done = service.onSocialResp({ accessToken: 'limited', remember: true }, null);
  // The fingerprint is awaited before the request is sent, so the request cannot be expected right
  // after the call.
  const exchange = await vi.waitFor(() => host.expectOne(`${API}/auth/token`));
  expect(exchange.request.headers.get('Authorization')).toBe('Bearer limited');
  expect(exchange.request.body).toMatchObject({ grant_type: 'social', remember: true, fingerprint: expect.any(String) });
  exchange.flush(complete);
  await done;
  expect(entryRedirect).toHaveBeenCalledWith(ada);
});

it('says why an account of another service is refused, since no form does', async () => {
  const { host, notify, service } = setUp();
  const done = service.onSocialResp({ accessToken: 'limited', remember: true }, null);
  const exchange = await vi.waitFor(() => host.expectOne(`${API}/auth/token`));
  // onSocialResp takes the first message out of the error body, whatever its field: here email
  // gives 'Linked already'.
  exchange.flush({ errors: { email: ['Linked already'] } }, { status: 422, statusText: 'No' });
  await done;
  expect(notify.error).toHaveBeenCalledExactlyOnceWith('Linked already');
});
