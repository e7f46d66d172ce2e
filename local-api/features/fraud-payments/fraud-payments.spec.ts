/*
 * Runs the staff routes for online payments against the seeded rows, from the list to the
 * cancelling and the mails that follow. Each test signs in on a host of its own and picks its
 * payment by `can_cancel` or status, not by a fixed id.
 */
import { testApi } from '../../testing/test-api';

const client = await testApi(['fraud-payments', 'payments', 'payment-provider', 'accounting', 'staff-users', 'statistics', 'feed']);

it('shows who has paid whom, and cancels what has not arrived', async () => {
  const staff = await client('f2').signIn('support');
  const { list } = (await staff.get('/admin/fraud/payments?take=50')).body as {
    list: { token: string; can_cancel: boolean; status: string }[];
  };
  const pending = list.find(({ can_cancel }) => can_cancel)!;
  const arrived = list.find(({ status }) => status === 'success')!;
  const statuses = [];
  // One after the other, as the order matters: cancelling the same payment again is still answered
  // with 200, while one that has arrived gives 422.
  for (const { token } of [pending, pending, arrived]) statuses.push((await staff.delete(`/admin/fraud/payments/${token}`)).status);
  expect(statuses).toEqual([200, 200, 422]);
});

it('tells both sides that the service has stopped a payment, and whom to ask', async () => {
  const staff = await client('f4').signIn('support');
  const { list } = (await staff.get('/admin/fraud/payments?take=50')).body;
  const { amount, receiver, sender, token } = list.find(({ can_cancel }: { can_cancel: boolean }) => can_cancel);
  await staff.delete(`/admin/fraud/payments/${token}`);
  const mails = (await staff.get('/dev/mail')).body as { to: string; text: string }[];
  // Both lists are sorted because the order of the two mails does not matter, but a third mail
  // would fail.
  expect(mails.map(({ to }) => to).sort()).toEqual([receiver.email, sender.email].sort());
  for (const { text } of mails) {
    expect(text).toMatch(/^We have stopped the online payment of .* No money was taken\. Please ask our support team/);
    expect(text).toContain(amount.toFixed(2));
  }
});
