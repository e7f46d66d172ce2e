/*
 * Runs rent reporting through the HTTP routes, from the purchase to monthly charges, reports and
 * cancellation. Tests call open or openLate with a name of their own, which becomes part of the
 * host, and get helpers that buy, change the card, move the clock and read back what was charged
 * and recorded. The clock goes forward by pass, which posts minutes to a development route, while
 * Date in the test itself stands still. Expectations can therefore compare exact charges and
 * records after a number of months.
 */
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

// Later in the month than its payment day: the next one is covered by the purchase.
vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-23T12:00:00Z') });
afterAll(() => void vi.useRealTimers());

const client = await testApi([
  ...['accounting', 'agreements', 'contacts', 'credit-bureaus', 'disputes', 'leases', 'payment-provider', 'payments', 'properties'],
]);
/** Linden House, Station Loft from next month on, and Oak House, whose rent can be paid online. */
const [LINDEN, LOFT, OAK_HOUSE] = [101, 90_011, 10_101];
const ETHAN = 4;

const person = { first_name: 'Ethan', middle_name: '', last_name: 'Brooks', birthday: '02/14/1988', ssn: '123-45-6789' };
const both = { include_back_rent_report: true, include_ended_leases: true };

async function open(store: string) {
  const api = `api.${store}.keystead.localhost`;
  const [tenant, staff, roommate] = [
    await client(api).signIn('tenant'),
    await client(api).signIn('staff'),
    await client(api).signIn('roommate'),
  ];
  // The list may hold earlier payments too, so their number is noted first and `taken` cuts them
  // off its end.
  const payments = async () => (await tenant.get('/dev/payments')).body as { amount: number }[];
  const before = (await payments()).length;
  let moved = 0;
  const document = (attributes: object) => ({ data: { type: 'credit_bureau', attributes } });
  // Saves a new card for the tenant with each call and gives back its id. The last four digits
  // decide how it behaves later: 4242 pays, 0002 is declined.
  const card = async (last4: string) => {
    const made = { key: 'pk_local_keystead', name: 'Ethan Brooks', last4, exp_month: 12, exp_year: 2098 };
    return (await tenant.post('/dev/payments/methods', made)).body.id as string;
  };
  return {
    tenant,
    roommate,
    card,
    // The `more` fields come last, so a test can replace a correct value, such as the SSN, by a
    // wrong one.
    buy: async (lease_id: number, more: object = {}, last4 = '4242') =>
      tenant.post('/tenant/credit_bureaus', document({ ...person, lease_id, payment_method_id: await card(last4), ...more })),
    change: (id: string, attributes: object) => tenant.patch(`/tenant/credit_bureaus/${id}`, document(attributes)),
    /** The last one first. */
    taken: async () => (await payments()).slice(0, (await payments()).length - before).map(({ amount }) => amount),
    // Gives lines such as `month planned` or `past planned`, the newest first, where `past` is the
    // one record for all back rent.
    records: async () =>
      (
        (await staff.get(`/admin/users/${ETHAN}/rent_reporting`)).body.data as { attributes: { status: string; has_back_rent: boolean } }[]
      ).map(({ attributes }) => `${attributes.has_back_rent ? 'past' : 'month'} ${attributes.status}`),
    /** To the 23rd of the next month, and of those after it. With 0, to that of this month, unless it is over. */
    pass: async (months = 1) => {
      // Date stands still, so the minutes passed so far are added by hand.
      const now = Date.now() + moved * 60_000;
      const day = new Date(now);
      // Date.UTC carries a month beyond December into the next year: from 23 December, 11 + 1
      // gives 23 January 2027, which is 44,640 minutes later.
      const next = Date.UTC(day.getUTCFullYear(), day.getUTCMonth() + months, 23, 12);
      // Not below 0, since with months at 0 the 23rd may be behind already.
      const minutes = Math.max(0, Math.ceil((next - now) / 60_000));
      moved += minutes;
      await tenant.post('/dev/clock', { minutes });
      // Nobody stays signed in that long.
      await Promise.all([tenant.signIn('tenant'), staff.signIn('staff')]);
    },
  };
}

