import { FeeBasis } from '@app/core/model/fee-basis';
import { EntityKind } from '@app/core/model/entity-kind';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { PaymentMethod } from '@app/features/accounting/transaction/api/payment-method';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { FeeOnetimeType } from '@app/features/leases/api/late-fee';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { HOME_ZONE, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team', 'timeline', 'calendar', 'tasks']);

/** Today where the account is at home, or some days later. */
const day = (days = 0) => addDays(dayIn(HOME_ZONE, Date.now()), days);
const TENANT = 252;

/** A weekly rent that nobody pays, late after a day, with a management fee. */
async function moveIn(store: string, recurring_notify_period = 0): Promise<{ by: TestClient; id: number }> {
  const by = await client(store).signIn('pm');
  await by.patch('/landlord/settings/accounting', { accounting: { recurring_notify_period } });
  const home = { property_id: 107, unit_id: 10701, residents: [{ user_client_id: TENANT }], rent_from: day(), rent_to: day(300) };
  const { id } = (await by.post('/landlord/leases/resident', home)).body;
  const rent = { is_zero: false, period: 2, amount: 100, invoice_date: day(1) };
  await by.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent, deposits: [], additional: [] } });
  const late_fee_settings = {
    type_onetime: true,
    type_onetime_type: FeeOnetimeType.Fixed,
    type_onetime_amount_fixed: 5,
    type_daily: false,
  };
  const fee = { activate: true, amount: 8, amount_type: FeeBasis.Flat };
  const management_fee_settings = { from_first_rent: fee, from_going_rent: fee };
  await by.put(`/landlord/leases/${id}/notifications`, { late_fee_settings, late_fee_grace_period: 0, management_fee_settings });
  await by.put(`/landlord/leases/${id}/activate`);
  return { by, id };
}

const statusOf = async (by: TestClient, id: number): Promise<LeaseStatus> =>
  (await by.get(`/leases/${id}`)).body.data.attributes.lease_status;

interface Invoice {
  readonly id: number;
  readonly date: string;
  readonly is_latefee: boolean;
  readonly status: TransactionStatus;
}

async function read(by: TestClient, id: number, category = 'income'): Promise<Invoice[]> {
  const { data } = (await by.get(`/transactions?take=999&sort=date,id&filter[category]=${category}`)).body;
  return data.flatMap((each: { id: string; attributes: Invoice & { item_id: number } }) =>
    each.attributes.item_id === id ? { ...each.attributes, id: Number(each.id) } : [],
  );
}

/** What is to be paid. */
const invoicesOf = async (by: TestClient, id: number): Promise<string[]> =>
  (await read(by, id))
    .filter(({ status }) => status !== TransactionStatus.Void)
    .map(({ date, is_latefee }) => `${is_latefee ? 'fee' : 'rent'} ${date}`);

async function passDays(by: TestClient, days: number): Promise<void> {
  await by.post('/dev/clock', { minutes: days * MINUTES_PER_DAY });
  await by.signIn('pm');
}

it('goes on until its last day, on which it is over everywhere', async () => {
  const { by, id } = await moveIn('notice');
  const hasTenant = async () => (await by.get(`/contacts/${TENANT}?include=meta`)).body.included[0].attributes.has_active_lease;
  expect((await by.put(`/landlord/leases/${id}/end`, { date: day(20), note: 'Moves to Oslo' })).status).toBe(200);
  // The tenant leaves earlier.
  await by.put(`/landlord/leases/${id}/end`, { date: day(9) });
  expect([await statusOf(by, id), await hasTenant()]).toEqual([LeaseStatus.OnNotice, true]);
  const posted = [`rent ${day(1)}`, `fee ${day(2)}`, `rent ${day(8)}`];
  await passDays(by, 8);
  expect(await invoicesOf(by, id)).toEqual(posted);
  await passDays(by, 1);
  expect([await statusOf(by, id), await hasTenant()]).toEqual([LeaseStatus.Ended, false]);
  await passDays(by, 30);
  expect(await invoicesOf(by, id)).toEqual(posted);
  expect(JSON.stringify((await by.get(`/timeline?entity_type=${EntityKind.Lease}&entity_id=${id}`)).body)).toContain('Moves to Oslo');
});

