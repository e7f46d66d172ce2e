/*
 * Tests the conversation state through the whole screen: a route is opened with prepared answers,
 * events are pushed into the realtime service, and the texts on the page are compared. Where the
 * order of answer and event matters, a Subject holds the answer back until the test lets it go.
 */
import { TestBed } from '@angular/core/testing';
import { MessengerSocketService } from '../../api/messenger-socket.service';
import { openScreen } from '@app/ui/testing/open-screen';
import { Subject, firstValueFrom } from 'rxjs';
import type { Message, Thread } from '../../api/message';
import { feature } from '../../messenger.lazy-states';
import { message, page, stubObservers, thread } from '../../testing/conversation';

const [bob, cleo] = [thread(1, 'Bob'), thread(2, 'Cleo')];

/**
 * The address names thread 1, so Bob is open at the start. Answers passed in come last and replace
 * the prepared ones with the same key.
 */
const open = (more: object = {}) =>
  openScreen('/messages/chat?thread_id=1', {
    feature,
    user: 'tenant',
    answers: {
      'GET /messenger/threads': page([bob, cleo]),
      'GET /messenger/threads/1/messages': page([message(11, 1, 'From Bob')]),
      'GET /messenger/threads/2/messages': page([message(12, 2, 'From Cleo')]),
      ...more,
    },
  });

const news = message(13, 2, 'News');
/**
 * An event carries its thread inside the message, and last_message there decides what a hidden
 * message does to the conversation.
 */
const tell = (told: Message, last_message: Message | null, about: Thread) => ({ message: { ...told, thread: { ...about, last_message } } });
const choose = (index: number) => document.querySelectorAll<HTMLElement>('.messenger-thread-item')[index]!.click();

beforeEach(stubObservers);

it('shows what was told while the messages were on their way', async () => {
  const messages$ = new Subject<object>();
  const screen = await open({ 'GET /messenger/threads/2/messages': () => firstValueFrom(messages$) });
  choose(1);
  // A Subject doesn't replay: an answer sent before the request listens would be lost.
  await vi.waitFor(() => expect(messages$.observed).toBe(true));
  TestBed.inject(MessengerSocketService).messageCreated$.next(tell(news, news, cleo));
  messages$.next(page([message(12, 2, 'From Cleo')]));
  expect(await screen.texts('[data-test=message-text]')).toEqual(['From Cleo', 'News']);
});

it('stays where the user has gone while the list was read again, and keeps what was told meanwhile', async () => {
  const threads$ = new Subject<object>();
  let isFirst = true;
  // The first request is answered at once; those after isFirst is cleared wait for threads$.
  const screen = await open({ 'GET /messenger/threads': () => (isFirst ? page([bob, cleo]) : firstValueFrom(threads$)) });
  isFirst = false;
  const { messageCreated$, rejoined$ } = TestBed.inject(MessengerSocketService);
  rejoined$.next({});
  await vi.waitFor(() => expect(threads$.observed).toBe(true));
  choose(1);
  messageCreated$.next(tell(news, news, cleo));
  // This answer was prepared before the news, so it would undo them if they weren't told once
  // more.
  threads$.next(page([bob, cleo]));
  expect(await screen.texts('[data-test=user-name], .thread-text')).toEqual(['News', 'Cleo']);
});

it('empties a conversation that the user has emptied in another tab', async () => {
  const screen = await open();
  // Hidden and without a last message means that the whole conversation was emptied, though its
  // thread stays in the list.
  TestBed.inject(MessengerSocketService).messageUpdated$.next(tell({ ...message(11, 1, 'From Bob'), is_hidden: true }, null, bob));
  expect(await screen.texts('[data-test=message-text]')).toEqual([]);
  expect(await screen.texts('.messenger-thread-item')).toHaveLength(2);
});
