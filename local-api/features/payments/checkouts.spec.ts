import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { TransactionEvent } from '@app/features/accounting/transaction/api/transaction-event';
import { DataFolder } from '../../core/data';
import { MINUTES_PER_DAY } from '../../core/time';
import { hear } from '../../testing/listen';
import { sampleProduct } from '../../testing/sample-product';
import { testApi } from '../../testing/test-api';

const data = new DataFolder();
const features = [
  'payments',
  'payment-provider',
  'merchant-accounts',
  'accounting',
  'leases',
  'properties',
  'contacts',
  'files',
  'maintenance',
];
const client = await testApi(features, [sampleProduct], data);
const key = 'pk_local_keystead';
const [RENT, LATE_FEE, , WATER, PARKING, , REPAIRS] = [9800, 9801, 9802, 9803, 9804, 9805, 9806] as const;
/** Ethan's. */
const [CARD, BANK, BOUNCING, UNVERIFIED] = [1, 4, 5, 6] as const;

/** On a store of its own. */
let stores = 0;
async function open(name = 'tenant', store = `t${++stores}`) {
  const browser = await client(store).signIn(name);
  const begin = async (...ids: number[]) => {
    const payments = ids.map((transaction_id) => ({ transaction_id, amount: 99_999 }));
    return browser.post('/transactions/checkout/batch', { payments });
  };
  const take = (token: string, step: string, body = {}) => browser.post(`/payments/stripe_connect/checkout/${token}/${step}`, body);
  const statusOf = async (id: number) => {
    const { status, balance } = (await browser.get(`/transactions/${id}`)).body.data.attributes;
    return [status, balance];
  };
  const taken = async () =>
    (await browser.get('/dev/payments')).body
      .filter(({ id }: { id: string }) => !id.includes('seed'))
      .map(({ status, taken, given_back }: Record<string, unknown>) => [status, taken, given_back]);
  return { browser, begin, take, statusOf, taken, store };
}

it('asks for the invoice and the fee of the card, and takes it once however often it is asked', async () => {
  const { begin, take, statusOf, taken } = await open();
  const [checkout] = (await begin(RENT)).body;
  expect(checkout.amount).toBe(100);
  expect(checkout.meta.calculated_fee.stripe_connect).toEqual({
    sender_card_fee: 3.3,
    sender_debit_card_fee: 2.24,
    sender_bank_account_fee: 0,
  });
  const first = await take(checkout.token, 'authorize', { source_id: CARD, funding: 'credit' });
  const again = await take(checkout.token, 'authorize', { source_id: CARD, funding: 'credit' });
  expect(again.body).toEqual(first.body);
  expect(await statusOf(RENT)).toEqual([0, 100]);
  for (const _ of [1, 2]) expect((await take(checkout.token, 'capture')).body.status).toBe('succeeded');
  expect((await take(checkout.token, 'cancel')).body.status).toBe('succeeded');
  expect([await statusOf(RENT), await taken()]).toEqual([[1, 0], [['succeeded', 103.3, 0]]]);
});

it('tells both sides of an invoice that it was paid, and nobody who may not see their books', async () => {
  const { begin, take, store } = await open();
  const [{ token }] = (await begin(RENT)).body;
  await take(token, 'authorize', { source_id: CARD });
  const names = ['tenant', 'pm', 'assistant', 'landlord'];
  const heard = await Promise.all(names.map(async (name) => hear(data.get(store), (await open(name, store)).browser)));
  await take(token, 'capture');
  expect(heard.map((events) => events.map(({ event }) => event))).toEqual([[TransactionEvent.Changed], [TransactionEvent.Changed], [], []]);
});

it('refuses who comes second, and lets go of the money', async () => {
  const { begin, take, taken, browser } = await open();
  const [[one], [other]] = [(await begin(LATE_FEE)).body, (await begin(LATE_FEE)).body];
  await take(one.token, 'authorize', { source_id: CARD });
  expect((await take(one.token, 'capture')).status).toBe(200);
  const late = await take(other.token, 'authorize', { source_id: CARD });
  expect([late.status, late.body.message]).toEqual([
    422,
    expect.stringMatching(/^"[A-Z].+", due on .+, is paid already. No money was taken.$/),
  ]);
  expect((await taken()).length).toBe(1);
  expect((await begin(LATE_FEE)).status).toBe(422);
  expect((await browser.get(`/transactions/checkout/${one.token}`)).body.status).toBe(4);
});

