/*
 * Checks how news of messages change a conversation, with one small conversation as the start of
 * each test. The functions return only the parts they change, so the tests spread the result over
 * the former state where they need a whole one. `talk` itself is never altered, which lets all
 * tests share it.
 */
import { expect, it } from 'vitest';
import type { Message, Thread } from './message';
import { type Conversation, withChanges, withMessage, withoutMessage } from './conversation-changes';

const message = (id: number, more: Partial<Message> = {}) => ({ id, thread_id: 1, body: `${id}`, is_read: false, ...more }) as Message;
const thread = (id: number, last_message: Message) => ({ id, last_message }) as Thread;

/**
 * The second message quotes the first, so a change to message 1 has to show in two places.
 */
const [first, last] = [message(1), message(3, { parent: message(1) })];
/**
 * The selected thread stands second in the list, which makes a move to the front visible. Page 1
 * of 2 is loaded, so there are older messages still to come.
 */
const talk: Conversation = {
  messages: [first, last],
  selectedThread: thread(1, last),
  threads: [thread(2, message(2)), thread(1, last)],
  messagePagination: { current_page: 1, last_page: 2 },
};

it('puts a new message behind the others, and its thread first', () => {
  // Message 4 is newer than 3, the last one of thread 1, so that thread moves from second to first
  // place and its former entry is dropped.
  const next = { ...talk, ...withMessage(talk, message(4)) };
  expect([next.messages!.map(({ id }) => id), next.threads!.map(({ id }) => id)]).toEqual([
    [1, 3, 4],
    [1, 2],
  ]);
  // The answer of the request says less than the news that were faster.
  const read = { ...talk, ...withChanges(next, message(4, { is_read: true })) };
  // Message 4 arrives again, unread this time, and the known copy wins: it stays read.
  expect(withMessage(read, message(4)).messages?.at(-1)?.is_read).toBe(true);
});

it('changes a message also where it is quoted, and as the last line', () => {
  const next = withChanges(talk, message(1, { is_deleted: true }));
  expect(next.messages!.map((each) => [each.is_deleted, each.parent?.is_deleted])).toEqual([
    [true, undefined],
    [undefined, true],
  ]);
  // Message 3 is the last line of thread 1, at index 1. A change leaves the order of threads
  // alone.
  expect(withChanges(talk, message(3, { body: 'New' })).threads![1]!.last_message!.body).toBe('New');
});

it('reads the last page once more after a message has gone, for the older ones have moved up', () => {
  const next = withoutMessage(talk, last);
  // Message 1 takes over as the last line, and page 1 becomes 0, so the page after it is 1 once
  // more.
  expect([next.messages, next.threads![1]!.last_message, next.messagePagination!.current_page]).toEqual([[first], first, 0]);
});
