import { testApi } from '../../testing/test-api';

const client = await testApi(['affiliates', 'payments', 'statistics', 'staff-users', 'feed', 'contacts']);

it('pays out what was earned, once, within its limits', async () => {
  const host = 'api.a1.keystead.localhost';
  const pro = await client(host).signIn('pro');
  const balance = async () => (await pro.get('/auth/user')).body.user.affiliate.balance;
  expect(await balance()).toBe(130.1);
  expect((await pro.post('/affiliates/payouts', { amount: 100.01 })).body.errors).toHaveProperty('amount');
  const statuses = [(await pro.post('/affiliates/payouts', { amount: 49.99 })).status];
  for (const amount of [100, 30]) statuses.push((await pro.post('/affiliates/payouts', { amount })).status);
  expect([...statuses, await balance()]).toEqual([422, 200, 422, 30.1]);

  const staff = await client(host).signIn('support');
  const { list } = (await staff.get('/admin/affiliates/6/payouts')).body;
  const decline = `/admin/affiliates/6/payouts/${list[0].id}/decline`;
  expect([(await staff.put(decline, {})).status, (await staff.put(decline, {})).status]).toEqual([200, 422]);
  expect(await balance()).toBe(130.1);
  expect((await staff.post('/admin/affiliates/6/payments', { amount: 500, details: 'x' })).body.errors).toHaveProperty('amount');
});

it('takes whoever signs up by a link for a referral of its owner', async () => {
  const host = 'api.a2.keystead.localhost';
  const pro = await client(host).signIn('pro');
  const { signed } = (await pro.get('/affiliates/referrals/statistic')).body;
  const form = {
    firstName: 'Nora',
    lastName: 'Lind',
    email: 'nora@mail.example',
    role: 'professional',
    phone: '+12125550177',
    password: 'Maple-Court-7',
    password_confirmation: 'Maple-Court-7',
    agree_with_terms: true,
    affiliate_token: 'demo6',
  };
  await client(host).post('/auth/signup', form);
  expect((await pro.get('/affiliates/referrals/statistic')).body.signed).toBe(signed + 1);
});

it('invites an address once', async () => {
  const pro = await client('api.a3.keystead.localhost').signIn('pro');
  const statuses = [];
  for (const each of ['new@mail.example', 'NEW@mail.example'])
    statuses.push((await pro.post('/affiliates/referrals', { emails: [each] })).status);
  expect(statuses).toEqual([200, 422]);
});

it('is closed to those who may not take part, or no longer', async () => {
  expect((await (await client().signIn('tenant')).post('/affiliates/activate', { agree_with_terms: true })).status).toBe(403);
  const pm = await client().signIn('pm');
  const refused = await Promise.all([
    pm.post('/affiliates/referrals', { emails: ['somebody@mail.example'] }),
    pm.post('/affiliates/payouts', { amount: 50 }),
  ]);
  expect(refused.map(({ body, status }) => [status, Object.keys(body.errors)])).toEqual([
    [422, ['emails']],
    [422, ['amount']],
  ]);
});
