import { AppChannel, BroadcastChannels } from '@app/core/broadcast/broadcast-channels';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { UserRole } from '@app/core/user/user-role';
import {
  CounterWorkerMessageType,
  SocketWorkerMessageType,
  TokenWorkerMessageType,
  WorkerMessageType,
} from '@app/core/workers/worker-message';
import type Pusher from 'pusher-js';
import type { Options } from 'pusher-js';
import { CounterWorker } from './counter-worker';
import { SocketWorker } from './socket-worker';
import type { Tab, TabWorker } from './tab-worker';
import { TokenWorker } from './token-worker';

const API = 'http://api.test';

/** A tab that has introduced itself, and all that it was told since. */
function openTab(worker: TabWorker, token = 'old') {
  const told: unknown[] = [];
  const tab: Tab = { postMessage: (data: unknown) => void told.push(data), close: vi.fn(), onmessage: null };
  worker.connect(tab);
  const say = (type: string, message?: unknown) => tab.onmessage!.call(tab as MessagePort, { data: { type, message } } as MessageEvent);
  say(WorkerMessageType.Created, { version: '1', externalApiUrl: API, token, body: { grant_type: 'refresh_token' } });
  expect(told.splice(0)).toEqual([{ type: 'CREATED' }]);
  return { told, say };
}

/** Plays the API host, which takes the token "new" alone. */
function playHost(answers: Record<string, unknown> = {}, renewal = 200) {
  const asked: string[] = [];
  vi.stubGlobal('fetch', async (url: string, { headers }: { headers: Record<string, string> }) => {
    const path = url.replace(API, '');
    asked.push(path);
    if (path === '/auth/token') return new Response('{"access_token":"new"}', { status: renewal });
    if (headers['Authorization'] !== 'Bearer new') return new Response('{}', { status: 401 });
    return new Response(JSON.stringify(answers[path]), { status: path in answers ? 200 : 500 });
  });
  return asked;
}

/** The browser's own locks, as far as they are used here. */
function playLocks() {
  let last: Promise<unknown> = Promise.resolve();
  vi.stubGlobal('navigator', { locks: { request: (_name: string, task: () => Promise<unknown>) => (last = last.then(task)) } });
}

const page = new BroadcastChannels();
const counterWorker = new CounterWorker();
/** Messages of different channels may overtake each other. */
const untilHeard = () => new Promise((resolve) => setTimeout(resolve, 20));
const askCounters = (...selected: string[]) => page.postMessage(AppChannel.Counter, { message: { selected } });

afterEach(() => vi.unstubAllGlobals());

describe('renewal', () => {
  const { RefreshToken, TokenAvailable } = TokenWorkerMessageType;

  it('happens once for tabs that ask together, and not at all for one that has missed the news', async () => {
    const asked = playHost();
    const worker = new TokenWorker();
    const tabs = [openTab(worker), openTab(worker)];
    for (const { say } of tabs) say(RefreshToken, { token: 'old' });
    const answer = { type: TokenAvailable, message: { access_token: 'new' } };
    await vi.waitFor(() => expect(tabs.map(({ told }) => told)).toEqual([[answer], [answer]]));

    tabs[0]!.say(RefreshToken, { token: 'old' });
    await vi.waitFor(() => expect(tabs[0]!.told).toHaveLength(2));
    expect(asked).toEqual(['/auth/token']);
  });

  it('happens once for workers that need it together', async () => {
    playLocks();
    const asked = playHost({ '/counters?selected%5B%5D=a': { a: 1 } });
    const tabs = [openTab(new TokenWorker()), openTab(counterWorker)];
    askCounters('a');
    tabs[0]!.say(RefreshToken, { token: 'old' });
    await vi.waitFor(() => expect(tabs.map(({ told }) => told.length)).toEqual([1, 1]));
    expect(asked.filter((path) => path === '/auth/token')).toHaveLength(1);
    tabs[1]!.say(WorkerMessageType.Disconnect);
  });

  it('never happens for somebody who has signed out, whose cookie may still be good', async () => {
    const asked = playHost();
    const { told, say } = openTab(new TokenWorker());
    page.postMessage(AppChannel.Token, { token: null });
    await untilHeard();
    say(RefreshToken, { token: 'old' });
    await vi.waitFor(() => expect(told).toEqual([expect.objectContaining({ type: WorkerMessageType.Error, status: 401 })]));
    expect(asked).toEqual([]);
  });

  it('tells a refusal from a failure, and is tried again afterwards', async () => {
    const { told, say } = openTab(new TokenWorker());
    for (const [index, status] of [401, 500, 200].entries()) {
      playHost({}, status);
      say(RefreshToken, { token: 'old' });
      await vi.waitFor(() => expect(told).toHaveLength(index + 1));
    }
    expect(told).toEqual([
      expect.objectContaining({ type: WorkerMessageType.Error, status: 401 }),
      expect.objectContaining({ type: WorkerMessageType.Error, status: 500 }),
      expect.objectContaining({ type: TokenAvailable }),
    ]);
  });
});

