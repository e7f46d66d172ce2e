import { addDays, datesUntil, inMonth, nextDate } from '@app/features/accounting/recurring/api/recurrence-dates';
import { RecurringErrorCode } from '@app/features/accounting/recurring/api/recurring.helper';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import type { LandlordLease } from '@app/features/leases/api/lease-write';
import { firstInvoiceAfter, lastDayOf } from '@app/features/leases/api/renewal';
import { HOME_ZONE, MILLISECONDS_PER_DAY, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team', 'timeline', 'calendar', 'tasks']);

let stores = 0;
const signIn = (name = 'pm') => client(`renewal${++stores}`).signIn(name);
const today = dayIn(HOME_ZONE, Date.now());
const day = (days = 0, from = today) => addDays(from, days);

interface Invoice {
  date: string;
  amount: number;
  item_id: number;
  account_id: number;
  status: TransactionStatus;
}

async function invoicesOf(pm: TestClient, leases: readonly number[], filter = '&filter[category]=income'): Promise<Invoice[]> {
  const { data } = (await pm.get(`/transactions?take=999&sort=date${filter}`)).body;
  return data.map(({ attributes }: { attributes: Invoice }) => attributes).filter(({ item_id }: Invoice) => leases.includes(item_id));
}

async function passDays(pm: TestClient, days: number): Promise<void> {
  await pm.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
  await pm.signIn('pm');
}

const read = async (pm: TestClient, id: number): Promise<LandlordLease> => (await pm.get(`/landlord/leases/${id}`)).body;

/** As the form proposes it. */
function proposal({ rent_from, rent_to, move_out_date, lease_transactions: { rent } }: LandlordLease, more: object = {}) {
  const { posted, amount, period, day: due, invoice_date } = rent!;
  const schedule = { period: period as 5, day: due ?? null };
  const next = posted?.next ?? { date: invoice_date!, owed: { date: invoice_date!, day: due ?? null } };
  const first = firstInvoiceAfter({ from: rent_from, to: lastDayOf({ move_out_date, rent_to }, today) }, next, schedule);
  return { lease_transactions: { rent: { is_zero: false, amount, period, invoice_date: first }, deposits: [], additional: [] }, ...more };
}

async function moveIn(pm: TestClient, terms: object, invoice_date: string, deposits: object[] = []): Promise<number> {
  const home = { property_id: 107, unit_id: 10701, residents: [{ user_client_id: 252 }] };
  const { id } = (await pm.post('/landlord/leases/resident', { ...home, ...terms })).body;
  const rent = { is_zero: false, period: 5, amount: 900, invoice_date };
  await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent, deposits, additional: [] } });
  expect((await pm.put(`/landlord/leases/${id}/activate`)).status).toBe(200);
  return id;
}

const thisMonth = inMonth(today, 1);
const monthsAhead = (count: number) => Array.from({ length: count }).reduce<string>((date) => nextDate(date, 1, 5), thisMonth);

it.each([
  ['in the middle of a month', { rent_to: day(14, monthsAhead(1)) }],
  ['on the day on which the rent is due', { rent_to: monthsAhead(1) }],
  ['with a month', { rent_to: day(-1, monthsAhead(2)) }],
  ['today, when it went on from month to month', { lease_type: LeaseType.MonthToMonth }],
])('invoices each month once when the old lease ends %s', async (_when, terms) => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: thisMonth, ...terms }, thisMonth);
  const { status, body } = await pm.put(`/landlord/leases/${old}/renew`, proposal(await read(pm, old)));
  expect(status).toBe(200);
  await passDays(pm, 130);
  const months = (await invoicesOf(pm, [old, body.id])).map(({ date }) => date.slice(0, 7));
  const until = dayIn(HOME_ZONE, Date.now() + 130 * MILLISECONDS_PER_DAY).slice(0, 7);
  expect(months).toEqual([0, 1, 2, 3, 4, 5].map((count) => monthsAhead(count).slice(0, 7)).filter((month) => month <= until));
  // Its due day is the old one, also after a first invoice on another day.
  expect((await read(pm, body.id)).lease_transactions.rent).toMatchObject({ day: 1 });
});

