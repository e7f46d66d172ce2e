import type { Message, MessengerPage, Thread } from './message';

type Pagination = MessengerPage<unknown>['pagination'];

/** What the user answers, or edits. */
export interface SenderQuote {
  message: Message;
  isEdit: boolean;
}

/** As much of the messenger as news of messages change. */
export interface Conversation {
  threads?: readonly Thread[];
  selectedThread?: Thread;
  messages?: readonly Message[];
  messagePagination?: Pagination;
  senderQuote?: SenderQuote;
}

/** Both as one, the oldest first: each message once, as `news` has it. */
export function mergeMessages(known: readonly Message[], news: readonly Message[]): Message[] {
  const byId = new Map([...known, ...news].map((message) => [message.id, message]));
  return [...byId.values()].sort((one, other) => one.id - other.id);
}

/** Those that `known` lacks come behind. */
export function appendThreads(known: readonly Thread[], news: readonly Thread[]): Thread[] {
  const ids = new Set(known.map(({ id }) => id));
  return [...known, ...news.filter(({ id }) => !ids.has(id))];
}

/** The sender gets it twice: as the answer, and from the realtime service. Whichever comes first stays. */
export function withMessage({ messages, selectedThread, threads = [] }: Conversation, message: Message): Partial<Conversation> {
  const thread = threads.find(({ id }) => id === message.thread_id);
  const isNewest = thread && (thread.last_message?.id ?? 0) < message.id;
  return {
    ...(selectedThread?.id === message.thread_id && messages && { messages: mergeMessages([message], messages) }),
    ...(isNewest && { threads: appendThreads([{ ...thread, last_message: message }], threads) }),
  };
}

/** Also where others answer it, and as the last line of its thread. */
export function withChanges({ messages, threads, senderQuote }: Conversation, changed: Message): Partial<Conversation> {
  return {
    messages: messages?.map((message) => {
      if (message.id === changed.id) return changed;
      return message.parent?.id === changed.id ? { ...message, parent: changed } : message;
    }),
    threads: withLast(threads, changed, changed),
    // Nobody goes on with the answer to a text that is gone.
    senderQuote: changed.is_deleted ? withoutQuote(senderQuote, changed) : senderQuote,
  };
}

export function withoutMessage(conversation: Conversation, message: Message): Partial<Conversation> {
  const messages = conversation.messages?.filter(({ id }) => id !== message.id);
  return {
    messages,
    messagePagination: onePageBack(conversation.messagePagination),
    threads: withLast(conversation.threads, message, messages?.at(-1) ?? null),
    senderQuote: withoutQuote(conversation.senderQuote, message),
  };
}

/** The user has emptied the thread elsewhere. */
export const withoutMessages = ({ selectedThread }: Conversation, { id }: Thread): Partial<Conversation> =>
  selectedThread?.id === id ? { messages: [], messagePagination: { current_page: 1, last_page: 1 }, senderQuote: undefined } : {};

export const withThread = ({ threads, selectedThread }: Conversation, id: number, change: (thread: Thread) => Thread): Conversation => ({
  threads: threads?.map((thread) => (thread.id === id ? change(thread) : thread)),
  selectedThread: selectedThread?.id === id ? change(selectedThread) : selectedThread,
});

/** One is gone, and all that aren't loaded yet have moved up: the last page is read once more. */
export const onePageBack = (pagination: Pagination | undefined): Pagination | undefined =>
  pagination && pagination.current_page > 0 && pagination.current_page < pagination.last_page
    ? { ...pagination, current_page: pagination.current_page - 1 }
    : pagination;

const withLast = (threads: Conversation['threads'], former: Message, last_message: Message | null): Conversation['threads'] =>
  threads?.map((thread) => (thread.last_message?.id === former.id ? { ...thread, last_message } : thread));

const withoutQuote = (quote: SenderQuote | undefined, { id }: Message): SenderQuote | undefined =>
  quote?.message.id === id ? undefined : quote;
