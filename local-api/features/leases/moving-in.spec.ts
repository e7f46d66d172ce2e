import { ContactErrorCode } from '@app/features/contacts/contact/api/contact-error-code';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FeeDailyType, FeeOnetimeType } from '@app/features/leases/api/late-fee';
import { LeaseInvoicingType, LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import type { LeaseResidentBody } from '@app/features/leases/api/lease-write';
import { HOME_ZONE, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team']);

/** Each test has a store of its own. */
let stores = 0;
const signIn = (name = 'pm') => client(`movein${++stores}`).signIn(name);

/** Today where the account is at home, or some days later. */
const day = (days = 0, from = dayIn(HOME_ZONE, Date.now())) => addDays(from, days);

async function draft(pm: TestClient, tenants: readonly number[], more: Partial<LeaseResidentBody> = {}): Promise<string> {
  const residents = tenants.map((user_client_id) => ({ user_client_id }));
  const { body } = await pm.post('/landlord/leases/resident', { property_id: 107, unit_id: 10701, residents, ...more });
  return `/landlord/leases/${body.id}`;
}

const charges = (rent: object, more = {}) => ({
  lease_transactions: { rent: { is_zero: false, period: 5, ...rent }, deposits: [], additional: [], ...more },
});

interface Invoice {
  id: string;
  amount: number;
  date: string;
  is_latefee: boolean;
  item_id: number;
  recurring_id: number | null;
  clients: string[];
}

async function invoices(pm: TestClient, lease: string, filter = ''): Promise<Invoice[]> {
  const { data } = (await pm.get(`/transactions?take=999&sort=date&include=clients${filter}`)).body;
  return data
    .filter(({ attributes }: { attributes: Invoice }) => lease.endsWith(`/${attributes.item_id}`))
    .map(
      ({ id, attributes, relationships }: { id: string; attributes: Invoice; relationships: { clients: { data: { id: string }[] } } }) => ({
        ...attributes,
        id,
        clients: relationships.clients.data.map((each) => each.id),
      }),
    );
}

/** The token doesn't outlive an hour. */
async function passDays(pm: TestClient, days: number): Promise<void> {
  await pm.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
  await pm.signIn('pm');
}

it('posts a deposit once, however often the lease is saved', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252]);
  const deposits = [{ account_id: 1, amount: 500, invoice_date: day() }];
  expect((await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date: day(40) }, { deposits }))).status).toBe(200);
  expect(await invoices(pm, lease)).toEqual([]);
  expect((await pm.put(`${lease}/activate`)).body).toMatchObject({ tenant: { id: 252 }, property_unit: { id: 10701 } });
  for (let count = 0; count < 2; count++) {
    const { lease_status, lease_transactions } = (await pm.get(lease)).body;
    expect([lease_status, lease_transactions.deposits]).toMatchObject([LeaseStatus.Active, [{ is_posted: true, paid: 0 }]]);
    const saved = await pm.put(`${lease}/transactions`, { lease_transactions, rent_to: null });
    expect([saved.status, (await pm.put(`${lease}/activate`)).status]).toEqual([200, 200]);
  }
  const [deposit, ...others] = await invoices(pm, lease);
  expect([deposit!.amount, others]).toEqual([500, []]);
  await pm.delete(`/landlord/transactions/${deposit!.id}`);
  await pm.put(`${lease}/activate`);
  expect(await invoices(pm, lease)).toEqual([]);
});

it('gives each tenant who pays individually an invoice with their share', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [251, 252, 253], { roommate_invoicing_type: LeaseInvoicingType.Separated });
  const put = (...amounts: number[]) => {
    const split = [251, 252, 253].map((client_id, index) => ({ client_id, amount: amounts[index] }));
    return pm.put(`${lease}/transactions`, charges({ amount: 100, invoice_date: day(), split }));
  };
  expect((await put(33.33, 33.33, 33.35)).body.errors).toEqual({ 'lease_transactions.rent.split': ['The shares must add up to 100.00.'] });
  await put(30, 0, 70);
  await pm.put(`${lease}/activate`);
  expect(await invoices(pm, lease)).toMatchObject([
    { amount: 30, clients: ['251'] },
    { amount: 70, clients: ['253'] },
  ]);
  // Two who are left pay the same, from the next invoice on.
  await pm.put(`${lease}/resident`, { residents: [{ user_client_id: 251 }, { user_client_id: 253 }] });
  const { rent } = (await pm.get(`${lease}/transactions`)).body;
  expect(rent.split.map(({ amount }: { amount: number }) => amount)).toEqual([50, 50]);
});