it('takes over deposit and insurance on the first day, and charges neither of them nor its fee twice', async () => {
  const pm = await signIn();
  const deposit = { account_id: 1, amount: 500, invoice_date: today };
  const old = await moveIn(pm, { rent_from: day(-5), rent_to: day(10) }, today, [deposit]);
  const before = await read(pm, old);
  const fee = { is_enabled: true, amount_type: 'percent', amount: 10 };
  const body = proposal(before, { renewal_fee: fee });
  const stored = { ...body.lease_transactions, deposits: before.lease_transactions.deposits };

  const validated = await pm.put(`/landlord/leases/${old}/renew`, { lease_transactions: stored, only_validation: true });
  expect([validated.status, (await read(pm, old)).rules.renew.allowed]).toEqual([200, true]);
  const renewed = (await pm.put(`/landlord/leases/${old}/renew`, { ...body, lease_transactions: stored })).body.id;
  const again = await pm.put(`/landlord/leases/${old}/renew`, body);
  expect([again.status, (await read(pm, renewed)).lease_status]).toEqual([422, LeaseStatus.Future]);
  expect((await read(pm, renewed)).rent_from).toBe(day(11));
  // Two leases would ask for the same rent.
  expect((await pm.put(`/landlord/leases/${old}/resident`, { rent_to: day(50) })).body.errors).toHaveProperty('rent_to');

  await passDays(pm, 12);
  const [then, now] = [await read(pm, old), await read(pm, renewed)];
  expect([then.lease_status, now.lease_status]).toEqual([LeaseStatus.Ended, LeaseStatus.Active]);
  expect([then.lease_transactions.deposits, now.lease_transactions.deposits]).toMatchObject([[], [{ amount: 500 }]]);
  await passDays(pm, 40);
  const all = await invoicesOf(pm, [old, renewed], '');
  expect(all.filter(({ amount }) => amount === 500)).toHaveLength(1);
  expect(all.filter(({ account_id }) => account_id === 3659)).toMatchObject([{ amount: 90, item_id: renewed }]);
});

const renew = async (pm: TestClient, id: number, more: object = {}): Promise<number> =>
  (await pm.put(`/landlord/leases/${id}/renew`, proposal(await read(pm, id), more))).body.id;
const remove = async (pm: TestClient, id: number): Promise<string> => (await pm.delete(`/landlord/leases/${id}`)).body.message ?? 'Deleted';

it('holds what tenants have paid, less what went back to them, also once the old lease is deleted', async () => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: day(-5), rent_to: day(2) }, today, [{ account_id: 1, amount: 500, invoice_date: today }]);
  const { data } = (await pm.get(`/transactions?filter[item_id]=${old}&sort=-amount`)).body;
  const paid = [950, 500].map((amount, index) => ({ transaction_id: Number(data[index].id), amount, date: today }));
  const recorded = (await pm.post('/landlord/transactions/payments', { payments: paid })).body;
  const sources = [{ id: recorded.at(-1).id, amount: 200 }];
  const returned = { status: TransactionStatus.Paid, client_id: 252, item_id: old, account_id: 1, amount: 200, date: today, sources };
  expect((await pm.post('/landlord/transactions/deposit/return', returned)).status).toBe(200);
  await pm.put(`/landlord/leases/${old}/renew`, proposal(await read(pm, old)));
  await passDays(pm, 4);
  expect((await pm.delete(`/landlord/leases/${old}`)).status).toBe(200);
  const { transactions_credits, transactions_deposits } = (await pm.get('/landlord/tenants/252')).body.statistics;
  expect([transactions_credits.total, transactions_deposits.total]).toEqual([50, 300]);
});

it('can be deleted until its first day, and the old lease goes on from month to month again', async () => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: thisMonth, lease_type: LeaseType.MonthToMonth }, thisMonth);
  const first = await renew(pm, old);
  expect(await read(pm, old)).toMatchObject({ lease_type: LeaseType.Fixed, rent_to: today });
  expect(await remove(pm, first)).toBe('Deleted');
  expect(await read(pm, old)).toMatchObject({ lease_type: LeaseType.MonthToMonth, rent_to: null, lease_status: LeaseStatus.Active });

  const second = await renew(pm, old);
  const [before, { name }] = [await read(pm, old), await read(pm, second)];
  await passDays(pm, 1);
  const begun = `Lease #${name} renews #${before.name}, and has begun. Change it, or end it. To delete both, begin with #${before.name}.`;
  const later = await pm.put(`/landlord/leases/${second}/resident`, { rent_from: day(20) });
  expect(later.body.errors).toEqual({ rent_from: [`This lease renews #${before.name}, and keeps its first day.`] });
  expect(await remove(pm, second)).toBe(begun);
  // Its only tenant takes both along.
  expect((await pm.delete('/landlord/tenants/252')).status).toBe(200);
  expect((await pm.get(`/landlord/leases/${second}`)).status).toBe(404);
});

