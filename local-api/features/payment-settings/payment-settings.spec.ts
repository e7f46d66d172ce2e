import { FraudStatus } from '@app/core/user/fraud-status';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { routes } from '../../core/feature';
import { HOME_ZONE, MILLISECONDS_PER_HOUR, MINUTES_PER_DAY, dayIn, millisecondsOf, startOfDay } from '../../core/time';
import { testApi } from '../../testing/test-api';
import { accountBanks } from '../merchant-accounts/bank-rows';

const closeBanks = routes((api) =>
  api.post('/test/close-banks', ({ store }) => {
    for (const { id } of store.all(accountBanks)) store.remove(accountBanks, id);
    return {};
  }),
);
const features = [
  'disputes',
  'merchant-accounts',
  'payments',
  'payment-provider',
  'payment-settings',
  'accounting',
  'leases',
  'properties',
];
const client = await testApi([...features, 'contacts', 'files', 'maintenance', 'fraud-score', 'staff-users', 'timeline'], [closeBanks]);
const RENT = 9800;
const [SAVINGS, LAKESIDE] = ['6789', '1116'];
const NAOMI = 212;
const SETTINGS = '/payments/stripe_connect/settings';
const FASTER = '/payments/stripe_connect/next_day_ach';
const NSF = '/payments/nsf_settings';
const accepted = { terms: true, auto_draft: true, charge_credit_card: true };

