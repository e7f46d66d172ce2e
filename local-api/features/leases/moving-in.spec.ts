import { FeeDailyType, FeeOnetimeType } from '@app/features/leases/api/late-fee';
import { LeaseInvoicingType, LeaseStatus, LeaseType } from '@app/features/leases/api/lease';
import type { LeaseResidentBody } from '@app/features/leases/api/lease-write';
import type { TestClient } from '../../testing/test-api';
import { testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team']);

/** Each test has a store of its own. */
let stores = 0;
const signIn = (name = 'pm') => client(`api.movein${++stores}.keystead.localhost`).signIn(name);

const day = (days = 0) => new Date(Date.now() + days * 86_400_000).toISOString().slice(0, 10);

const home = { property_id: 107, unit_id: 10701 };

async function draft(pm: TestClient, tenants: readonly number[], more: Partial<LeaseResidentBody> = {}): Promise<number> {
  const residents = tenants.map((user_client_id) => ({ user_client_id }));
  const { status, body } = await pm.post('/landlord/leases/resident', { ...home, residents, ...more });
  expect({ status, body }).toMatchObject({ status: 200 });
  return body.id;
}

const invoices = async (pm: TestClient, leaseId: number, contact: number) => {
  const { data } = (await pm.get(`/transactions?take=999&filter[client_id]=${contact}&sort=date&include=leases,clients`)).body;
  return data.filter((each: { attributes: { item_id: number } }) => each.attributes.item_id === leaseId);
};

it('posts a deposit once, however often the lease is saved', async () => {
  const pm = await signIn();
  const id = await draft(pm, [252]);
  const deposits = [{ account_id: 1, amount: 500, invoice_date: day() }];
  const rent = { is_zero: false, amount: 900, period: 5, invoice_date: day(40) };
  const sent = { lease_transactions: { rent, deposits, additional: [] } };
  expect((await pm.put(`/landlord/leases/${id}/transactions`, sent)).status).toBe(200);
  expect(await invoices(pm, id, 252)).toHaveLength(0);
  const { body } = await pm.put(`/landlord/leases/${id}/activate`);
  expect(body).toMatchObject({ id, tenant: { id: 252 }, property_unit: { id: 10701 } });
  for (let count = 0; count < 2; count++) {
    const lease = (await pm.get(`/landlord/leases/${id}`)).body;
    expect(lease).toMatchObject({ lease_status: LeaseStatus.Active, lease_transactions: { deposits: [{ is_posted: true, paid: 0 }] } });
    const { status } = await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: lease.lease_transactions, rent_to: null });
    expect([status, (await pm.put(`/landlord/leases/${id}/activate`)).status]).toEqual([200, 200]);
  }
  expect(await invoices(pm, id, 252)).toMatchObject([{ attributes: { amount: 500 } }]);
});

const charges = (rent: object, more = {}) => ({
  lease_transactions: { rent: { is_zero: false, period: 5, ...rent }, deposits: [] },
  ...more,
});

it('gives each tenant who pays individually an invoice with their share', async () => {
  const pm = await signIn();
  const id = await draft(pm, [251, 252, 253], { roommate_invoicing_type: LeaseInvoicingType.Separated });
  const put = (...amounts: number[]) => {
    const split = [251, 252, 253].map((client_id, index) => ({ client_id, amount: amounts[index] }));
    return pm.put(`/landlord/leases/${id}/transactions`, charges({ amount: 100, invoice_date: day(), split }));
  };
  expect((await put(33.33, 33.33, 33.35)).body.errors).toEqual({ 'lease_transactions.rent.split': ['The shares must add up to 100.00.'] });
  expect((await put(33.33, 33.33, 33.34)).status).toBe(200);
  await pm.put(`/landlord/leases/${id}/activate`);
  for (const [contact, amount] of [
    [251, 33.33],
    [253, 33.34],
  ] as const) {
    expect(await invoices(pm, id, contact)).toMatchObject([
      { attributes: { amount }, relationships: { clients: { data: [{ id: String(contact) }] } } },
    ]);
  }
  // Two who are left pay the same, from the next invoice on.
  const residents = [251, 253].map((user_client_id) => ({ user_client_id }));
  await pm.put(`/landlord/leases/${id}/resident`, { residents });
  const { body } = await pm.get(`/landlord/leases/${id}/transactions`);
  expect(body.rent.split.map((each: { amount: number }) => each.amount)).toEqual([50, 50]);
});

it('posts rent, late fees and management fees on their days, each once', async () => {
  const pm = await signIn();
  const id = await draft(pm, [252], { lease_type: LeaseType.MonthToMonth });
  const today = new Date();
  const last = new Date(Date.UTC(today.getUTCFullYear(), today.getUTCMonth() + 2, 0)).toISOString().slice(0, 10);
  await pm.put(`/landlord/leases/${id}/transactions`, charges({ amount: 1000, invoice_date: last }));
  const { status } = await pm.put(`/landlord/leases/${id}/notifications`, {
    late_fee_settings: { type_onetime: true, type_onetime_type: FeeOnetimeType.Fixed, type_onetime_amount_fixed: 50, type_daily: false },
    late_fee_grace_period: 5,
    management_fee_settings: {
      from_first_rent: { activate: true, amount: 250, amount_type: 'flat' },
      from_going_rent: { activate: true, amount: 7.5, amount_type: 'rent' },
    },
  });
  expect(status).toBe(200);
  await pm.put(`/landlord/leases/${id}/activate`);
  const move = (minutes: number) => pm.post('/dev/clock', { minutes });
  await move(130 * 1440);
  await pm.signIn('pm');
  const posted = await invoices(pm, id, 252);
  const rents = posted.filter((each: { attributes: { is_latefee: boolean } }) => !each.attributes.is_latefee);
  const dates = rents.map((each: { attributes: { date: string } }) => each.attributes.date);
  expect(dates[0]).toBe(last);
  expect(dates.length).toBeGreaterThan(2);
  for (const date of dates) expect(new Date(Date.parse(date) + 86_400_000).getUTCDate()).toBe(1);
  const overdue = dates.filter((date: string) => Date.parse(date) + 6 * 86_400_000 <= Date.now() + 130 * 86_400_000 - 86_400_000);
  expect(posted.length - rents.length).toBeGreaterThanOrEqual(overdue.length);
  expect(posted.length - rents.length).toBeLessThanOrEqual(rents.length);
  const { data } = (await pm.get('/transactions?take=999&filter[account_id]=35&filter[category][]=expense&sort=date')).body;
  const fees = data.filter((each: { attributes: { item_id: number } }) => each.attributes.item_id === id);
  expect(fees.map((each: { attributes: { amount: number } }) => each.attributes.amount)).toEqual([
    250,
    ...Array(rents.length - 1).fill(75),
  ]);
  await move(60);
  await pm.signIn('pm');
  expect(await invoices(pm, id, 252)).toHaveLength(posted.length);
});
