import { SocketEvent } from '@app/core/realtime/socket-event';
import { DataFolder } from '../../core/data';
import { hear } from '../../testing/listen';
import { testApi } from '../../testing/test-api';

const PATH = '/landlord/settings/accounting';

it('keeps what a member may change for the account owner, and tells the whole team', async () => {
  const data = new DataFolder();
  const client = await testApi(['accounting', 'contacts', 'files', 'leases', 'properties', 'team'], [], data);
  const landlord = await client().signIn('landlord');
  const member = await client().signIn('member');
  const heard = hear(data.get('main'), landlord);
  const change = (accounting: object) => member.patch(PATH, { accounting });

  expect(await change({ recurring_notify_period: 5 })).toMatchObject({ status: 403 });
  const permissions = [{ section: 'accounting_settings', actions: { view: true, edit: true } }];
  await member.patch('/dev/accounts', { email: 'member@demo.test', permissions });
  expect(await change({ partial_payments: true })).toMatchObject({ status: 403 });
  expect(await change({ recurring_notify_period: 31 })).toMatchObject({
    status: 422,
    body: { errors: { 'accounting.recurring_notify_period': [expect.any(String)] } },
  });
  expect(await change({ recurring_notify_period: 5 })).toMatchObject({ body: { accounting: { recurring_notify_period: 5 } } });
  expect(await change({ late_fee_grace_period: 3 })).toMatchObject({
    body: { accounting: { recurring_notify_period: 5, late_fee_grace_period: 3 }, website: {} },
  });
  expect(heard.filter(({ event }) => event === SocketEvent.UpdateSingleAuthData).at(-1)).toMatchObject({
    data: { user: { id: 1, settings: { accounting: { late_fee_grace_period: 3 } } } },
  });
});
