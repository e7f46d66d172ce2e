/*
 * Tests signing in from the outside, through requests to the test API: passwords, e-mailed codes,
 * renewal, signing out and the proof against robots, and then what an account shows and lets its
 * owner change. Clients with the same store name share its data, but each keeps its own cookies
 * and token, which is how a second browser is played. The `/dev` addresses move the clock, change
 * accounts and show the mails. Where a test changes the data for good, it mostly names a store of
 * its own.
 */
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi();
/**
 * The capital letter and the trailing space are deliberate: each successful sign-in with this
 * address shows that neither matters.
 */
const LOGIN = { email: 'Landlord@demo.test ', password: 'Demo-1234', fingerprint: 'browser' };
const GRANT = { grant_type: 'refresh_token', fingerprint: 'browser' };

// Each case replaces one field of a valid sign-in. The last one has the right password, but its
// account belongs to another organization, which is told with a status of its own.
it.each([
  [{ password: 'demo-1234' }, 422],
  [{ email: 'nobody@demo.test' }, 422],
  [{ email: undefined }, 422],
  [{ email: 5 }, 422],
  [{ password: { length: 9 } }, 422],
  [{ email: 'dormly@demo.test' }, 403],
])('refuses a sign-in with %o: %d', async (wrong, status) => {
  const { body, ...answer } = await client().post('/auth/login', { ...LOGIN, ...wrong });
  expect(answer.status).toBe(status);
  expect(body.access_token).toBeUndefined();
});

it('renews an old token for the browser that signed in, until it signs out', async () => {
  const browser = client('t2');
  const { body } = await browser.post('/auth/login', LOGIN);
  browser.token = body.access_token;
  expect((await browser.get('/auth/user')).body.user).toMatchObject({ id: 1, name: 'Olivia Bennett' });

  // One minute longer than an access token lasts, while the session itself lasts a day. So the
  // token is refused, but can still be renewed.
  await browser.post('/dev/clock', { minutes: 6 });
  expect((await browser.get('/auth/user')).status).toBe(401);
  expect((await browser.post('/auth/token', { ...GRANT, fingerprint: 'another' })).status).toBe(401);
  // The fingerprint is right here, but this client has no renewal cookie.
  expect((await client('t2').post('/auth/token', GRANT)).status).toBe(401);

  browser.token = (await browser.post('/auth/token', GRANT)).body.access_token;
  expect((await browser.get('/auth/user')).status).toBe(200);

  await browser.delete('/auth/logout');
  // The session is gone from the store, so renewal fails although its day isn't over.
  expect((await browser.post('/auth/token', GRANT)).status).toBe(401);
});

it('phone apps keep their renewal token themselves, and the tabs of the same browser stay who they are', async () => {
  const browser = client();
  expect((await browser.post('/auth/login', LOGIN)).body.refresh_token).toBe('cookie');
  // The header alone makes the request one of a phone app. It still goes through the same client,
  // so the browser's cookie is at hand and must be ignored.
  const phone = (method: string, path: string, body?: object) => browser.ask(method, path, body, { 'x-client-device-id': 'phone' });
  const { refresh_token, access_token } = (await phone('POST', '/auth/login', { ...LOGIN, email: 'tenant@demo.test' })).body;
  // Renewal hands back the same renewal token instead of a new one.
  expect(await phone('POST', '/auth/token', { ...GRANT, refresh_token })).toMatchObject({ status: 200, body: { refresh_token } });
  // Without a token of its own the phone is refused, and doesn't fall back on the cookie of the
  // browser's tabs.
  expect((await phone('POST', '/auth/token', GRANT)).status).toBe(401);

  // Signing out on a phone finds the session by its access token, as the cookie would lead to the
  // landlord's.
  browser.token = access_token;
  await phone('DELETE', '/auth/logout');
  expect((await phone('POST', '/auth/token', { ...GRANT, refresh_token })).status).toBe(401);
  browser.token = (await browser.post('/auth/token', GRANT)).body.access_token;
  expect((await browser.get('/auth/user')).body.user.email).toBe('landlord@demo.test');
});

it('tells a wrong password at its field, and the same for an address that nobody has', async () => {
  const refusals = await Promise.all(
    ['landlord@demo.test', 'nobody@demo.test'].map((email) => client().post('/auth/login', { ...LOGIN, email, password: 'x' })),
  );
  expect(refusals[0]!.body).toEqual({ errors: { password: [expect.any(String)] } });
  // Comparing the whole body makes any difference between a known and an unknown address fail the
  // test.
  expect(refusals[1]!.body).toEqual(refusals[0]!.body);
});