it('stays while something is paid for it, and stands in the way of any end of the old lease', async () => {
  const pm = await signIn();
  const last = day(14, monthsAhead(1));
  const old = await moveIn(pm, { rent_from: thisMonth, rent_to: last }, thisMonth);
  const { lease_transactions } = proposal(await read(pm, old));
  const deposit = { account_id: 1, amount: 500, invoice_date: day(1, last) };
  const id = await renew(pm, old, { lease_transactions: { ...lease_transactions, deposits: [deposit] } });
  const { name } = await read(pm, id);
  const end = async (date: string) => (await pm.put(`/landlord/leases/${old}/end`, { date })).body.errors?.date;
  const renewed = `Lease #${name} renews this one. Delete it first, then end this one.`;
  expect([await end(monthsAhead(1)), await end(last)]).toEqual([[renewed], [renewed]]);

  const { data } = (await pm.get('/transactions?take=999')).body;
  const invoice = data.find(({ attributes }: { attributes: Invoice }) => attributes.item_id === id);
  const payment = { transaction_id: Number(invoice.id), amount: 500, date: today, method: PaymentMethod.Cash };
  expect((await pm.post('/landlord/transactions/payments', { payments: [payment] })).status).toBe(200);
  const paid = 'Something was paid for this renewal. Refund it first.';
  expect(await remove(pm, id)).toBe(paid);
  const rulesOf = async (lease: number) => (await pm.get(`/leases/${lease}?include=rules`)).body.included[0].attributes;
  expect([(await rulesOf(old)).end.message, (await rulesOf(id)).delete.message]).toEqual([renewed, paid]);

  const [{ id: paymentId }] = (await pm.get(`/transactions/payments?filter[transaction_id]=${invoice.id}`)).body.data;
  expect((await pm.post(`/common/transactions/payments/${paymentId}/refund`, { amount: 500 })).status).toBe(200);
  expect([await remove(pm, id), await end(monthsAhead(1))]).toEqual(['Deleted', undefined]);
});

it('leaves the rent to be paid that the old lease has posted ahead, until the renewal ends before its day', async () => {
  const pm = await signIn();
  await pm.patch('/landlord/settings/accounting', { accounting: { recurring_notify_period: 30 } });
  const old = await moveIn(pm, { rent_from: day(-10), lease_type: LeaseType.MonthToMonth }, day(-10));
  const id = await renew(pm, old);
  const statuses = async () => (await invoicesOf(pm, [old])).map(({ status }) => status);
  expect(await statuses()).toEqual([TransactionStatus.Unpaid, TransactionStatus.Unpaid]);
  await passDays(pm, 2);
  expect((await pm.put(`/landlord/leases/${id}/end`, { date: day(2) })).status).toBe(200);
  expect(await statuses()).toEqual([TransactionStatus.Unpaid, TransactionStatus.Void]);
});

/** A rent that comes 30 days early, of a lease that goes on from month to month. With the days on which the next ones are due. */
async function postEarly(): Promise<{ pm: TestClient; old: number; due: string; later: string }> {
  const pm = await signIn();
  await pm.patch('/landlord/settings/accounting', { accounting: { recurring_notify_period: 30 } });
  const first = day(-10);
  const old = await moveIn(pm, { rent_from: first, lease_type: LeaseType.MonthToMonth }, first);
  const [due, later] = datesUntil(day(90), first, 5).slice(1) as [string, string];
  return { pm, old, due, later };
}

const firstOn = (invoice_date: string, amount = 1000) => ({
  lease_transactions: { rent: { is_zero: false, period: 5, amount, invoice_date }, deposits: [], additional: [] },
});

async function owedOn(pm: TestClient, leases: readonly number[], due: string): Promise<number[]> {
  const invoices = await invoicesOf(pm, leases);
  return invoices.filter(({ date, status }) => date === due && status !== TransactionStatus.Void).map(({ amount }) => amount);
}