it('counters are asked for once, whoever is there, and not during the on-boarding', async () => {
  const path = '/counters?selected%5B%5D=a&selected%5B%5D=b&organization=dormly';
  const asked = playHost({ [path]: { a: 1, b: 2 } });
  const tabs = ['new', 'new', 'new'].map((token) => openTab(counterWorker, token));
  tabs[2]!.say(WorkerMessageType.Disconnect);
  page.postMessage(AppChannel.Organization, { organization: 'dormly' });
  await untilHeard();
  askCounters();
  askCounters('a', 'b');
  const told = { message: { a: 1, b: 2 }, organization: 'dormly' };
  await vi.waitFor(() => expect(tabs.map((tab) => tab.told)).toEqual([[told], [told], []]));

  page.postMessage(AppChannel.User, { user: { has_active_on_boarding: true } });
  await untilHeard();
  askCounters('a', 'b');
  await untilHeard();
  page.postMessage(AppChannel.User, { user: {} });
  await untilHeard();
  askCounters('unknown');
  await vi.waitFor(() => expect(tabs[0]!.told[1]).toMatchObject({ type: WorkerMessageType.Error }));
  expect(asked).toEqual([path, '/counters?selected%5B%5D=unknown&organization=dormly']);
});

it('a tab tells through its port for whom counters are asked', async () => {
  const asked = playHost();
  const { say } = openTab(counterWorker, 'new');
  say(CounterWorkerMessageType.Viewer, { user: { id: 2, role: UserRole.Support }, organization: 'keystead' });
  page.postMessage(AppChannel.Counter, { message: {} });
  await vi.waitFor(() => expect(asked).toEqual([expect.stringMatching(/=new_reviews&.*&organization=keystead$/)]));
  say(WorkerMessageType.Disconnect);
});

it('an older answer about a counter never replaces a newer one', async () => {
  const answers: ((counters: object) => void)[] = [];
  vi.stubGlobal('fetch', () => new Promise((resolve) => answers.push((counters) => resolve(new Response(JSON.stringify(counters))))));
  const { told, say } = openTab(counterWorker, 'new');
  askCounters('a', 'b');
  askCounters('b');
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  answers[1]!({ b: 2 });
  await vi.waitFor(() => expect(told).toMatchObject([{ message: { b: 2 } }]));
  answers[0]!({ a: 1, b: 1 });
  await vi.waitFor(() => expect(told[1]).toMatchObject({ message: { a: 1 } }));
  say(WorkerMessageType.Disconnect);
});