it('posts rent, late fees and management fees on their days, each once', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { lease_type: LeaseType.MonthToMonth });
  const [year, month] = day().split('-').map(Number) as [number, number];
  // Of this month in January: rent that begins on February 28 is due on the 28th.
  const lastDay = day(-1, new Date(Date.UTC(year, month === 1 ? 1 : month + 1, 1)).toISOString().slice(0, 10));
  await pm.put(`${lease}/transactions`, charges({ amount: 1000, invoice_date: lastDay }));
  await pm.put(`${lease}/notifications`, {
    late_fee_settings: { type_onetime: true, type_onetime_type: FeeOnetimeType.Fixed, type_onetime_amount_fixed: 50, type_daily: false },
    late_fee_grace_period: 5,
    management_fee_settings: {
      from_first_rent: { activate: true, amount: 250, amount_type: 'flat' },
      from_going_rent: { activate: true, amount: 7.5, amount_type: 'rent' },
    },
  });
  await pm.put(`${lease}/activate`);
  await passDays(pm, 130);

  const posted = await invoices(pm, lease, '&filter[category]=income');
  const rents = posted.filter(({ is_latefee }) => !is_latefee).map(({ date }) => date);
  expect([rents[0], rents.length > 2, new Set(rents.map((date) => day(1, date).slice(8)))]).toEqual([lastDay, true, new Set(['01'])]);
  const fees = posted.filter(({ is_latefee }) => is_latefee).map(({ date }) => date);
  const late = rents.map((date) => day(6, date));
  expect(fees).toEqual(late.slice(0, fees.length));
  // Where the account is at home, the last day may not have begun yet.
  expect([fees.length > 1, (late[fees.length] ?? 'none') >= day(130)]).toEqual([true, true]);
  const expenses = await invoices(pm, lease, '&filter[account_id]=35');
  expect(expenses.map(({ amount }) => amount)).toEqual([250, ...rents.slice(1).map(() => 75)]);

  await passDays(pm, 1 / 24);
  expect(await invoices(pm, lease, '&filter[category]=income')).toHaveLength(posted.length);
});

it('leaves out no rent of a lease of the demonstration that has begun just before the month', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2027-01-04T15:00:00Z') });
  onTestFinished(() => void vi.useRealTimers());
  const pm = await signIn();
  await passDays(pm, 60);
  const rents = (await invoices(pm, '/landlord/leases/90010')).filter(({ recurring_id }) => recurring_id);
  expect(new Set(rents.map(({ date }) => date))).toEqual(new Set(['2027-01-31', '2027-02-28']));
});

it('invoices twelve rents in a year, also when the last one is due on its last day', async () => {
  const pm = await signIn();
  const year = Number(day().slice(0, 4)) - 2;
  const terms = [
    { invoice_date: `${year}-01-31`, rent_to: `${year}-12-31` },
    { invoice_date: `${year}-01-01`, rent_to: `${year + 1}-01-01` },
  ];
  const leases = [];
  for (const { invoice_date, rent_to } of terms) {
    const lease = await draft(pm, [252], { rent_from: `${year}-01-01`, rent_to });
    await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date }));
    await pm.put(`${lease}/activate`);
    leases.push(lease);
  }
  const rents = await Promise.all(leases.map((lease) => invoices(pm, lease)));
  expect(rents.map((each) => [each.length, each.at(-1)!.date])).toEqual([
    [12, `${year}-12-31`],
    [12, `${year}-12-01`],
  ]);
});

it('invoices the next rent when it was announced, once the due day has changed', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { lease_type: LeaseType.MonthToMonth });
  await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date: day() }));
  await pm.put(`${lease}/activate`);
  const rent = async () => (await pm.get(lease)).body.lease_transactions.rent;
  const before = await rent();
  await pm.put(`${lease}/transactions`, charges({ ...before, day: before.day === 20 ? 5 : 20 }));
  const { posted } = await rent();
  expect(posted.next.date).not.toBe(before.posted.next.date);
  await passDays(pm, 60);
  const dates = (await invoices(pm, lease)).map(({ date }) => date);
  expect(dates.slice(0, 2)).toEqual([day(), posted.next.date]);
});

