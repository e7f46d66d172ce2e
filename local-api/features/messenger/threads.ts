import { UserRoleHelper } from '@app/core/user/user-role';
import { MessageSystemType, MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import type { ContactThreadRecord } from '@app/features/contacts/contact/api/user-client';
import type { Call } from '../../core/call';
import { resource, table } from '../../core/feature';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';

export interface ThreadRow extends Row {
  readonly type: MessengerThreadType;
  /** Accounts, and with them their teams. Where colleagues talk, the users themselves. */
  readonly people: readonly number[];
  /** Still read what was written until then, but write no more. */
  readonly left: readonly number[];
  readonly created_at: string;
  /** Who has asked for a home, and is no contact yet: see `features/leads`. */
  readonly lead_id?: number | null;
  readonly request_id?: number;
  /** Of the request. */
  readonly property_id?: number;
  readonly bid_id?: number;
}

export interface MessageRow extends Row {
  readonly thread_id: number;
  /** A user: any member of the account's team. Zero for a lead who has no account. */
  readonly sender_id: number;
  /** Markup, as `toMessageBody` makes it. */
  readonly body: string;
  readonly created_at: string;
  readonly is_updated?: boolean;
  readonly is_deleted?: boolean;
  readonly parent_id?: number | null;
  readonly system_type?: MessageSystemType;
  readonly notice_id?: number;
  /** Accounts that have deleted it for themselves. */
  readonly hidden_for?: readonly number[];
  readonly hidden_files?: readonly { readonly file: number; readonly accountId: number }[];
}

/** How far a reader has read a thread, what they have deleted, and where they have left. All are ids of messages. */
export interface ThreadMark extends Row {
  readonly thread_id: number;
  /** Or the user, where colleagues talk: see `readerOf`. */
  readonly accountId: number;
  readonly read_to: number;
  readonly emptied_to: number;
  readonly left_at?: number;
  /** How far it was read when an e-mail told of what was new: the next one comes once somebody has read on. */
  readonly mailed_at?: number;
}

/** Between colleagues: everybody in the team may read and write there, whatever their rights. */
export const isOfTeam = ({ type }: Pick<ThreadRow, 'type'>): boolean =>
  [MessengerThreadType.Team, MessengerThreadType.PrivateSubAdmin].includes(type);

/** What one member of an account reads counts for all of them, but not where they talk with each other. */
export const readerOf = (thread: Pick<ThreadRow, 'type'>, { me }: Call): number => (isOfTeam(thread) ? me.id : me.accountId);

/** A lead belongs to the homes that they have asked about, and members of a team may have others. By name, since leads need threads. */
function isLeadOpen({ lead_id }: ThreadRow, call: Call): boolean {
  const leads = call.registry.byType('lead');
  return !lead_id || !leads || !UserRoleHelper.isLandlordAdminRole(call.me.role) || !!call.seen(leads, lead_id);
}

export const threads = resource<ThreadRow, ContactThreadRecord>({
  type: 'thread',
  property: 'property_id',
  visible: (thread, call) =>
    [...thread.people, ...thread.left].includes(readerOf(thread, call)) &&
    (isOfTeam(thread) || (call.may('messages', 'view') && isLeadOpen(thread, call))),
  hidden: { type: true, people: true, left: true, created_at: true, lead_id: true, request_id: true, property_id: true, bid_id: true },
});
export const messages = table<MessageRow>('message');
export const marks = table<ThreadMark>('thread_mark');

export const threadOf = ({ store }: Pick<Work, 'store'>, one: number, other: number): ThreadRow | undefined =>
  store.by(threads, 'people', one).find(({ type, people }) => type === MessengerThreadType.PrivateClient && people.includes(other));

/** Two accounts that are connected can write to each other, and go on where they once stopped. */
export function openThread(work: Work, one: number, other: number): void {
  if (threadOf(work, one, other)) return;
  work.store.add(threads, { type: MessengerThreadType.PrivateClient, people: [one, other], left: [], created_at: work.now });
}

export const markOf = ({ store }: Pick<Work, 'store'>, threadId: number, accountId: number): ThreadMark | undefined =>
  store.by(marks, 'thread_id', threadId).find((mark) => mark.accountId === accountId);

export function setMark(
  work: Work,
  thread_id: number,
  accountId: number,
  changes: Partial<Pick<ThreadMark, 'read_to' | 'emptied_to' | 'left_at' | 'mailed_at'>>,
): void {
  const mark = markOf(work, thread_id, accountId);
  if (mark) work.store.change(marks, mark.id, changes);
  else work.store.add(marks, { thread_id, accountId, read_to: 0, emptied_to: 0, ...changes });
}

export const addSystemLine = (work: Work, thread_id: number, sender_id: number, system_type: MessageSystemType): MessageRow =>
  work.store.add(messages, { thread_id, sender_id, body: '', created_at: work.now, system_type });

/** Whoever is no longer among them reads what was written until then. Gives the lines that say so. */
export function setPeople(work: Work, { id, left, people: before }: ThreadRow, people: readonly number[]): MessageRow[] {
  const lines = before
    .filter((account) => !people.includes(account))
    .map((gone) => addSystemLine(work, id, gone, MessageSystemType.LeftConversation));
  for (const { id: left_at, sender_id } of lines) setMark(work, id, sender_id, { left_at });
  for (const come of people.filter((account) => !before.includes(account))) {
    lines.push(addSystemLine(work, id, come, MessageSystemType.JoinConversation));
    if (left.includes(come)) setMark(work, id, come, { left_at: undefined });
  }
  work.store.change(threads, id, { people, left: [...left, ...before].filter((account) => !people.includes(account)) });
  return lines;
}
