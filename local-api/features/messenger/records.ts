/*
 * Shapes threads, messages and people for whoever asks, and decides what they may read and whether
 * they may write. Nearly everything depends on the reader that `readerOf` gives: the account in
 * most threads, the user where colleagues talk. The reader's mark and the ids hidden for them
 * narrow a thread down in `messagesOf`, and unread counts, last message and access to single
 * messages build on that. `tellThread` puts the whole together from `tellMessage`, `tellPerson`
 * and `tellRequest`, while `refusalOf` gives the reason why nothing can be written.
 */
import type { ApiRecord } from '@app/core/http/api-record';
import type { Message, MessageNotice, MessengerContact, MessengerPerson, Thread } from '@app/features/messenger/api/message';
import { leadName } from '@app/features/leads/api/lead-labels';
import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { UserClientRole, UserLandlordMode, UserRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { extend, resource } from '../../core/feature';
import type { Row, Table } from '../../core/store';
import { type User, fullName, isClosed, userTable } from '../../core/user';
import { type ClientRow, clientFiles, clients, hasActiveLease } from '../contacts/clients';
import { nameOf } from '../contacts/name-of';
import { areConnected, contactOf } from '../contacts/connected';
import { closedFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { type FileRow, holderOf, recordOf } from '../files/stored-files';
import { jobs, tellRequest } from './requests';
import { type LeadRow, leads } from '../leads/leads';
import { type MessageRow, type ThreadMark, type ThreadRow, isOfTeam, markOf, messages, readerOf, threads } from './threads';

export const messageFiles = rowFiles('message');

/** Whoever is connected no longer stands in the viewer's address book still. */
const entriesOf = (call: Call, other: Pick<User, 'id' | 'email'> | undefined): ClientRow[] =>
  [...call.store.by(clients, 'relation_id', other?.id), ...call.store.by(clients, 'email', other?.email)].filter(
    ({ accountId, relation_id }) => accountId === call.me.accountId && [null, other?.id].includes(relation_id),
  );

/** As the viewer knows them. */
function tellContact(call: Call, accountId: number): Frozen<MessengerContact> | null {
  const user = call.store.find(userTable, accountId);
  if (!user) return null;
  // The entry from `contactOf` comes first. Without one, an entry left in the viewer's address
  // book still gives the name they know, and failing that the account's company or full name is
  // used. `real_user` keeps the account's own name in each case.
  const client = contactOf(call, call.me.accountId, accountId) ?? entriesOf(call, user)[0];
  const name = client ? nameOf(client) : (user.isCompany && user.company) || fullName(user);
  return {
    id: client?.id ?? null,
    name,
    role: client?.role ?? (user.role as UserRole),
    avatar: client ? clientFiles.one('avatar').made(client, call) : null,
    isConnected: areConnected(call, call.me.accountId, accountId),
    real_user: { id: user.id, name: fullName(user), mode: user.mode ?? null },
  };
}

/**
 * Here `id` is that of the user, whereas `tellContact` gives the id of an address book entry, or
 * null if there is none.
 */
const tellColleague = (user: User): Frozen<MessengerContact> => ({
  id: user.id,
  name: fullName(user),
  role: user.role!,
  avatar: null,
  isConnected: true,
  real_user: { id: user.id, name: fullName(user), mode: user.mode ?? null },
});

/** Who has written without an account. */
function tellOutsider(call: Call, { lead_id }: ThreadRow): Frozen<MessengerPerson> {
  // A deleted lead leaves `contact` null, and as there is no owner either, `personName` falls back
  // to its last text.
  const lead = call.store.find(leads, lead_id);
  const known = { id: null, role: null, avatar: null, isConnected: true, real_user: null };
  return { owner: null, contact: lead ? { ...known, name: leadName(lead) } : null };
}

/** Nobody is a contact of their own, but colleagues talk with each other. Who writes for an account may do so as themself. */
function tellPerson(call: Call, thread: ThreadRow, userId: number): Frozen<MessengerPerson> {
  const user = call.store.find(userTable, userId);
  // Zero stands for a lead without an account. Another id that is not found belongs to a user who
  // no longer exists, and must not be shown as the lead.
  if (!user) return userId ? { owner: null, contact: null } : tellOutsider(call, thread);
  const owner = { id: user.id, name: fullName(user) };
  if (isOfTeam(thread)) return { owner, contact: tellColleague(user) };
  const contact = user.accountId === call.me.accountId ? null : tellContact(call, user.accountId);
  // If user 12 writes for account 10, the contact is that of account 10, but under the name of
  // user 12 and without the picture, which belongs to the account's entry. If user 10 writes, the
  // contact stays as the viewer knows it.
  return { owner, contact: contact && user.id !== user.accountId ? { ...contact, name: owner.name, avatar: null } : contact };
}

/**
 * The viewer's own name for somebody goes before the name of the user. Colleagues of the viewer
 * outside team threads have no contact, so there the owner's name is used.
 */
export const personName = ({ owner, contact }: Frozen<MessengerPerson>): string => contact?.name ?? owner?.name ?? 'Deleted user';

/** Of the request that it is about. */
export const titleOf = ({ maintenance_request, maintenance_request_bid_match }: Frozen<Thread>): string | undefined =>
  maintenance_request?.title ?? maintenance_request_bid_match?.bid.maintenance_request.title;

/** The other one of a private thread. */
export const counterpartOf = (call: Call, thread: ThreadRow): number | undefined =>
  thread.people.find((id) => id !== readerOf(thread, call));

/** Landlords keep what they have written with people who are no longer in their address book, or put aside there. */
export function isArchived(call: Call, thread: ThreadRow): boolean {
  const { accountId, role } = call.me;
  if (thread.type !== MessengerThreadType.PrivateClient || !UserRoleHelper.isLandlordStackRole(role)) return false;
  const other = call.store.find(userTable, counterpartOf(call, thread));
  // An entry can turn up twice, by id and by email, which changes nothing for `every`. Entries
  // with the same email that are related to somebody else are left out.
  const known = entriesOf(call, other);
  // One entry that is not put aside keeps the thread open. The length is asked first because
  // `every` is true for an empty list. Without entries it depends on the other side: the thread is
  // archived if that user is gone or has no contact for the viewer's account.
  return known.length ? known.every(({ archived_at }) => archived_at) : !other || !contactOf(call, other.id, accountId);
}

export function ownMark(call: Call, threadId: number): ThreadMark | undefined {
  const thread = call.store.find(threads, threadId);
  return thread && markOf(call, threadId, readerOf(thread, call));
}

/** Since the account has last emptied the thread, until it has left, and without what it has deleted for itself. */
export function messagesOf(call: Call, threadId: number): readonly MessageRow[] {
  const thread = call.store.find(threads, threadId);
  if (!thread) return [];
  const reader = readerOf(thread, call);
  // Without a mark nothing is cut off. With `emptied_to` 40 and `left_at` 55, messages 41 to 55
  // remain: 55 is the line that says the reader has left, so it is included. Coming back sets
  // `left_at` to undefined, and the default lifts the limit again.
  const { emptied_to = 0, left_at = Infinity } = markOf(call, threadId, reader) ?? {};
  return call.store
    .by(messages, 'thread_id', threadId)
    .filter(({ id, hidden_for }) => id > emptied_to && id <= left_at && !hidden_for?.includes(reader));
}

/** Whom a message counts for: the account of its sender, or the sender where colleagues talk. */
const writerOf = (call: Call, thread: ThreadRow, { sender_id }: MessageRow): number | undefined =>
  isOfTeam(thread) ? sender_id : call.store.find(userTable, sender_id)?.accountId;

export const unreadIn = (call: Call, threadId: number): number => newsIn(call, threadId).length;

export function newsIn(call: Call, threadId: number): MessageRow[] {
  const thread = call.store.find(threads, threadId);
  if (!thread) return [];
  const [readTo, reader] = [ownMark(call, threadId)?.read_to ?? 0, readerOf(thread, call)];
  // What the reader's own side has written is no news, even if a colleague wrote it for the
  // account. A lead without an account has no writer here and so counts. With `read_to` 50, an own
  // message 51, a deleted 52 and a foreign 53, one is unread.
  const isNews = (row: MessageRow) => row.id > readTo && !row.is_deleted && writerOf(call, thread, row) !== reader;
  return messagesOf(call, threadId).filter(isNews);
}

/** For pages that lead to a conversation. */
export const unreadOfThread = extend(threads, {
  relations: { meta: { of: 'thread_meta', attributes: { unread_messages_count: ({ id }, call) => unreadIn(call, id) } } },
});

/**
 * Hiding goes by reader, so a file that one account has removed for itself stays there for the
 * others. If the thread is gone, nothing counts as hidden.
 */
function isHidden({ hidden_files, thread_id }: MessageRow, { id }: { readonly id: number }, call: Call): boolean {
  const thread = call.store.find(threads, thread_id);
  return !!thread && !!hidden_files?.some(({ file, accountId }) => file === id && accountId === readerOf(thread, call));
}

/** Whoever has left, or has come later, gets the files of what they can read. */
export const readMessages = resource<Pick<MessageRow, 'id' | 'thread_id'>, ApiRecord>({
  type: messages.type,
  // Seeing the thread is not enough, since it also stays visible to those who have left: the
  // message must lie within what `messagesOf` gives this reader.
  visible: ({ id, thread_id }, call) => !!call.seen(threads, thread_id) && messagesOf(call, thread_id).some((message) => message.id === id),
  hidden: { thread_id: true },
});

/** They are found elsewhere as long as they are in the conversation. */
export const closedAttachments = closedFiles(messages, (row, call, file) => !!row.is_deleted || isHidden(row, file, call));

/** By name, since notices are sent into conversations. */
export const notices: Table<Row & Omit<MessageNotice, 'file'>> = { type: 'notice' };
const noticeFile = rowFiles('notice').one('file');

/** Whoever has deleted the lease no longer has its papers. */
function tellNotice(call: Call, noticeId: number | undefined): Frozen<MessageNotice> | undefined {
  const notice = call.store.find(notices, noticeId);
  if (!notice) return undefined;
  const { id, name, status, source_type } = notice;
  const holder = holderOf(call, notices.type, id)!;
  // The notice keeps its name and status even when the record that holds its file can no longer be
  // seen. Then just the file is withheld.
  return { id, name, status, source_type, file: call.sees(holder.resource, holder.row) ? noticeFile.made(notice, call) : null };
}

/** Without those that the viewer has deleted. */
export const attachmentsOf = (call: Call, row: MessageRow): readonly FileRow[] =>
  row.is_deleted ? [] : messageFiles.find(call, row.id, 'files').filter((file) => !isHidden(row, file, call));

export function tellMessage(call: Call, row: MessageRow, isQuote = false): Frozen<Message> {
  const { id, thread_id, created_at, is_deleted = false, system_type = null, notice_id } = row;
  const thread = call.store.find(threads, thread_id)!;
  // If user 12 of account 10 writes message 70 in a thread of accounts 10 and 20, `others` is
  // account 20, and the message is read once that mark reaches 70. With more participants, the
  // first of them to get there is enough.
  const others = thread.people.filter((person) => person !== writerOf(call, thread, row));
  // A quote is told without its own parent. This ends the recursion after one step, however long a
  // chain of replies is.
  const parent = isQuote ? undefined : call.store.find(messages, row.parent_id);
  const files = attachmentsOf(call, row).map((file) => recordOf(call, file));
  const sender = tellPerson(call, thread, row.sender_id);
  // A deleted message keeps its place, sender and time, but body, files and notice are all
  // emptied, also where it is quoted.
  return {
    id,
    thread_id,
    is_deleted,
    system_type,
    files,
    created_at,
    body: is_deleted ? null : row.body,
    is_updated: !!row.is_updated,
    is_read: others.some((person) => (markOf(call, thread_id, person)?.read_to ?? 0) >= id),
    sender,
    sender_name: personName(sender),
    notice: (!is_deleted && tellNotice(call, notice_id)) || null,
    parent: parent ? tellMessage(call, parent, true) : null,
  };
}

/** Where a lead without an account reads messages: an email address, or a phone number of the USA for text messages. */
export const outsideAddress = ({ email, phone }: Pick<LeadRow, 'email' | 'phone'>): string | null =>
  email || (phone && /^1\d{10}$/.test(phone) ? `+${phone}` : null);

/** What landlords have written down of somebody is their own. */
function tellLead(call: Call, { lead_id, type }: ThreadRow): Thread['lead'] {
  if (type !== MessengerThreadType.Leads) return null;
  const lead = call.store.find(leads, lead_id);
  // Other participants learn the id of the lead, but its name and email go to the account that
  // owns the record. Spreading `false` adds no fields.
  const isOwn = lead?.accountId === call.me.accountId;
  return { id: lead?.id ?? null, ...(isOwn && { name: leadName(lead), email: lead.email }) };
}

export function tellThread(call: Call, thread: ThreadRow): Frozen<Thread> {
  const { id, type, people } = thread;
  // This is the last message that the viewer can read, so it is missing after they have emptied
  // the thread, and stays at the line of their leaving once they have left.
  const last = messagesOf(call, id).at(-1);
  const other = type === MessengerThreadType.PrivateClient ? counterpartOf(call, thread) : undefined;
  const colleague = type === MessengerThreadType.PrivateSubAdmin ? call.store.find(userTable, counterpartOf(call, thread)) : undefined;
  // The lease is looked up with the entry from `contactOf` alone. The older entries that
  // `tellContact` falls back on do not count for it.
  const tenant = other ? contactOf(call, call.me.accountId, other) : undefined;
  const bid = call.store.find(jobs, thread.bid_id);
  const request = tellRequest(call, bid?.request_id);
  return {
    id,
    type,
    lead: tellLead(call, thread),
    client: other ? tellContact(call, other) : colleague ? tellColleague(colleague) : null,
    meta: {
      // Nobody has opened a conversation with a colleague for them.
      is_never_read: !ownMark(call, id)?.read_to && (!!last || !isOfTeam(thread)),
      unread_messages_count: unreadIn(call, id),
      is_archived: isArchived(call, thread),
      has_active_lease: tenant?.role === UserClientRole.Tenant && hasActiveLease(tenant, call),
    },
    last_message: last ? tellMessage(call, last, true) : null,
    participants: people.map((person) => tellPerson(call, thread, person)),
    maintenance_request: tellRequest(call, thread.request_id),
    maintenance_request_bid_match:
      bid && request
        ? {
            bid: {
              id: bid.id,
              maintenance_request_id: request.id,
              maintenance_request: { title: request.title, categories: request.categories },
            },
          }
        : null,
  };
}

/** Nothing for whoever may write. */
export function refusalOf(call: Call, thread: ThreadRow): string | undefined {
  const { people, type } = thread;
  // Team threads end here: their `people` are users, so the checks of accounts below would compare
  // the wrong ids.
  if (isOfTeam(thread)) return people.length > 1 ? undefined : 'Nobody else is in the team.';
  const { accountId } = call.me;
  if (!people.includes(accountId)) return 'You are no longer a participant of this conversation.';
  const isGone = (id: number) => id !== accountId && isClosed(id, call.store);
  // With more than two participants the others can still be written to, so a closed or suspended
  // account stops the conversation just where it is the only other one.
  if (people.length === 2 && people.some(isGone)) return 'This account was closed. The conversation can only be read.';
  const isSuspended = (id: number) => id !== accountId && !!call.store.find(userTable, id)?.is_suspended;
  if (people.length === 2 && people.some(isSuspended)) return 'This account can’t be reached at the moment.';
  // Requests return before the checks of leads and contacts, as the participants need not be in
  // each other's address books.
  if (type === MessengerThreadType.MaintenanceRequests)
    return people.length > 1 ? undefined : 'Nobody else takes part in this conversation.';
  const lead = type === MessengerThreadType.Leads ? call.store.find(leads, thread.lead_id) : undefined;
  // A second participant means that the lead has an account, and the conversation can go on
  // without the record.
  if (type === MessengerThreadType.Leads && !lead && people.length === 1)
    return 'This lead was deleted. The conversation can only be read.';
  // A lead with an account reads here and needs no outside address.
  if (lead && !lead.user_id && !outsideAddress(lead)) return 'This lead has neither an email address nor a phone number of the USA.';
  if (type !== MessengerThreadType.PrivateClient) return undefined;
  // This comes before the check of the connection, so a landlord who has put the contact aside
  // gets that reason. For other roles `isArchived` is false, and they go on to the next check.
  if (isArchived(call, thread)) return 'This contact is archived. The conversation can only be read.';
  const other = call.store.find(userTable, counterpartOf(call, thread));
  if (!other || !areConnected(call, accountId, other.id)) return 'This contact is not connected with you anymore.';
  const pair = [call.store.find(userTable, accountId)!, other];
  const isOwners = pair.some(({ role }) => role === UserRole.Owner);
  // It makes no difference who of the two asks. An owner and a landlord in landlord mode are
  // refused, and the same two may write once the landlord's mode is another one.
  const isInLandlordMode = pair.some(({ role, mode }) => UserRoleHelper.isLandlordRole(role) && mode === UserLandlordMode.Landlord);
  return isOwners && isInLandlordMode ? 'Owners and landlords can write to each other in the property manager mode only.' : undefined;
}
