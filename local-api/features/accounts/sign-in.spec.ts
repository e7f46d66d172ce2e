import { testApi } from '../../testing/test-api';

const client = await testApi();
const LOGIN = { email: 'Landlord@demo.test ', password: 'Demo-1234', fingerprint: 'browser' };
const GRANT = { grant_type: 'refresh_token', fingerprint: 'browser' };

it.each([
  [{ password: 'demo-1234' }, 422],
  [{ email: 'nobody@demo.test' }, 422],
  [{ email: undefined }, 422],
  [{ email: 'dormly@demo.test' }, 403],
])('refuses a sign-in with %o: %d', async (wrong, status) => {
  const { body, ...answer } = await client().post('/auth/login', { ...LOGIN, ...wrong });
  expect(answer.status).toBe(status);
  expect(body.access_token).toBeUndefined();
});

it('renews an old token for the browser that signed in, until it signs out', async () => {
  const browser = client('api.t2.keystead.localhost');
  const { body } = await browser.post('/auth/login', LOGIN);
  browser.token = body.access_token;
  expect((await browser.get('/auth/user')).body.user).toMatchObject({ id: 1, name: 'Olivia Bennett' });

  await browser.post('/dev/clock', { minutes: 6 });
  expect((await browser.get('/auth/user')).status).toBe(401);
  expect((await browser.post('/auth/token', { ...GRANT, fingerprint: 'another' })).status).toBe(401);
  expect((await client('api.t2.keystead.localhost').post('/auth/token', GRANT)).status).toBe(401);

  browser.token = (await browser.post('/auth/token', GRANT)).body.access_token;
  expect((await browser.get('/auth/user')).status).toBe(200);

  const phone = client('api.t2.keystead.localhost');
  expect((await phone.post('/auth/token', { ...GRANT, refresh_token: body.refresh_token })).status).toBe(200);
  await browser.delete('/auth/logout');
  expect((await phone.post('/auth/token', { ...GRANT, refresh_token: body.refresh_token })).status).toBe(401);
});

it('gives a team member the record of the account owner, and nobody a password', async () => {
  const { body } = await (await client().signIn('member')).get('/auth/user');
  expect(body.user).toMatchObject({ role: 'landlord_admin', master: { email: 'landlord@demo.test' } });
  expect(JSON.stringify(body)).not.toMatch(/hash|password/i);
});

it('tells a suspended account so, whatever it asks', async () => {
  const tenant = await client('api.t3.keystead.localhost').signIn('tenant');
  await tenant.patch('/dev/accounts', { email: 'tenant@demo.test', is_suspended: true });
  expect(await tenant.get('/user')).toMatchObject({ status: 200, body: { suspended_account: true } });
  expect((await tenant.get('/auth/user')).body).toMatchObject({ suspended_account: true, user: { id: 4 } });
});

it('merges settings area by area', async () => {
  const pm = await client().signIn('pm');
  await pm.patch('/common/account', { settings: { website: { colour: 'green', menu: { top: true } } } });
  const { body } = await pm.patch('/common/account', { time_zone: 'UTC', role: 'super', settings: { website: { menu: { side: true } } } });
  expect(body).toMatchObject({
    time_zone: 'UTC',
    role: 'admin',
    settings: { accounting: {}, website: { colour: 'green', menu: { top: true, side: true } } },
  });
});