/** On a store of its own. */
let stores = 0;
async function open() {
  const host = `api.t${++stores}.keystead.localhost`;
  const [pm, tenant, roommate] = [client(host), client(host), client(host)];
  const signIn = async () => {
    await pm.signIn('pm');
    await tenant.signIn('tenant');
    await roommate.signIn('roommate');
  };
  await signIn();
  const pass = async (days: number) => {
    await pm.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
    await signIn();
  };
  /** Which ways are blocked for a payer. */
  const blocked = async (payer: typeof pm) => {
    const { contacts } = (await payer.get('/auth/user')).body.auth_data;
    return contacts.find(({ user_id }: { user_id: number }) => user_id === 2).blocked_payments?.stripe_connect ?? {};
  };
  const payRent = async (last4: string, transaction_id = RENT) => {
    const { list } = (await tenant.get('/payments/stripe_connect/sources')).body;
    const source_id = list.find((source: { last4: string }) => source.last4 === last4).id;
    const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id, amount: 100 }] })).body;
    await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id });
    return (await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`)).body.id as string;
  };
  /** Amount, status and what is left to pay of all on an account. */
  const booked = async (account: number, browser = pm) =>
    (await browser.get(`/transactions?filter[account_id]=${account}`)).body.data.map(
      ({ attributes }: { attributes: Record<string, unknown> }) => [attributes['amount'], attributes['balance']],
    );
  const payout = async () => {
    const { data } = (await pm.get(`/transactions/payments?filter[transaction_id]=${RENT}&sort=-id`)).body;
    const { payout_history } = data[0].attributes;
    return payout_history && [payout_history.status, payout_history.amount];
  };
  /** By the staff. */
  const judge = async (sent: { status: string; reason?: string }) =>
    (await client(host).signIn('staff')).put('/admin/payments/stripe_connect/users/2/next_day_ach', sent);
  return { pm, tenant, roommate, staff: client(host), pass, blocked, payRent, booked, payout, judge };
}

it('blocks a way to pay for a role, and leaves out whoever has settings of their own unless all are meant', async () => {
  const { pm, tenant, roommate, blocked } = await open();
  const own = { blocked_payments: { stripe_connect: { card: false, bank_account: false } } };
  expect((await pm.put(`/landlord/contacts/${NAOMI}/payment_settings`, own)).body).toEqual({});
  expect((await pm.get(SETTINGS)).body.adjusted_roles).toEqual(['tenant']);
  const block = (stripe_connect: object, group: string) =>
    pm.patch('/landlord/settings/accounting', { accounting: { blocked_payments: { tenant: { stripe_connect } } }, group });
  await block({ card: true }, 'unset');
  expect([await blocked(tenant), await blocked(roommate)]).toEqual([{ card: true }, { card: false, bank_account: false }]);
  await block({ bank_account: true }, 'all');
  expect([await blocked(tenant), await blocked(roommate)]).toEqual([
    { card: true, bank_account: true },
    { card: false, bank_account: true },
  ]);
  const { body } = await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: RENT, amount: 100 }] });
  const refused = await tenant.post(`/payments/stripe_connect/checkout/${body[0].token}/authorize`, { source_id: 1 });
  expect(refused.body.message).toBe('The receiver takes no payments by card.');
  expect((await tenant.put(`/landlord/contacts/${NAOMI}/payment_settings`, own)).status).toBe(403);
});

it('lets the brand decide who may change the bearer of fees', async () => {
  const { pm } = await open();
  expect((await pm.patch(SETTINGS, { charge_responsible: 'receiver' })).body).toMatchObject({
    fee_settings: { charge_responsible: 'receiver', ach_responsible: 'payer' },
    forbidden_edit_settings: { card: false, ach: false },
  });
  await pm.patch('/dev/accounts', { email: 'pm@demo.test', organization: 'dormly', fraud_status: 1 });
  const dormly = await client(pm.host.replace('keystead', 'dormly')).signIn('pm');
  expect((await dormly.get(SETTINGS)).body.forbidden_edit_settings).toEqual({ card: true, ach: true });
  expect((await dormly.patch(SETTINGS, { charge_responsible: 'payer' })).status).toBe(422);
});

it('charges nobody for a bounced payment until the landlord has said who bears the fee', async () => {
  const { pass, payRent, booked } = await open();
  await payRent(LAKESIDE);
  await pass(10);
  expect([await booked(3766), await booked(3767)]).toEqual([[], []]);
});

it.each([
  [
    'the landlord, by card',
    { responsible: 'admin', create_invoice_for_tenant: true, tenant_invoice_amount: 25 },
    '4242',
    [15, 0],
    [25, 25],
  ],
  ['the landlord, whose card refuses', { responsible: 'admin', create_invoice_for_tenant: false }, '0341', [15, 15], undefined],
  ['the tenant', { responsible: 'tenant' }, undefined, [15, 15], [15, 15]],
])('books the fee of a bounced payment once, borne by %s', async (_who, settings, last4, expense, invoice) => {
  const { pm, tenant, pass, payRent, booked } = await open();
  const card_id = last4 ? await saveCard(pm, last4) : null;
  expect((await pm.put(NSF, { ...settings, card_id })).status).toBe(200);
  await payRent(LAKESIDE);
  await pass(10);
  expect([await booked(3766), await booked(3767), await booked(3767, tenant)]).toEqual([
    [expense],
    invoice ? [invoice] : [],
    invoice ? [invoice] : [],
  ]);
});

/** Of 500.00, for a lease. */
const askDeposit = async (pm: Awaited<ReturnType<typeof open>>['pm']): Promise<number> => {
  const transactions = [{ account_id: 1, date: '2030-01-01', amount: 500 }];
  const sent = { section: 'deposits', category: 'income', client: { id: 211 }, property_id: 101, unit_id: 10_101, item_id: 10_101 };
  return (await pm.post('/landlord/transactions', { ...sent, transactions })).body[0].id;
};

it('holds no fee of a deposit that has bounced, and asks for it also when the tenant was disconnected meanwhile', async () => {
  const { pm, pass, payRent } = await open();
  await pm.put(NSF, { responsible: 'tenant' });
  await payRent(LAKESIDE, await askDeposit(pm));
  expect((await pm.delete('/landlord/connections/211')).status).toBe(200);
  await pass(10);
  const { included } = (await pm.get('/transactions?filter[account_id]=3767&include=meta')).body;
  expect(included).toMatchObject([{ attributes: { account_section: 'property_income', held: null } }]);
});

it('gives deposits back that arrive when their lease has ended', async () => {
  const { pm, pass, payRent } = await open();
  const invoices = [await askDeposit(pm), await askDeposit(pm)] as const;
  await payRent(SAVINGS, invoices[0]);
  expect((await pm.put('/landlord/leases/10101/end', { date: dayIn(HOME_ZONE, Date.now()) })).status).toBe(200);
  await pass(10);
  await payRent('4242', invoices[1]);
  for (const invoice of invoices) {
    const [{ id }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${invoice}`)).body.data;
    expect((await pm.post(`/common/transactions/payments/${id}/refund`, { amount: 100 })).status).toBe(200);
  }
});

