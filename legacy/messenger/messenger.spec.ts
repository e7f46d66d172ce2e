/*
 * Draws the whole messenger and drives it as a user would, by typing, pressing keys and clicking,
 * while its APIs and its socket are replaced by fakes. open() builds the fakes, starts AngularJS
 * and returns both the screen and the fakes, so a test decides when an answer to a sent message
 * arrives and whether a socket event comes before it. What arrives through a promise or a socket
 * reaches the view in a digest, which is why settle() stands between such a step and the check of
 * its result.
 */
import type { StoredFile } from '@app/core/model/stored-file';
import type { Message, Thread } from '@app/features/messenger/api/message';
import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { PropertyType } from '@app/features/properties/api/property-terms';
import angular, { type IController, type auto } from 'angular';
import { Subject, of } from 'rxjs';
import { draw, startLegacy } from '../widgets/testing/draw';
import { sharedMessengerModule } from './messenger.module';

/**
 * Connected, because refusal() in MessengerService has a reason against writing to a private
 * client who isn't.
 */
const contact = (id: number, name: string) => ({ id, name, role: 'tenant', avatar: null, isConnected: true, real_user: null });

const thread = (id: number, name: string): Thread =>
  ({
    id,
    type: MessengerThreadType.PrivateClient,
    client: contact(id, name),
    meta: { is_never_read: false, unread_messages_count: 0 },
    last_message: null,
    participants: [{ owner: { id: 1, name: 'Olivia' }, contact: null }],
    lead: null,
    maintenance_request: null,
    maintenance_request_bid_match: null,
  }) as Thread;

/**
 * The remainder keeps the day at one digit: id 10 gives day 02 and id 13 day 05. From id 9 to 17 a
 * higher id is also a later message; 18 starts again at day 01.
 */
const message = (id: number, thread_id: number, body: string, owner = 1): Message => ({
  id,
  thread_id,
  body,
  files: [],
  created_at: `2026-03-0${(id % 9) + 1}T10:00:00Z`,
  is_updated: false,
  is_deleted: false,
  is_read: false,
  system_type: null,
  sender: { owner: { id: owner, name: 'Somebody' }, contact: null },
  sender_name: 'Somebody',
  notice: null,
  parent: null,
});

/**
 * Shared by all tests here, so a test that needs other data spreads them into a new object and
 * leaves these as they are.
 */
const [anna, ben] = [thread(1, 'Anna Smith'), thread(2, 'Ben Lee')];
/**
 * Emits at once, and anew for each subscriber, so one mocked return value serves several loads. By
 * default the first page is also the last.
 */
const page = <Item>(data: Item[], last_page = 1) => of({ data, pagination: { current_page: 1, last_page } });

/** The page of a landlord with two conversations, the first one open. */
async function open() {
  const socket = { messageCreated$: new Subject(), messageUpdated$: new Subject(), messageRead$: new Subject(), rejoined$: new Subject() };
  // One entry for each call of send, in the order of sending. A message stays unanswered until the
  // test resolves or rejects its entry.
  const answers: { resolve: (stored: Message) => void; reject: (error: Error) => void }[] = [];
  const api = {
    getList: vi.fn((id: number) => page([message(10, id, 'Hello')])),
    send: vi.fn(() => new Promise<Message>((resolve, reject) => answers.push({ resolve, reject }))),
  };
  // The unused parameter gives the mock's recorded calls their type, which the search test reads
  // through lastCall.
  const getThreads = vi.fn((_query: object) => page([anna, ben]));
  const threadApi = { getList: getThreads, markAsRead: async (_id: number) => undefined };
  const injector: auto.IInjectorService = await startLegacy(
    {
      $state: { go: vi.fn(async () => undefined), params: {} },
      GEN2EditorDraftService: { keep: () => undefined, read: async () => '', remove: async () => undefined },
      GEN2DateFormatService: { format: () => '3:48 PM', nameDay: () => 'Today' },
      GEN2MediaViewService: {},
      GEN2MessengerActionService: {},
      GEN2MessengerApi: api,
      GEN2MessengerSocketService: socket,
      GEN2MessengerThreadApi: threadApi,
      GEN2MobileNavService: { isShow$: { value: true, next: () => undefined } },
      GEN2PropertySelectApi: {},
      HybridRouter: {},
      LeadActionsService: {},
      MdMediaFactory: { $mdMedia: () => false },
      Notify: {},
      NotifyService: { error: vi.fn() },
      PermissionService: { hasPermission: () => true },
    },
    { id: 1 },
  );
  // The test's browser has none.
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe() {}
      disconnect() {}
    },
  );
  // Adds the module to an injector that already runs. This has to come before draw(), or
  // messenger-main would be compiled as an unknown element and stay empty.
  injector.loadNewModules([sharedMessengerModule.name]);
  const screen = draw(injector, '<messenger-main channels="{}"></messenger-main>');
  // The timeout lets promises that are ready run their callbacks first. Native promises start no
  // digest of their own, so one is run by hand afterwards.
  const settle = async () => {
    await new Promise((resolve) => setTimeout(resolve));
    screen.scope.$root.$digest();
  };
  // One pass covers one round of promises and a digest. What that digest starts needs the next
  // pass, and opening the page takes several.
  for (let pass = 0; pass < 4; pass++) await settle();
  // Looked up at each use, as the textarea may be another one after a change of conversation.
  const field = () => screen.find('textarea') as HTMLTextAreaElement;
  // Setting the value from a script fires no event, so the input event is sent by hand.
  const type = (text: string) => {
    field().value = text;
    field().dispatchEvent(new Event('input'));
  };
  const send = async (text: string) => {
    type(text);
    field().dispatchEvent(new KeyboardEvent('keydown', { key: 'Enter' }));
    await settle();
  };
  const texts = () => [...screen.element.querySelectorAll('.message-text')].map(({ textContent }) => textContent);
  // Counts in the order of the list: 0 is Anna, 1 is Ben. The second settle() is for what the
  // choice itself loads.
  const choose = async (index: number) => {
    screen.element.querySelectorAll<HTMLElement>('.messenger-thread-item')[index]!.click();
    await settle();
    await settle();
  };
  return { ...screen, answers, api, choose, field, getThreads, send, settle, socket, texts, threadApi, type };
}

