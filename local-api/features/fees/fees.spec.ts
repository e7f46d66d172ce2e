import { testApi } from '../../testing/test-api';

const client = await testApi(['fees', 'payments', 'payment-provider', 'accounting', 'staff-users', 'statistics', 'feed']);

it('lets support delete what is owed, while it is open, and nobody else', async () => {
  const staff = await client('f1').signIn('support');
  const list = async (status: string) => (await staff.get(`/admin/fees?group=outstanding&status=${status}`)).body.list as { id: number }[];
  const [[open], [paid]] = [await list('unpaid'), await list('paid')];
  expect((await (await client('f1').signIn('devops')).delete(`/admin/fees/${open!.id}`)).status).toBe(403);
  expect((await staff.post(`/admin/fees/${open!.id}/retry`)).body.message).toContain('no card');
  const statuses = [];
  for (const id of [open!.id, open!.id, paid!.id]) statuses.push((await staff.delete(`/admin/fees/${id}`)).status);
  expect(statuses).toEqual([200, 404, 422]);
});

it('shows who has paid whom, and cancels what has not arrived', async () => {
  const staff = await client('f2').signIn('support');
  const { list } = (await staff.get('/admin/fraud/payments?take=50')).body as {
    list: { token: string; can_cancel: boolean; status: string }[];
  };
  const pending = list.find(({ can_cancel }) => can_cancel)!;
  const arrived = list.find(({ status }) => status === 'success')!;
  const statuses = [];
  for (const { token } of [pending, pending, arrived]) statuses.push((await staff.delete(`/admin/fraud/payments/${token}`)).status);
  expect(statuses).toEqual([200, 200, 422]);
});

it('tells both sides that the service has stopped a payment, and whom to ask', async () => {
  const staff = await client('f4').signIn('support');
  const { list } = (await staff.get('/admin/fraud/payments?take=50')).body;
  const { amount, receiver, sender, token } = list.find(({ can_cancel }: { can_cancel: boolean }) => can_cancel);
  await staff.delete(`/admin/fraud/payments/${token}`);
  const mails = (await staff.get('/dev/mail')).body as { to: string; text: string }[];
  expect(mails.map(({ to }) => to).sort()).toEqual([receiver.email, sender.email].sort());
  for (const { text } of mails) {
    expect(text).toMatch(/^We have stopped the online payment of .* No money was taken\. Please ask our support team/);
    expect(text).toContain(amount.toFixed(2));
  }
});

it('opens the invoice of a fee to staff, and nothing else of anybody’s books', async () => {
  const staff = await client('f3').signIn('support');
  const open = async (id: number) => (await staff.get(`/transactions/${id}`)).status;
  expect([await open(88_001), await open(88_100)]).toEqual([200, 404]);
  expect((await staff.delete('/landlord/transactions/88001')).status).toBe(403);
});
