import { TestBed } from '@angular/core/testing';
import { Store, provideStore } from '@ngxs/store';
import { BehaviorSubject, Subject } from 'rxjs';
import { AppConfigService } from '../config/app-config.service';
import type { User } from '../user/user';
import { UserRole } from '../user/user-role';
import { SetUser, UserState } from '../user/user.state';
import { SocketWorkerService } from '../workers/socket-worker.service';
import type { SocketMessage } from './socket-connection';
import { SocketEvent } from './socket-event';
import { SocketApi } from './socket.api';
import { SocketService } from './socket.service';

const { ApplicationUp } = SocketEvent;
const Changed = 'Modules\\Notes\\Events\\NoteChanged';

function setUp(user: Partial<User>) {
  const worker = {
    init: async () => true,
    isConnected$: new BehaviorSubject(true),
    events$: new Subject<SocketMessage>(),
    open: vi.fn(),
    subscribe: vi.fn(),
    listen: vi.fn(),
  };
  TestBed.configureTestingModule({
    providers: [
      provideStore([UserState]),
      { provide: AppConfigService, useValue: { socket: { settings: { key: 'k', url: 'ws.test' } } } },
      { provide: SocketApi, useValue: {} },
      { provide: SocketWorkerService, useValue: worker },
    ],
  });
  const signIn = (next: Partial<User>) => TestBed.inject(Store).dispatch(new SetUser(next as User));
  signIn(user);
  const push = (channel: string, message: unknown) => worker.events$.next({ channel, event: Changed, message });
  return { socket: TestBed.inject(SocketService), worker, signIn, push };
}

it('gives events to whoever listens, before and after the connection is there, and the last one to those who join', async () => {
  const { socket, worker, push } = setUp({ id: 1 });
  const heard: unknown[] = [];
  socket.personal(Changed).subscribe((data) => heard.push(['early', data]));
  socket.connectUserChannel();
  await socket.connect();
  push('private-user.1', 'a');
  push('general', 'b');
  socket.personal(Changed).subscribe((data) => heard.push(['late', data]));
  expect(heard).toEqual([
    ['early', 'a'],
    ['late', 'a'],
  ]);
  expect(worker.listen.mock.calls.every(([name, event]) => name === 'user' && event === Changed)).toBe(true);
});

it('tells news once, to whoever listens by then, and that a lost connection is back', async () => {
  const { socket, worker, push } = setUp({ id: 1 });
  socket.connectUserChannel();
  await socket.connect();
  socket.personal(Changed).subscribe();
  push('private-user.1', 'a');
  const heard: unknown[] = [];
  socket.news([Changed]).subscribe((data) => heard.push(data));
  push('private-user.1', 'b');
  worker.events$.next({ channel: 'private-user.1', event: SocketEvent.Rejoined, message: 'back' });
  expect(heard).toEqual(['b', 'back']);
});

it('gives the next user nothing of the former one', async () => {
  const { socket, worker, signIn, push } = setUp({ id: 1 });
  socket.connectUserChannel();
  await socket.connect();
  const heard: unknown[] = [];
  socket.personal(Changed).subscribe((data) => heard.push(data));
  push('private-user.1', 'old');

  signIn({ id: 2 });
  expect(worker.subscribe).toHaveBeenLastCalledWith('user', 'private-user.2');
  push('private-user.1', 'late');
  socket.personal(Changed).subscribe((data) => heard.push(data));
  expect(heard).toEqual(['old']);
  push('private-user.2', 'new');
  expect(heard).toEqual(['old', 'new', 'new']);

  signIn({});
  expect(worker.subscribe).toHaveBeenLastCalledWith('user', undefined);
});

it('tells a worker that is met again all that the page wants', async () => {
  const { socket, worker } = setUp({ id: 1 });
  socket.connectUserChannel();
  socket.general(ApplicationUp);
  await socket.connect();
  worker.isConnected$.next(false);
  for (const call of [worker.open, worker.subscribe, worker.listen]) call.mockClear();

  worker.isConnected$.next(true);
  expect(worker.open).toHaveBeenCalledTimes(1);
  expect(worker.subscribe.mock.calls).toEqual(
    expect.arrayContaining([
      ['general', 'general'],
      ['user', 'private-user.1'],
    ]),
  );
  expect(worker.listen.mock.calls).toEqual([['general', ApplicationUp]]);
});

it.each([
  [UserRole.Super, ['moderators', 'administrator']],
  [UserRole.Sale, ['moderators']],
  [UserRole.Devops, ['administrator']],
  [UserRole.Landlord, []],
])('lets %s into the channels %j', async (role, expected) => {
  const { socket, worker } = setUp({ id: 1, role });
  socket.connectAdministrationChannel();
  socket.connectModeratorChannel();
  await socket.connect();
  const joined = worker.subscribe.mock.calls.flatMap(([, server]) => (server?.startsWith('private-') ? [server.slice(8)] : []));
  expect(joined.sort()).toEqual(expected.sort());

  const ended: string[] = [];
  socket.moderator(Changed).subscribe({ complete: () => ended.push('moderators') });
  socket.administrator(Changed).subscribe({ complete: () => ended.push('administrator') });
  expect(ended).toEqual(['moderators', 'administrator'].filter((name) => !expected.includes(name)));
});
