/*
 * Checks that a provider's answer wins over parameters of the same name from a link. Each case
 * sends real values beside forged ones, looks at the body of the request, and then answers it to
 * see what the caller gets.
 */
import { TestBed } from '@angular/core/testing';
import { API, setUpCoreHttp } from '@app/core/testing/core-http-testing';
import { SocialProvider } from '../api/social-provider';
import { AuthSocialApi } from './auth-social.api';

const attributer = { landing_page_group: 'ads' };

// The document outlives a single test, so the tracking data put on it has to go again.
afterEach(() => void Reflect.deleteProperty(document, 'FlareTrk'));

const { Apple, Google, Facebook } = SocialProvider;
const apple = { provider: Apple, from_web: true, email: 'ada@new.test', authCode: 'real' } as const;
/** What anybody may write into a link. */
const extra = { role: 'tenant', access_token: 'forged', code: 'forged', authCode: 'forged', email: 'victim@new.test' };

// The role stays 'tenant' in all cases, since no provider tells one.
it.each([
  ['Google', Google, (api: AuthSocialApi) => api.authGoogle('real', extra), { access_token: 'real', attributer }],
  ['Google on Android', Google, (api: AuthSocialApi) => api.authGoogleAndroid('real', extra), { code: 'real' }],
  ['Facebook', Facebook, (api: AuthSocialApi) => api.authFacebook('real', extra), { access_token: 'real', attributer }],
  ['Apple', Apple, (api: AuthSocialApi) => api.authApple(apple, extra), { authCode: 'real', email: 'ada@new.test', attributer }],
])('takes the word of %s over that of the address', async (_name, provider, send, expected) => {
  Object.assign(document, { FlareTrk: { data: { landing_page_group: 'ads' } } });
  const { host } = setUpCoreHttp();
  const answer = send(TestBed.inject(AuthSocialApi));
  // The request may go out only after send has returned, so this tries until it is there.
  const sent = await vi.waitFor(() => host.expectOne(`${API}/auth/social/${provider}`));
  expect(sent.request.body).toMatchObject({ role: 'tenant', require_role: true, ...expected });
  // toMatchObject lets additional keys pass, so the missing one needs a check of its own.
  expect('provider' in sent.request.body).toBe(false);

  sent.flush({ access_token: 'limited' });
  expect(await answer).toEqual({ accessToken: 'limited', remember: true });
});
