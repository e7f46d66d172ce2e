import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import { routes } from '../../core/feature';
import { choice, number, optional, text } from '../../core/fields';
import { testApi } from '../../testing/test-api';
import { DISPUTE_FEE } from './disputes';
import { payoutOf, payouts } from '../merchant-accounts/payout-rows';

const client = await testApi(
  [
    ...['disputes', 'fees', 'payments', 'payment-provider', 'accounting', 'staff-users', 'timeline'],
    ...['contacts', 'files', 'leases', 'merchant-accounts', 'properties'],
  ],
  [
    routes((api) =>
      api.patch('/payout-of/:id', (call) => {
        const changes = call.body({
          status: choice(Object.values(PaymentPayoutStatus)),
          fee: number(0, 100),
          gateway_account_id: optional(text(100)),
        });
        call.store.change(payouts, payoutOf(call.id, call.store)!.id, changes);
      }),
    ),
  ],
);

it('charges a landlord once for what is missing, from what can be charged', async () => {
  const staff = await client('d1').signIn('support');
  const { data } = (await staff.get('/payments/disputes?take=50&include=user')).body;
  const sourcesOf = async (user: string) =>
    (await staff.get(`/admin/payments/stripe_connect/users/${user}/sources`)).body.list.filter(
      ({ addons }: { addons: { details: { status: string } }[] }) => addons[0]!.details.status === 'succeeded',
    );
  let charged: { path: string; source_id: number } | undefined;
  for (const { attributes, id, relationships } of data) {
    const [source] = attributes.missing ? await sourcesOf(relationships.user.data.id) : [];
    if (source) charged = { path: `/payments/stripe_connect/disputes/${id}/charge`, source_id: source.id };
  }
  const { path, source_id } = charged!;
  const statuses = [];
  for (const each of [1e6, source_id, source_id]) statuses.push((await staff.post(path, { source_id: each })).status);
  expect(statuses).toEqual([422, 200, 422]);
});

it('takes no money a second time for a payout of a dispute that the landlord was charged for', async () => {
  const staff = await client('d4').signIn('support');
  const { data } = (await staff.get('/payments/disputes?take=50&include=user')).body;
  const failed = data.find(
    ({ attributes, relationships }: (typeof data)[number]) =>
      attributes.missing && attributes.payouts[0].reversals[0]?.status === 'failed' && relationships.user.data.id === '2',
  );
  const { list } = (await staff.get('/admin/payments/stripe_connect/users/2/sources')).body;
  const sent = { source_id: list[0].id };
  const paths = [`disputes/${failed.id}/charge`, `payout_reversals/${failed.attributes.payouts[0].reversals[0].id}/retry`];
  const statuses = [];
  for (const path of paths) statuses.push((await staff.post(`/payments/stripe_connect/${path}`, sent)).status);
  expect(statuses).toEqual([200, 422]);
  const told = (await staff.get(`/timeline?entity_type=10&entity_id=${failed.id}`)).body.list;
  expect(told.map(({ action }: { action: string }) => action)).toEqual(['charged']);
  const mails: { to: string; subject: string }[] = (await staff.get('/dev/mail')).body;
  const amount = failed.attributes.missing.toFixed(2);
  expect(mails.map(({ to, subject }) => `${to}: ${subject}`)).toEqual([
    `pm@demo.test: We have charged $${amount} to your ${list[0].type === 'card' ? 'card' : 'bank account'} •••• ${list[0].last4}`,
  ]);
});

it('keeps a refused charge, and tells staff whose card it was', async () => {
  const [staff, pm] = [await client('d7').signIn('support'), await client('d7').signIn('pm')];
  const card = { key: 'pk_local_keystead', name: '', last4: '0341', exp_month: 12, exp_year: 2090 };
  const { id: payment_method } = (await pm.post('/dev/payments/methods', card)).body;
  const { id: addon_id } = (await pm.post('/payments/stripe_connect/setup_intents', { payment_method })).body;
  const details = { owner: { first_name: 'Marcus', last_name: 'Reed' } };
  const saved = { type: 'card', is_default: false, addons: [{ addon_id, addon_type: 'setup_intent' }], details };
  const { id: source_id } = (await pm.post('/payments/stripe_connect/sources', saved)).body;

  const missing = async () =>
    (await staff.get('/payments/disputes?take=50&include=user')).body.data.find(
      ({ attributes, relationships }: { attributes: { missing: number }; relationships: { user: { data: { id: string } } } }) =>
        attributes.missing && relationships.user.data.id === '2',
    );
  const message = "The landlord's card was declined. No money was taken.";
  const refused = await staff.post(`/payments/stripe_connect/disputes/${(await missing()).id}/charge`, { source_id });
  expect([refused.status, refused.body.message]).toEqual([422, message]);
  expect((await missing()).attributes.charges.at(-1)).toMatchObject({ status: 'failed', token: null, status_info: message });
});

