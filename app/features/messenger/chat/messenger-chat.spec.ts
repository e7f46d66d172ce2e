import type { HttpRequest } from '@angular/common/http';
import { TestBed } from '@angular/core/testing';
import { MessengerSocketService } from '../api/messenger-socket.service';
import { refusal } from '@app/core/testing/played-host';
import { openScreen } from '@app/ui/testing/open-screen';
import type { Message } from '../api/message';
import { feature } from '../messenger.lazy-states';
import { ConversationStore } from '../shared/store/conversation.store';
import { FetchPreviousMessages } from '../shared/store/conversation.actions';
import { message, page, stubObservers, thread } from '../testing/conversation';

const ME = 1;
const mine = (id: number, thread_id: number, body: string): Message =>
  message(id, thread_id, body, { sender: { owner: { id: ME, name: 'Ann' }, contact: null } });

const [bob, cleo] = [thread(1, 'Bob'), thread(2, 'Cleo')];

const answers = {
  'GET /messenger/threads': page([bob, cleo]),
  'GET /messenger/threads/1/messages': page([message(11, 1, 'From Bob')]),
  'GET /messenger/threads/2/messages': page([message(12, 2, 'From Cleo')]),
  'POST /messenger/threads/1/read': {},
};

const open = (more: object = {}, url = '/messages/chat?thread_id=1') =>
  openScreen(url, { feature, user: 'tenant', answers: { ...answers, ...more } });

const field = () => document.querySelector<HTMLTextAreaElement>('[data-test=message]')!;
const texts = (screen: Awaited<ReturnType<typeof open>>) => screen.texts('[data-test=message-text]');

function type(text: string): void {
  field().value = text;
  field().dispatchEvent(new Event('input'));
}

function write(text: string): void {
  type(text);
  field().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter', cancelable: true }));
}

function later<Answer>() {
  let give!: (answer: Answer) => void;
  const promise = new Promise<Answer>((resolve) => (give = resolve));
  return { promise, give };
}

beforeEach(stubObservers);
beforeEach(() => localStorage.clear());

it('opens the conversation that a link means by its contact', async () => {
  const screen = await open(
    { 'GET /messenger/threads?channel=tenant_chat&clientId=20': page([cleo]) },
    '/messages?clientId=20&channel=tenant',
  );
  await vi.waitFor(async () => expect(await texts(screen)).toEqual(['From Cleo']));
  expect(screen.url).toBe('/messages/chat?thread_id=2');
});

it('keeps what was written when it could not be sent, and sends it once', async () => {
  let isBroken = true;
  const send = () => (isBroken ? refusal(500) : mine(13, 1, 'Hello'));
  const screen = await open({ 'POST /messenger/threads/1/messages': send });
  write('Hello');
  await screen.texts();
  expect([field().value, await texts(screen)]).toEqual(['Hello', ['From Bob']]);

  isBroken = false;
  write('Hello');
  write('Hello');
  await screen.texts();
  expect([field().value, await texts(screen)]).toEqual(['', ['From Bob', 'Hello']]);
  expect(screen.sent('POST /messenger/threads/1/messages')).toHaveLength(2);
});

it('goes on with what was being written once an edit is over', async () => {
  const screen = await open({
    'GET /messenger/threads/1/messages': page([mine(11, 1, 'Helo')]),
    'PUT /messenger/threads/1/messages/11': mine(11, 1, 'Hello'),
  });
  type('A draft');
  for (const end of [() => write('Hello'), () => screen.click('Remove quote')]) {
    await screen.click('Edit');
    expect(field().value).not.toBe('A draft');
    await end();
    await screen.texts();
    expect(field().value).toBe('A draft');
  }
  expect(await texts(screen)).toEqual(['Hello']);
});

it('leaves an answer that comes late to its own conversation', async () => {
  const sending = later<Message>();
  const screen = await open({ 'POST /messenger/threads/1/messages': () => sending.promise });
  write('Hello');
  document.querySelectorAll<HTMLElement>('.messenger-thread-item')[1]!.click();
  await vi.waitFor(() => expect(document.querySelector('[data-test=user-name]')?.textContent).toBe('Cleo'));
  type('For Cleo');
  sending.give(mine(13, 1, 'Hello'));
  expect([await texts(screen), field().value]).toEqual([['From Cleo'], 'For Cleo']);
});

it('keeps a message whose conversation was left before it failed, and knows it again', async () => {
  const sending = later<object>();
  const marks: (string | null)[] = [];
  const answer = ({ headers }: HttpRequest<unknown>) => (marks.push(headers.get('Idempotency-Key')), sending.promise);
  const screen = await open({ 'POST /messenger/threads/1/messages': answer });
  const go = async (index: number, name: string) => {
    document.querySelectorAll<HTMLElement>('.messenger-thread-item')[index]!.click();
    await vi.waitFor(() => expect(document.querySelector('[data-test=user-name]')?.textContent).toBe(name));
  };
  write('Hello');
  await go(1, 'Cleo');
  sending.give(refusal(500));
  await screen.texts();
  expect(field().value).toBe('');
  await go(0, 'Bob');
  expect(field().value).toBe('Hello');
  write('Hello');
  await screen.texts();
  expect(marks).toEqual([expect.any(String), marks[0]]);
});

