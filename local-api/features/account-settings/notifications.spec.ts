/*
 * Checks that notification preferences are kept and obeyed, and who may change which. The first
 * test follows a failed payment to the mails it causes; the table after it sends one change per
 * row and compares only the status.
 */
import { MINUTES_PER_DAY } from '../../core/time';
import { testApi } from '../../testing/test-api';

const payments = [
  'payments',
  'payment-provider',
  'merchant-accounts',
  'accounting',
  'feed',
  'leases',
  'properties',
  'contacts',
  'files',
  'maintenance',
];
const client = await testApi(['account-settings', ...payments]);
const open = (store: string, name: string) => client(store).signIn(name);

it('keeps e-mails about a subject from whoever wants none, and from nobody else', async () => {
  const tenant = await open('notifications1', 'tenant');
  const { body } = await tenant.patch('/common/notifications', { payments_failed: { actions: { email: false } } });
  // The patch names e-mail alone, so sms and push are not touched, and the neighbouring subject
  // keeps its e-mails.
  expect([body.payments_failed.actions, body.payments_initiated.actions.email]).toEqual([{ email: false, sms: false, push: true }, true]);
  const bouncing = 5;
  const [{ token }] = (await tenant.post('/transactions/checkout/batch', { payments: [{ transaction_id: 9800, amount: 100 }] })).body;
  for (const step of ['authorize', 'capture']) {
    await tenant.post(`/payments/stripe_connect/checkout/${token}/${step}`, step === 'authorize' ? { source_id: bouncing } : {});
  }
  // Ten days go by, so that the transfer has time to fail and the mails about it get written.
  await tenant.post('/dev/clock', { minutes: 10 * MINUTES_PER_DAY });
  const told = (await tenant.get('/dev/mail')).body.filter(({ subject }: { subject: string }) =>
    subject.endsWith('A transfer has failed.'),
  );
  // The tenant who paid is missing here because they switched these e-mails off.
  expect(told.map(({ to }: { to: string }) => to)).toEqual(['pm@demo.test']);
});

// 31 is refused because it is not among the offered frequencies, as 30 and 60 are. The member may
// switch two of the subjects, but lacks the permission behind lease_expired.
it.each([
  ['landlord', { lease_expired: { frequency: [30, 60] } }, 200],
  ['landlord', { lease_expired: { frequency: [31] } }, 422],
  ['landlord', { leads: { frequency: 'weekly' } }, 200],
  ['tenant', { leads: { frequency: 'weekly' } }, 501],
  ['member', { equipments: { actions: { push: false } } }, 200],
  ['member', { communication: { actions: { push: false } } }, 200],
  ['member', { lease_expired: { actions: { push: false } } }, 403],
])('takes from %s the change %j with %i', async (name, sent, status) => {
  const browser = await open('notifications2', name);
  expect((await browser.patch('/common/notifications', sent)).status).toBe(status);
});