it.each([
  ['follows the one-time fee, and ends at its limit', 0, 0, [1, 2, 3, 4]],
  ['begins after the days of grace, which count from the day on which a rent was posted', -2, 3, [4, 5, 6, 7]],
  ['never comes for rent that was late before the lease was active', -50, 3, []],
])('a daily late fee %s', async (_what, due, grace, expected) => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { rent_from: day(due), lease_type: LeaseType.MonthToMonth });
  await pm.put(`${lease}/transactions`, charges({ amount: 100, period: 9, invoice_date: day(due) }));
  await pm.put(`${lease}/notifications`, {
    late_fee_grace_period: grace,
    late_fee_settings: {
      type_onetime: true,
      type_onetime_type: FeeOnetimeType.Fixed,
      type_onetime_amount_fixed: 50,
      type_daily: true,
      type_daily_type: FeeDailyType.Outstanding,
      type_daily_amount_outstanding: 3.335,
      type_daily_limit_amount: 10,
    },
  });
  await pm.put(`${lease}/activate`);
  await passDays(pm, 9);
  const fees = (await invoices(pm, lease)).filter(({ is_latefee }) => is_latefee);
  expect(fees.map(({ amount, date }) => [date, amount])).toEqual(
    expected.map((later, index) => [day(later), [50, 3.34, 3.34, 3.32][index]]),
  );
});

it('asks for a later end when nothing would be invoiced before it', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { rent_to: day(30) });
  const sent = charges({ amount: 900, invoice_date: day(60) });
  expect((await pm.put(`${lease}/transactions`, { ...sent, rent_to: day(30) })).body.errors).toHaveProperty('rent_to');
  expect((await pm.put(`${lease}/transactions`, { ...sent, rent_to: day(90) })).status).toBe(200);
  await pm.put(`${lease}/resident`, { residents: [{ user_client_id: 252 }], rent_to: day(30) });
  expect((await pm.put(`${lease}/activate`)).body.errors).toHaveProperty('rent_to');
});

it('charges nothing for the time in which the rent was switched off', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { lease_type: LeaseType.MonthToMonth });
  await pm.put(`${lease}/transactions`, charges({ amount: 10, period: 2, invoice_date: day() }));
  await pm.put(`${lease}/activate`);
  const { rent } = (await pm.get(lease)).body.lease_transactions;
  await pm.put(`${lease}/transactions`, charges({ ...rent, amount: 0, is_zero: true }));
  await passDays(pm, 30);
  await pm.put(`${lease}/transactions`, charges({ ...rent, is_zero: false }));
  expect(await invoices(pm, lease)).toHaveLength(1);
  await passDays(pm, 7);
  expect(await invoices(pm, lease)).toHaveLength(2);
});

it('keeps what is invoiced, and ends what is no longer charged', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { lease_type: LeaseType.MonthToMonth });
  const other = { account_id: 98, amount: 40, invoice_date: day(), day: null };
  const additional = [
    { ...other, period: 0 },
    { ...other, period: 2, amount: 15 },
  ];
  await pm.put(`${lease}/transactions`, { lease_transactions: { rent: { is_zero: true }, additional } });
  await pm.put(`${lease}/activate`);
  const posted = (await pm.get(lease)).body.lease_transactions.additional;
  const once = posted.find(({ period }: { period: number }) => !period);
  const put = (charge: object) => pm.put(`${lease}/transactions`, { lease_transactions: { additional: [charge] } });
  expect((await put({ ...once, amount: 60 })).body.errors).toHaveProperty(['lease_transactions.additional.0.amount']);
  expect((await put(once)).status).toBe(200);
  await passDays(pm, 15);
  expect((await invoices(pm, lease)).map(({ amount }) => amount).sort()).toEqual([15, 40]);
});

it('asks for what was put right at its invoices, and no longer for what was deleted there', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252]);
  const deposits = [5000, 250].map((amount) => ({ account_id: 1, amount, invoice_date: day() }));
  const additional = [{ account_id: 98, amount: 40, period: 0, invoice_date: day() }];
  await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date: day(40) }, { deposits, additional }));
  await pm.put(`${lease}/activate`);
  for (const { id, amount } of await invoices(pm, lease)) {
    if (amount === 250) await pm.delete(`/landlord/transactions/${id}`);
    else await pm.put(`/landlord/transactions/${id}`, { amount: amount / 10 });
  }
  const { lease_transactions } = (await pm.get(lease)).body;
  expect(lease_transactions).toMatchObject({ deposits: [{ amount: 500 }], additional: [{ amount: 4 }] });
  await pm.put(`${lease}/transactions`, { lease_transactions });
  expect((await invoices(pm, lease)).map(({ amount }) => amount).sort()).toEqual([4, 500]);
});

