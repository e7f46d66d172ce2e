/*
 * Follows what staff can do about a suspect account: stop it, judge it, look into its sign-ins,
 * lock its payer settings and lift its limits. Each test signs in on its own host, and most of
 * them compare what different roles may do or how an answer changes once staff have acted. Within
 * a test the steps build on each other, so their order matters.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi([
  'fraud-score',
  'staff-users',
  'staff-verification',
  'accounting',
  'applications',
  'payments',
  'verification',
  'properties',
  'listings',
  'listing-matches',
  'rentals',
  'payment-settings',
  'merchant-accounts',
  'team',
]);

const [PM, ASSISTANT] = [2, 11];

it('stops a landlord with the whole team, and lets all of them go on', async () => {
  const host = 'api.fs1.keystead.localhost';
  const [support, pm, assistant] = [
    await client(host).signIn('support'),
    await client(host).signIn('pm'),
    await client(host).signIn('assistant'),
  ];
  // Reads the state as the two accounts see it themselves, turning whatever `suspended_account`
  // holds into true or false.
  const areStopped = async () =>
    [(await pm.get('/auth/user/options')).body, (await assistant.get('/auth/user/options')).body].map((body) => !!body.suspended_account);
  expect((await support.put(`/admin/users/${PM}/suspend`, { suspend: true })).status).toBe(200);
  expect(await areStopped()).toEqual([true, true]);
  // Stopping someone already stopped is refused. So is letting the assistant alone go on, as that
  // stop comes from the landlord and ends with his.
  expect((await support.put(`/admin/users/${PM}/suspend`, { suspend: true })).status).toBe(422);
  expect((await support.put(`/admin/users/${ASSISTANT}/suspend`, { suspend: false })).status).toBe(422);
  const renter = await client(host).signIn('renter');
  // Tried twice with the same listing: 404 while the landlord is stopped, 200 once he may go on.
  const apply = async () => (await renter.post('/applications/apply', { listing_id: 10 })).status;
  expect(await apply()).toBe(404);
  await support.put(`/admin/users/${PM}/suspend`, { suspend: false });
  expect(await areStopped()).toEqual([false, false]);
  expect(await apply()).toBe(200);
});

it('lets the super role alone judge, after which faster payments are refused', async () => {
  const host = 'api.fs2.keystead.localhost';
  const [support, staff] = [await client(host).signIn('support'), await client(host).signIn('staff')];
  const decision = { user_id: PM, decision: 20, description: 'Homes that do not exist' };
  expect((await support.post('/admin/fraud/score', decision)).status).toBe(403);
  expect((await staff.post('/admin/fraud/score', decision)).body).toMatchObject({ status: 20 });
  // Exactly one entry shows that the refused attempt by support left nothing behind, and also that
  // support may read what it may not decide.
  expect((await support.get(`/admin/fraud/score?user_id=${PM}`)).body.latest_decisions).toHaveLength(1);
  expect((await support.put(`/admin/payments/stripe_connect/users/${PM}/next_day_ach`, { status: 'pending' })).status).toBe(422);
});

const [SHARING, FRAUD] = [9801, 9823];
const activity = `/admin/fraud/radar/auth_activity/${SHARING}`;

it('finds who shares a browser, and makes a report of it within a minute', async () => {
  const support = await client('fs3').signIn('support');
  const told = async () => (await support.get(activity)).body;
  // The sharing is visible at once, before a report has been asked for.
  expect((await told()).suspicious_users.map(({ user }: { user: { id: number } }) => user.id)).toContain(FRAUD);
  expect((await support.post(`/admin/fraud/radar/suspicious_report/${SHARING}`, {})).body.suspicious_report.status).toBe('processing');
  // The report is made by the server's clock, so moving that on by two minutes finishes it without
  // waiting.
  await support.post('/dev/clock', { minutes: 2 });
  const { data, status } = (await told()).suspicious_report;
  expect(status).toBe('generated');
  expect(data.find(({ user }: { user: { id: number } }) => user.id === FRAUD).matched_by).toContain('browser');
});

it('takes nobody for suspicious who signs in on this machine', async () => {
  const host = 'api.fs4.keystead.localhost';
  const support = await client(host).signIn('support');
  for (const name of ['merchant', 'totp', 'tenant']) await client(host).signIn(name);
  await client(host).signIn('merchant');
  const { body } = await support.get('/admin/fraud/radar/auth_activity/4');
  // Without this check the empty list below would prove nothing, as an account with no sign-ins
  // has nobody to share them with.
  expect(body.auth_log.length).toBeGreaterThan(0);
  expect(body.suspicious_users).toEqual([]);
});

it('locks the payer settings of one landlord, whatever the organization allows', async () => {
  const host = 'api.fs5.keystead.localhost';
  const [support, pm] = [await client(host).signIn('support'), await client(host).signIn('pm')];
  const change = async () => (await pm.patch('/payments/stripe_connect/settings', { charge_responsible: 'receiver' })).status;
  const lock = (forbidden_edit_settings: boolean) =>
    support.patch('/admin/payer_settings', { data: { type: 'payer_settings', attributes: { user_id: PM, forbidden_edit_settings } } });
  // Shows that the change is allowed to begin with, so the 422 that follows can only come from the
  // lock.
  expect(await change()).toBe(200);
  await lock(true);
  expect(await change()).toBe(422);
  await lock(false);
  expect(await change()).toBe(200);
});

it('lets the super role alone lift limits', async () => {
  const host = 'api.fs6.keystead.localhost';
  // The request is the same for each role, so the role alone explains the different answers.
  const reset = async (name: string) =>
    (await (await client(host).signIn(name)).put('/admin/fraud/throttling', { key: 'document', user_id: SHARING })).status;
  expect([await reset('support'), await reset('marketing'), await reset('staff')]).toEqual([403, 403, 200]);
});
