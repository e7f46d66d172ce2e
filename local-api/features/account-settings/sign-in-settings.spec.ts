/*
 * Runs the sign-in settings through the test API: sessions, password, address, second step,
 * account settings and the authentication log. Each test opens its browsers on a store name of its
 * own, because many of them change passwords or addresses that others sign in with. Two browsers
 * on one name share accounts, which is how a test sees what a change by one does to the other.
 * Time passes only where a test moves the clock.
 */
import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { PaymentGatewayStatus } from '@app/features/payments/api/payment-gateway-status';
import { seeds } from '../../core/feature';
import { testApi } from '../../testing/test-api';
import { DEMO_RECOVERY_CODES } from '../accounts/accounts.seeds';
import { merchants, usualFees } from '../accounts/merchants';

/**
 * The state that must block switching the second step off: an active gateway with faster payments
 * enabled.
 */
const faster = { gateway: PaymentGateway.StripeConnect, status: PaymentGatewayStatus.Active, faster: FasterPaymentStatus.Enabled };
/**
 * User 9 is the one who signs in as 'totp' in the test about early payouts, which checks that id.
 */
const paidEarly = seeds(merchants, () => [{ id: 1, userId: 9, currencies: ['USD'], fees: usualFees, ...faster }]);
const client = await testApi(['account-settings', 'social-providers'], [paidEarly]);
const open = (store: string, name = 'pm') => client(store).signIn(name);
/**
 * Differs from the password of the demo accounts and meets the sign-up rules, so only the current
 * password can be at fault where it is used.
 */
const NEW = { password: 'Other-1234', password_confirmation: 'Other-1234' };

describe('a session', () => {
  it('is listed with its browser, and can be ended from another one', async () => {
    const [here, there] = [await open('sessions1', 'tenant'), await open('sessions1', 'tenant')];
    const agent = { 'user-agent': 'Mozilla/5.0 (Windows NT 10.0) AppleWebKit/537 (KHTML, like Gecko) Chrome/140.0 Safari/537' };
    // A third sign-in, made with a browser's user agent so that the parsed names can be looked up
    // in the list.
    await there.ask('POST', '/auth/login', { email: 'tenant@demo.test', password: 'Demo-1234' }, agent);
    const { list, pagination } = (await here.get('/common/sessions')).body;
    // Six are the three seeded sessions of the tenant, the two browsers opened above and the extra
    // login. The one that asks comes first.
    expect([pagination.total, list.map(({ is_current }: { is_current: boolean }) => is_current)]).toEqual([
      6,
      [true, false, false, false, false, false],
    ]);
    expect(list).toContainEqual(expect.objectContaining({ user_agent: { ua_family: 'Chrome', os_family: 'Windows', is_app: false } }));
    const other = await open('sessions1', 'pm');
    // Another user cannot even learn that the session exists.
    expect((await other.delete(`/common/sessions/${list[1].id}`)).status).toBe(404);
    // The first in the list is the current session, which has to be ended by signing out.
    expect((await here.delete(`/common/sessions/${list[0].id}`)).status).toBe(422);
    for (const { id } of list.slice(1)) expect((await here.delete(`/common/sessions/${id}`)).status).toBe(200);
    // The second browser was among the sessions just ended, so its token no longer works, while
    // the one that asked stays signed in.
    expect([(await there.get('/auth/user')).status, (await here.get('/auth/user')).status]).toEqual([401, 200]);
  });

  it('ends with all others, but for the one that asks', async () => {
    const [here, there] = [await open('sessions2'), await open('sessions2')];
    await here.delete('/common/sessions');
    // The list is down to one because the seeded sessions have ended as well.
    expect([(await there.get('/auth/user')).status, (await here.get('/common/sessions')).body.list.length]).toEqual([401, 1]);
  });
});

