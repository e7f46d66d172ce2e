/*
 * Tests who may listen to a private channel, what arrives there and what ends a connection. One
 * API serves all the tests, with a small table of leads, a counter over it and two routes that
 * write or emit, so its data carries over from test to test. `follow` joins a channel, while
 * `listen` leaves subscribing to the test. Events arrive apart from the HTTP answers, which is why
 * they are waited for.
 */
import { CounterType } from '@app/core/counters/counter-type';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { counters, routes, table } from '../../core/feature';
import { optional, whole, yesNo } from '../../core/fields';
import type { Row } from '../../core/store';
import { MINUTES_PER_DAY } from '../../core/time';
import { follow, listen } from '../../testing/listen';
import { type TestClient, testApi } from '../../testing/test-api';

const leads = table<Row & { userId: number }>('lead');

const client = await testApi(
  ['realtime', 'counters'],
  [
    counters([leads], { [CounterType.Leads]: ({ me, store }) => store.by(leads, 'userId', me.id).length }),
    routes((api) => {
      api.post('/leads', (call) => call.store.add(leads, call.body({ userId: whole(1, 9) })));
      // Emits before it may fail, so that a test can see whether the event of a failed request
      // gets out.
      api.post('/orders', (call) => {
        call.emit(`private-user.${call.me.id}`, 'OrderPlaced', { total: 5 });
        if (call.body({ fail: optional(yesNo) }).fail) throw new Error('Sold out.');
      });
    }),
  ],
);

// The tenant is user 4, so private-user.4 is their own channel and private-user.1 somebody else's.
// A channel that is not known is refused even to staff.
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
  const { arrived } = await follow(tenant, 'private-user.4');
  const stranger = await listen(client());
  // A made-up signature, which has to be answered with an error.
  stranger.subscribe('private-user.4', 'local:guess');
  await vi.waitFor(() => expect(stranger.arrived.at(-1)!.event).toBe('pusher:error'));

  // Two orders, one event: what the failed request emitted must not be sent.
  await tenant.post('/orders', { fail: true });
  await tenant.post('/orders', {});
  await vi.waitFor(() => expect(arrived).toEqual([{ event: 'OrderPlaced', channel: 'private-user.4', data: '{"total":5}' }]));
  // Still two arrivals, so the order has not reached the stranger.
  expect(stranger.arrived).toHaveLength(2);
});

it('counts for the user who asks, and has clients ask again when their own figure has changed', async () => {
  const [tenant, owner] = [await client().signIn('tenant'), await client().signIn('owner')];
  const [{ arrived: toTenant }, { arrived: toOwner }] = [await follow(tenant, 'private-user.4'), await follow(owner, 'private-user.5')];

  const selected = '/counters?selected[]=module_leads';
  // An unknown counter is left out of the answer instead of failing the request.
  for (const user of [tenant, owner]) expect((await user.get(`${selected}&selected[]=module_unknown`)).body).toEqual({ module_leads: 0 });
  expect((await owner.get('/counters')).body).toEqual({});
  // Written by the tenant for user 5, the owner, so the figure changes for somebody other than the
  // one who writes.
  await tenant.post('/leads', { userId: 5 });
  await vi.waitFor(() => expect(toOwner).toHaveLength(1));
  // Names the counter but not its figure, which the client then asks for itself.
  expect(toOwner[0]).toMatchObject({ event: SocketEvent.UpdateUserCounters, data: '{"selected":["module_leads"]}' });
  expect((await owner.get(selected)).body).toEqual({ module_leads: 1 });
  // The tenant made the change, but their own figure is the same, so they hear nothing.
  expect(toTenant).toEqual([]);
});

const signOut = (user: TestClient) => user.delete('/auth/logout');
/**
 * Takes over the token alone, so that signing out has to find the session without the cookie.
 */
const signOutWithoutCookie = (user: TestClient) => {
  const browser = client(user.host);
  browser.token = user.token;
  return signOut(browser);
};

// Each case names who listens, on which channel, and the act that ends their right to it.
it.each<[string, who: string, channel: string, end: (user: TestClient) => Promise<unknown>]>([
  ['the user has signed out', 'tenant', 'private-user.4', signOut],
  ['the user has signed out in a browser that has lost its cookie', 'owner', 'private-user.5', signOutWithoutCookie],
  ['the session has run out', 'tenant', 'private-user.4', (user) => user.post('/dev/clock', { minutes: MINUTES_PER_DAY + 1 })],
  [
    'its user has another role',
    'staff',
    'private-moderators',
    (user) => user.patch('/dev/accounts', { email: 'staff@demo.test', role: 'devops' }),
  ],
])('ends a connection when %s', async (_why, who, channel, end) => {
  const user = await client(who).signIn(who);
  const { arrived, socket } = await follow(user, channel);
  // Waited for from before the end, or a quick close could be missed.
  const isClosed = new Promise((resolve) => socket.once('close', resolve));
  await end(user);
  // Sent after the right has ended, so it must not show up among the arrivals.
  await user.post('/dev/events', { channel, event: 'Secret', payload: {} });
  await isClosed;
  // The one thing still heard before the close is the word that the user's rights have changed.
  expect(arrived.map(({ event }) => event)).toEqual([SocketEvent.UpdateMassAuthData]);
});

it('lets nobody in with a signature that is older than the end of the session', async () => {
  const user = await client().signIn('tenant');
  const { arrived, subscribe, socketId } = await listen(user);
  // Signed while the session lasts and used after it, so the signature alone must not be enough.
  const { body } = await user.post('/broadcasting/auth', { socket_id: socketId, channel_name: 'private-user.4' });
  await signOut(user);
  subscribe('private-user.4', body.auth);
  await vi.waitFor(() => expect(arrived.at(-1)!.event).toBe('pusher:error'));
});