// Both would outlast a test: stored entries would reach the next messenger, and the stubbed
// ResizeObserver would stay global.
afterEach(() => {
  sessionStorage.clear();
  vi.unstubAllGlobals();
});

// A message is shown before its answer comes. When 'First' fails it leaves the list, but the field
// already holds 'Second', which must not be overwritten. Only after 'Second' has been sent and the
// field is free does 'First' stand in it again.
it('gives back what could not be sent, without a loss of what was typed since', async () => {
  const screen = await open();
  await screen.send('First');
  expect(screen.texts()).toEqual(['Hello', 'First']);
  screen.type('Second');
  screen.answers[0]!.reject(new Error('offline'));
  await screen.settle();
  expect([screen.texts(), screen.field().value]).toEqual([['Hello'], 'Second']);
  await screen.send('Second');
  screen.answers[1]!.resolve(message(11, 1, 'Second'));
  await screen.settle();
  expect([screen.texts(), screen.field().value]).toEqual([['Hello', 'Second'], 'First']);
  screen.leave();
});

// The failure arrives while Ben's conversation is open, so the text has to wait for Anna's. The
// faked draft service always reads an empty text, so neither text can have come back from there.
it('keeps a failed message in its own conversation', async () => {
  const screen = await open();
  await screen.send('For Anna');
  await screen.choose(1);
  screen.type('For Ben');
  screen.answers[0]!.reject(new Error('offline'));
  await screen.settle();
  expect(screen.field().value).toBe('For Ben');
  await screen.choose(0);
  expect(screen.field().value).toBe('For Anna');
  await screen.choose(1);
  expect(screen.field().value).toBe('For Ben');
  screen.leave();
});

// Three things stand for one message: the row drawn on sending, the event with id 12 and the
// answer with id 12. Here the event comes while the answer is still pending, and neither may add a
// second row.
it('shows a message once, whether its event or its answer comes first', async () => {
  const screen = await open();
  await screen.send('Hi');
  screen.socket.messageCreated$.next({ message: { ...message(12, 1, 'Hi'), thread: anna } });
  await screen.settle();
  expect(screen.texts()).toEqual(['Hello', 'Hi']);
  screen.answers[0]!.resolve(message(12, 1, 'Hi'));
  await screen.settle();
  expect(screen.texts()).toEqual(['Hello', 'Hi']);
  screen.leave();
});

it('searches for what stands in the field', async () => {
  const { find, getThreads, settle } = await open();
  const field = find('input[type=search]') as HTMLInputElement;
  field.value = 'Ben';
  field.dispatchEvent(new Event('input'));
  // The field holds typed text back for 500 ms. On submit AngularJS commits such pending values
  // first, so 'Ben' is searched for without the wait.
  field.form!.dispatchEvent(new Event('submit'));
  await settle();
  expect(getThreads.mock.lastCall).toEqual([expect.objectContaining({ q: 'Ben', page: 1 })]);
});

