/*
 * Runs the affiliate program through the HTTP API: withdrawing, sign-up by link, rewards for
 * online payments and their return, and who is refused. The balances expected for the pro start
 * from the seeded 130.10, so the tests sign in under different hosts and must not see each other's
 * bookings. `tenants` adds two referrals of the pro that have not qualified yet, which the payment
 * tests use to earn the 20 dollar reward.
 */
import { seeds } from '../../core/feature';
import { userChannel } from '../../core/realtime';
import { MINUTES_PER_DAY } from '../../core/time';
import { follow } from '../../testing/listen';
import { testApi } from '../../testing/test-api';
import { referrals } from './affiliates';

/** Both have come by the pro's link, and have paid nothing online since. */
const tenants = seeds(referrals, () =>
  [
    { id: 5000, email: 'tenant@demo.test', user_id: 4 },
    { id: 5001, email: 'roommate@demo.test', user_id: 13 },
  ].map((each) => ({ ...each, affiliate_id: 6, invited_at: null, signed_at: '2026-01-01', subscribed_at: null })),
);
/**
 * The referral ids 5000 and 5001 lie above the seeded ones, which end at 1104. The list names more
 * than affiliates because the tests also pay, refund, dispute and act as staff.
 */
const client = await testApi(
  [
    ...['affiliates', 'disputes', 'payments', 'statistics', 'staff-users', 'feed', 'contacts', 'timeline'],
    ...['payment-provider', 'merchant-accounts', 'accounting', 'leases', 'properties', 'files', 'maintenance', 'realtime'],
  ],
  [tenants],
);

it('pays out what was earned, once, within its limits', async () => {
  const host = 'api.a1.keystead.localhost';
  const pro = await client(host).signIn('pro');
  const balance = async () => (await pro.get('/auth/user')).body.user.affiliate.balance;
  expect(await balance()).toBe(130.1);
  // 100.01 is less than the balance, so it is the upper limit that refuses it.
  expect((await pro.post('/affiliates/payouts', { amount: 100.01 })).body.errors).toHaveProperty('amount');
  const statuses = [(await pro.post('/affiliates/payouts', { amount: 49.99 })).status];
  // 49.99 is under the minimum, and 100 is accepted and leaves 30.10. The 30 would be covered by
  // that, but falls below the minimum again.
  for (const amount of [100, 30]) statuses.push((await pro.post('/affiliates/payouts', { amount })).status);
  expect([...statuses, await balance()]).toEqual([422, 200, 422, 30.1]);

  const staff = await client(host).signIn('support');
  const { list } = (await staff.get('/admin/affiliates/6/payouts')).body;
  const decline = `/admin/affiliates/6/payouts/${list[0].id}/decline`;
  // A declined payout no longer counts as taken, which brings the 100 back: 30.10 becomes 130.10.
  // Declining it a second time must fail.
  expect([(await staff.put(decline, {})).status, (await staff.put(decline, {})).status]).toEqual([200, 422]);
  expect(await balance()).toBe(130.1);
  // 500 is more than the 130.10 there is.
  expect((await staff.post('/admin/affiliates/6/payments', { amount: 500, details: 'x' })).body.errors).toHaveProperty('amount');
});

it('takes whoever signs up by a link for a referral of its owner', async () => {
  const host = 'api.a2.keystead.localhost';
  const pro = await client(host).signIn('pro');
  // Compared with the count before, so the test does not depend on how many are seeded.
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
  // `demo6` is the seeded token of user 6, the pro. No invitation is waiting for this address, so
  // the sign-up adds a new referral instead of completing one.
  await client(host).post('/auth/signup', form);
  expect((await pro.get('/affiliates/referrals/statistic')).body.signed).toBe(signed + 1);
});

it('books a reward for the first online payment of a referral, and tells the open page of whoever has brought them', async () => {
  const host = 'api.a4.keystead.localhost';
  const [pro, tenant] = [await client(host).signIn('pro'), await client(host).signIn('tenant')];
  // Listening has to start before the payments, or the message about the reward would be missed.
  const { arrived } = await follow(pro, userChannel(6));
  // Two payments, one reward: the first sets `subscribed_at`, and the second finds no referral of
  // this tenant without it. The balance goes from 130.10 to 150.10 and no further.
  for (const transaction_id of [9800, 9801]) {
    const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id, amount: 99_999 }] })).body;
    const take = (step: string, body = {}) => tenant.post(`/payments/stripe_connect/checkout/${token}/${step}`, body);
    await take('authorize', { source_id: 1, funding: 'credit' });
    expect((await take('capture')).body.status).toBe('succeeded');
  }
  expect((await pro.get('/auth/user')).body.user.affiliate.balance).toBe(150.1);
  // Messages that carry no affiliate balance are dropped, so one number left means that the
  // balance was told once.
  const balances = arrived.flatMap(({ data }) => JSON.parse(data).affiliate?.balance ?? []);
  expect(balances).toEqual([150.1]);
});

