/*
 * Checks who may see, collect and delete fees, through requests made as different staff roles.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['fees', 'fraud-payments', 'payments', 'payment-provider', 'accounting', 'staff-users', 'statistics']);

it('lets support delete what is owed, while it is open, and nobody else', async () => {
  const staff = await client('f1').signIn('support');
  const list = async (status: string) => (await staff.get(`/admin/fees?group=outstanding&status=${status}`)).body.list as { id: number }[];
  const [[open], [paid]] = [await list('unpaid'), await list('paid')];
  // The refused delete and the failed retry come first, because both leave the fee open for the
  // deletions below.
  expect((await (await client('f1').signIn('devops')).delete(`/admin/fees/${open!.id}`)).status).toBe(403);
  expect((await staff.post(`/admin/fees/${open!.id}/retry`)).body.message).toContain('no card');
  const statuses = [];
  // The same open fee twice, then a paid one: it goes, is no longer found the second time, and the
  // paid one is refused.
  for (const id of [open!.id, open!.id, paid!.id]) statuses.push((await staff.delete(`/admin/fees/${id}`)).status);
  expect(statuses).toEqual([200, 404, 422]);
});

it('opens the invoice of a fee to staff, and nothing else of anybody’s books', async () => {
  const staff = await client('f3').signIn('support');
  const open = async (id: number) => (await staff.get(`/transactions/${id}`)).status;
  expect([await open(88_001), await open(88_100)]).toEqual([200, 404]);
  expect((await staff.delete('/landlord/transactions/88001')).status).toBe(403);
});