/** A rent of 100.00, by card. */
async function payRent(store: string, ...others: number[]) {
  const [tenant, pm, staff] = [
    await client(store).signIn('tenant'),
    await client(store).signIn('pm'),
    await client(store).signIn('support'),
  ];
  const [RENT, CARD] = [9800, 1];
  const payments = [RENT, ...others].map((transaction_id) => ({ transaction_id, amount: 99_999 }));
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments })).body;
  await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: CARD });
  const { id } = (await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`)).body;
  const [paid] = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}&sort=id`)).body.data;
  return {
    voided: () => pm.post(`/landlord/transactions/${RENT}/void`, {}),
    restored: () => pm.delete(`/landlord/transactions/${RENT}/void`),
    losses: async () => (await pm.get(`/transactions?filter[account_id]=45&filter[search]=for+invoice+%23${RENT}`)).body.data,
    refund: (amount: number) => pm.post(`/common/transactions/payments/${paid.id}/refund`, { amount }),
    state: async () => (await pm.get(`/transactions/payments/${paid.id}`)).body.data.attributes.status,
    receipt: async () => (await pm.get(`/payments/${paid.id}/print`)).body,
    changePayout: (changes: object) => pm.patch(`/payout-of/${paid.id}`, changes),
    dispute: async () => {
      await pm.post(`/dev/payments/disputes/${id}`);
      return (await staff.get('/payments/disputes?sort=-created_at')).body.data[0].attributes;
    },
  };
}

it('is about what is left of a payment, which then can neither be refunded nor returned, nor its invoice be voided', async () => {
  const { dispute, receipt, refund, state, voided } = await payRent('d8');
  expect((await refund(30)).status).toBe(200);
  expect(await dispute()).toMatchObject({ amount: 70, is_partial: true, payouts: [{ amount: 70 }] });
  for (const { body, status } of [await refund(70), await voided()])
    expect([status, body.code]).toEqual([422, 'transactions::is_disputed']);
  expect([await state(), await receipt()]).toEqual(['disputed', expect.stringContaining('<h1>Disputed payment</h1>')]);
});

it('is not about what was refunded before of all that was paid together', async () => {
  const LATE_FEE = 9801;
  const { dispute, refund, state } = await payRent('d19', LATE_FEE);
  await refund(100);
  expect(await dispute()).toMatchObject({ amount: 25 });
  const pm = await client('d19').signIn('pm');
  const [fee] = (await pm.get(`/transactions/payments?filter[transaction_id]=${LATE_FEE}`)).body.data;
  expect([await state(), fee.attributes.status]).toEqual(['refunded', 'disputed']);
});

it('is no loss where the invoice was void before, which then stays so', async () => {
  const { dispute, losses, restored, voided } = await payRent('d17');
  expect((await voided()).status).toBe(200);
  await dispute();
  expect(await losses()).toMatchObject([{ attributes: { amount: 100, status: TransactionStatus.Void } }]);
  expect((await restored()).body.code).toBe('transactions::is_disputed');
});

it('holds no deposit any more that is disputed, which was no income either', async () => {
  const [pm, bank] = [await client('d9').signIn('pm'), client('d9')];
  const [DEPOSIT, DEPOSIT_PAYMENT, TENANT, OTHER_EXPENSE] = [41_000, 98_000, 211, 45];
  const held = async () =>
    (await pm.get(`/transactions/payments/liability?filter[client_id]=${TENANT}`)).body.data.map(({ id }: { id: string }) => Number(id));
  const expenses = async () => (await pm.get(`/transactions?filter[account_id]=${OTHER_EXPENSE}`)).body.data.length;
  expect(await held()).toContain(DEPOSIT_PAYMENT);
  const booked = await expenses();
  const payment = async () => (await pm.get(`/transactions/payments?filter[transaction_id]=${DEPOSIT}`)).body.data[0].attributes;
  expect((await bank.post(`/dev/payments/disputes/${(await payment()).online.token}`)).status).toBe(200);
  expect(await held()).not.toContain(DEPOSIT_PAYMENT);
  expect(await expenses()).toBe(booked);
  expect((await payment()).payout_history).toMatchObject({ status: 'in_transit', amount: -800 });
});