/** After this month's payment day, so that the first month to be bought is the next one on any day. */
async function openLate(store: string) {
  const there = await open(store);
  await there.pass(0);
  return there;
}

it('takes the price of both products once, less the coupon, and tells nobody the number', async () => {
  const { buy, change, records, roommate, taken, tenant } = await open('both');
  const periods = (await tenant.get(`/tenant/credit_bureaus/lease/${LINDEN}/back_rent_periods`)).body;
  expect([periods.past_periods.length, periods.active_periods.length]).toEqual([12, expect.any(Number)]);
  expect((await roommate.get(`/tenant/credit_bureaus/lease/${LINDEN}/back_rent_periods`)).status).toBe(404);

  const { body } = await buy(LINDEN, { ...both, coupon: 'rent15' });
  expect(await taken()).toEqual([48.36]);
  expect(JSON.stringify(body)).not.toMatch(/6789|ssn/);
  // Only the past months are recorded at once; the month bought with them gets its record on its
  // payment day.
  expect(await records()).toEqual(['past planned']);

  const { id } = body.data;
  expect((await buy(LINDEN)).body.errors.lease_id).toEqual(['The rent of this lease is reported already.']);
  const again = await change(id, { payment_method_id: body.data.attributes.payment_method_id, ...both });
  expect(again.body.message).toMatch(/bought already/);
  expect(await taken()).toHaveLength(1);
});

it('finds the rent of a lease that was made by the form', async () => {
  const [pm, tenant] = [await client('form').signIn('pm'), await client('form').signIn('tenant')];
  // Forty days before 23 December is 13 November, well within the months that are looked at.
  const rent_from = new Date(Date.now() - 40 * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  const terms = { property_id: 107, unit_id: 10701, rent_from, lease_type: 2 };
  const { id } = (await pm.post('/landlord/leases/resident', { ...terms, residents: [{ user_client_id: 211, is_shared: true }] })).body;
  const rent = { is_zero: false, period: 9, amount: 900, invoice_date: rent_from };
  const deposits = [{ account_id: 1, amount: 500, invoice_date: rent_from }];
  await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent, deposits } });
  await pm.put(`/landlord/leases/${id}/activate`);
  const { active_periods } = (await tenant.get(`/tenant/credit_bureaus/lease/${id}/back_rent_periods`)).body;
  // toMatchObject wants arrays of equal length, so this also shows that the deposit of the same
  // day isn't counted as rent.
  expect(active_periods).toMatchObject([{ date: rent_from }]);
});

it('takes a coupon once for rent reporting, also after a cancellation', async () => {
  const { buy, taken, tenant } = await open('coupon');
  // Eighty percent off 6.95 leaves 1.39.
  const { id } = (await buy(LINDEN, { coupon: 'RENT80' })).body.data;
  await tenant.delete(`/tenant/credit_bureaus/${id}?reason=Moving`);
  const path = '/payments/stripe_product/coupons';
  expect((await tenant.get(`${path}/rent80`)).body.errors.coupon).toEqual(['You have used this coupon already.']);
  expect([(await buy(LINDEN, { coupon: 'rent80' })).status, (await tenant.get(`${path}/RENT15`)).status]).toEqual([422, 200]);
  expect(await taken()).toEqual([1.39]);
});