// The three figures are the balance after the payment, after the first return and after the
// second. The reward makes 150.10 of 130.10 and stays while one payment is left. Where 100 and 50
// were asked for, 0.10 remains: less than a reward, so it cannot be taken back yet.
it.each([
  ['at once', [], [150.1, 150.1, 130.1]],
  ['also if it was asked for meanwhile, and is not paid out', [100, 50], [0.1, 0.1, 0.1]],
  ['also if the rest was disputed', [], [150.1, 150.1, 130.1], true],
])('takes the reward back once all that its referral has paid online went back: %s', async (_when, asked, expected, isDisputed = false) => {
  // Gives each case a host name of its own, such as `a6-2-false`, as all three pay the same
  // invoice.
  const store = `a6-${asked.length}-${isDisputed}`;
  const roommate = await client(store).signIn('roommate');
  const payments = [{ transaction_id: 9741, amount: 400 }];
  const [{ token }] = (await roommate.post('/transactions/checkout/batch', { payments })).body;
  await roommate.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: 7 });
  await roommate.post(`/payments/stripe_connect/checkout/${token}/capture`);
  // From a bank it takes some days.
  await roommate.post('/dev/clock', { minutes: 8 * MINUTES_PER_DAY });

  const [pro, pm] = [await client(store).signIn('pro'), await client(store).signIn('pm')];
  const balance = async () => (await pro.get('/auth/user')).body.user.affiliate.balance;
  for (const amount of asked) expect((await pro.post('/affiliates/payouts', { amount })).status).toBe(200);
  // Read after the withdrawals, so in the second case the list starts with 0.10 and not with
  // 150.10.
  const balances = [await balance()];
  // The second one was on its way before.
  for (const [invoice, amount] of [
    [9741, 400],
    [9954, 24],
  ]) {
    // The row gives both handles: its id for a refund, its online token for a dispute.
    const [{ id, attributes }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${invoice}`)).body.data;
    // `balances` holds one figure in the first round and two in the second. In the disputed case
    // the 400 is therefore refunded and the 24 disputed.
    if (isDisputed && balances.length > 1) await pm.post(`/dev/payments/disputes/${attributes.online.token}`);
    else await pm.post(`/common/transactions/payments/${id}/refund`, { amount });
    balances.push(await balance());
  }
  expect(balances).toEqual(expected);

  const staff = await client(store).signIn('support');
  const payouts = '/admin/affiliates/6/payouts';
  const { list } = (await staff.get(payouts)).body;
  // Declining what was asked for lifts the balance above a reward, and now it can be taken back:
  // 0.10 + 150 - 20 = 130.10. In the other two cases nothing was asked for, and the loop does not
  // run.
  for (const { id } of list.slice(0, asked.length)) expect((await staff.put(`${payouts}/${id}/decline`, {})).status).toBe(200);
  expect(await balance()).toBe(130.1);
});

it('pays nobody who has not said where to', async () => {
  const handyman = await client('a5').signIn('handyman');
  await handyman.post('/affiliates/activate', { agree_with_terms: true });
  // The message is matched too, because the limits also answer 422 under `amount`. Only the text
  // shows that the missing payment account was the reason, which is checked before the balance.
  const { body, status } = await handyman.post('/affiliates/payouts', { amount: 50 });
  expect([status, body.errors.amount]).toEqual([422, [expect.stringMatching(/^Set up online payments/)]]);
});

it('invites an address once', async () => {
  const pro = await client('a3').signIn('pro');
  const statuses = [];
  // Two requests, not one with both: within a single request the same address in capitals would be
  // merged and accepted.
  for (const each of ['new@mail.example', 'NEW@mail.example'])
    statuses.push((await pro.post('/affiliates/referrals', { emails: [each] })).status);
  expect(statuses).toEqual([200, 422]);
});

it('is closed to those who may not take part, or no longer', async () => {
  expect((await (await client().signIn('tenant')).post('/affiliates/activate', { agree_with_terms: true })).status).toBe(403);
  const pm = await client().signIn('pm');
  // The pm is seeded as terminated. Each refusal names the field that its handler hands to
  // `affiliateIn`, which the keys below check.
  const refused = await Promise.all([
    pm.post('/affiliates/referrals', { emails: ['somebody@mail.example'] }),
    pm.post('/affiliates/payouts', { amount: 50 }),
  ]);
  expect(refused.map(({ body, status }) => [status, Object.keys(body.errors)])).toEqual([
    [422, ['emails']],
    [422, ['amount']],
  ]);
});