it.each([
  ['has bounced, when its day comes while it counts as paid', 0],
  ['has bounced, when its day had passed before', 3],
  ['was cancelled on the morning after', 0, true],
])('charges the one-time late fee of rent once whose payment %s', async (_when, paidAfter, isCancelled = false) => {
  const { pm, tenant, pass, payRent, booked } = await open();
  const today = dayIn(HOME_ZONE, Date.now());
  const home = { property_id: 107, unit_id: 10701, residents: [{ user_client_id: 211 }], rent_from: today };
  const { id } = (await pm.post('/landlord/leases/resident', home)).body;
  const rent = { is_zero: false, period: 5, amount: 100, invoice_date: today };
  await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent, deposits: [], additional: [] } });
  const late = { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: 5, type_daily: false };
  await pm.put(`/landlord/leases/${id}/notifications`, { late_fee_settings: late, late_fee_grace_period: 0 });
  await pm.put(`/landlord/leases/${id}/activate`);
  const { data } = (await pm.get('/transactions?take=999&filter[client_id]=211')).body;
  const invoice = data.find(({ attributes }: { attributes: { item_id: number } }) => attributes.item_id === id);
  await pass(paidAfter);
  const paid = await payRent(LAKESIDE, Number(invoice.id));
  const fees = async () => (await booked(TransactionAccount.IncomeLatePaymentFee)).filter(([amount]: number[]) => amount === 5).length;
  expect(await fees()).toBe(paidAfter ? 1 : 0);
  if (isCancelled) {
    const night = millisecondsOf(startOfDay(HOME_ZONE, today, 1)) + 3 * MILLISECONDS_PER_HOUR;
    await pass(Math.ceil((night - Date.now()) / MILLISECONDS_PER_HOUR) / 24);
    expect((await tenant.delete(`/common/transactions/payments/online/${paid}`)).status).toBe(200);
    expect(await fees()).toBe(1);
  }
  await pass(10);
  expect(await fees()).toBe(1);
});

async function saveCard(pm: Awaited<ReturnType<typeof open>>['pm'], last4: string): Promise<string> {
  const key = 'pk_local_keystead';
  const method = (await pm.post('/dev/payments/methods', { key, name: '', last4, exp_month: 12, exp_year: 2090 })).body.id;
  const setup = (await pm.post('/payments/stripe_connect/setup_intents', { payment_method: method })).body;
  const addons = [{ addon_id: setup.id, addon_type: 'setup_intent' }];
  const details = { owner: { first_name: 'Marcus', last_name: 'Reed' } };
  await pm.post('/payments/stripe_connect/sources', { type: 'card', is_default: true, addons, details });
  return method;
}

/** As far as the record allows, with the service's own decision. */
async function enroll({ judge, pm }: Pick<Awaited<ReturnType<typeof open>>, 'judge' | 'pm'>) {
  await pm.post(`${FASTER}/request`, {});
  await judge({ status: 'pending' });
  await pm.patch('/dev/accounts', { email: 'pm@demo.test', google2fa_enabled: true });
  await pm.post(FASTER, accepted);
  // Signing in again would ask for a code.
  await pm.patch('/dev/accounts', { email: 'pm@demo.test', google2fa_enabled: false });
}

it('turns faster payments on step by step, and refuses every other step', async () => {
  const { judge, pm } = await open();
  const status = async () => (await pm.get(FASTER)).body.status;
  expect([await status(), (await pm.post(FASTER, accepted)).status, (await pm.delete(`${FASTER}/request`)).status]).toEqual([
    'disabled',
    422,
    422,
  ]);
  expect((await pm.post(`${FASTER}/request`, {})).body.status).toBe('requested');
  expect((await pm.post(`${FASTER}/request`, {})).status).toBe(422);
  expect((await pm.delete(`${FASTER}/request`)).body.status).toBe('disabled');
  await pm.post(`${FASTER}/request`, {});
  await judge({ status: 'declined', reason: 'Too early' });
  await pm.post(`${FASTER}/request`, {});
  await judge({ status: 'pending' });
  expect((await pm.get(FASTER)).body.meta.rules.enable).toEqual({ allowed: false, code: 'user::user_without_2fa' });
  expect((await pm.post(FASTER, accepted)).status).toBe(422);
  await pm.patch('/dev/accounts', { email: 'pm@demo.test', google2fa_enabled: true });
  expect((await pm.post(FASTER, { ...accepted, terms: false })).body.errors).toEqual({ terms: ['Must be accepted'] });
  expect((await pm.post(FASTER, accepted)).body.status).toBe('enabled');
  expect((await pm.delete(FASTER)).body.status).toBe('disabled');
});

it('pays nobody early whom staff have marked as fraud', async () => {
  const marked = await open();
  await enroll(marked);
  await marked.pm.patch('/dev/accounts', { email: 'pm@demo.test', fraud_status: FraudStatus.Fraud });
  await marked.payRent(SAVINGS);
  await marked.pass(0);
  expect(await marked.payout()).toBeNull();
});

it('pays bank payments out before they have arrived, and takes back what bounces', async () => {
  const [good, bad, cancelled] = [await open(), await open(), await open()];
  for (const each of [good, bad, cancelled]) await enroll(each);
  await good.payRent(SAVINGS);
  await good.pass(0);
  expect(await good.payout()).toEqual(['in_transit', 100]);
  await good.pass(4);
  expect(await good.payout()).toEqual(['paid', 100]);
  await good.pass(10);
  expect(await good.payout()).toEqual(['paid', 100]);

  await bad.payRent(LAKESIDE);
  await bad.pass(10);
  expect(await bad.payout()).toEqual(['paid', -100]);

  await cancelled.payRent(SAVINGS);
  const { data } = (await cancelled.tenant.get(`/transactions/payments?filter[transaction_id]=${RENT}`)).body;
  await cancelled.tenant.delete(`/common/transactions/payments/online/${data[0].attributes.online.token}`);
  await cancelled.pass(4);
  expect(await cancelled.payout()).toEqual(['canceled', 100]);
});