it('takes back nothing of a deposit that was returned online, and books what had become income', async () => {
  const [pm, staff] = [await client('d11').signIn('pm'), await client('d11').signIn('support')];
  const [DEPOSIT, DEPOSIT_PAYMENT, TENANT, OTHER_EXPENSE, date] = [41_000, 98_000, 211, 45, '2030-01-01'];
  const [{ attributes: paid }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${DEPOSIT}`)).body.data;
  const of = { client_id: TENANT, date };
  const used = { transaction_id: 9800, account_id: paid.account_to_id, currency: 'USD', amount: 100 };
  expect((await pm.post('/landlord/transactions/account_transfer', { ...of, items: [used] })).status).toBe(200);
  const sources = [{ id: DEPOSIT_PAYMENT, amount: 300, params: { source_id: 201 } }];
  const returned = { ...of, status: 0, item_id: 10101, account_id: paid.account_to_id, amount: 300, sources };
  expect((await pm.post('/landlord/transactions/deposit/return', returned)).status).toBe(200);
  await staff.post(`/dev/payments/disputes/${paid.online.token}`);
  const [dispute] = (await staff.get('/payments/disputes?sort=-created_at')).body.data;
  expect(dispute.attributes).toMatchObject({ amount: 500, missing: 0, payouts: [{ amount: 500 }] });
  const { data } = (await pm.get('/transactions?filter[property_id]=101&sort=-id&take=100')).body;
  const losses = data.flatMap(({ attributes: { account_id, amount, category, details } }: { attributes: Record<string, unknown> }) =>
    details === `Disputed payment for invoice #${DEPOSIT}` ? [[category, account_id, amount]] : [],
  );
  expect(losses).toEqual([
    ['refund', paid.account_to_id, 400],
    ['expense', OTHER_EXPENSE, 100],
  ]);
});

