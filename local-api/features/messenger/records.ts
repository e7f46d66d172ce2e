import type { Message, MessageNotice, MessengerContact, MessengerPerson, Thread } from '@app/features/messenger/api/message';
import { leadName } from '@app/features/leads/api/lead-labels';
import { MessengerThreadType } from '@app/features/messenger/api/messenger-channel';
import { UserLandlordMode, UserRole, UserRoleHelper } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import type { Frozen } from '../../core/declaration';
import { extend } from '../../core/feature';
import type { Row, Table } from '../../core/store';
import { fullName, userTable } from '../../core/user';
import { clientFiles, nameOf } from '../contacts/clients';
import { areConnected, contactOf } from '../contacts/connected';
import { closedFiles } from '../files/file-owner.part';
import { rowFiles } from '../files/row-files';
import { holderOf } from '../files/stored-files';
import { jobs, tellRequest } from './requests';
import { leads } from '../leads/leads';
import { type MessageRow, type ThreadRow, instantOf, markOf, messages, threads } from './threads';

export const messageFiles = rowFiles('message');

/** As the viewer knows them. */
function tellContact(call: Call, accountId: number): Frozen<MessengerContact> | null {
  const user = call.store.find(userTable, accountId);
  if (!user) return null;
  const client = contactOf(call, call.me.accountId, accountId);
  const name = client ? nameOf(client) : (user.isCompany && user.company) || fullName(user);
  return {
    id: client?.id ?? accountId,
    name,
    role: client?.role ?? (user.role as UserRole),
    avatar: client ? clientFiles.one('avatar').made(client, call) : null,
    isConnected: areConnected(call, call.me.accountId, accountId),
    real_user: { id: user.id, name: fullName(user), mode: user.mode ?? null },
  };
}

/** Nobody is a contact of their own. */
function tellPerson(call: Call, userId: number): Frozen<MessengerPerson> {
  const user = call.store.find(userTable, userId);
  const isOther = user && user.accountId !== call.me.accountId;
  return { owner: user ? { id: user.id, name: fullName(user) } : null, contact: isOther ? tellContact(call, user.accountId) : null };
}

export const personName = ({ owner, contact }: Frozen<MessengerPerson>): string => contact?.name ?? owner?.name ?? 'Deleted user';

/** Of the request that it is about. */
export const titleOf = ({ maintenance_request, maintenance_request_bid_match }: Frozen<Thread>): string | undefined =>
  maintenance_request?.title ?? maintenance_request_bid_match?.bid.maintenance_request.title;

/** The other one of a private thread. */
export const counterpartOf = ({ me }: Call, { people }: ThreadRow): number | undefined => people.find((id) => id !== me.accountId);

/** Since the account has last emptied the thread, until it has left, and without what it has deleted for itself. */
export function messagesOf(call: Call, threadId: number): readonly MessageRow[] {
  const { accountId } = call.me;
  const { emptied_to = 0, left_at = Infinity } = markOf(call, threadId, accountId) ?? {};
  return call.store
    .by(messages, 'thread_id', threadId)
    .filter(({ id, hidden_for }) => id > emptied_to && id <= left_at && !hidden_for?.includes(accountId));
}

const isOwn = ({ store, me }: Call, { sender_id }: MessageRow): boolean => store.find(userTable, sender_id)?.accountId === me.accountId;

export function unreadIn(call: Call, threadId: number): number {
  const readTo = markOf(call, threadId, call.me.accountId)?.read_to ?? 0;
  return messagesOf(call, threadId).filter((row) => row.id > readTo && !row.is_deleted && !isOwn(call, row)).length;
}

/** For pages that lead to a conversation. */
export const unreadOfThread = extend(threads, {
  relations: { meta: { of: 'thread_meta', attributes: { unread_messages_count: ({ id }, call) => unreadIn(call, id) } } },
});

const isHidden = ({ hidden_files }: MessageRow, { id }: { readonly id: number }, { me }: Call): boolean =>
  !!hidden_files?.some(({ file, accountId }) => file === id && accountId === me.accountId);