describe('realtime connection', () => {
  const { InitPusher, SubscribeChannel, ListenChannel } = SocketWorkerMessageType;

  /** The realtime client, with the channels that it is subscribed to. */
  class Client {
    readonly channels = new Map<string, (event: string, data: unknown) => void>();
    /** Connects, or loses the connection. */
    change!: (states: { current: string }) => void;
    readonly connection = { bind: (_event: string, handler: typeof this.change) => void (this.change = handler) };
    constructor(readonly options: Options) {}

    subscribe(name: string) {
      const channel = { unbind_global: () => channel, bind_global: (handler: () => void) => this.channels.set(name, handler) };
      return channel;
    }

    unsubscribe(name: string) {
      this.channels.delete(name);
    }
  }

  function connect() {
    const clients: Client[] = [];
    const worker = new SocketWorker((_key, options) => {
      clients.push(new Client(options));
      return clients[0] as unknown as Pusher;
    });
    const join = (user: number, token = 'new') => {
      const tab = openTab(worker, token);
      tab.say(InitPusher, { key: 'k', url: 'ws.test' });
      tab.say(SubscribeChannel, { channelName: 'user', subscribeChannelName: `private-user.${user}`, token });
      tab.say(ListenChannel, { channelName: 'user', event: 'Paid' });
      return tab;
    };
    return { clients, join };
  }

  it('follows each tab to the channel of its own user', () => {
    const { clients, join } = connect();
    const [first, second] = [join(1), join(1)];
    const [{ channels }] = clients as [Client];
    expect(clients).toHaveLength(1);

    second.say(SubscribeChannel, { channelName: 'user', subscribeChannelName: 'private-user.2', token: 'new' });
    channels.get('private-user.1')!('Paid', 10);
    channels.get('private-user.1')!('Unheard', 10);
    channels.get('private-user.2')!('Paid', 20);
    expect(first.told).toEqual([{ channel: 'private-user.1', event: 'Paid', message: 10 }]);
    expect(second.told).toEqual([{ channel: 'private-user.2', event: 'Paid', message: 20 }]);

    first.say(WorkerMessageType.Disconnect);
    expect([...channels.keys()]).toEqual(['private-user.2']);
  });

  it('has changed counters fetched by one request, and tells no tab', async () => {
    const { clients, join } = connect();
    const tabs = [join(1), join(1)];
    for (const { say } of tabs) say(ListenChannel, { channelName: 'user', event: SocketEvent.UpdateUserCounters });
    const heard = vi.fn();
    page.onmessage(AppChannel.Counter, heard);
    clients[0]!.channels.get('private-user.1')!(SocketEvent.UpdateUserCounters, { selected: [] });
    await vi.waitFor(() => expect(heard.mock.calls).toEqual([[{ message: { selected: [] } }]]));
    expect(tabs.map(({ told }) => told)).toEqual([[], []]);
  });

  it('has everything read again that was missed while the connection was lost, once for all tabs', async () => {
    const { clients, join } = connect();
    const tabs = [join(1), join(1)];
    const news = [SocketEvent.UpdateUserCounters, SocketEvent.UpdateMassAuthData];
    for (const { say } of tabs) news.forEach((event) => say(ListenChannel, { channelName: 'user', event }));
    const heard = vi.fn();
    page.onmessage(AppChannel.Counter, (data) => heard('counters', data));
    page.onmessage(AppChannel.UpdateUser, () => heard('user'));
    const succeed = () => clients[0]!.channels.get('private-user.1')!('pusher:subscription_succeeded', {});
    succeed();
    await untilHeard();
    expect(heard).not.toHaveBeenCalled();
    succeed();
    await untilHeard();
    expect(heard.mock.calls.sort()).toEqual([['counters', { message: {} }], ['user']]);
  });

  it('has it read as well when the connection breaks before anybody was let in', () => {
    const { clients, join } = connect();
    const tab = join(1);
    tab.say(ListenChannel, { channelName: 'user', event: SocketEvent.Rejoined });
    for (const current of ['connected', 'connecting', 'connected']) clients[0]!.change({ current });
    clients[0]!.channels.get('private-user.1')!('pusher:subscription_succeeded', {});
    expect(tab.told).toMatchObject([{ event: SocketEvent.Rejoined }]);
  });

  it('asks again to be let in after the host has failed to do so, and has everything read that was missed', () => {
    vi.useFakeTimers();
    onTestFinished(() => void vi.useRealTimers());
    const { clients, join } = connect();
    const tab = join(1);
    tab.say(ListenChannel, { channelName: 'user', event: SocketEvent.Rejoined });
    const subscribe = vi.spyOn(clients[0]!, 'subscribe');
    const happens = (event: string) => clients[0]!.channels.get('private-user.1')!(event, {});
    happens('pusher:subscription_error');
    vi.advanceTimersByTime(2000);
    expect(subscribe.mock.calls).toEqual([['private-user.1']]);
    happens('pusher:subscription_error');
    vi.advanceTimersByTime(2000);
    expect(subscribe).toHaveBeenCalledTimes(1);
    vi.advanceTimersByTime(2000);
    expect(subscribe).toHaveBeenCalledTimes(2);
    happens('pusher:subscription_succeeded');
    expect(tab.told).toMatchObject([{ event: SocketEvent.Rejoined }]);

    happens('pusher:subscription_error');
    tab.say(WorkerMessageType.Disconnect);
    vi.advanceTimersByTime(600_000);
    expect(subscribe).toHaveBeenCalledTimes(2);
  });

  it.each([
    ['lets the user of the tab in', '/broadcasting/auth', { auth: 'signed' }],
    ['says when it is refused', '/elsewhere', null],
  ])('%s', async (_name, path, expected) => {
    playHost({ [path]: { auth: 'signed' } });
    const { clients, join } = connect();
    join(1, 'old');
    const { customHandler } = clients[0]!.options.channelAuthorization as { customHandler: (params: object, callback: unknown) => void };
    const answer = await new Promise((resolve) =>
      customHandler({ socketId: '1.1', channelName: 'private-user.1' }, (_error: unknown, data: unknown) => resolve(data)),
    );
    expect(answer).toEqual(expected);
  });
});
