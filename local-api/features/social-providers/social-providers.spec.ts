import { routes } from '../../core/feature';
import { anything } from '../../core/fields';
import { testApi } from '../../testing/test-api';
import { readSocialEmail } from './social-account';

const client = await testApi(
  ['social-providers'],
  [
    routes((api) =>
      api.post('/test/who', { open: true }, (call) => ({ email: readSocialEmail(call, 'google', call.body({ token: anything }).token) })),
    ),
  ],
);

it('vouches for an address towards the provider that was asked, and no other', async () => {
  const browser = client();
  const tokenOf = async (provider: string) => (await browser.post(`/dev/social/${provider}`, { email: ' Ada@New.test ' })).body.token;
  const who = async (token: unknown) => (await browser.post('/test/who', { token })).body.email;

  expect(await who(await tokenOf('google'))).toBe('ada@new.test');
  expect(await who(await tokenOf('facebook'))).toBeUndefined();
  expect(await who('invented')).toBeUndefined();
  expect(await who(undefined)).toBeUndefined();
  expect((await browser.post('/dev/social/google', { email: 'abc' })).status).toBe(422);
  // Plain objects inherit `__proto__`, so 404 depends on the lookup asking for own keys.
  expect((await browser.get('/dev/social/__proto__')).status).toBe(404);
});