it('asks for each month once, by the lease whose first invoice has come by then', async () => {
  const { pm, old, due, later } = await postEarly();
  const shifted = (await pm.put(`/landlord/leases/${old}/renew`, firstOn(day(4, due)))).body.id;
  expect([await owedOn(pm, [old], due), await owedOn(pm, [shifted], day(4, due))]).toEqual([[], [1000]]);
  expect(await remove(pm, shifted)).toBe('Deleted');
  const { body } = await pm.put(`/landlord/leases/${old}/renew`, firstOn(due));
  expect(await owedOn(pm, [old, body.id], due)).toEqual([1000]);
  // Without the renewal, the old rent is owed again. One that begins with a later month leaves it so.
  expect(await remove(pm, body.id)).toBe('Deleted');
  expect(await owedOn(pm, [old], due)).toEqual([900]);
  const next = (await pm.put(`/landlord/leases/${old}/renew`, firstOn(later))).body.id;
  expect(await owedOn(pm, [old, next], due)).toEqual([900]);
  expect(await remove(pm, old)).toBe('Deleted');
  expect(await owedOn(pm, [next], due)).toEqual([900]);
});

it('leaves void what an earlier version has made so behind the old lease, also once that is deleted', async () => {
  const { pm, old, due } = await postEarly();
  const { data } = (await pm.get(`/transactions?filter[item_id]=${old}&filter[category]=income&sort=-date`)).body;
  await pm.post(`/landlord/transactions/${data[0].id}/void`, { void_reason: 'The lease ends before this day.' });
  const { id } = (await pm.put(`/landlord/leases/${old}/renew`, firstOn(due))).body;
  expect(await remove(pm, old)).toBe('Deleted');
  expect((await pm.put(`/landlord/leases/${id}/resident`, { rent_to: day(500) })).status).toBe(200);
  expect(await owedOn(pm, [id], due)).toEqual([1000]);
});

it('asks for no month that is paid already, and says so', async () => {
  const { pm, old, due, later } = await postEarly();
  const { data } = (await pm.get(`/transactions?filter[item_id]=${old}&filter[category]=income&sort=-date`)).body;
  await pm.post('/landlord/transactions/payments', { payments: [{ transaction_id: Number(data[0].id), amount: 900, date: today }] });
  for (const first of [due, day(4, due)]) {
    const refused = await pm.put(`/landlord/leases/${old}/renew`, firstOn(first));
    expect(Object.keys(refused.body.errors)).toEqual(['lease_transactions.rent.invoice_date']);
  }
  expect((await pm.put(`/landlord/leases/${old}/renew`, firstOn(later))).status).toBe(200);
});

it('has no rent for its last day, whether that is entered before the invoice or after', async () => {
  const { pm, old, due } = await postEarly();
  expect(await owedOn(pm, [old], due)).toEqual([900]);
  await pm.put(`/landlord/leases/${old}/end`, { date: due });
  expect(await owedOn(pm, [old], due)).toEqual([]);
  await pm.put(`/landlord/leases/${old}/end`, { date: day(1, due) });
  expect(await owedOn(pm, [old], due)).toEqual([900]);
});

it('asks for charges that have begun before its first day, whatever changes later', async () => {
  const pm = await signIn();
  const id = await moveIn(pm, { rent_from: today, lease_type: LeaseType.MonthToMonth }, today);
  const parking = { account_id: 98, amount: 70, period: 5, invoice_date: day(-65) };
  await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { additional: [parking] } });
  await pm.put(`/landlord/leases/${id}/notifications`, { late_fee_grace_period: 2 });
  expect(await owedOn(pm, [id], day(-65))).toEqual([70]);
});

it('asks for no parking that the old lease was paid for, also before its own first day', async () => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: day(-80), lease_type: LeaseType.MonthToMonth }, day(-80));
  const additional = [{ account_id: 98, amount: 70, period: 5, invoice_date: day(-25) }];
  await pm.put(`/landlord/leases/${old}/transactions`, { lease_transactions: { additional } });
  const { data } = (await pm.get(`/transactions?filter[item_id]=${old}&sort=amount`)).body;
  await pm.post('/landlord/transactions/payments', { payments: [{ transaction_id: Number(data[0].id), amount: 70, date: today }] });
  const { lease_transactions } = firstOn(day(20));
  const refused = await pm.put(`/landlord/leases/${old}/renew`, { lease_transactions: { ...lease_transactions, additional } });
  expect(Object.keys(refused.body.errors)).toEqual(['lease_transactions.additional.0.invoice_date']);
});