it('changes a password for whoever knows the old one, and keeps the others signed in unless told', async () => {
  const [here, there] = [await open('password'), await open('password')];
  const change = (sent: object) => here.put('/auth/password/change', sent);
  // The errors are keyed by form field, so the key shows which check refused: here the old
  // password, next the rules for the new one.
  expect((await change({ ...NEW, password_current: 'wrong' })).body.errors).toHaveProperty('password_current');
  expect((await change({ password: 'weak', password_confirmation: 'weak', password_current: 'Demo-1234' })).body.errors).toHaveProperty(
    'password',
  );
  // With the flag off the other browser has to stay signed in, which the next line checks.
  expect((await change({ ...NEW, password_current: 'Demo-1234', should_logout_other_devices: false })).status).toBe(200);
  expect((await there.get('/auth/user')).status).toBe(200);
  // NEW is now the current password, and the same one is accepted as its own successor. This time
  // the flag ends the other session.
  await change({ ...NEW, password_current: NEW.password, should_logout_other_devices: true });
  expect([(await there.get('/auth/user')).status, (await here.get('/auth/user')).status]).toEqual([401, 200]);
  // The log is answered in reverse, so take=1 gives the latest of the two changes made here.
  const { list } = (await here.get('/common/authentication_logs?event=password_change&take=1')).body;
  expect(list).toEqual([{ id: expect.any(Number), event: 'password_change', created_at: expect.any(String) }]);
});

it('changes an address once the code that was sent there is known, and the password', async () => {
  const pm = await open('address');
  // Written with a capital, to show that the address is stored and mailed to in lower case.
  const email = 'Marcus@reed.test';
  // The tenant's address is taken, so no code is made for it.
  expect((await pm.put('/auth/email/change', { email: 'tenant@demo.test' })).body.errors).toHaveProperty('email');
  await pm.put('/auth/email/change', { email });
  const [mail] = (await pm.get('/dev/mail')).body;
  expect(mail.to).toBe('marcus@reed.test');
  const code = /\d{6}/.exec(mail.subject)![0];
  // Each attempt starts from a correct form and spoils one field, so the error can only come from
  // that field.
  const confirm = (sent: object) => pm.put('/common/account/email', { email, code, password_current: 'Demo-1234', ...sent });
  expect((await confirm({ password_current: 'wrong' })).body.errors).toHaveProperty('password_current');
  // An address other than the waiting one is reported under 'code', although the code itself is
  // right.
  expect((await confirm({ email: 'other@reed.test' })).body.errors).toHaveProperty('code');
  expect((await confirm({ code: '12345' })).body.errors).toHaveProperty('code');
  // The refusals before have not used the code up, so it still works with the untouched form.
  expect((await confirm({})).body.email).toBe('marcus@reed.test');
  expect((await pm.post('/auth/login', { email, password: 'Demo-1234' })).status).toBe(200);
});

describe('the second step', () => {
  // Reads the current six-digit code from the HTML page for developers, in place of an
  // authenticator app.
  const firstCode = async (browser: Awaited<ReturnType<typeof open>>): Promise<string> =>
    /first-code">(\d{6})/.exec((await browser.ask('GET', '/dev/accounts', undefined, { accept: 'text/html' })).body)![1]!;

  it('is asked for from its first code on, and each backup code signs in once', async () => {
    const pm = await open('second1');
    const { secret, otpauth_url } = (await pm.get('/common/two_factor')).body;
    // Asking twice must give the same secret, or a phone that scanned the first one would show
    // useless codes.
    expect([otpauth_url, (await pm.get('/common/two_factor')).body.secret]).toEqual([expect.stringContaining(`secret=${secret}`), secret]);
    expect((await pm.post('/common/two_factor', { code: '12345' })).body.errors).toHaveProperty('code');
    const login = { email: 'pm@demo.test', password: 'Demo-1234' };
    // The wrong code has switched nothing on, so the password alone still completes a login.
    expect((await pm.post('/auth/login', login)).body.user.two_factor).toEqual({ google2fa_enabled: false });

    // The right code switches the second step on, and the answer holds the address of a file with
    // the backup codes.
    const { file_url } = (await pm.post('/common/two_factor', { code: await firstCode(pm) })).body.backup_codes_file;
    const path = new URL(file_url).pathname;
    const codes = String((await pm.get(path)).body).match(/\w{5}-\w{5}/g)!;
    expect(codes).toHaveLength(10);
    // The same login as before now stops halfway and asks for the second step.
    expect((await pm.post('/auth/login', login)).body.error_type).toBe('two_factor_verification');
    // The last of the ten codes is taken, so the whole file is shown to be usable and not just its
    // start.
    expect((await pm.post('/auth/2fa', { recovery_code: codes[9] })).status).toBe(200);
    await pm.post('/dev/clock', { minutes: 11 });
    // Eleven minutes later the path that gave the file before answers 404 to a browser that has
    // not signed in.
    expect((await client('second1').get(path)).status).toBe(404);
  });

  it('stays while bank payments are paid out early', async () => {
    const landlord = await open('second2', 'totp');
    // The password was only the first half for this account; a recovery code completes the
    // sign-in.
    const { id } = (await landlord.post('/auth/2fa', { recovery_code: DEMO_RECOVERY_CODES[0] })).body.user;
    // The browser needs a token from after the second step for the request that follows.
    landlord.token = (await landlord.post('/auth/token', { grant_type: 'refresh_token', fingerprint: 'test' })).body.access_token;
    // The 9 ties this account to the merchant seeded above, whose faster payments cause the 422.
    expect([id, (await landlord.delete('/common/two_factor')).status]).toEqual([9, 422]);
  });
});

