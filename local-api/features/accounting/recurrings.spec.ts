/*
 * Tests recurrences through the API: posting on time, pausing, ending, refusals, distributions to
 * owners and who may see what. Date is frozen here, and passDays moves the clock of the API
 * instead, which makes it post what has come due. Most tests sign in to a fresh store, change one
 * thing, let days pass and count the invoices of one recurrence. The expected numbers rest on the
 * seeds and on the frozen day, 23 December 2026.
 */
import { RecurringErrorCode as Code } from '@app/features/accounting/recurring/api/recurring.helper';
import { addDays, inMonth, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { HOME_ZONE, MILLISECONDS_PER_DAY, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

// What the seeds still expect to be paid comes on other days than the distributions.
vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-12-23T12:00:00Z') });
afterAll(() => void vi.useRealTimers());

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team']);

/** Each test has a store of its own. */
let stores = 0;
/**
 * The counter names the store, so calling this twice in a test gives two separate ones. To let a
 * second person into the same store, use the current number without raising it.
 */
const signIn = (name = 'pm') => client(`recurring${++stores}`).signIn(name);

/**
 * Counts from the frozen day, also after passDays: day(-1) is 22 December throughout.
 */
const day = (days = 0) => addDays(dayIn(HOME_ZONE, Date.now()), days);
const MONTHLY = 5;
const path = '/landlord/transactions/recurrings';

/**
 * Valid as it stands, so that a case which changes one thing fails for that alone. The start, 61
 * days back, is 23 October.
 */
const form = (changes: object = {}) => ({
  section: 'property_income',
  category: 'income',
  client: { id: 214 },
  item_id: 10202,
  property_id: 102,
  unit_id: 10202,
  account_id: 90_002,
  amount: 75,
  details: 'Space 5',
  start_date: day(-61),
  end_date: day(300),
  period: MONTHLY,
  ...changes,
});

interface Invoice {
  date: string;
  amount: number;
  client_id: number;
}

async function invoices(pm: TestClient, id: number): Promise<Invoice[]> {
  // The page must hold every transaction, or the counts compared below would stop growing.
  const { data } = (await pm.get('/transactions?take=9999&sort=date')).body;
  return data.map(({ attributes }: { attributes: Invoice & { recurring_id: number } }) => attributes).filter(isOf(id));
}
const isOf = (id: number) => (invoice: { recurring_id: number }) => invoice.recurring_id === id;

/** The token doesn't outlive an hour. */
async function passDays(pm: TestClient, days: number): Promise<void> {
  // Fractions work too: 0.1 days are 144 minutes.
  await pm.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
  await pm.signIn('pm');
}

it('posts what was missed at once, then each date once, and nothing after it was ended', async () => {
  const pm = await signIn();
  const { body: made } = await pm.post(path, form());
  const [first, ...others] = await invoices(pm, made.id);
  expect(first).toMatchObject({ date: day(-61), amount: 75, currency: 'USD', item_id: 10202, client_id: 214, details: 'Space 5' });
  // 23 October, 23 November and today are posted on creation, so the next date lies after today.
  const posted = others.length + 1;
  const { status, body: next } = await pm.post(`/transactions/recurrings/${made.id}/next_invoice`, {});
  expect([status, next.date > day()]).toEqual([200, true]);
  // This reaches 24 January. The invoice of 23 January was already posted early by request and
  // must not come a second time.
  await passDays(pm, 32);
  // A further run shortly afterwards must not repeat anything either.
  await passDays(pm, 0.1);
  expect((await invoices(pm, made.id)).length).toBe(posted + 1);

  expect((await pm.post(`${path}/${made.id}/end`, {})).status).toBe(200);
  // Without the end, 23 February would have brought another one.
  await passDays(pm, 40);
  expect((await invoices(pm, made.id)).length).toBe(posted + 1);
  const { body: ended } = await pm.get(`/transactions/recurrings/${made.id}?include=meta,rules`);
  // The order follows the include: meta first, then rules. can_end has no code, because for an
  // ended recurrence it is hidden rather than refused with a reason.
  expect(ended.included.map(({ attributes }: { attributes: object }) => attributes)).toMatchObject([
    { status: 'ended' },
    { can_post_next_invoice: { allowed: false, code: Code.CantPostInvoiceForEndedRecurring }, can_end: { allowed: false, code: null } },
  ]);
  expect((await pm.delete(`${path}/${made.id}`)).status).toBe(200);
  // Deleting the recurrence leaves its invoices in place.
  expect((await invoices(pm, made.id)).length).toBe(posted + 1);
});

it.each<[string, object, leave: (pm: TestClient) => Promise<unknown>, comeBack: (pm: TestClient) => Promise<unknown>]>([
  [
    'a tenant has left the lease, also for the time in between once they are back',
    { item_id: 10101, client: { id: 212 }, property_id: 101, unit_id: 10101 },
    (pm) => pm.put('/landlord/leases/10101/resident', { resident_ids: [211] }),
    (pm) => pm.put('/landlord/leases/10101/resident', { resident_ids: [211, 212] }),
  ],
  [
    'a home is archived, also for the time in between once it is back',
    {
      section: 'property_expense',
      category: 'expense',
      item_id: null,
      client: { id: 205 },
      property_id: 115,
      unit_id: null,
      account_id: 93,
    },
    (pm) => pm.post('/property/115/archive'),
    (pm) => pm.delete('/property/115/archive'),
  ],
])('posts nothing more once %s', async (_what, changes, leave, comeBack) => {
  const pm = await signIn();
  // Starts yesterday, so one invoice exists before the tenant leaves or the home is archived.
  const { id } = (await pm.post(path, form({ ...changes, start_date: day(-1) }))).body;
  expect(await leave(pm)).toMatchObject({ status: 200 });
  // The next date, 22 January, falls into these 40 days.
  await passDays(pm, 40);
  await comeBack(pm);
  // By 2 February all is as before, yet the missed date isn't made up for, and 22 February is
  // still to come.
  await passDays(pm, 1);
  expect((await invoices(pm, id)).map(({ date }) => date)).toEqual([day(-1)]);
});

it.each([
  ['an end before its start', { end_date: day(-62) }, 'end_date'],
  ['no payer', { client: {} }, 'client.id'],
  ['no property', { property_id: null }, 'property_id'],
  ['no account', { account_id: null }, 'account_id'],
  ['the lease of somebody else', { item_id: 10203 }, 'item_id'],
  ['a lease that has ended', { client: { id: 254 }, item_id: 90_005, property_id: 107, unit_id: 10701 }, 'item_id'],
  ['a start of a hundred years ago', { start_date: '1926-01-01' }, 'start_date'],
])('makes none with %s', async (_what, changes, field) => {
  const { status, body } = await (await signIn()).post(path, form(changes));
  // Exactly one field may be named, so an error that spills over to another fails the test.
  expect([status, Object.keys(body.errors)]).toEqual([422, [field]]);
});

// A lease's rent has the number of the lease. 70_010 is seeded to start in 12 days.
it.each([
  ['the rent of a lease', 10202, 'DELETE', '', Code.CantRemoveUniqueSystemRecurring],
  ['the rent of a lease', 10202, 'POST', '/end', Code.CantEndSystemRecurring],
  ['one that is to begin', 70_010, 'POST', '/end', Code.CantEndFutureRecurring],
])('refuses for %s (%i): %s %s', async (_what, id, method, action, code) => {
  const { status, body } = await (await signIn()).ask(method, `${path}/${id}${action}`, method === 'POST' ? {} : undefined);
  expect([status, body.code]).toEqual([422, code]);
});

it('gives each owner their part of a distribution on its day, to the cent, and of a net one what is left', async () => {
  const pm = await signIn();
  // An odd cent shows whether the parts still add up to the whole.
  await pm.put('/property/102/owners', { flat_distribution_recurring: { amount: 1000.01 }, reserve_amount: 100 });
  const { body: found } = await pm.get('/transactions/recurrings?filter[property_id]=102&filter[search]=distribution&sort=id');
  const [flat, net] = found.data.map(({ id, attributes }: { id: string; attributes: object }) => ({ ...attributes, id: Number(id) }));
  expect([flat, net]).toMatchObject([{ amount: 1000.01, is_system: true }, { is_system: true }]);
  // The number alone finds it, since the search also looks at the id.
  const byNumber = (await pm.get(`/transactions/recurrings?filter[search]=${flat.id}`)).body.data;
  expect(byNumber.map(({ id }: { id: string }) => Number(id))).toEqual([flat.id]);
  // The first of the coming month, 1 January, nine days ahead.
  const first = nextDate(inMonth(day(), 1), 1, MONTHLY);
  await passDays(pm, (Date.parse(first) - Date.parse(day())) / MILLISECONDS_PER_DAY);
  // 60 percent is 600.006 and 40 percent 400.004. Rounded, they must still make 1000.01.
  const due = (await invoices(pm, flat.id)).filter(({ date }) => date === first);
  expect(due.map(({ client_id, amount }) => [client_id, amount])).toEqual([
    [201, 600.01],
    [202, 400],
  ]);

  // On the first days of a month, this one's has left nothing.
  const income = { section: 'property_income', category: 'income', client: { id: 214 }, property_id: 102, item_id: 10202, unit_id: 10202 };
  // Paid with the invoice itself, so the money counts as received when the net one is worked out.
  const paid = await pm.post('/landlord/transactions', {
    ...income,
    transactions: [{ account_id: 90_002, amount: 9000, date: first }],
    payments: [{ method: 4, date: first, method_details: '9' }],
  });
  expect(paid.body).toMatchObject([{ paid: 9000 }]);
  const before = await invoices(pm, net.id);
  // On to 5 January, the day of the net distribution.
  await passDays(pm, 4);
  const { body: money } = await pm.get('/transactions?filter[property_id]=102&take=9999');
  // Adds whole cents, since sums of fractions could miss the exact comparison.
  const sumOf = (category: string, key: 'paid' | 'amount') =>
    money.data
      .map(({ attributes }: { attributes: Record<string, unknown> }) => attributes)
      .filter((each: Record<string, unknown>) => each['category'] === category && each['status'] !== 5)
      .reduce((all: number, each: Record<string, number>) => all + Math.round(each[key]! * 100), 0);
  // In cents. The API lists this among paid income, but the net distribution must not hand it out.
  const deposits = 202_000;
  // 100 for each of the eight units, in cents.
  const reserve = 8 * 10_000;
  // The distribution is itself an expense by now, so what remains after it must be the reserve and
  // not a cent more.
  expect(sumOf('income', 'paid') - deposits - sumOf('expense', 'amount')).toBe(reserve);
  // Until 31 January, before the next one on 5 February: just one date has come, with one invoice
  // for each of the two owners.
  await passDays(pm, 26);
  expect((await invoices(pm, net.id)).length).toBe(before.length + 2);
});

it('begins a distribution again without paying for the time in between', async () => {
  const pm = await signIn();
  const save = (changes: object) => pm.put('/property/102/owners', changes);
  const { length } = await invoices(pm, 70_100);
  await save({ is_flat_distribution: false });
  // Until 3 March, so the first of January, February and March pass while it is switched off.
  await passDays(pm, 70);
  expect((await invoices(pm, 70_100)).length).toBe(length);
  // The start sent lies before the pause, and still none of the missed dates may be posted.
  await save({ is_flat_distribution: true, flat_distribution_recurring: { amount: 500, day: 1, start_date: day(-150) } });
  expect((await invoices(pm, 70_100)).length).toBe(length);
  await passDays(pm, 31);
  // By 3 April only 1 April has come, with a part for each owner.
  expect((await invoices(pm, 70_100)).length).toBe(length + 2);
});

it('writes an invoice together with its payment, or neither, and owners have what is theirs', async () => {
  const pm = await signIn();
  const { length } = (await pm.get('/transactions?take=9999')).body.data;
  const entry = { account_id: 90_005, amount: 80, date: day() };
  const payment = { method: 4, date: day() };
  const expense = { section: 'property_expense', category: 'expense', client: { id: 205 }, property_id: 102, transactions: [entry] };
  // The payment lacks its method_details. The unchanged count afterwards proves that the expense
  // wasn't kept without it.
  const wrong = await pm.post('/landlord/transactions', { ...expense, payments: [payment] });
  expect([wrong.status, Object.keys(wrong.body.errors)]).toEqual([422, ['payments.0.method_details']]);
  expect((await pm.get('/transactions?take=9999')).body.data.length).toBe(length);
  const { body } = await pm.post('/landlord/transactions', { ...expense, payments: [{ ...payment, method_details: '9' }] });
  expect(body).toMatchObject([{ amount: 80, paid: 80, balance: 0 }]);

  const fee = { section: 'management_fees', category: 'expense', client: { id: 201 }, transactions: [{ ...entry, account_id: 35 }] };
  const write = async (property_id: number) => pm.post('/landlord/transactions/management_fee', { ...fee, property_id });
  // The two calls differ in the property alone: 103 is refused, 101 accepted.
  expect(Object.keys((await write(103)).body.errors)).toEqual(['property_id']);
  expect((await write(101)).body).toMatchObject([{ meta: { is_management_fee: true } }]);
});

// What somebody may not see answers like something that doesn't exist. The distribution is kept
// even from an owner who gets part of it.
it.each([
  ['landlord', 'GET', '/transactions/recurrings/70000', 404],
  ['landlord', 'POST', `${path}/70000/end`, 404],
  ['owner', 'GET', '/transactions/recurrings/70100', 404],
  ['tenant', 'POST', '/transactions/recurrings/10202/next_invoice', 404],
])('lets a %s not %s %s', async (name, method, address, status) => {
  expect((await (await signIn(name)).ask(method, address, method === 'POST' ? {} : undefined)).status).toBe(status);
});

it('tells tenants who pay individually their own share, and those of the others to nobody but the landlord', async () => {
  const pm = await signIn();
  // Must come after the landlord's sign-in, whose store it shares.
  const tenant = await client(`recurring${stores}`).signIn('tenant');
  const changed = await pm.put('/landlord/leases/10101/resident', { roommate_invoicing_type: 0 });
  expect([changed.status, changed.body]).toMatchObject([200, {}]);
  const shares = async (by: TestClient) => {
    const { data, included } = (await by.get('/transactions/recurrings?filter[item_id]=10101&filter[account_id]=11&include=split')).body;
    return [data[0].attributes.amount, included.map(({ attributes }: { attributes: { amount: number } }) => attributes.amount)];
  };
  // Two tenants share 3100. The landlord sees the whole and both halves, the tenant 1550 as the
  // amount and as the only share.
  expect(await shares(pm)).toEqual([3100, [1550, 1550]]);
  expect(await shares(tenant)).toEqual([1550, [1550]]);
});