describe('the e-mailed code of a sign-in', () => {
  // The newest mail comes first, and the code is the six digits in its subject.
  const codeOf = async (browser: TestClient): Promise<string> => /\d{6}/.exec((await browser.get('/dev/mail')).body[0].subject)![0];

  async function start(store: string) {
    const browser = client(store);
    await browser.patch('/dev/accounts', { email: 'pm@demo.test', email_2fa: true });
    const { body } = await browser.post('/auth/login', { ...LOGIN, email: 'pm@demo.test' });
    // An exact match, so that no access token can slip into the answer at this stage.
    expect(body).toEqual({ error_type: 'email_two_factor_verification', email: 'pm@demo.test' });
    return browser;
  }

  it('works once, for the browser that has shown the password', async () => {
    const browser = await start('c1');
    const code = await codeOf(browser);
    // The same code from a client without the cookie of the waiting sign-in. The refusal leaves
    // the code usable for the right browser.
    expect((await client('c1').post('/auth/2fa_email', { code })).status).toBe(422);
    const { body } = await browser.post('/auth/2fa_email', { code, remember: true });
    expect(body).toMatchObject({ access_token: expect.any(String), user: { id: 2 } });
    expect((await browser.post('/auth/token', GRANT)).status).toBe(200);
    // The first use has ended the waiting sign-in along with the code.
    expect((await browser.post('/auth/2fa_email', { code })).status).toBe(422);
  });

  it('is void after five wrong tries, after five minutes, and once there is a newer one', async () => {
    const browser = await start('c2');
    const code = await codeOf(browser);
    for (let tries = 0; tries < 5; tries++) await browser.post('/auth/2fa_email', { code: 'wrong' });
    // The right code comes sixth, after five wrong ones, and is refused with the advice to ask for
    // a new one.
    expect((await browser.post('/auth/2fa_email', { code })).body).toEqual({ errors: { code: [expect.stringContaining('new one')] } });

    await browser.post('/auth/2fa_email/resend');
    const second = await codeOf(browser);
    await browser.post('/auth/2fa_email/resend');
    // Two codes can be the same by chance, and then the older one would rightly work. The check is
    // skipped in that case.
    if (second !== (await codeOf(browser))) expect((await browser.post('/auth/2fa_email', { code: second })).status).toBe(422);

    const third = await codeOf(browser);
    // Past the five minutes of a code, but within the thirty of the waiting sign-in, which is why
    // another code can still be asked for below.
    await browser.post('/dev/clock', { minutes: 6 });
    expect((await browser.post('/auth/2fa_email', { code: third })).status).toBe(422);
    await browser.post('/auth/2fa_email/resend');
    expect((await browser.post('/auth/2fa_email', { code: await codeOf(browser) })).status).toBe(200);
  });
});

it('asks for a proof that no robot signs in, where that is switched on', async () => {
  const browser = client('robots');
  const proof = async (action: string) => (await browser.post('/captcha', { action })).body.token;
  const signIn = async (event: string, token: unknown) =>
    (await browser.post('/auth/login', { ...LOGIN, 'g-recaptcha-event': event, 'g-recaptcha-response': token })).status;

  await browser.patch('/dev/captcha', { mode: 'on' });
  expect((await browser.post('/auth/login', LOGIN)).body.errors).toHaveProperty('g-recaptcha-response');
  // The proof is genuine but was given for another action, so it doesn't count for a sign-in.
  expect(await signIn('login', await proof('sign_up'))).toBe(422);
  expect(await signIn('login', await proof('login'))).toBe(200);
  await browser.patch('/dev/captcha', { mode: 'refuse' });
  expect(await signIn('login', await proof('login'))).toBe(422);
});

it('gives a team member the record of the account owner, and nobody a password', async () => {
  const { body } = await (await client().signIn('member')).get('/auth/user');
  expect(body.user).toMatchObject({ role: 'landlord_admin', master: { email: 'landlord@demo.test' } });
  // The whole answer is searched, at any depth. `hash` is found anywhere, `password` just at the
  // start of a word: a key such as `has_password` would pass, since an underscore belongs to the
  // word.
  expect(JSON.stringify(body)).not.toMatch(/hash|\bpassword/i);
});

it('tells a suspended account so, whatever it asks', async () => {
  const tenant = await client('t3').signIn('tenant');
  await tenant.patch('/dev/accounts', { email: 'tenant@demo.test', is_suspended: true });
  expect(await tenant.get('/user')).toMatchObject({ status: 200, body: { suspended_account: true } });
  expect((await tenant.get('/auth/user')).body).toMatchObject({ suspended_account: true, user: { id: 4 } });
});

it('merges settings area by area', async () => {
  const pm = await client().signIn('pm');
  await pm.patch('/common/account', { settings: { website: { colour: 'green', menu: { top: true } } } });
  // Sends another key of the same menu, without the colour. Both the colour and the first key must
  // survive, so the merging has to reach into nested objects.
  await pm.patch('/common/account', { time_zone: 'UTC', settings: { website: { menu: { side: true } } } });
  await pm.patch('/dev/accounts', { email: 'pm@demo.test', settings: { website: { menu: { bottom: true } } } });
  expect((await pm.get('/auth/user')).body.user).toMatchObject({
    time_zone: 'UTC',
    settings: { accounting: {}, website: { colour: 'green', menu: { top: true, side: true, bottom: true } } },
  });
});

it.each([
  { time_zone: 'Mars/Phobos' },
  { currency: 'XXL' },
  { country: 'Atlantis' },
  { date_format_to_string: 'dd.mm.yy' },
  { time_format_to_string: 'noon' },
])('refuses an account with %o, at that field', async (sent) => {
  const { status, body } = await (await client().signIn('pm')).patch('/common/account', sent);
  // The errors must name the field that was sent and no other.
  expect([status, Object.keys(body.errors)]).toEqual([422, Object.keys(sent)]);
});

it.each([
  [{ firstName: { a: 1 } }, 422],
  [{ role: 'super' }, 501],
])('changes nothing of the own account with %o: %d', async (sent, status) => {
  const pm = await client().signIn('pm');
  expect((await pm.patch('/common/account', sent)).status).toBe(status);
  // Read again after the refusal, to show that nothing was stored before the request failed.
  expect((await pm.get('/auth/user')).body.user).toMatchObject({ name: 'Marcus Reed', role: 'admin' });
});
