import { WebSocket } from 'ws';
import { CounterType } from '@app/core/counters/counter-type';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { counters, routes, table } from '../../core/feature';
import { optional, whole, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { type TestClient, testApi } from '../../testing/test-api';

const leads = table<Row & { userId: number }>('lead');

const client = await testApi(
  ['realtime', 'counters'],
  [
    counters([leads], { [CounterType.Leads]: ({ me, store }) => store.by(leads, 'userId', me.id).length }),
    routes((api) => {
      api.post('/leads', (call) => call.store.add(leads, call.body({ userId: whole(1, 9) })));
      api.post('/orders', (call) => {
        call.emit(`private-user.${call.me.id}`, 'OrderPlaced', { total: 5 });
        if (call.body({ fail: optional(yesNo) }).fail) throw new Error('Sold out.');
      });
    }),
  ],
);

/** A connection, with all that has arrived on it. */
async function listen({ port, host }: TestClient) {
  const socket = new WebSocket(`ws://127.0.0.1:${port}/app/local?protocol=7`, { headers: { host } });
  onTestFinished(() => socket.close());
  const arrived: { event: string; channel?: string; data: string }[] = [];
  socket.on('message', (message) => arrived.push(JSON.parse(String(message))));
  await vi.waitFor(() => expect(arrived).toHaveLength(1));
  const subscribe = (channel: string, auth?: string) => socket.send(JSON.stringify({ event: 'pusher:subscribe', data: { channel, auth } }));
  return { arrived, subscribe, socketId: JSON.parse(arrived[0]!.data).socket_id as string };
}

/** All that arrives for somebody who was let into a channel. */
async function follow(user: TestClient, channel_name: string) {
  const { arrived, subscribe, socketId } = await listen(user);
  const { body } = await user.post('/broadcasting/auth', { socket_id: socketId, channel_name });
  subscribe(channel_name, body.auth);
  await vi.waitFor(() => expect(arrived.at(-1)!.event).toBe('pusher_internal:subscription_succeeded'));
  return arrived;
}

it.each([
  ['tenant', 'private-user.4', 200],
  ['tenant', 'private-user.1', 403],
  ['tenant', 'private-moderators', 403],
  ['staff', 'private-moderators', 200],
  ['staff', 'private-administrator', 200],
  ['staff', 'private-other', 403],
])('lets %s into %s: %d', async (who, channel_name, status) => {
  const user = await client().signIn(who);
  expect((await user.post('/broadcasting/auth', { socket_id: '1.1', channel_name })).status).toBe(status);
});

it('sends events of what has happened to those who were let in', async () => {
  const tenant = await client().signIn('tenant');
  const arrived = await follow(tenant, 'private-user.4');
  const stranger = await listen(client());
  stranger.subscribe('private-user.4', 'local:guess');
  await vi.waitFor(() => expect(stranger.arrived.at(-1)!.event).toBe('pusher:error'));

  await tenant.post('/orders', { fail: true });
  await tenant.post('/orders', {});
  await vi.waitFor(() => expect(arrived).toHaveLength(3));
  expect(arrived.at(-1)).toEqual({ event: 'OrderPlaced', channel: 'private-user.4', data: '{"total":5}' });
  expect(stranger.arrived).toHaveLength(2);
});

it('counts for the user who asks, and has clients ask again when their own figure has changed', async () => {
  const [tenant, owner] = [await client().signIn('tenant'), await client().signIn('owner')];
  const [toTenant, toOwner] = [await follow(tenant, 'private-user.4'), await follow(owner, 'private-user.5')];

  await tenant.post('/leads', { userId: 5 });
  await vi.waitFor(() => expect(toOwner).toHaveLength(3));
  expect(toOwner.at(-1)).toMatchObject({ event: SocketEvent.UpdateUserCounters, data: '{"selected":["module_leads"]}' });
  expect((await owner.get('/counters?selected[]=module_leads&selected[]=module_unknown')).body).toEqual({ module_leads: 1 });
  expect((await owner.get('/counters')).body).toEqual({});
  expect((await tenant.get('/counters?selected[]=module_leads')).body).toEqual({ module_leads: 0 });
  expect(toTenant).toHaveLength(2);
});