it('shows a message once, however often it is told, and marks what is not open', async () => {
  const screen = await open({ 'POST /messenger/threads/1/messages': mine(13, 1, 'Hello') });
  const socket = TestBed.inject(MessengerSocketService);
  write('Hello');
  socket.messageCreated$.next({ message: { ...mine(13, 1, 'Hello'), thread: { ...bob, last_message: mine(13, 1, 'Hello') } } });
  expect(await texts(screen)).toEqual(['From Bob', 'Hello']);

  const news = message(14, 2, 'News');
  const meta = { is_never_read: false, unread_messages_count: 1 };
  socket.messageCreated$.next({ message: { ...news, thread: { ...cleo, meta, last_message: news } } });
  expect((await screen.texts('.messenger-thread-item')).map((row) => /Cleo|Bob/.exec(row)?.[0])).toEqual(['Cleo', 'Bob']);
  expect(await screen.texts('.is-unread .thread-name')).toEqual(['Cleo']);
  expect(await texts(screen)).toEqual(['From Bob', 'Hello']);
});

/** Each row of the list is 100 pixels high. */
function layOutList() {
  const observers: (() => void)[] = [];
  vi.stubGlobal(
    'ResizeObserver',
    class {
      constructor(tell: () => void) {
        observers.push(tell);
      }
      observe() {}
      disconnect() {}
    },
  );
  return () => {
    const scroller = document.querySelector<HTMLElement>('[data-test=messenger-main-layout]')!;
    const rows = scroller.querySelector<HTMLElement>('[data-rows]')!;
    const height = { configurable: true, get: () => 100 * rows.children.length };
    Object.defineProperty(scroller, 'scrollHeight', height);
    Object.defineProperty(rows, 'offsetHeight', height);
    [...rows.children].forEach((row, index) => {
      Object.defineProperty(row, 'offsetTop', { configurable: true, value: 100 * index });
      Object.defineProperty(row, 'offsetHeight', { configurable: true, value: 100 });
    });
    observers.forEach((tell) => tell());
    return scroller;
  };
}

it('stays at the end while several messages arrive at once', async () => {
  const layOut = layOutList();
  const screen = await open();
  const socket = TestBed.inject(MessengerSocketService);
  for (const id of [14, 15]) {
    const scroller = layOut();
    const news = message(id, 1, 'News');
    socket.messageCreated$.next({ message: { ...news, thread: { ...bob, last_message: news } } });
    await screen.texts();
    // Browsers tell of a scroll in the next frame only.
    scroller.dispatchEvent(new Event('scroll'));
  }
  const scroller = layOut();
  expect(scroller.scrollTop).toBe(scroller.scrollHeight);
});

it('leaves the message at the top where it stands while older ones come', async () => {
  const layOut = layOutList();
  const screen = await open({
    'GET /messenger/threads/1/messages': page([message(21, 1, 'Read'), message(22, 1, 'Last')], 2),
    'GET /messenger/threads/1/messages?page=2': {
      ...page([message(11, 1, 'Old'), message(12, 1, 'Older')], 2),
      pagination: { current_page: 2, last_page: 2 },
    },
  });
  const scroller = layOut();
  const place = () => {
    const rows = [...scroller.querySelectorAll<HTMLElement>('[role=listitem]')];
    return rows.find((row) => row.textContent.includes('Read'))!.offsetTop - scroller.scrollTop;
  };
  scroller.scrollTop = 0;
  scroller.dispatchEvent(new Event('scroll'));
  const before = place();
  TestBed.inject(ConversationStore).dispatch(new FetchPreviousMessages());
  expect(await texts(screen)).toHaveLength(4);
  layOut();
  expect(place()).toBe(before);
});

it('says that messages could not be read, and reads them when asked', async () => {
  let isBroken = true;
  const history = () => (isBroken ? refusal(500) : page([message(11, 1, 'From Bob')]));
  const screen = await open({ 'GET /messenger/threads/1/messages': history });
  expect(await screen.texts('[data-test=messages-failed]')).toEqual([expect.stringContaining('could not be loaded')]);
  isBroken = false;
  await screen.click('Try again');
  expect(await texts(screen)).toEqual(['From Bob']);
});

it('says that news may be missing when they could not be read after a lost connection', async () => {
  let isBroken = false;
  const answers = {
    'GET /messenger/threads/1/messages': () => (isBroken ? refusal(500) : page([message(11, 1, 'From Bob'), message(12, 1, 'News')])),
  };
  const screen = await open(answers);
  isBroken = true;
  TestBed.inject(MessengerSocketService).rejoined$.next({});
  expect(await screen.texts('[data-test=messages-outdated]')).toEqual([expect.stringContaining('may be missing')]);
  isBroken = false;
  await screen.click('Try again');
  expect([await screen.texts('[data-test=messages-outdated]'), await texts(screen)]).toEqual([[], ['From Bob', 'News']]);
});

it('keeps what was half written, an edit too, while another conversation is open', async () => {
  const screen = await open({ 'GET /messenger/threads/1/messages': page([mine(11, 1, 'Helo')]) });
  const go = async (index: number, name: string) => {
    document.querySelectorAll<HTMLElement>('.messenger-thread-item')[index]!.click();
    await vi.waitFor(() => expect(document.querySelector('[data-test=user-name]')?.textContent).toBe(name));
    await screen.texts();
  };
  type('A draft');
  await go(1, 'Cleo');
  expect(field().value).toBe('');
  await go(0, 'Bob');
  expect(field().value).toBe('A draft');

  await screen.click('Edit');
  type('Hell');
  await go(1, 'Cleo');
  expect(field().value).toBe('');
  await go(0, 'Bob');
  expect(field().value).toBe('Hell');
  await screen.click('Remove quote');
  await screen.texts();
  expect(field().value).toBe('A draft');
});

it('finds what was half written after a reload, until it is sent', async () => {
  localStorage.setItem('@1@message-1', '"A draft"');
  const screen = await open({ 'POST /messenger/threads/1/messages': mine(13, 1, 'A draft') });
  await vi.waitFor(() => expect(field().value).toBe('A draft'));
  write('A draft');
  await screen.texts();
  expect([field().value, localStorage.getItem('@1@message-1')]).toEqual(['', null]);
});