it('brings late fees for its last rent, also when it is renewed before that is late', async () => {
  const { by, id } = await moveIn('renewed');
  expect((await by.put(`/landlord/leases/${id}/resident`, { rent_to: day(10) })).status).toBe(200);
  await by.put(`/landlord/leases/${id}/notifications`, { late_fee_grace_period: 5 });
  const rent = { is_zero: false, period: 5, amount: 100, invoice_date: day(30) };
  const renewed = await by.put(`/landlord/leases/${id}/renew`, { lease_transactions: { rent, deposits: [], additional: [] } });
  expect(renewed.status).toBe(200);
  await passDays(by, 20);
  expect(await invoicesOf(by, id)).toEqual([`rent ${day(1)}`, `fee ${day(7)}`, `rent ${day(8)}`, `fee ${day(14)}`]);
});

it('brings no second one-time fee for a rent whose days of grace are more by now', async () => {
  const { by, id } = await moveIn('grace');
  await passDays(by, 3);
  await by.put(`/landlord/leases/${id}/notifications`, { late_fee_grace_period: 3 });
  await passDays(by, 3);
  expect(await invoicesOf(by, id)).toEqual([`rent ${day(1)}`, `fee ${day(2)}`]);
});

it('ends on a day that is over, without the late fees from that day on', async () => {
  const { by, id } = await moveIn('atonce');
  await by.put(`/landlord/leases/${id}/notifications`, { late_fee_grace_period: 1 });
  await passDays(by, 4);
  expect(await invoicesOf(by, id)).toEqual([`rent ${day(1)}`, `fee ${day(3)}`]);
  expect((await by.put(`/landlord/leases/${id}/end`, { date: day(3) })).status).toBe(200);
  expect([await statusOf(by, id), await invoicesOf(by, id)]).toEqual([LeaseStatus.Ended, [`rent ${day(1)}`]]);
  expect((await by.put(`/landlord/leases/${id}/end`, { date: day(5) })).status).toBe(422);
});

it.each<[how: string, move: (by: TestClient, id: number, last: string) => Promise<{ status: number }>]>([
  ['end', (by, id, date) => by.put(`/landlord/leases/${id}/end`, { date })],
  ['term', (by, id, rent_to) => by.put(`/landlord/leases/${id}/resident`, { rent_to })],
])('asks for nothing behind its %s, wherever that moves', async (how, move) => {
  const { by, id } = await moveIn(how, 30);
  const { Unpaid, Paid, Void, Refunded } = TransactionStatus;
  const expectStatuses = async (rents: TransactionStatus[], fees: TransactionStatus[]) => {
    const told = async (category: string) => (await read(by, id, category)).map(({ status }) => status);
    expect([await told('income'), await told('expense')]).toEqual([rents, fees]);
  };
  await expectStatuses(Array(5).fill(Unpaid), Array(5).fill(Unpaid));
  // The third one is paid early.
  const payment = { transaction_id: (await read(by, id))[2]!.id, amount: 100, date: day(), method: PaymentMethod.Cash };
  const [{ id: paid }] = (await by.post('/landlord/transactions/payments', { payments: [payment] })).body;

  expect((await move(by, id, day(10))).status).toBe(200);
  await expectStatuses([Unpaid, Unpaid, Paid, Void, Void], [Unpaid, Unpaid, Void, Void, Void]);
  expect((await by.post(`/common/transactions/payments/${paid}/refund`, { amount: 100 })).status).toBe(200);
  await expectStatuses([Unpaid, Unpaid, Refunded, Void, Void], [Unpaid, Unpaid, Void, Void, Void]);
  expect((await move(by, id, day(25))).status).toBe(200);
  await expectStatuses([Unpaid, Unpaid, Unpaid, Unpaid, Void], [Unpaid, Unpaid, Unpaid, Unpaid, Void]);
});

it('asks again for what an earlier version has made void behind its end, once that moves', async () => {
  const { by, id } = await moveIn('former', 30);
  const last = (await read(by, id)).at(-1)!;
  const void_reason = 'The lease ends before this day.';
  expect((await by.post(`/landlord/transactions/${last.id}/void`, { void_reason })).status).toBe(200);
  const endOn = async (date: string) => {
    expect((await by.put(`/landlord/leases/${id}/end`, { date })).status).toBe(200);
    return (await read(by, id)).at(-1)!.status;
  };
  expect([await endOn(day(10)), await endOn(day(60))]).toEqual([TransactionStatus.Void, TransactionStatus.Unpaid]);
});

it('begins before it ends', async () => {
  const { by, id } = await moveIn('before');
  expect((await by.put(`/landlord/leases/${id}/end`, { date: day(-1) })).body.errors).toHaveProperty('date');
});
