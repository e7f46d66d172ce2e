import { testApi } from '../../testing/test-api';

const client = await testApi(['faster-payments', 'fraud-score', 'payments', 'accounting', 'staff-users', 'statistics', 'counters']);
const PATH = '/admin/payments/stripe_connect';

it('lets those who wait longest be decided first, and no fraud be approved', async () => {
  const staff = await client('fp1').signIn('support');
  const read = async () => (await staff.get(`${PATH}/next_day_ach?status=requested&with_meta=account_volume`)).body.list;
  const waiting = await read();
  const since = waiting.map(({ created_at }: { created_at: string }) => created_at);
  expect(since).toEqual([...since].sort());
  expect(waiting).toHaveLength(7);
  const fraud = waiting.find(({ user }: { user: { fraud_status: number } }) => user.fraud_status === 20);
  expect(fraud.meta.rules.enable).toEqual({ allowed: false, code: 'n_d_p::errors.policy.user_not_fraud_safe' });
  const answers = [];
  for (const { id } of [fraud.user, waiting[0].user, waiting[0].user]) {
    answers.push((await staff.put(`${PATH}/users/${id}/next_day_ach`, { status: 'pending' })).status);
  }
  expect(answers).toEqual([422, 200, 422]);
  expect(await read()).toHaveLength(6);
  expect((await staff.get('/counters?selected=ndp_requests')).body).toEqual({ ndp_requests: 6 });
});

it('is closed to all who have nothing to do with users’ money', async () => {
  for (const name of ['marketing', 'landlord']) {
    expect((await (await client().signIn(name)).get(`${PATH}/next_day_ach`)).status).toBe(403);
  }
});
