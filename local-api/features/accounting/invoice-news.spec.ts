import { MILLISECONDS_PER_DAY, MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const client = await testApi(['leases', 'accounting', 'contacts', 'feed', 'files', 'properties', 'timeline']);

it('tells of the last invoice of a charge that the renewal of its lease no longer has', async () => {
  const pm = await client().signIn('pm');
  const day = (days: number) => new Date(Date.now() + days * MILLISECONDS_PER_DAY).toISOString().slice(0, 10);
  const home = { property_id: 107, unit_id: 10701, residents: [{ user_client_id: 252 }] };
  const { id } = (await pm.post('/landlord/leases/resident', { ...home, rent_from: day(0), rent_to: day(50) })).body;
  const rent = { is_zero: false, period: 5, amount: 900, invoice_date: day(0) };
  const parking = { account_id: 98, period: 5, amount: 70, invoice_date: day(0) };
  await pm.put(`/landlord/leases/${id}/transactions`, { lease_transactions: { rent, deposits: [], additional: [parking] } });
  expect((await pm.put(`/landlord/leases/${id}/activate`)).status).toBe(200);
  const lease_transactions = { rent: { ...rent, invoice_date: day(65) }, deposits: [], additional: [] };
  expect((await pm.put(`/landlord/leases/${id}/renew`, { lease_transactions })).status).toBe(200);
  await pm.post('/dev/clock', { minutes: 40 * MINUTES_PER_DAY });
  const told = (await pm.get('/dev/mail')).body.flatMap(({ subject, text }: Record<'subject' | 'text', string>) =>
    subject === 'The last automatic invoice has been published' && text.includes('Sarah Flynn') ? text : [],
  );
  expect(told).toEqual([expect.stringContaining('$70.00')]);
});