// The coupon `constructor` is a name that plain objects inherit, so a bare property lookup would
// find something under it. The last case sends a price of its own, which must be refused and not
// just ignored.
it.each<[what: string, lease: number, more: object, last4: string, error: RegExp]>([
  ['a lease that has yet to begin', LOFT, {}, '4242', /can't be reported now/],
  ['a wrong number', LINDEN, { ssn: '000-11-2222' }, '4242', /valid SSN/],
  ['a child', LINDEN, { birthday: '01/01/2020' }, '4242', /at least 18/],
  ['an unknown coupon', LINDEN, { coupon: 'constructor' }, '4242', /coupon is not valid/],
  ['a card that is declined', LINDEN, {}, '0002', /declined/],
  ['a price of the page', LINDEN, { price: 1 }, '4242', /price/],
])('refuses %s, and takes nothing', async (what, lease, more, last4, error) => {
  // The length of the description names the store, so a new case needs a length that no other has;
  // now they are 29, 14, 7, 17, 23 and 19.
  const { buy, taken } = await open(`no${what.length}`);
  expect(JSON.stringify((await buy(lease, more, last4)).body)).toMatch(error);
  expect(await taken()).toEqual([]);
});

it('charges each month once, also after a pause, and reports none that could not be charged', async () => {
  const { buy, card, change, pass, records, taken, tenant } = await openLate('months');
  const { id } = (await buy(LINDEN)).body.data;
  const mails = async () => ((await tenant.get('/dev/mail')).body as { subject: string }[]).map(({ subject }) => subject);
  await pass();
  // The first month is paid for already.
  expect([await taken(), (await records()).length]).toEqual([[6.95], 1]);
  await pass(2);
  // Two months have passed, so two charges join the one of the purchase, and two records join the
  // first.
  expect([await taken(), (await records()).length]).toEqual([[6.95, 6.95, 6.95], 3]);

  // This card can be chosen while nothing is owed, and fails only when the month is charged.
  await change(id, { payment_method_id: await card('0341') });
  await pass();
  expect([(await taken()).length, (await records())[0]]).toEqual([3, 'month failed']);
  expect(await mails()).toContain('Rent reporting could not be paid: Linden House');

  // With a month unpaid, a new card is charged at once, so even 0341 is refused here; the failed
  // month stays as it was.
  for (const last4 of ['0002', '3155', '0341']) expect((await change(id, { payment_method_id: await card(last4) })).status).toBe(422);
  expect([(await taken()).length, (await records())[0]]).toEqual([3, 'month failed']);
  // The fourth charge is for the failed month, whose record turns to planned and isn't added
  // again.
  const { attributes } = (await change(id, { payment_method_id: await card('4242') })).body.data;
  expect([attributes.unpaid_months, await taken(), (await records())[0]]).toEqual([0, [6.95, 6.95, 6.95, 6.95], 'month planned']);

  const path = `/tenant/credit_bureaus/${id}`;
  expect((await tenant.delete(path)).body.errors.reason).toEqual(['Required field']);
  await tenant.delete(`${path}?reason=Moving`);
  // Neither of the two months after the cancellation is charged or recorded.
  await pass(2);
  expect([(await taken()).length, (await records()).length]).toEqual([4, 4]);
});

it.each([
  ['paid', false, 'month reported'],
  ['taken back by the bank of its payer', true, 'month planned'],
])('reports a month once its rent has come, and stays: %s', async (_what, isDisputed, record) => {
  const { buy, pass, records, tenant } = await openLate(`disputed-${isDisputed}`);
  await buy(OAK_HOUSE);
  // The newest rents come first; the one for Oak House is the January rent, which falls into the
  // month that the purchase covers.
  const { data } = (await tenant.get('/transactions?filter[search]=Monthly+rent&sort=-date&take=9')).body;
  const { id } = data.find(({ attributes }: { attributes: { item_id: number } }) => attributes.item_id === OAK_HOUSE);
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: id, amount: 99_999 }] })).body;
  await tenant.post(`/payments/stripe_connect/checkout/${token}/authorize`, { source_id: 1 });
  const paid = (await tenant.post(`/payments/stripe_connect/checkout/${token}/capture`)).body;
  // The invoice still counts as paid after the dispute, and isTakenBack is what keeps it from
  // being reported.
  if (isDisputed) expect((await tenant.post(`/dev/payments/disputes/${paid.id}`)).status).toBe(200);
  await pass();
  expect(await records()).toEqual([record]);
  const { active_periods } = (await tenant.get(`/tenant/credit_bureaus/lease/${OAK_HOUSE}/back_rent_periods`)).body;
  expect(active_periods.some(({ date }: { date: string }) => date === '2027-01-01')).toBe(!isDisputed);
});