it('keeps its last day once it is renewed, and never gets one that is over', async () => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: day(-10), rent_to: day(40) }, day(-10));
  const move = async (rent_to: string) => (await pm.put(`/landlord/leases/${old}/resident`, { rent_to })).body.errors?.rent_to[0];
  expect(await move(day(-1))).toMatch(/^This day is over/);
  await renew(pm, old);
  expect(await move(day(20))).toMatch(/^This lease has been renewed/);
});

it.each([
  ['on notice', { lease_type: LeaseType.MonthToMonth }, day(20), LeaseStatus.OnNotice],
  ['whose term has run out', { rent_to: day(-20) }, undefined, LeaseStatus.Expired],
  ['that ends today', { lease_type: LeaseType.MonthToMonth }, today, LeaseStatus.Ended],
  ['that was ended by a mistyped day', { lease_type: LeaseType.MonthToMonth }, day(-40), LeaseStatus.Ended],
  ['that was ended on its first day', { lease_type: LeaseType.MonthToMonth }, day(-80), LeaseStatus.Ended],
])('goes on for tenants who stay after all, in a lease %s', async (_how, terms, date, status) => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: day(-80), ...terms }, day(-80));
  if (date) await pm.put(`/landlord/leases/${old}/end`, { date });
  const lease = await read(pm, old);
  expect([lease.lease_status, lease.rules.renew.allowed]).toEqual([status, true]);
  const id = await renew(pm, old);
  expect((await read(pm, id)).rent_from).toBe(day(1, date ?? day(-20)));
  await passDays(pm, 30);
  const due = (await invoicesOf(pm, [old, id])).map((invoice) => invoice.date);
  expect(due).toEqual(datesUntil(day(30), day(-80), 5));
});

it('is on notice again without its renewal, and isn’t renewed once somebody else has had the home', async () => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: day(-80), lease_type: LeaseType.MonthToMonth }, day(-80));
  await pm.put(`/landlord/leases/${old}/end`, { date: day(5) });
  const id = await renew(pm, old);
  expect((await read(pm, old)).lease_status).toBe(LeaseStatus.Active);
  expect(await remove(pm, id)).toBe('Deleted');
  expect(await read(pm, old)).toMatchObject({ lease_status: LeaseStatus.OnNotice, move_out_date: day(5) });

  const past = await moveIn(pm, { rent_from: day(-80), rent_to: day(-20) }, day(-80));
  await moveIn(pm, { rent_from: day(-10), rent_to: day(-5) }, day(-10));
  expect((await read(pm, past)).rules.renew.allowed).toBe(false);
  expect((await pm.put(`/landlord/leases/${past}/renew`, firstOn(today))).status).toBe(422);
});

it('says what to do where a tenant was archived since the term ran out', async () => {
  const pm = await signIn();
  const past = await moveIn(pm, { rent_from: day(-80), rent_to: day(-20) }, day(-80));
  expect((await pm.post('/landlord/tenants/252/archive')).status).toBe(200);
  const { errors } = (await pm.put(`/landlord/leases/${past}/renew`, firstOn(today))).body;
  expect(errors).toEqual({ resident_ids: ['One of these tenants is archived. Restore them in your contacts first.'] });
});

it.each([
  ['is in the first rent that its form proposes', 1, 950],
  ['goes over to it', 2, 1000],
])('has the change of rent that was planned for the old lease: one for month %s %d', async (_what, count, expected) => {
  const pm = await signIn();
  const old = await moveIn(pm, { rent_from: thisMonth, lease_type: LeaseType.MonthToMonth }, thisMonth);
  const late = { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: 7, type_daily: false };
  const change = { type: 'increase', method: 'fixed', amount: 50, start_date: monthsAhead(count), late_fee_settings: late };
  expect((await pm.put(`/landlord/leases/${old}/rent_change`, change)).status).toBe(200);
  const id = (await pm.put(`/landlord/leases/${old}/renew`, firstOn(monthsAhead(1), 950))).body.id;
  await passDays(pm, 70);
  const lease = await read(pm, id);
  expect(lease).toMatchObject({ increase_rent: null, late_fee_settings: late, lease_transactions: { rent: { amount: expected } } });
});