it('shows staff what neither bank nor card gives back, until another card does', async () => {
  const { judge, pass, payout, payRent, pm, staff } = await open();
  await enroll({ judge, pm });
  await payRent(LAKESIDE);
  await pass(2);
  await saveCard(pm, '0341');
  await pm.post('/test/close-banks');
  await pass(10);
  expect(await payout()).toEqual(['failed', -100]);

  await staff.signIn('staff');
  const failed = async () =>
    (await staff.get('/payments/payout_reversals?filter[status]=failed&filter[dispute_related]=false&sort=-created_at')).body.data[0];
  const [{ attributes, id }, { list }] = [await failed(), (await staff.get('/admin/payments/stripe_connect/users/2/sources')).body];
  expect(attributes).toMatchObject({ amount: 100, message: "The landlord's card was declined. No money was taken." });
  const retry = async (last4: string) => {
    const source_id = list.find((source: { last4: string }) => source.last4 === last4).id;
    return (await staff.post(`/payments/stripe_connect/payout_reversals/${id}/retry`, { source_id })).status;
  };
  expect([await retry('0341'), await retry('4242'), await retry('4242')]).toEqual([422, 200, 422]);
  const mails: { to: string; subject: string; text: string }[] = (await staff.get('/dev/mail')).body;
  expect(mails.filter(({ subject }) => subject.includes('charged'))).toMatchObject([
    { to: 'pm@demo.test', subject: 'We have charged $100.00 to your card •••• 4242', text: expect.stringContaining(`invoice #${RENT}`) },
  ]);
  await pass(0);
  await staff.signIn('staff');
  const tried = (await failed()).attributes.reattempts.map(({ status }: { status: string }) => status);
  expect([tried, await payout()]).toEqual([
    ['failed', 'success'],
    ['paid', -100],
  ]);
});

it('has whoever lives abroad paid by an account of their own, also after they have moved', async () => {
  const pro = await client(`api.t${++stores}.keystead.localhost`).signIn('handyman');
  const move = (country: string) => pro.patch('/dev/accounts', { email: 'handyman@demo.test', country });
  const ways = async () => {
    const { gateway } = (await pro.get('/auth/user')).body.user.payments;
    return Object.entries(gateway as object).map(([name, { enabled }]) => [name, enabled]);
  };
  expect(await ways()).toEqual([['stripe_connect', false]]);
  await move('CA');
  expect(await ways()).toEqual([['stripe', false]]);
  expect((await pro.post('/payments/stripe_connect/account', { business_type: 'individual' })).status).toBe(403);
  const config = { country: 'CA', pk: 'p'.repeat(32), sk: 's'.repeat(32) };
  expect((await pro.put('/payments/stripe/merchant', { gateway: 'stripe', enabled: true, config })).status).toBe(200);
  await move('US');
  expect(await ways()).toEqual([['stripe', true]]);
});

it('keeps the secret key of a merchant account to itself', async () => {
  const host = `api.t${++stores}.keystead.localhost`;
  const merchant = await client(host).signIn('merchant');
  const PATH = '/payments/stripe/merchant';
  const { body } = await merchant.get(PATH);
  expect([body.enabled, body.config.sk]).toEqual([true, '*'.repeat(32)]);
  const pay = async () => {
    const tenant = await client(host).signIn('tenant');
    return (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9900, amount: 45 }] })).body;
  };
  expect((await merchant.put(PATH, { ...body, config: { ...body.config, fee_payer: false } })).body.config).toEqual({
    ...body.config,
    fee_payer: false,
  });
  expect((await pay())[0].meta.calculated_fee.stripe.sender_card_fee).toBe(0);
  await merchant.put(PATH, { ...body, enabled: false });
  expect((await pay()).message).toBe("Receiver doesn't accept online payments.");
  expect([(await merchant.delete(PATH)).body, (await merchant.get(PATH)).body]).toEqual([{}, {}]);
  // A mask is no key.
  expect((await merchant.put(PATH, body)).body.errors).toEqual({ 'config.sk': ['Please enter the secret key.'] });
  expect((await merchant.post('/payments/stripe_connect/account', { business_type: 'individual' })).status).toBe(403);
  expect((await (await client(host).signIn('pm')).put(PATH, body)).status).toBe(422);
});