it('releases what was set aside when the invoice was paid in cash meanwhile', async () => {
  const { begin, take, taken, store } = await open();
  const [checkout] = (await begin(LATE_FEE)).body;
  await take(checkout.token, 'authorize', { source_id: CARD });
  const { browser: pm } = await open('pm', store);
  const date = '2026-01-05';
  await pm.post('/landlord/transactions/payments', { payments: [{ transaction_id: LATE_FEE, date, amount: 25, method: 2 }] });
  expect((await take(checkout.token, 'capture')).status).toBe(422);
  expect(await taken()).toEqual([['canceled', 0, 0]]);
});

it('releases after an hour what nobody has taken, and at once when the same payer begins anew', async () => {
  const { begin, take, taken, browser } = await open();
  const [[one], [other]] = [(await begin(LATE_FEE)).body, (await begin(RENT)).body];
  await take(one.token, 'authorize', { source_id: CARD });
  await take(other.token, 'authorize', { source_id: CARD });
  expect((await taken()).map(([status]: string[]) => status)).toEqual(['requires_capture', 'canceled']);
  await browser.post('/dev/clock', { minutes: 61 });
  expect((await taken()).map(([status]: string[]) => status)).toEqual(['canceled', 'canceled']);
  expect((await (await browser.signIn('tenant')).post(`/payments/stripe_connect/checkout/${other.token}/capture`)).status).toBe(422);
});

it.each([
  ['a landlord who has closed the account', { email: 'pm@demo.test', is_deleted: true }],
  ['a suspended landlord', { email: 'pm@demo.test', is_suspended: true }],
])('takes nothing for %s, not even when the payment was begun before', async (_whom, change) => {
  const { begin, take, browser } = await open();
  const [checkout] = (await begin(RENT)).body;
  await take(checkout.token, 'authorize', { source_id: CARD });
  await browser.patch('/dev/accounts', change);
  expect([(await begin(LATE_FEE)).status, (await take(checkout.token, 'capture')).status]).toEqual([422, 422]);
});

it.each([
  ['on_time', BANK, [1, 0]],
  ['twice', BANK, [1, 0]],
  ['never', BANK, [1, 0]],
  ['late', BOUNCING, [0, 100]],
])('a bank payment with events %s from account %s ends as %j', async (events, source_id, end) => {
  const { begin, take, statusOf, browser } = await open();
  await browser.post('/dev/payments', { events });
  const [checkout] = (await begin(RENT)).body;
  await take(checkout.token, 'authorize', { source_id });
  expect((await take(checkout.token, 'capture')).body.status).toBe('processing');
  expect(await statusOf(RENT)).toEqual([3, 0]);
  await browser.post('/dev/clock', { minutes: 10 * MINUTES_PER_DAY });
  await browser.signIn('tenant');
  expect(await statusOf(RENT)).toEqual(end);
});

it('keeps a renewal from asking for the month whose rent is on its way from a bank', async () => {
  const { browser, begin, take, store } = await open();
  const { browser: pm } = await open('pm', store);
  const lease = 10_101;
  const [rent] = (await browser.get(`/transactions?filter[recurring_id]=${lease}&sort=-date`)).body.data;
  const [{ token }] = (await begin(Number(rent.id))).body;
  await take(token, 'authorize', { source_id: BANK });
  await take(token, 'capture');
  const { date: invoice_date } = rent.attributes;
  expect((await pm.put(`/landlord/leases/${lease}/end`, { date: addDays(invoice_date, -1) })).status).toBe(200);
  const lease_transactions = { rent: { is_zero: false, amount: 3200, period: 5, invoice_date }, deposits: [], additional: [] };
  const { body } = await pm.put(`/landlord/leases/${lease}/renew`, { lease_transactions });
  expect(body.errors).toHaveProperty(['lease_transactions.rent.invoice_date']);
});