// Events sent during the break never arrive, so the list is loaded again on rejoining. It then
// reports two unread messages for the conversation on screen, which must be marked as read with a
// single call and show no count.
it('has read what came to the open conversation while the connection was lost', async () => {
  const screen = await open();
  // Set after open(), so that calls made while the page opened don't count. It replaces the method
  // on the very object that was injected.
  const markAsRead = vi.spyOn(screen.threadApi, 'markAsRead');
  screen.getThreads.mockReturnValue(page([{ ...anna, meta: { is_never_read: false, unread_messages_count: 2 } }, ben]));
  screen.socket.rejoined$.next(undefined);
  for (let pass = 0; pass < 3; pass++) await screen.settle();
  expect(markAsRead.mock.calls).toEqual([[1]]);
  expect(screen.element.querySelector('[data-test=unread]')).toBeNull();
  screen.leave();
});

it('opens the menu of a message at its first entry, and closes it by Escape', async () => {
  const screen = await open();
  const button = screen.find('[data-menu]')!;
  button.click();
  const entry = screen.find('[role=menuitem]')!;
  expect(document.activeElement).toBe(entry);
  // Bubbles as a real key press does, so that a listener on an element around the entry hears it
  // too.
  entry.dispatchEvent(new KeyboardEvent('keydown', { key: 'Escape', bubbles: true }));
  // The focus must return to the button; otherwise it would be lost along with the removed entry.
  expect([screen.element.querySelector('[role=menu]'), document.activeElement]).toEqual([null, button]);
  screen.leave();
});

it('tells in a conversation about a job that it goes, names its home in full, and shows the files of a quoted message', async () => {
  const property = { id: 3, name: 'Maple Court', type: PropertyType.Multi };
  // The home has an id and a unit, so messagesListWorkorderInfo makes two places of it and joins
  // them to 'Maple Court, Unit 2A'.
  const job = { ...anna, maintenance_request: { id: 1, title: 'Paint', property, property_unit: { id: 4, name: '2A' } } };
  const screen = await open();
  screen.getThreads.mockReturnValue(page([{ ...job, maintenance_request_bid_match: { bid: {} } } as unknown as Thread, ben]));
  const plan = { id: 7, name: 'plan.pdf', ext: 'pdf', file_url: '/plan.pdf', is_image: false } as StoredFile;
  screen.api.getList.mockReturnValue(page([{ ...message(13, 1, 'Like this?'), parent: { ...message(12, 1, 'The plan'), files: [plan] } }]));
  screen.socket.rejoined$.next(undefined);
  for (let pass = 0; pass < 3; pass++) await screen.settle();
  // Line breaks and indents of the templates count as text, so runs of white space are reduced to
  // one blank.
  const text = (selector: string) => screen.find(selector)?.textContent?.replace(/\s+/g, ' ').trim();
  expect(text('messages-list-bid-info p')).toBe('This conversation is removed once somebody is hired or the request expires.');
  expect(text('[data-test=property]')).toBe('Maple Court, Unit 2A');
  expect(text('.message-quote [data-test=file]')).toBe('plan.pdf');
  screen.leave();
});

// Of the two participants one is the reader, Olivia, and the other has neither owner nor contact.
// A name taken from whichever participant still has one would be the reader's own.
it('calls a conversation with a colleague who has left by nobody’s name, least of all by that of its reader', async () => {
  const screen = await open();
  const participants = [
    { owner: { id: 1, name: 'Olivia' }, contact: contact(1, 'Olivia') },
    { owner: null, contact: null },
  ];
  const left = { ...anna, type: MessengerThreadType.PrivateSubAdmin, client: null, participants } as Thread;
  screen.getThreads.mockReturnValue(page([left, ben]));
  screen.socket.rejoined$.next(undefined);
  for (let pass = 0; pass < 3; pass++) await screen.settle();
  expect(screen.find('.messenger-thread-item')?.textContent).toContain('Deleted user');
  screen.leave();
});

it('can be left while it redraws', async () => {
  // AngularJS catches what a watcher throws and by default logs it. An error during the redraw
  // therefore shows as a call here, not as an exception from $digest().
  const errors = vi.spyOn(console, 'error').mockReturnValue();
  const screen = await open();
  const page = angular.element(screen.find('messenger-main')!).controller('messengerMain') as IController;
  // Above the open conversation, in the same pass.
  const stop = angular
    .element(screen.find('.messenger-thread-item')!)
    .scope()
    .$watch(() => {
      // A digest repeats its watchers until nothing changes, so this one removes itself first and
      // destroys the page only once.
      stop();
      page.$onDestroy!();
    });
  screen.scope.$root.$digest();
  expect(errors.mock.calls).toEqual([]);
  screen.leave();
});
