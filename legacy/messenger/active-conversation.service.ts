import {
  type Conversation,
  mergeMessages,
  withChanges,
  withMessage,
  withThread,
  withoutMessage,
  withoutMessages,
} from '@app/features/messenger/api/conversation-changes';
import type { Message, MessageEvent, MessageReadEvent, Thread } from '@app/features/messenger/api/message';
import { toTypedText } from '@app/features/messenger/api/message-text';
import { Sending } from '@app/core/http/sending';
import type { AsyncFactory } from '../core/async.factory';
import type { MessengerUsersRestService } from './messenger-users-rest.service';
import type { MessengerService } from './messenger.service';

const read = { is_never_read: false, unread_messages_count: 0 };

/** What was asked for. Another question takes its place, and its answer is dropped. */
type Question = object;

/** The listed threads, and the conversation that is open. Records are never changed in place: rows know by that what to draw anew. */
export class ActiveConversationService {
  static readonly $inject = ['$async', 'MessengerService', 'MessengerUsersRestService'];

  activeConv: Conversation = {};
  /** On their way, by the user. */
  pending: readonly Message[] = [];
  /** Waits for the choice of its new reader. */
  forwarded?: Message;
  isLoading = false;
  hasFailed = false;
  /** The newest could not be read again after a lost connection. */
  private isOutdated = false;

  private question?: Question;

  constructor(
    private readonly $async: AsyncFactory,
    private readonly messengerService: MessengerService,
    private readonly rest: MessengerUsersRestService,
  ) {}

  get thread(): Thread | undefined {
    return this.activeConv.selectedThread;
  }

  get isWhole(): boolean {
    const { messagePagination: known } = this.activeConv;
    return !!known && known.current_page >= known.last_page;
  }

  clear(): void {
    this.activeConv = {};
    this.open(undefined);
  }

  /** A copy of text and files, as the user sees them. */
  readonly forwardTo = this.$async(async (thread: Thread): Promise<boolean> => {
    const message = this.forwarded!;
    const [user_id] = this.messengerService.writersIn(thread) as [number];
    const copy = { user_id, body: '', files: [], forwarded_id: message.id };
    // What has failed is told by the request, and the choice stays open.
    const stored = await this.rest.storeMessage(thread.id, copy, new Sending()).catch(() => undefined);
    if (!stored) return false;
    this.forwarded = undefined;
    this.addMessage(stored);
    return true;
  });

  patch(changes: Partial<Conversation>): void {
    this.activeConv = { ...this.activeConv, ...changes };
  }

  open(selectedThread: Thread | undefined): void {
    this.patch({ selectedThread, messages: undefined, messagePagination: undefined, senderQuote: undefined });
    this.question = undefined;
    this.isLoading = this.hasFailed = this.isOutdated = false;
    if (selectedThread) void this.loadOlder();
  }

  /** The newest page, or the one before those that are there. */
  readonly loadOlder = this.$async(async (): Promise<void> => {
    const { messagePagination: known } = this.activeConv;
    const { thread } = this;
    if (!thread || this.isLoading || this.isWhole) return;
    const question = this.ask();
    try {
      const { data, pagination } = await this.rest.getConversation(thread.id, (known?.current_page ?? 0) + 1);
      if (question !== this.question) return;
      // What has arrived meanwhile is newer than the answer.
      this.patch({ messages: mergeMessages(data, this.activeConv.messages ?? []), messagePagination: pagination });
    } catch {
      if (question === this.question) this.hasFailed = true;
    } finally {
      if (question === this.question) this.isLoading = false;
    }
  });

  /** After a lost connection: what came meanwhile was never told. */
  readonly readAgain = this.$async(async (): Promise<void> => {
    const { thread } = this;
    if (!thread) return;
    this.isOutdated = true;
    const question = this.ask();
    try {
      const { data, pagination } = await this.rest.getConversation(thread.id, 1);
      if (question !== this.question) return;
      const { messages = [] } = this.activeConv;
      const joint = messages.findIndex(({ id }) => id === data[0]?.id);
      // More has come than a page holds: the older ones are read again when the user scrolls there.
      this.isOutdated = false;
      this.patch(joint < 0 ? { messages: data, messagePagination: pagination } : { messages: [...messages.slice(0, joint), ...data] });
    } catch {
      if (question === this.question) this.hasFailed = true;
    } finally {
      if (question === this.question) this.isLoading = false;
    }
  });

  tryAgain(): void {
    void (this.isOutdated ? this.readAgain() : this.loadOlder());
  }

  /** It stands there at once. Whoever has sent it adds what the host has stored, or drops it. */
  addPending(message: Message): void {
    this.pending = [...this.pending, message];
  }

  dropPending(message: Message): void {
    this.pending = this.pending.filter((each) => each !== message);
  }

  addMessage(message: Message): void {
    this.patch(withMessage(this.activeConv, message));
  }

  changeMessage(message: Message): void {
    this.patch(withChanges(this.activeConv, message));
  }

  removeMessage(message: Message, isForEveryone: boolean): void {
    const removed: Message = { ...message, body: null, files: [], is_deleted: true };
    this.patch(isForEveryone ? withChanges(this.activeConv, removed) : withoutMessage(this.activeConv, message));
  }

  /** The realtime service tells of it, also to whoever has sent it: often before the answer does. */
  hear({ message: { thread, ...message } }: MessageEvent, isNew: boolean): void {
    this.patch(withThread(this.activeConv, thread.id, () => thread));
    if (message.is_hidden) {
      this.patch(thread.last_message ? withoutMessage(this.activeConv, message) : withoutMessages(this.activeConv, thread));
    } else if (isNew) {
      const sent = this.pending.find((each) => isSame(each, message));
      if (sent) this.dropPending(sent);
      this.addMessage(message);
    } else this.changeMessage(message);
  }

  hearRead({ thread: { id }, reader_id }: MessageReadEvent): void {
    const { messages, selectedThread, threads = [] } = this.activeConv;
    const thread = threads.find((each) => each.id === id) ?? selectedThread;
    if (thread?.id !== id) return;
    if (reader_id === this.messengerService.readerIn(thread)) this.setRead(thread);
    else if (selectedThread?.id === id) {
      this.patch({ messages: messages?.map((message) => (message.is_read ? message : { ...message, is_read: true })) });
    }
  }

  /** Whoever looks at a conversation has read it. */
  markAsRead(): void {
    const { thread } = this;
    const isUnread = thread && (thread.meta.is_never_read || thread.meta.unread_messages_count > 0);
    if (!isUnread || !this.activeConv.messages || document.visibilityState !== 'visible') return;
    this.setRead(thread);
    // Without a connection, it is asked for again with the next message.
    this.rest.markAsRead(thread.id).catch(() => undefined);
  }

  private setRead({ id }: Thread): void {
    this.patch(withThread(this.activeConv, id, (thread) => ({ ...thread, meta: { ...thread.meta, ...read } })));
  }

  private ask(): Question {
    this.isLoading = true;
    this.hasFailed = false;
    this.question = {};
    return this.question;
  }
}

const isSame = (sent: Message, stored: Message): boolean =>
  sent.thread_id === stored.thread_id &&
  sent.sender?.owner?.id === stored.sender?.owner?.id &&
  toTypedText(sent.body) === toTypedText(stored.body) &&
  sent.files.length === stored.files.length;