it('stops a bank payment until the next morning, once', async () => {
  const { begin, take, statusOf, browser } = await open();
  const [checkout] = (await begin(RENT)).body;
  const { id } = (await take(checkout.token, 'authorize', { source_id: BANK })).body;
  await take(checkout.token, 'capture');
  for (const _ of [1, 2]) expect((await browser.delete(`/common/transactions/payments/online/${id}`)).status).toBe(200);
  expect(await statusOf(RENT)).toEqual([0, 100]);
});

it.each([
  ['a part where none is allowed', [{ transaction_id: RENT, amount: 40 }], 422],
  ['a part that is allowed', [{ transaction_id: REPAIRS, amount: 40 }], 200],
  ['more than is left', [{ transaction_id: REPAIRS, amount: 1200.01 }], 422],
  ['too little', [{ transaction_id: REPAIRS, amount: 0.5 }], 422],
  ['an invoice of another checkout', [{ transaction_id: WATER, amount: 0.3 }], 404],
])('answers %s: %j → %s', async (_what, payments, status) => {
  const { begin, browser } = await open();
  const [checkout] = (await begin(payments[0]!.transaction_id === RENT ? RENT : REPAIRS)).body;
  expect((await browser.put(`/transactions/checkout/${checkout.token}`, { payments })).status).toBe(status);
});