it('takes over what a landlord has made recur for the tenants', async () => {
  const { pm, old, due } = await postEarly();
  const storage = { account_id: 11, amount: 30, period: 5, start_date: due, end_date: day(300), item_id: old, client: { id: 252 } };
  const made = { ...storage, section: 'property_income', category: 'income', property_id: 107, unit_id: 10701 };
  expect((await pm.post('/landlord/transactions/recurrings', made)).status).toBe(200);
  const id = await renew(pm, old);
  await passDays(pm, 60);
  const dates = (await invoicesOf(pm, [old, id])).filter(({ amount }) => amount === 30).map(({ date }) => date);
  expect(dates).toEqual(datesUntil(day(90), due, 5));
});

it('asks for the last rent also where another due day has put it off behind the end', async () => {
  const pm = await signIn();
  const id = await moveIn(pm, { rent_from: day(-10), lease_type: LeaseType.MonthToMonth }, day(-10));
  const { rent } = (await read(pm, id)).lease_transactions;
  const later = Number(day(10, rent!.posted!.next.date).slice(8));
  await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent: { ...rent, is_zero: false, day: later } } });
  await pm.patch('/landlord/settings/accounting', { accounting: { recurring_notify_period: 30 } });
  await passDays(pm, 5);
  const { date } = (await invoicesOf(pm, [id])).at(-1)!;
  expect(date > rent!.posted!.next.date).toBe(true);
  await pm.put(`/landlord/leases/${id}/end`, { date: day(-1, date) });
  expect(await owedOn(pm, [id], date)).toEqual([900]);
});

it('changes the rent for invoices from its day on, and late fees on that day', async () => {
  const pm = await signIn();
  const id = await moveIn(pm, { rent_from: thisMonth, lease_type: LeaseType.MonthToMonth }, thisMonth);
  const path = `/landlord/leases/${id}/rent_change`;
  const late = { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: 7, type_daily: false };
  const change = { type: 'increase', method: 'percent', percent: 3.335, start_date: monthsAhead(2), late_fee_settings: late };
  const refused = async (sent: object) => Object.keys((await pm.put(path, { ...change, ...sent })).body.errors);
  expect(await refused({ start_date: thisMonth })).toEqual(['start_date']);
  expect(await refused({ start_date: day(1, monthsAhead(2)) })).toEqual(['start_date']);
  expect(await refused({ percent: null })).toEqual(['percent']);
  expect((await pm.put(path, change)).status).toBe(200);
  expect((await pm.get(path)).body).toMatchObject({ percent: 3.335, rent: { amount: 900, period: 5, day: 1 }, late_fee_settings: late });
  const { list: events } = (await pm.get(`/calendar/events?view=month&start_date=${change.start_date}`)).body;
  expect(events).toContainEqual(expect.objectContaining({ event_type: 'increase_rent', started_at: change.start_date }));
  await passDays(pm, 100);
  const rents = (await invoicesOf(pm, [id])).filter(({ amount }) => amount > 10);
  expect(rents.slice(0, 3).map(({ amount }) => amount)).toEqual([900, 900, 930.02]);
  expect(rents.slice(3).every(({ amount }) => amount === 930.02)).toBe(true);
  const fees = (await invoicesOf(pm, [id])).filter(({ amount }) => amount === 7);
  expect([fees.length > 0, fees.every(({ date }) => date >= monthsAhead(2))]).toEqual([true, true]);

  await pm.put(path, { type: 'decrease', method: 'fixed', amount: 5000, start_date: monthsAhead(5) });
  expect((await pm.get(`/leases/${id}`)).body.data.attributes.increase_rent).toMatchObject({ type: 'decrease' });
  // What lies behind the end of the lease waits: the landlord may correct that day.
  const planned = async () => (await pm.get(`/leases/${id}`)).body.data.attributes.increase_rent;
  await pm.put(`/landlord/leases/${id}/end`, { date: day(102) });
  expect(await planned()).toBeNull();
  await pm.put(`/landlord/leases/${id}/end`, { date: day(1, monthsAhead(5)) });
  expect(await planned()).toMatchObject({ start_date: monthsAhead(5) });
});

