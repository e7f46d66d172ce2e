import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { routes } from '../../core/feature';
import { testApi } from '../../testing/test-api';

const bounce = routes((api) =>
  api.post('/test/bounce', (call) => {
    const about = NotificationGroupKey.PaymentsFailed;
    for (const to of ['tenant@demo.test', 'pm@demo.test']) call.mail({ to, subject: 'Bounced', text: '', about });
  }),
);
const client = await testApi(['account-settings'], [bounce]);
const open = (store: string, name: string) => client(`api.${store}.keystead.localhost`).signIn(name);

it('keeps e-mails about a subject from whoever wants none, and from nobody else', async () => {
  const tenant = await open('notifications1', 'tenant');
  const { body } = await tenant.patch('/common/notifications', { payments_failed: { actions: { email: false } } });
  expect([body.payments_failed.actions, body.payments_initiated.actions.email]).toEqual([{ email: false, sms: false, push: true }, true]);
  await tenant.post('/test/bounce');
  expect((await tenant.get('/dev/mail')).body.map(({ to }: { to: string }) => to)).toEqual(['pm@demo.test']);
});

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
