import { TestBed } from '@angular/core/testing';
import { BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { setUpCoreHttp } from '../testing/core-http-testing';
import { BroadcastActionEventService } from './broadcast-action-event.service';

const ann = { id: 1 };

it.each([
  ['a page of the same user', ann, { entryUser: ann }, 'stays'],
  ['a page of another user', { id: 2 }, { entryUser: ann }, 'goes home'],
  ['a sign-in page', null, { entryUser: ann }, 'loads again'],
  ['a page whose user has signed out', ann, {}, 'goes home'],
])('%s %o hears of %j and %s', (_page, present, message, expected) => {
  const onmessage = vi.fn();
  TestBed.configureTestingModule({
    providers: [{ provide: BroadcastChannelService, useValue: { onmessage, postMessage: () => undefined } }],
  });
  const { page } = setUpCoreHttp(present);
  TestBed.inject(BroadcastActionEventService).listen();
  onmessage.mock.lastCall![1](message);
  const done = page.reload.mock.calls.length ? 'loads again' : page.assign.mock.calls.length ? 'goes home' : 'stays';
  expect(done).toBe(expected);
});
