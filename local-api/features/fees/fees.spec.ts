import { testApi } from '../../testing/test-api';

const client = await testApi(['fees', 'payments', 'payment-provider', 'accounting', 'staff-users', 'statistics']);

it('lets support delete what is owed, while it is open, and nobody else', async () => {
  const staff = await client('api.f1.keystead.localhost').signIn('support');
  const list = async (status: string) => (await staff.get(`/admin/fees?group=outstanding&status=${status}`)).body.list as { id: number }[];
  const [[open], [paid]] = [await list('unpaid'), await list('paid')];
  expect((await (await client('api.f1.keystead.localhost').signIn('devops')).delete(`/admin/fees/${open!.id}`)).status).toBe(403);
  expect((await staff.post(`/admin/fees/${open!.id}/retry`)).body.message).toContain('no card');
  const statuses = [];
  for (const id of [open!.id, open!.id, paid!.id]) statuses.push((await staff.delete(`/admin/fees/${id}`)).status);
  expect(statuses).toEqual([200, 404, 422]);
});

it('shows who has paid whom, and cancels what has not arrived', async () => {
  const staff = await client().signIn('support');
  const { list } = (await staff.get('/admin/fraud/payments')).body;
  const pending = list.find(({ can_cancel }: { can_cancel: boolean }) => can_cancel);
  const { token } = pending ?? list[0];
  expect((await staff.delete(`/admin/fraud/payments/${token}`)).status).toBe(pending ? 200 : 404);
  expect((await staff.get(`/admin/fraud/payments/${list[0].id}`)).body).toMatchObject({ token: list[0].token });
});