it('invoices nothing again for somebody who had the lease open before it began', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252]);
  const additional = [0, 5].map((period) => ({ account_id: 90002, amount: 25, period, invoice_date: day() }));
  const deposits = [{ account_id: 1, amount: 500, invoice_date: day() }];
  await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date: day(40) }, { additional, deposits }));
  const { lease_transactions } = (await pm.get(lease)).body;
  const save = () => pm.put(`${lease}/transactions`, { lease_transactions });
  expect((await save()).status).toBe(200);
  await pm.put(`${lease}/activate`);
  expect((await save()).status).toBe(200);
  expect((await invoices(pm, lease)).map(({ amount }) => amount).sort()).toEqual([25, 25, 500]);
});

it('takes over who pays for which utility from the home, and from another one that is chosen instead', async () => {
  const pm = await signIn();
  const payers = { 10201: { 63: 'tenant' }, 10202: { 64: 'landlord' } };
  for (const [unit, options_utilities_payers] of Object.entries(payers))
    await pm.put(`/units/${unit}/utilities`, { options_utilities_payers });
  const lease = await draft(pm, [252], { property_id: 102, unit_id: 10201 });
  const copied = async () => (await pm.get(lease)).body.options_utilities_payers;
  expect(await copied()).toEqual(payers[10201]);
  await pm.put(`${lease}/resident`, { unit_id: 10202 });
  expect(await copied()).toEqual(payers[10202]);
});

it('takes its rent along when it was entered for another home, or too early', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { rent_from: day(), rent_to: day(400) });
  await pm.put(`${lease}/transactions`, charges({ amount: 900, period: 2, invoice_date: day() }));
  await pm.put(`${lease}/activate`);
  // In pounds.
  await pm.put(`${lease}/resident`, { property_id: 104, unit_id: 10401, rent_from: day(30) });
  // The form goes on with its next part.
  expect((await pm.put(`${lease}/transactions`, { lease_transactions: {} })).status).toBe(200);
  await passDays(pm, 36);
  const { data } = (await pm.get('/transactions?take=999&sort=date&filter[category]=income&filter[unit_id]=10401')).body;
  const own = data.filter(({ attributes }: { attributes: Invoice }) => lease.endsWith(`/${attributes.item_id}`));
  expect(own).toMatchObject([day(), day(35)].map((date) => ({ attributes: { date, currency: 'GBP' } })));
});

it('begins its rent with its first day, when that is put off before the first invoice', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { rent_from: day(5), rent_to: day(400) });
  await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date: day(5) }));
  await pm.put(`${lease}/resident`, { rent_from: day(20) });
  expect((await pm.get(lease)).body.lease_transactions.rent.invoice_date).toBe(day(20));
});

it.each([
  ['as they were entered', 0, []],
  ['with another due day', 0, [{ is_zero: false, day: 10 }]],
  ['without those of months that had none', 100, [{ is_zero: true }, { is_zero: false }]],
])('asks for the same rents as before, %s, once a first day that was entered wrong is put right', async (_how, days, changes) => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { rent_from: day(-5), rent_to: day(800) });
  await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date: day(-5) }));
  await pm.put(`${lease}/activate`);
  for (const change of changes) {
    expect((await pm.put(`${lease}/transactions`, charges({ amount: 900, ...change }))).status).toBe(200);
    if (change.is_zero) await passDays(pm, days);
  }
  const { rent } = (await pm.get(lease)).body.lease_transactions;
  for (const rent_from of [day(days + 3), day(days + 70), day(-5)]) {
    expect((await pm.put(`${lease}/resident`, { rent_from })).status).toBe(200);
  }
  expect((await pm.get(lease)).body.lease_transactions.rent).toEqual(rent);
});

