import { EntityKind } from '@app/core/model/entity-kind';
import { addDays } from '@app/features/accounting/recurring/api/recurrence-dates';
import { FeeOnetimeType } from '@app/features/leases/api/late-fee';
import { LeaseStatus } from '@app/features/leases/api/lease';
import { HOME_ZONE, MINUTES_PER_DAY, dayIn } from '../../core/time';
import { type TestClient, testApi } from '../../testing/test-api';

const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team', 'timeline', 'calendar', 'tasks']);

/** Today where the account is at home, or some days later. */
const day = (days = 0) => addDays(dayIn(HOME_ZONE, Date.now()), days);
const TENANT = 252;

/** A weekly rent that nobody pays, late after a day. */
async function moveIn(store: string): Promise<{ by: TestClient; id: number }> {
  const by = await client(store).signIn('pm');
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
  await by.put(`/landlord/leases/${id}/notifications`, { late_fee_settings, late_fee_grace_period: 0 });
  await by.put(`/landlord/leases/${id}/activate`);
  return { by, id };
}

const statusOf = async (by: TestClient, id: number): Promise<LeaseStatus> =>
  (await by.get(`/leases/${id}`)).body.data.attributes.lease_status;

async function invoicesOf(by: TestClient, id: number): Promise<string[]> {
  const { data } = (await by.get(`/transactions?take=999&sort=date,id&filter[client_id]=${TENANT}`)).body;
  return data
    .filter(({ attributes }: { attributes: { item_id: number } }) => attributes.item_id === id)
    .map(
      ({ attributes }: { attributes: { date: string; is_latefee: boolean } }) =>
        `${attributes.is_latefee ? 'fee' : 'rent'} ${attributes.date}`,
    );
}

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

it('ends at once, and leaves alone what was posted for later days', async () => {
  const { by, id } = await moveIn('atonce');
  await passDays(by, 1);
  expect((await by.put(`/landlord/leases/${id}/end`, { date: day() })).status).toBe(200);
  expect(await statusOf(by, id)).toBe(LeaseStatus.Ended);
  await passDays(by, 30);
  expect(await invoicesOf(by, id)).toEqual([`rent ${day(1)}`]);
  expect((await by.put(`/landlord/leases/${id}/end`, { date: day(5) })).status).toBe(422);
});

it('begins before it ends', async () => {
  const { by, id } = await moveIn('before');
  expect((await by.put(`/landlord/leases/${id}/end`, { date: day(-1) })).body.errors).toHaveProperty('date');
});