it('is a loss where a deposit had gone back by hand', async () => {
  const pm = await client('d18').signIn('pm');
  const [DEPOSIT, DEPOSIT_PAYMENT] = [41_000, 98_000];
  const [{ attributes: paid }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${DEPOSIT}`)).body.data;
  const of = { client_id: 211, item_id: 10101, account_id: paid.account_to_id, date: '2030-01-01' };
  const returned = { ...of, status: 1, amount: 300, sources: [{ id: DEPOSIT_PAYMENT, amount: 300 }] };
  expect((await pm.post('/landlord/transactions/deposit/return', returned)).status).toBe(200);
  await pm.post(`/dev/payments/disputes/${paid.online.token}`);
  const { data } = (await pm.get(`/transactions?filter[search]=Disputed+payment+for+invoice+%23${DEPOSIT}&sort=id`)).body;
  const booked = data.map(({ attributes }: { attributes: Record<string, unknown> }) => [attributes['category'], attributes['amount']]);
  expect(booked).toEqual([
    ['expense', DISPUTE_FEE],
    ['expense', 300],
    ['refund', 500],
  ]);
});

it.each([
  ['keeps what a bank has sent back', 30, { status: 'failed', fee: 0 }, { missing: 0, payouts: [{ amount: 70, status: 'canceled' }] }],
  [
    'has staff charge what was paid out to a bank that is deleted',
    0,
    { status: 'paid', fee: 0, gateway_account_id: 'acct_without_banks' },
    { missing: 100, payouts: [{ amount: 100, reversals: [{ status: 'failed' }] }] },
  ],
  ['takes back no payout of which refunds have left less than its fee', 98, { status: 'paid', fee: 3 }, { missing: 2, payouts: [] }],
])('%s', async (_what, refunded, payout, expected) => {
  const { changePayout, dispute, refund } = await payRent(`payout${refunded}`);
  expect((await changePayout(payout)).status).toBe(200);
  await refund(refunded);
  expect(await dispute()).toMatchObject(expected);
});

it('books what staff charge for it as an expense of the home', async () => {
  const { changePayout, dispute, refund } = await payRent('d10');
  await changePayout({ status: 'paid', fee: 3 });
  await refund(98);
  expect((await dispute()).missing).toBe(2);
  const [pm, staff] = [await client('d10').signIn('pm'), await client('d10').signIn('support')];
  const { list } = (await staff.get('/admin/payments/stripe_connect/users/2/sources')).body;
  const [{ id }] = (await staff.get('/payments/disputes?sort=-created_at')).body.data;
  await staff.post(`/payments/stripe_connect/disputes/${id}/charge`, { source_id: list[0].id });
  const [{ attributes }] = (await pm.get('/transactions?filter[account_id]=45&sort=-id')).body.data;
  expect(attributes).toMatchObject({ amount: 2, property_id: 101, details: 'Disputed payment for invoice #9800' });
});

it('lets support alone see and change them', async () => {
  expect((await (await client().signIn('marketing')).get('/payments/disputes')).status).toBe(403);
  expect((await (await client().signIn('landlord')).get('/payments/payout_reversals')).status).toBe(403);
  const staff = await client('d2').signIn('support');
  expect((await staff.patch('/payments/disputes/1', { resolution_status: 'resolved' })).body.data.attributes.resolution_status).toBe(
    'resolved',
  );
});

it("finds them by the days of the reader's own calendar", async () => {
  const staff = await client('d7').signIn('support');
  const { id, attributes } = (await staff.get('/payments/disputes?take=1')).body.data[0];
  // Where it was another day than in UTC.
  const time_zone = Number(attributes.created_at.slice(11, 13)) < 10 ? 'Pacific/Pago_Pago' : 'Pacific/Kiritimati';
  await staff.patch('/common/account', { time_zone });
  const day = new Intl.DateTimeFormat('en-CA', { timeZone: time_zone }).format(Date.parse(attributes.created_at));
  const { data } = (await staff.get(`/payments/disputes?filter[date][gte]=${day}&filter[date][lte]=${day}`)).body;
  expect(data.map((found: { id: string }) => found.id)).toContain(id);
});

it('reverses a transfer once the money is back, and only once', async () => {
  const staff = await client('d3').signIn('support');
  const answers = [];
  for (const id of [103, 103, 2])
    answers.push((await staff.post(`/payments/stripe_connect/payout_reversals/${id}/reverse_transfer`, {})).status);
  expect(answers).toEqual([200, 422, 422]);
});

it('takes nothing back of a won dispute after the landlord has got the money again', async () => {
  const staff = await client('api.d6.keystead.localhost').signIn('support');
  const statuses = [];
  for (const path of ['disputes/3/recreate_transfer', 'disputes/3/recreate_transfer', 'payout_reversals/103/reverse_transfer'])
    statuses.push((await staff.post(`/payments/stripe_connect/${path}`, {})).status);
  expect(statuses).toEqual([200, 422, 422]);
});

it('collects the fee of a dispute once', async () => {
  const staff = await client('api.d5.keystead.localhost').signIn('support');
  const { list } = (await staff.get('/admin/fees?group=outstanding&status=unpaid&user_id=2')).body;
  const statuses = [];
  for (const _ of [1, 2]) statuses.push((await staff.post(`/admin/fees/${list[0].id}/retry`)).status);
  const taken = (await staff.get('/dev/payments')).body.filter(({ id }: { id: string }) => !id.includes('seed'));
  expect([statuses, taken.map(({ amount }: { amount: number }) => amount)]).toEqual([[200, 422], [list[0].amount]]);
});

it('is given to whoever looks after disputes, as the picker offers them', async () => {
  const staff = await client('given').signIn('support');
  const { data } = (await staff.get('/payments/disputes?include=user')).body;
  const [{ id, relationships }] = data;
  const customer = relationships.user.data.id;
  const offered = (await staff.get(`/user?take=999&filter[roles][]=sale&filter[may_take_over_from]=${customer}`)).body.data;
  expect(offered.map((user: { id: string }) => Number(user.id)).sort()).toEqual([9101, 9111, 9112]);
  const statuses = [];
  for (const assignee_id of [9100, 9101]) statuses.push((await staff.patch(`/payments/disputes/${id}`, { assignee_id })).status);
  expect(statuses).toEqual([422, 200]);
});