it('keeps the days of parking that begins before the lease, when its first day comes earlier', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252], { rent_from: day(60), rent_to: day(400) });
  const additional = [-5, 20].map((days) => ({ account_id: 98, amount: 70, period: 5, invoice_date: day(days) }));
  await pm.put(`${lease}/transactions`, charges({ amount: 900, invoice_date: day(60) }, { additional }));
  await pm.put(`${lease}/activate`);
  const parking = async () => (await pm.get(lease)).body.lease_transactions.additional;
  const before = await parking();
  expect((await pm.put(`${lease}/resident`, { rent_from: day(50) })).status).toBe(200);
  expect(await parking()).toEqual(before);
});

it('takes only what belongs to the account, and fits', async () => {
  const pm = await signIn();
  const refused = async (body: object) => {
    const sent = { property_id: 107, unit_id: 10701, residents: [{ user_client_id: 252 }], ...body };
    return Object.keys((await pm.post('/landlord/leases/resident', sent)).body.errors);
  };
  expect(await refused({ property_id: 1, unit_id: 101 })).toEqual(['property_id', 'unit_id']);
  expect(await refused({ unit_id: 10801 })).toEqual(['unit_id']);
  expect(await refused({ residents: [{ user_client_id: 101 }] })).toEqual(['residents.0.user_client_id']);
  expect(await refused({ residents: [{ user_client_id: 203 }] })).toEqual(['resident_ids']);
  expect((await (await signIn('landlord')).put('/landlord/leases/10101/activate')).status).toBe(404);
  // Its tenant has left long ago.
  expect((await pm.put('/landlord/leases/90006/resident', {})).status).toBe(422);
});

it('takes nothing but the insurance from the whole lease that forms send', async () => {
  const pm = await signIn();
  const lease = '/landlord/leases/10202';
  const { body } = await pm.get(lease);
  const sent = { ...body, name: 'Old', rent_to: null, is_insurance_required: true };
  expect((await pm.put(`${lease}/insurance`, sent)).status).toBe(200);
  expect((await pm.get(lease)).body).toMatchObject({
    name: body.name,
    rent_to: body.rent_to,
    residents: [{ is_insurance_required: true }],
  });
  await pm.delete(`${lease}/insurance`);
  expect((await pm.get(lease)).body.is_insurance_required).toBe(false);
});

it('removes one set of attachments, and goes with all that it has posted', async () => {
  const pm = await signIn();
  const lease = '/landlord/leases/10101';
  const { body } = await pm.put(`${lease}/attachments`, { files_shared: [] });
  expect([body.files, body.files_private.length]).toEqual([[], 1]);
  expect(await invoices(pm, lease)).not.toEqual([]);
  expect((await pm.delete(lease)).status).toBe(422);
  // Its deposit is held no longer.
  await pm.delete('/landlord/transactions/payments/20420');
  expect((await pm.delete(lease)).status).toBe(200);
  expect(await invoices(pm, lease)).toEqual([]);
});

it('invites whoever shall see the lease and has no account yet', async () => {
  const pm = await signIn();
  const lease = '/landlord/leases/10202';
  await pm.post(`${lease}/share`, { tenant_id: 214 });
  expect((await pm.get('/dev/mail')).body).toHaveLength(1);
  expect((await pm.post(`${lease}/share`, { tenant_id: 214 })).body.code).toBe(ContactErrorCode.NoAccessRecentlyRequested);
});

it('invites once whoever joins a lease that has begun', async () => {
  const pm = await signIn();
  const { id } = (await pm.post('/landlord/tenants', { firstName: 'Nell', lastName: 'Ames', email: 'nell@mail.test' })).body;
  const residents = [214, id].map((user_client_id) => ({ user_client_id, is_shared: user_client_id === id }));
  const save = () => pm.put('/landlord/leases/10202/resident', { residents });
  expect([(await save()).status, (await save()).status]).toEqual([200, 200]);
  expect((await pm.get('/dev/mail')).body).toMatchObject([
    { to: 'nell@mail.test', subject: expect.stringMatching(/would like to connect/) },
  ]);
});

it('lets landlords think again about who shall see a lease, until it begins', async () => {
  const pm = await signIn();
  const lease = await draft(pm, [252]);
  const share = async (is_shared: boolean) => {
    await pm.put(`${lease}/resident`, { residents: [{ user_client_id: 252, is_shared }] });
    return (await pm.get(lease)).body.residents[0].is_shared;
  };
  expect([await share(true), await share(false), await share(true)]).toEqual([true, false, true]);
  await pm.put(`${lease}/activate`);
  expect(await share(false)).toBe(true);
});