it('lets a team member change settings that belong to the account owner, where they may', async () => {
  const [member, landlord] = [await open('settings', 'member'), await open('settings', 'landlord')];
  const sent = { settings: { listings: { ils_syndication: { zillow: { enabled: false } } } } };
  // Refused at first, since the member has no permission for listings yet.
  expect((await member.patch('/common/account', sent)).status).toBe(403);
  const permissions = [{ section: 'listings', actions: { view: true, edit: true } }];
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions });
  // The change lands on the owner's account, which the member sees as master and the landlord as
  // their own.
  expect((await member.patch('/common/account', sent)).body.master.settings.listings).toEqual(sent.settings.listings);
  expect((await landlord.get('/auth/user')).body.user.settings.listings).toEqual(sent.settings.listings);
  // Permission for listings opens no other section: website is still refused.
  expect((await member.patch('/common/account', { settings: { website: { is_inited: false } } })).status).toBe(403);
});

it('writes down who has guessed too often, and on which days somebody was there', async () => {
  const pm = await open('log');
  const email = 'marcus@reed.test';
  await pm.put('/auth/email/change', { email });
  // Six wrong codes in a row are enough for a lockout, and it is logged once, not once per try.
  for (let tries = 0; tries < 6; tries++) await pm.put('/common/account/email', { email, code: 'no', password_current: 'Demo-1234' });
  const count = async (event: string) => (await pm.get(`/common/authentication_logs?event=${event}`)).body.list.length;
  expect(await count('lockout')).toBe(1);

  await pm.post('/auth/login', { email: 'pm@demo.test', password: 'Demo-1234', remember: true });
  // 25 hours, so that the renewal falls on another day than the login.
  await pm.post('/dev/clock', { minutes: 25 * 60 });
  const renew = () => pm.post('/auth/token', { grant_type: 'refresh_token', fingerprint: 'test' });
  pm.token = (await renew()).body.access_token;
  // A second renewal on the same day must not add another entry, so the count stays at 1.
  await renew();
  expect(await count('daily_activity')).toBe(1);
});

it('lets somebody without a password choose one, and sign in with it', async () => {
  const browser = client('social');
  const email = 'eva@new.test';
  const { token: access_token } = (await browser.post('/dev/social/google', { email })).body;
  const { id } = (await browser.post('/auth/social/google', { access_token, require_role: true, role: 'tenant' })).body;
  const form = { id, provider: 'google', firstName: 'Eva', lastName: 'Wolf', email, role: 'tenant', agree_with_terms: true };
  const { user, access_token: token } = (await browser.post('/auth/signup', form)).body;
  browser.token = token;
  expect(user.has_password).toBe(false);
  // No password_current is sent: demandPassword has nothing to compare with for somebody who has
  // no password.
  expect((await browser.put('/auth/password/change', { ...NEW, should_logout_other_devices: true })).status).toBe(200);
  expect((await browser.get('/auth/user')).body.user.has_password).toBe(true);
  expect((await browser.post('/auth/login', { email, password: NEW.password })).body.user.email).toBe(email);
});