it('says no to what can not be paid, or not so', async () => {
  const { begin, take, browser, store } = await open();
  expect((await begin(WATER, PARKING)).body.message).toBe("You can't pay online amount equal to or less than 0.50.");
  expect((await begin(WATER, 9900)).body.message).toMatch(/^"[A-Z].+", due on .+, is paid separately. You can't/);
  const [{ token }] = (await begin(RENT)).body;
  const funding = await take(token, 'authorize', { source_id: CARD, funding: 'debit' });
  expect([funding.status, funding.body.code]).toEqual([422, 'checkout::funding']);
  expect((await take(token, 'authorize', { source_id: UNVERIFIED })).status).toBe(422);
  expect((await take(token, 'capture')).status).toBe(422);
  const made = await browser.post('/dev/payments/methods', { key, name: '', last4: '0341', exp_month: 1, exp_year: 2098 });
  expect((await take(token, 'authorize', { payment_method: made.body.id })).body.message).toContain('declined');
  const { take: takeAsOwner } = await open('owner', store);
  expect((await takeAsOwner(token, 'capture')).status).toBe(404);
});

it('pays a landlord with an account of his own by a card that is typed, through that account', async () => {
  const { begin, browser } = await open();
  const [checkout] = (await begin(9900)).body;
  const take = (gateway: string, step: string, body = {}) => browser.post(`/payments/${gateway}/checkout/${checkout.token}/${step}`, body);
  expect((await take('stripe_connect', 'authorize', { source_id: CARD })).status).toBe(404);
  expect((await take('stripe', 'authorize', { source_id: CARD })).status).toBe(422);
  const card = { key: checkout.meta.key, name: '', last4: '4242', exp_month: 1, exp_year: 2098 };
  const { id } = (await browser.post('/dev/payments/methods', card)).body;
  await take('stripe', 'authorize', { payment_method: id });
  expect((await take('stripe', 'capture')).body.status).toBe('succeeded');
});

it('moves management fees between own banks, once', async () => {
  const { begin, take, taken, browser } = await open('pm');
  const { data: fees } = (await browser.get('/transactions?filter[account_id]=35&filter[status]=with_balance&sort=date')).body;
  const [checkout] = (await begin(Number(fees[0].id))).body;
  expect(checkout.is_transfer).toBe(true);
  const banks = (await browser.get('/payments/stripe_connect/sources?type=bank_account')).body.list;
  const [source_id, destination_id] = banks.map(({ id }: { id: number }) => id);
  const transfer = (to: number) => take(checkout.token, 'transfer', { source_id, destination_id: to });
  expect([(await take(checkout.token, 'authorize', { source_id })).status, (await transfer(source_id)).status]).toEqual([422, 422]);
  expect((await transfer(BANK)).status).toBe(404);
  for (const _ of [1, 2]) expect((await transfer(destination_id)).body.status).toBe('processing');
  expect((await taken()).length).toBe(1);
});

it('sells a product with taxes, takes off what a coupon says, and refuses any other', async () => {
  const { browser, taken } = await open();
  const { body } = await browser.post('/transactions/checkout', { product: { key: 'rentrange', item_id: 1 } });
  expect(body).toMatchObject({ gateway: 'stripe_product', amount: 25.98, invoice: { amount: 25.98, tax_fee: 1.98 } });
  const invoice_id = Number(body.invoice.id);
  const use = (coupon: string) =>
    browser.post(`/payments/stripe_product/invoices/${invoice_id}/coupon`, { data: { type: 'product_invoice', attributes: { coupon } } });
  expect((await use('NOPE')).body.errors).toEqual({ coupon: ['This coupon is not valid.'] });
  for (const _ of [1, 2]) {
    expect((await use('welcome20')).body.data.attributes).toEqual({ amount: 20.78, tax_fee: 1.58, gateway_discount: 4.8 });
  }
  const take = (step: string, sent: object) => browser.post(`/payments/stripe_product/checkout/${body.token}/${step}`, sent);
  expect((await take('authorize', { source_id: BANK })).status).toBe(422);
  await take('authorize', { source_id: CARD });
  expect((await take('capture', {})).status).toBe(404);
  expect((await take('capture', { invoice_id })).body.status).toBe('succeeded');
  expect(await taken()).toEqual([['succeeded', 20.78, 0]]);
  expect((await browser.post('/transactions/checkout', { product: { key: 'trans_union', item_id: 1 } })).status).toBe(404);
});

it('takes a coupon once for each kind of product, whoever has opened two payments with it', async () => {
  const { browser, taken } = await open();
  const begin = async () => {
    const { invoice, token } = (await browser.post('/transactions/checkout', { product: { key: 'rentrange', item_id: 1 } })).body;
    const invoice_id = Number(invoice.id);
    const coupon = { data: { type: 'product_invoice', attributes: { coupon: 'RENT80' } } };
    const take = (step: string, sent: object) => browser.post(`/payments/stripe_product/checkout/${token}/${step}`, sent);
    return {
      use: () => browser.post(`/payments/stripe_product/invoices/${invoice_id}/coupon`, coupon),
      pay: async () => [(await take('authorize', { source_id: CARD })).body.message, (await take('capture', { invoice_id })).status],
    };
  };
  const [first, second] = [await begin(), await begin()];
  expect([(await first.use()).status, (await second.use()).status]).toEqual([200, 200]);
  expect([await first.pay(), await second.pay()]).toEqual([
    [undefined, 200],
    [expect.stringMatching(/^You have used this coupon/), 422],
  ]);
  expect((await (await begin()).use()).body.errors).toEqual({ coupon: ['You have used this coupon already.'] });
  expect(await taken()).toHaveLength(1);
});

it('says why the provider gives nothing back', async () => {
  const { begin, take, store, browser } = await open();
  const [checkout] = (await begin(RENT)).body;
  await take(checkout.token, 'authorize', { source_id: BANK });
  await take(checkout.token, 'capture');
  await browser.post('/dev/clock', { minutes: 180 * MINUTES_PER_DAY });
  const { browser: pm } = await open('pm', store);
  const [payment] = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}`)).body.data;
  const refused = await pm.post(`/common/transactions/payments/${payment.id}/refund`, { amount: 10 });
  expect([refused.status, refused.body.code]).toEqual([422, 'stripe_connect::errors.refund.initiation_time_limit']);
});

it('begins no payment and no set-up while staff have switched them off, and ends what has begun', async () => {
  const { begin, browser, take, store } = await open();
  const [checkout] = (await begin(RENT)).body;
  await take(checkout.token, 'authorize', { source_id: CARD, funding: 'credit' });
  const staff = await client(store).signIn('staff');
  const { list } = (await staff.get('/admin/feature_flags')).body as { list: { id: number; type: string }[] };
  const { id } = list.find(({ type }) => type === 'stripe_connect')!;
  expect((await staff.patch(`/admin/feature_flags/${id}`, { is_active: false })).status).toBe(200);

  expect((await begin(WATER)).status).toBe(422);
  const newcomer = await client(store).signIn('handyman');
  expect((await newcomer.post('/payments/stripe_connect/account', { business_type: 'individual' })).status).toBe(403);
  expect((await take(checkout.token, 'capture')).body.status).toBe('succeeded');
  expect((await browser.get(`/transactions/checkout/${checkout.token}`)).status).toBe(200);
});