/** They are found elsewhere as long as they are in the conversation. */
export const closedAttachments = closedFiles(
  messages,
  (row, call, file) => !!row.is_deleted || isHidden(row, file, call) || !messagesOf(call, row.thread_id).some(({ id }) => id === row.id),
);

/** By name, since notices are sent into conversations. */
const notices: Table<Row & Omit<MessageNotice, 'file'>> = { type: 'notice' };
const noticeFile = rowFiles('notice').one('file');

/** Whoever has deleted the lease no longer has its papers. */
function tellNotice(call: Call, noticeId: number | undefined): Frozen<MessageNotice> | undefined {
  const notice = call.store.find(notices, noticeId);
  if (!notice) return undefined;
  const { id, name, status, source_type } = notice;
  const holder = holderOf(call, notices.type, id)!;
  return { id, name, status, source_type, file: call.sees(holder.resource, holder.row) ? noticeFile.made(notice, call) : null };
}

export function tellMessage(call: Call, row: MessageRow, isQuote = false): Frozen<Message> {
  const { id, thread_id, created_at, is_deleted = false, system_type = null, notice_id } = row;
  const thread = call.store.find(threads, thread_id)!;
  const others = thread.people.filter((account) => account !== call.store.find(userTable, row.sender_id)?.accountId);
  const parent = isQuote ? undefined : call.store.find(messages, row.parent_id);
  const files = is_deleted
    ? []
    : messageFiles
        .many('files')
        .made(row, call)
        .filter((file) => !isHidden(row, file, call));
  const sender = tellPerson(call, row.sender_id);
  return {
    id,
    thread_id,
    is_deleted,
    system_type,
    files,
    created_at: instantOf(created_at),
    body: is_deleted ? null : row.body,
    is_updated: !!row.is_updated,
    is_read: others.some((account) => (markOf(call, thread_id, account)?.read_to ?? 0) >= id),
    sender,
    sender_name: personName(sender),
    notice: (!is_deleted && tellNotice(call, notice_id)) || null,
    parent: parent ? tellMessage(call, parent, true) : null,
  };
}

/** What landlords have written down of somebody is their own. */
function tellLead(call: Call, { lead_id, type }: ThreadRow): object | null {
  if (type !== MessengerThreadType.Leads) return null;
  const lead = call.store.find(leads, lead_id);
  const isOwn = lead?.accountId === call.me.accountId;
  return { id: lead?.id ?? null, ...(isOwn && { name: leadName(lead), email: lead.email }) };
}

export function tellThread(call: Call, thread: ThreadRow): Frozen<Thread> {
  const { id, type, people } = thread;
  const last = messagesOf(call, id).at(-1);
  const other = type === MessengerThreadType.PrivateClient ? counterpartOf(call, thread) : undefined;
  const bid = call.store.find(jobs, thread.bid_id);
  const request = tellRequest(call, bid?.request_id);
  return {
    id,
    type,
    lead: tellLead(call, thread),
    client: other ? tellContact(call, other) : null,
    meta: { is_never_read: !markOf(call, id, call.me.accountId)?.read_to, unread_messages_count: unreadIn(call, id) },
    last_message: last ? tellMessage(call, last, true) : null,
    participants: people.map((account) => tellPerson(call, account)),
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
  const { accountId } = call.me;
  if (!people.includes(accountId)) return 'You are no longer a participant of this conversation.';
  if (type === MessengerThreadType.MaintenanceRequests)
    return people.length > 1 ? undefined : 'Nobody else takes part in this conversation.';
  if (type !== MessengerThreadType.PrivateClient) return undefined;
  const other = call.store.find(userTable, counterpartOf(call, thread));
  if (!other || !areConnected(call, accountId, other.id)) return 'This contact is not connected with you anymore.';
  const pair = [call.store.find(userTable, accountId)!, other];
  const isOwners = pair.some(({ role }) => role === UserRole.Owner);
  const isInLandlordMode = pair.some(({ role, mode }) => UserRoleHelper.isLandlordRole(role) && mode === UserLandlordMode.Landlord);
  return isOwners && isInLandlordMode ? 'Owners and landlords can write to each other in the property manager mode only.' : undefined;
}
