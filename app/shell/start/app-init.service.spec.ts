/*
 * Runs init with start steps that reject, and checks that it still resolves, logs both errors,
 * listens for tokens and posts the user.
 */
import { TestBed } from '@angular/core/testing';
import { BroadcastUpdateTokenEventService } from '@app/core/auth/broadcast-update-token-event.service';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { REALTIME_START, WORKER_STARTS } from '@app/core/start-steps';
import { UserService } from '@app/core/user/user.service';
import { of } from 'rxjs';
import { AppInitService } from './app-init.service';

it('starts although a worker and the realtime service fail, and tells the other tabs who is signed in', async () => {
  const log = vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const postMessage = vi.fn();
  const listen = vi.fn();
  // Async, so that the throw becomes a rejection: init handles failures with catch on the promise,
  // which a synchronous throw would bypass.
  const fail = (what: string) => async () => {
    throw new Error(what);
  };
  // The stream gives a user without an id first, then one with id 1. The filter for signed-in
  // users drops the first, so a single message is expected below.
  TestBed.configureTestingModule({
    providers: [
      { provide: WORKER_STARTS, useValue: fail('worker'), multi: true },
      { provide: REALTIME_START, useValue: fail('realtime') },
      { provide: UserService, useValue: { user$: of({}, { id: 1 }) } },
      { provide: BroadcastChannelService, useValue: { postMessage } },
      { provide: BroadcastUpdateTokenEventService, useValue: { listen } },
    ],
  });

  await TestBed.inject(AppInitService).init();

  expect(log.mock.calls.map(([, error]) => error.message)).toEqual(['worker', 'realtime']);
  expect(listen).toHaveBeenCalled();
  expect(postMessage.mock.calls).toEqual([[AppChannel.User, { user: { id: 1 } }]]);
  log.mockRestore();
});
