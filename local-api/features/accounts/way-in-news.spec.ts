/*
 * Changes accounts and signs in through requests, then reads the mail that was sent to see who was
 * told of what. The messages are flattened to lines of way, address and subject, so that one
 * comparison covers all three.
 */
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['account-settings', 'staff-users', 'timeline']);
const NEW = { password: 'Other-1234', password_confirmation: 'Other-1234' };
/**
 * An entry that names no way counts as an e-mail.
 */
const mails = async (user: TestClient) =>
  (await user.get('/dev/mail')).body.map(({ to, subject, way = 'email' }: Record<string, string>) => `${way} ${to}: ${subject}`);

it.each<[what: string, name: string, change: (user: TestClient) => Promise<unknown>, subject: RegExp]>([
  ['a new password', 'pm', (user) => user.put('/auth/password/change', { password_current: 'Demo-1234', ...NEW }), /a new password/],
  [
    'a second step less',
    'totp',
    (user) => user.patch('/dev/accounts', { email: 'totp@demo.test', google2fa_enabled: false }),
    /has no Two-Step/,
  ],
  ['a second step', 'pm', (user) => user.patch('/dev/accounts', { email: 'pm@demo.test', google2fa_enabled: true }), /has Two-Step/],
  [
    'an address that staff have entered',
    'tenant',
    (user) => user.patch('/admin/users/4/email', { email: 'new@mail.test' }),
    /address, new@mail.test$/,
  ],
])('warns the address that was valid before of %s, whatever its owner has switched off', async (what, name, change, subject) => {
  // The length of the description gives each case a client name of its own: "a new password" has
  // 14 characters, hence way14. In the totp case the change is made by pm, so the warning has to
  // reach an account other than the one signed in.
  const user = await client(`way${what.length}`).signIn(name === 'tenant' ? 'staff' : 'pm');
  await change(user);
  expect(await mails(user)).toEqual([expect.stringMatching(new RegExp(`^email ${name}@demo.test: .*${subject.source}`))]);
});

it('shows a user in their own log that staff have entered another address', async () => {
  const [staff, tenant] = [await client('log').signIn('staff'), await client('log').signIn('tenant')];
  await staff.patch('/admin/users/4/email', { email: 'new@mail.test' });
  const { list } = (await tenant.get('/common/authentication_logs?event=email_changed')).body;
  expect(list).toHaveLength(1);
  expect((await staff.get('/dev/mail')).body[0].text).toMatch(/by our support team\. .*write to support@/);
});

it('tells of a sign-in from a new device once, to whoever wants to know', async () => {
  const user = await client('device').signIn('tenant');
  const login = (fingerprint: string) => user.post('/auth/login', { email: 'tenant@demo.test', password: 'Demo-1234', fingerprint });
  // Only the first phone is news, as the second finds it among the former sign-ins.
  for (const fingerprint of ['test', 'phone', 'phone']) await login(fingerprint);
  const told = [expect.stringMatching(/^sms .*new device/), expect.stringMatching(/^email .*new device/)];
  expect(await mails(user)).toEqual(told);
  await user.patch('/common/notifications', { security: { actions: { email: false, sms: false, push: false } } });
  await login('tablet');
  // Still the same two messages: unlike the warnings above, this news heeds what the user has
  // switched off.
  expect(await mails(user)).toEqual(told);
});
