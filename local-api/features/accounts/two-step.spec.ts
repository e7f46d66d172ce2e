/*
 * Covers the second step of a sign-in and the reset of a forgotten password, driven through the
 * routes. Each test works in a store of its own, since used codes, counted tries and moved clocks
 * would otherwise spill into the next one. Codes are read from the development pages, and time
 * passes by moving the development clock instead of waiting. Several tests put two browsers on one
 * store to tell what belongs to the account from what belongs to the browser.
 */
import { MINUTES_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';
import { DEMO_RECOVERY_CODES, DEMO_SECRET } from './accounts.seeds';
import { codeAt } from './two-step';

const client = await testApi(['social-providers']);
const LOGIN = { email: 'totp@demo.test', password: 'Demo-1234', fingerprint: 'browser' };
const [RECOVERY_CODE] = DEMO_RECOVERY_CODES;

/**
 * Takes the first code shown on the page of demo accounts, which has to be asked for as HTML.
 */
const twoStepCode = async (browser: TestClient): Promise<string> =>
  /two-step-code">(\d{6})/.exec((await browser.ask('GET', '/dev/accounts', undefined, { accept: 'text/html' })).body)![1]!;
/**
 * Reads the newest mail, so it must follow directly on the request that sends the code.
 */
const mailedCode = async (browser: TestClient): Promise<string> => /\d{6}/.exec((await browser.get('/dev/mail')).body[0].subject)![0];

it('makes the codes that authenticator apps show', () => {
  // The published example for SHA-1, with its key in base 32.
  const key = 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ';
  // codeAt takes milliseconds. Codes last 30 seconds, so second 59 falls into step 1, as 59 / 30
  // rounds down to 1. The code '081804' shows why codes are text: as a number it would lose its
  // leading zero.
  expect([59, 1111111109, 20000000000].map((seconds) => codeAt(key, seconds * 1000))).toEqual(['287082', '081804', '353130']);
});

describe('the second step of a sign-in', () => {
  async function start(store: string) {
    const browser = client(store);
    const { body } = await browser.post('/auth/login', LOGIN);
    // The password was right, yet the answer holds no user and no token, only the step that is
    // still due.
    expect(body).toEqual({ error_type: 'two_factor_verification', email: LOGIN.email });
    return browser;
  }

  it('takes a code of the phone once', async () => {
    const browser = await start('two1');
    const code = await twoStepCode(browser);
    // A right code is worth nothing in a browser that has not given the password. The attempt
    // doesn't use the code up either, as it works in the first browser next.
    expect((await client('two1').post('/auth/2fa', { code })).status).toBe(422);
    const { body } = await browser.post('/auth/2fa', { code });
    expect(body.user).toMatchObject({ id: 9, two_factor: { google2fa_enabled: true } });
    await browser.post('/auth/login', LOGIN);
    // The same code is refused at the second sign-in, although its half minute may not be over.
    expect((await browser.post('/auth/2fa', { code })).body.errors).toHaveProperty('code');
  });

  it('takes each recovery code once, however it is typed', async () => {
    const browser = await start('two2');
    expect((await browser.post('/auth/2fa', { recovery_code: 'invented' })).body.errors).toHaveProperty('recovery_code');
    // Capitals and a space for the hyphen are accepted. The original spelling fails below, so both
    // count as one code.
    expect((await browser.post('/auth/2fa', { recovery_code: RECOVERY_CODE!.toUpperCase().replace('-', ' ') })).status).toBe(200);
    await browser.post('/auth/login', LOGIN);
    expect((await browser.post('/auth/2fa', { recovery_code: RECOVERY_CODE })).status).toBe(422);
  });

  it('takes no code any more after five wrong ones, until the next half minute, in whichever browser', async () => {
    const browser = await start('two3');
    // Worked out for a moment 60 seconds ahead, which is where the clock stands once it has been
    // moved by a minute below.
    const next = codeAt(DEMO_SECRET, Date.now() + 60_000);
    // Five digits can never match a six-digit code, so none of these tries succeeds by chance.
    for (let tries = 0; tries < 5; tries++) await browser.post('/auth/2fa', { code: '12345' });
    const other = await start('two3');
    // The recovery code is a good one and the browser is another, yet it is refused: the tries are
    // counted for the account.
    expect((await other.post('/auth/2fa', { recovery_code: RECOVERY_CODE })).status).toBe(422);
    await other.post('/dev/clock', { minutes: 1 });
    expect((await other.post('/auth/2fa', { code: next })).status).toBe(200);
  });

  it('follows an e-mailed code too, and neither code does for the other', async () => {
    const browser = client('two4');
    // This account now has both steps, the e-mailed code first and the authenticator second.
    await browser.patch('/dev/accounts', { email: LOGIN.email, email_2fa: true });
    await browser.post('/auth/login', LOGIN);
    // The e-mail step is still due, so a good recovery code is refused and remains unused for the
    // end of the test.
    expect((await browser.post('/auth/2fa', { recovery_code: RECOVERY_CODE })).status).toBe(422);
    const { body } = await browser.post('/auth/2fa_email', { code: await mailedCode(browser) });
    expect(body.error_type).toBe('two_factor_verification');
    // The e-mail step is done by now, so there is nothing left to send again.
    expect((await browser.post('/auth/2fa_email/resend')).status).toBe(422);
    expect((await browser.post('/auth/2fa', { recovery_code: RECOVERY_CODE })).status).toBe(200);
  });

  it('follows an account of another service', async () => {
    const browser = client('two5');
    const { token } = (await browser.post('/dev/social/google', { email: LOGIN.email })).body;
    browser.token = (await browser.post('/auth/social/google', { access_token: token })).body.access_token;
    // Being vouched for by another service replaces the password, not the second step.
    expect((await browser.post('/auth/token', { grant_type: 'social' })).body.error_type).toBe('two_factor_verification');
  });

  it('is left out for two weeks where somebody has asked for it, for nobody else', async () => {
    const browser = await start('two6');
    // A second account in the same store gets the step too, to show below that the exemption of
    // the first doesn't cover it in the same browser.
    await browser.patch('/dev/accounts', { email: 'pm@demo.test', google2fa_enabled: true });
    await browser.post('/auth/2fa', { recovery_code: RECOVERY_CODE, remember_2fa: true });
    expect((await browser.post('/auth/login', LOGIN)).body.user.id).toBe(9);
    expect((await browser.post('/auth/login', { ...LOGIN, email: 'pm@demo.test' })).body).not.toHaveProperty('user');
    // Fifteen days are one more than the two weeks, so the step is due again.
    await browser.post('/dev/clock', { minutes: 15 * MINUTES_PER_DAY });
    expect((await browser.post('/auth/login', LOGIN)).body).not.toHaveProperty('user');
  });
});

describe('a forgotten password', () => {
  const NEW = { password: 'Other-1234', password_confirmation: 'Other-1234' };

  async function ask(store: string, email = 'pm@demo.test') {
    const browser = client(store);
    expect(await browser.post('/auth/password/forgot', { email })).toMatchObject({ status: 200, body: {} });
    return { browser, form: { email, confirmation_code: await mailedCode(browser) } };
  }

  it('is replaced by whoever gets the e-mail, and everybody else is out at once', async () => {
    // Signed in before the reset, to show that an open session doesn't outlive it.
    const thief = await client('reset1').signIn('pm');
    const { browser, form } = await ask('reset1');
    const link = (await browser.get('/dev/mail')).body[0].link;
    expect(link).toContain(`/reset_password/code?email=pm%40demo.test&confirmation_code=${form.confirmation_code}`);

    // Without a new password the route only checks the code and tells whether a second step will
    // be needed. It doesn't use the code up.
    expect((await browser.post('/auth/password/reset', form)).body).toEqual({ twoFactorAuthRequired: false });
    // The later `password` wins over the one in NEW. The code survives this refusal too and still
    // works two lines below.
    expect((await browser.post('/auth/password/reset', { ...form, ...NEW, password: 'weak' })).body.errors).toHaveProperty('password');
    expect((await thief.get('/auth/user')).status).toBe(200);
    expect((await browser.post('/auth/password/reset', { ...form, ...NEW })).status).toBe(200);

    expect((await thief.get('/auth/user')).status).toBe(401);
    // The refresh token has to end as well, or the old session could simply renew itself.
    expect((await thief.post('/auth/token', { grant_type: 'refresh_token', fingerprint: 'test' })).status).toBe(401);
    expect((await browser.post('/auth/password/reset', { ...form, ...NEW })).body.errors).toHaveProperty('confirmation_code');
    expect((await browser.post('/auth/login', { ...LOGIN, email: form.email })).status).toBe(422);
    expect((await browser.post('/auth/login', { ...LOGIN, email: form.email, password: NEW.password })).status).toBe(200);
  });

  it('asks for the second step where there is one, and ends what was begun with the old password', async () => {
    const thief = client('reset2');
    await thief.post('/auth/login', LOGIN);
    // Uses the second recovery code, because the first is needed unused for the reset below.
    await thief.post('/auth/2fa', { recovery_code: DEMO_RECOVERY_CODES[1], remember_2fa: true });
    await thief.post('/auth/login', { ...LOGIN, fingerprint: 'other' });
    const { browser, form } = await ask('reset2', LOGIN.email);
    expect((await browser.post('/auth/password/reset', form)).body).toEqual({ twoFactorAuthRequired: true });
    const wrong = await browser.post('/auth/password/reset', { ...form, ...NEW });
    expect(wrong.body.errors).toHaveProperty('two_factor_auth_code');
    // The refusal above has not used up the mailed code, so the same form passes once the second
    // code is added.
    expect((await browser.post('/auth/password/reset', { ...form, ...NEW, two_factor_auth_code: RECOVERY_CODE })).status).toBe(200);
    // The same browser and fingerprint were exempt through remember_2fa. The reset has withdrawn
    // that, so even the new password leads to the second step.
    const again = await thief.post('/auth/login', { ...LOGIN, password: NEW.password });
    expect(again.body.error_type).toBe('two_factor_verification');
  });

  it('leaves ten minutes for the form once the code is checked, and no more', async () => {
    const { browser, form } = await ask('reset3');
    await browser.post('/auth/password/reset', form);
    await browser.post('/dev/clock', { minutes: 12 });
    // Still good at minute 12, but this second check starts no new ten minutes: the form is
    // refused at minute 16, only four minutes later.
    expect((await browser.post('/auth/password/reset', form)).status).toBe(200);
    await browser.post('/dev/clock', { minutes: 4 });
    expect((await browser.post('/auth/password/reset', { ...form, ...NEW })).status).toBe(422);
  });

  it('tells nobody who has an account, and its code opens nothing else', async () => {
    const { browser, form } = await ask('reset4');
    await browser.post('/auth/password/forgot', { email: 'nobody@demo.test' });
    // The one mail is that of the first request. The unknown address was sent nothing.
    expect((await browser.get('/dev/mail')).body).toHaveLength(1);
    await browser.patch('/dev/accounts', { email: form.email, email_2fa: true });
    await browser.post('/auth/login', { ...LOGIN, email: form.email });
    // The login has asked for an e-mailed code, but one mailed for a reset doesn't count as such.
    // The attempt leaves it usable for its own purpose, as the next line shows.
    expect((await browser.post('/auth/2fa_email', { code: form.confirmation_code })).status).toBe(422);
    expect((await browser.post('/auth/password/reset', form)).status).toBe(200);
  });
});