it('charges a month once whose reporting is canceled and begun anew on its payment day', async () => {
  const { buy, pass, records, taken, tenant } = await openLate('anew');
  const { id } = (await buy(LINDEN)).body.data;
  await pass();
  await tenant.delete(`/tenant/credit_bureaus/${id}?reason=Moving`);
  await buy(LINDEN);
  // It is the 23rd already, so this adds no minutes; January must not be recorded a second time.
  await pass(0);
  expect([await taken(), (await records()).length]).toEqual([[6.95, 6.95], 1]);
  // February is covered by the second purchase, so a record is added without a charge.
  await pass();
  expect([await taken(), (await records()).length]).toEqual([[6.95, 6.95], 2]);
});

it('takes nothing from a suspended tenant, and goes on afterwards', async () => {
  const { buy, pass, taken, tenant } = await openLate('suspended');
  await buy(LINDEN);
  const suspend = (is_suspended: boolean) => tenant.patch('/dev/accounts', { email: 'tenant@demo.test', is_suspended });
  await suspend(true);
  // The job skips suspended accounts without moving done_until, so the months wait.
  await pass(2);
  expect((await taken()).length).toBe(1);
  await suspend(false);
  await pass();
  // One charge from the purchase, which covers January, and then February and March together once
  // the account is open again.
  expect((await taken()).length).toBe(3);
});

it.each<[what: string, change: (landlord: TestClient) => Promise<unknown>, reason: RegExp]>([
  ['has left the lease', (landlord) => landlord.put(`/landlord/leases/${LINDEN}/resident`, { resident_ids: [102] }), /no longer stand on/],
  ['was disconnected', (landlord) => landlord.delete('/landlord/connections/101'), /no longer connected with Olivia Bennett/],
  [
    'has a landlord who closed the account',
    (landlord) => landlord.patch('/dev/accounts', { email: 'landlord@demo.test', is_deleted: true }),
    /closed their account/,
  ],
])('ends on the next payment day of somebody who %s, and says why', async (what, change, reason) => {
  const { buy, pass, taken, tenant } = await openLate(what.replace(/\W/g, ''));
  await buy(LINDEN);
  await pass();
  await change(await client(tenant.host).signIn('landlord'));
  // Two payment days pass, and the one mail expected below shows that the ending is told once.
  await pass(2);
  const told = ((await tenant.get('/dev/mail')).body as Record<'subject' | 'text', string>[]).filter(({ subject }) =>
    subject.startsWith('Rent reporting'),
  );
  expect([await taken(), told]).toEqual([
    [6.95],
    [expect.objectContaining({ subject: 'Rent reporting has ended: Linden House', text: expect.stringMatching(reason) })],
  ]);
});

it('can pay for a refused month with the card that has bought the past ones meanwhile', async () => {
  const { buy, card, change, pass, taken } = await openLate('meanwhile');
  const { id } = (await buy(LINDEN)).body.data;
  const told = async (changes: object) => {
    const { payment_method_id, unpaid_months } = (await change(id, changes)).body.data.attributes;
    return { payment_method_id, unpaid_months };
  };
  const refused = await told({ payment_method_id: await card('0341') });
  // January is prepaid; February is refused.
  await pass(2);
  // A card sent along with the purchase of the past months pays only for that purchase: the
  // refused card stays on the subscription, and February stays unpaid.
  const payment_method_id = await card('4242');
  // "Change card" leaves out the current one.
  expect(await told({ payment_method_id, ...both })).toEqual({ ...refused, unpaid_months: 1 });
  // Sent alone, the same card replaces the refused one and pays for February.
  expect(await told({ payment_method_id })).toEqual({
    payment_method_id: expect.not.stringContaining(refused.payment_method_id),
    unpaid_months: 0,
  });
  expect((await taken())[0]).toBe(6.95);
});