it('keeps late fees that are corrected after a change of rent was planned with the former ones', async () => {
  const pm = await signIn();
  const id = await moveIn(pm, { rent_from: thisMonth, lease_type: LeaseType.MonthToMonth }, thisMonth);
  const feesOf = (amount: number) => ({
    late_fee_settings: { type_onetime: true, type_onetime_type: 'fixed', type_onetime_amount_fixed: amount, type_daily: false },
  });
  const lease = `/landlord/leases/${id}`;
  await pm.put(`${lease}/notifications`, feesOf(70));
  const change = { type: 'increase', method: 'percent', percent: 5, start_date: monthsAhead(2) };
  expect((await pm.put(`${lease}/rent_change`, { ...change, ...feesOf(70) })).status).toBe(200);
  await pm.put(`${lease}/notifications`, feesOf(7));
  await passDays(pm, 70);
  expect((await pm.get(lease)).body).toMatchObject(feesOf(7));
});

it('shows the next invoice with the rent that it will ask for', async () => {
  const pm = await signIn();
  const id = await moveIn(pm, { rent_from: thisMonth, lease_type: LeaseType.MonthToMonth }, thisMonth);
  const next = async () => {
    const { amount, next_date } = (await pm.get(`/landlord/leases/${id}/transactions`)).body.rent;
    return { amount, next_date };
  };
  const { next_date } = await next();
  const changeFrom = (start_date: string) =>
    pm.put(`/landlord/leases/${id}/rent_change`, { type: 'increase', method: 'percent', percent: 4, start_date });
  await changeFrom(nextDate(next_date, 1, 5));
  expect(await next()).toEqual({ amount: 900, next_date });
  await changeFrom(next_date);
  expect(await next()).toEqual({ amount: 936, next_date });
});

it('posts no next invoice of a rent that will be nothing by then', async () => {
  const pm = await signIn();
  const id = await moveIn(pm, { rent_from: thisMonth, lease_type: LeaseType.MonthToMonth }, thisMonth);
  const { rent } = (await pm.get(`/landlord/leases/${id}/rent_change`)).body;
  const change = { type: 'decrease', method: 'fixed', amount: 5000, start_date: nextDate(rent.last_date, 1, 5) };
  const posting = async () => {
    const { data, included } = (await pm.get(`/transactions/recurrings?filter[item_id]=${id}&include=rules`)).body;
    const { status } = await pm.post(`/transactions/recurrings/${data[0].id}/next_invoice`, {});
    return [data[0].attributes.next_amount, included[0].attributes.can_post_next_invoice.code, status];
  };
  await pm.put(`/landlord/leases/${id}/rent_change`, change);
  expect(await posting()).toEqual([0, RecurringErrorCode.CantPostInvoiceForZeroAmountRecurring, 422]);
  await pm.put(`/landlord/leases/${id}/rent_change`, { ...change, amount: 100 });
  expect(await posting()).toEqual([800, undefined, 200]);
});

it('divides a changed rent among tenants who pay individually, to the cent', async () => {
  const pm = await signIn();
  const id = 10704;
  const { rent } = (await pm.get(`/landlord/leases/${id}/rent_change`)).body;
  const change = { type: 'increase', method: 'percent', percent: 3.33, start_date: nextDate(rent.last_date, 1, 5) };
  const fixed = await pm.put(`/landlord/leases/${id}/rent_change`, { ...change, method: 'fixed', amount: 5 });
  expect(Object.keys(fixed.body.errors)).toEqual(['method']);
  const { residents, lease_transactions } = await read(pm, id);
  const split = residents.map(({ user_client_id: client_id }, index) => ({ client_id, amount: [1000.01, 0, 1149.99][index] }));
  await pm.put(`/landlord/leases/${id}/transactions`, {
    lease_transactions: { rent: { ...lease_transactions.rent, is_zero: false, split } },
  });
  expect((await pm.put(`/landlord/leases/${id}/rent_change`, change)).status).toBe(200);
  await passDays(pm, 32);
  const posted = (await invoicesOf(pm, [id])).filter(({ date, amount }) => date === change.start_date && amount > 100);
  expect(posted.map(({ amount }) => amount).sort()).toEqual([1033.31, 1188.29]);
});
