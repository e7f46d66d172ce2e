import { testApi } from '../../testing/test-api';

const client = await testApi([
  'fraud-score',
  'staff-users',
  'properties',
  'listings',
  'listing-matches',
  'rentals',
  'payment-settings',
  'merchant-accounts',
  'team',
]);

const [PM] = [2];

it('stops a landlord with the whole team, and lets all of them go on', async () => {
  const host = 'api.fs1.keystead.localhost';
  const [support, pm, assistant] = [
    await client(host).signIn('support'),
    await client(host).signIn('pm'),
    await client(host).signIn('assistant'),
  ];
  const areStopped = async () =>
    [(await pm.get('/auth/user/options')).body, (await assistant.get('/auth/user/options')).body].map((body) => !!body.suspended_account);
  expect((await support.put(`/admin/users/${PM}/suspend`, { suspend: true })).status).toBe(200);
  expect(await areStopped()).toEqual([true, true]);
  expect((await support.put(`/admin/users/${PM}/suspend`, { suspend: true })).status).toBe(422);
  await support.put(`/admin/users/${PM}/suspend`, { suspend: false });
  expect(await areStopped()).toEqual([false, false]);
});

it('lets the super role alone judge, after which faster payments are refused', async () => {
  const host = 'api.fs2.keystead.localhost';
  const [support, staff] = [await client(host).signIn('support'), await client(host).signIn('staff')];
  const decision = { user_id: PM, decision: 20, description: 'Homes that do not exist' };
  expect((await support.post('/admin/fraud/score', decision)).status).toBe(403);
  expect((await staff.post('/admin/fraud/score', decision)).body).toMatchObject({ status: 20 });
  expect((await support.get(`/admin/fraud/score?user_id=${PM}`)).body.latest_decisions).toHaveLength(1);
  expect((await support.put(`/admin/payments/stripe_connect/users/${PM}/next_day_ach`, { status: 'pending' })).status).toBe(422);
});
