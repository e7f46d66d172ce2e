import { CounterType } from '@app/core/counters/counter-type';
import { CountryHelper } from '@app/core/model/country.helper';
import { UserRoleHelper } from '@app/core/user/user-role';
import { MessengerEvent } from '@app/features/messenger/api/message';
import {
  MessageSystemType,
  MessengerChannelName as Channel,
  MessengerThreadType as Type,
} from '@app/features/messenger/api/messenger-channel';
import { MessengerConst } from '@app/features/messenger/api/messenger-const';
import { mentionName, toMessageBody, toTypedText } from '@app/features/messenger/api/message-text';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { forbidden, invalid, notFound } from '../../core/errors';
import { counters, routes } from '../../core/feature';
import { type Sent, anything, nullable, optional, text, whole, yesNo } from '../../core/fields';
import { userChannel } from '../../core/realtime';
import { userTable } from '../../core/user';
import { fileLoss } from '../files/file-owner.part';
import { filesSent } from '../files/row-files';
import { files } from '../files/stored-files';
import { printThread } from './printing';
import { counterpartOf, messageFiles, messagesOf, refusalOf, tellMessage, tellThread, titleOf, unreadIn } from './records';
import { type MessageRow, type ThreadRow, marks, messages, openThread, setMark, threadOf, threads } from './threads';

/** Also those that the account has left: they stay readable. */
const ownThreads = (call: Call): readonly ThreadRow[] => [
  ...new Set([...call.rowsBy(threads, 'people', call.me.accountId), ...call.rowsBy(threads, 'left', call.me.accountId)]),
];

const typeOf: Partial<Record<string, Type>> = {
  [Channel.Workorders]: Type.MaintenanceRequests,
  [Channel.Biddings]: Type.MaintenanceRequestsBidding,
  [Channel.Leads]: Type.Leads,
};

/** Landlords have a channel for each role of their contacts, and for leads; everybody else has one for all. */
function isIn(call: Call, thread: ThreadRow, channel: string): boolean {
  if (thread.type === Type.Leads && !UserRoleHelper.isLandlordStackRole(call.me.role)) return !typeOf[channel];
  if (thread.type !== (typeOf[channel] ?? Type.PrivateClient)) return false;
  if (typeOf[channel] || !UserRoleHelper.isLandlordStackRole(call.me.role)) return true;
  const role = call.store.find(userTable, counterpartOf(call, thread))?.role;
  return UserRoleHelper.fromClient(channel) === role;
}

const latest = (call: Call, { id, created_at }: ThreadRow): string => messagesOf(call, id).at(-1)?.created_at ?? created_at;

function list(call: Call) {
  const { channel, q, includeIds, clientId } = call.query;
  const [asked, ids] = [String(q ?? '').toLowerCase(), [includeIds ?? []].flat().map(Number)];
  const found = ownThreads(call).filter((thread) => isIn(call, thread, String(channel ?? Channel.Chat)));
  const told = found
    .filter(({ id }) => !ids.length || ids.includes(id))
    .map((thread) => ({ thread, at: latest(call, thread) }))
    .sort((one, other) => other.at.localeCompare(one.at) || other.thread.id - one.thread.id);
  const matching = asked ? told.filter(({ thread }) => textsOf(call, thread).includes(asked)) : told;
  const { list: shown, pagination } = call.page(matching.map(({ thread }) => thread).filter((thread) => isWith(call, thread, clientId)));
  return { data: shown.map((thread) => tellThread(call, thread)), pagination: { ...pagination, last_page: pagination.total_pages } };
}

const isWith = (call: Call, thread: ThreadRow, clientId: unknown): boolean =>
  !clientId || tellThread(call, thread).client?.id === Number(clientId);

function textsOf(call: Call, thread: ThreadRow): string {
  const told = tellThread(call, thread);
  const people = told.participants.map(({ contact }) => contact?.name);
  const names = [told.client?.name, titleOf(told), told.maintenance_request?.property.name, ...people];
  const bodies = messagesOf(call, thread.id).map(({ body, is_deleted }) => (is_deleted ? '' : toTypedText(body)));
  return [...names, ...bodies].filter(Boolean).join('\n').toLowerCase();
}

/** The newest page comes first, and each page has its oldest message first. */
function history(call: Call) {
  const { id } = call.row(threads);
  const { list: shown, pagination } = call.page([...messagesOf(call, id)].reverse());
  return { data: shown.reverse().map((row) => tellMessage(call, row)), pagination: { ...pagination, last_page: pagination.total_pages } };
}

/** With the names of each one's own address book. Whoever has left hears of what was written until then. */
const announceMessage = (call: Call, event: MessengerEvent, thread: ThreadRow, row: MessageRow): void =>
  call.announce(event, threads, thread, (viewer) =>
    messagesOf(viewer, thread.id).includes(row)
      ? { message: { ...tellMessage(viewer, row), thread: tellThread(viewer, thread) } }
      : undefined,
  );

export const lostAttachments = fileLoss(messages, (row, call) =>
  announceMessage(call, MessengerEvent.MessageUpdated, call.store.find(threads, row.thread_id)!, row),
);

/** Who has come, and gone. Jobs have nobody's eyes to see it with: then it is there with the next page. */
export function announceLines(work: Work, threadId: number, lines: readonly MessageRow[]): void {
  if (!('announce' in work)) return;
  const thread = work.store.find(threads, threadId)!;
  for (const line of lines) announceMessage(work as Call, MessengerEvent.MessageCreated, thread, line);
}

/** As the client makes it: whatever else was sent becomes text again. */
function readBody(call: Call, thread: ThreadRow, sent: string | null | undefined): string {
  const typed = toTypedText(sent).trim();
  if (typed.length > MessengerConst.CHARACTER_LIMIT) {
    throw invalid({ body: `A message has ${MessengerConst.CHARACTER_LIMIT} characters at most.` });
  }
  const names = thread.type === Type.MaintenanceRequests ? thread.people.map((id) => call.store.find(userTable, id)) : [];
  return toMessageBody(
    typed,
    names.flatMap((user) => (user ? mentionName(`${user.firstName} ${user.lastName}`) : [])),
  );
}

function writable(call: Call): ThreadRow {
  const thread = call.row(threads);
  const refusal = refusalOf(call, thread);
  if (refusal) throw forbidden(refusal);
  return thread;
}

const MARKUP = 20_000;

function send(call: Call) {
  const thread = writable(call);
  const sent = call.body({
    body: optional(nullable(text(MARKUP, 0))),
    parent_id: optional(nullable(whole(1, Infinity))),
    files: filesSent,
    // Whoever has signed in is the sender.
    user_id: anything,
  });
  if ((sent.files?.length ?? 0) > MessengerConst.FILES_MAX_COUNT) {
    throw invalid({ files: `A message has ${MessengerConst.FILES_MAX_COUNT} files at most.` });
  }
  const parent = sent.parent_id ? call.store.find(messages, sent.parent_id) : undefined;
  if (sent.parent_id && parent?.thread_id !== thread.id) throw invalid({ parent_id: 'This message is no longer there.' });
  const body = readBody(call, thread, sent.body);
  if (!body && !sent.files?.length && !parent) throw invalid({ body: 'Required field' });
  // Who answers has seen what there was.
  if (unreadIn(call, thread.id)) markAsRead(call);
  return tellMessage(call, say(call, thread, { body, parent_id: parent?.id ?? null }, sent.files));
}

function say(
  call: Call,
  thread: ThreadRow,
  said: Pick<MessageRow, 'body' | 'parent_id' | 'notice_id' | 'system_type'>,
  sentFiles?: Sent<{ files: typeof filesSent }>['files'],
) {
  const row = call.store.add(messages, { thread_id: thread.id, sender_id: call.me.id, created_at: call.now, ...said });
  messageFiles.keep(call, row.id, { files: sentFiles });
  // What the others have written before is still to be read.
  if (!unreadIn(call, thread.id)) setMark(call, thread.id, call.me.accountId, { read_to: row.id });
  announceMessage(call, MessengerEvent.MessageCreated, thread, row);
  return row;
}

/** What somebody has typed elsewhere for the others in a conversation. Where nobody would read it, nothing is written. */
export function sayAsUser(call: Call, thread: ThreadRow, typed: string): void {
  if (call.may('messages', 'create') && !refusalOf(call, thread)) say(call, thread, { body: toMessageBody(typed) });
}

/** From one account to another that is connected with it. */
export function sayNotice(call: Call, to: number, notice_id: number, sentFiles: Parameters<typeof say>[3]): void {
  const from = call.me.accountId;
  openThread(call, from, to);
  say(call, threadOf(call, from, to)!, { body: '', system_type: MessageSystemType.Notice, notice_id }, sentFiles);
}

/** Both have it on the screen. */
export function tellNoticeChange(call: Call, noticeId: number): void {
  for (const row of call.store.by(messages, 'notice_id', noticeId))
    announceMessage(call, MessengerEvent.MessageUpdated, call.store.find(threads, row.thread_id)!, row);
}

function find(call: Call, thread: ThreadRow): MessageRow {
  const row = call.store.find(messages, Number(call.asked.params['messageId']));
  if (row?.thread_id !== thread.id || !messagesOf(call, thread.id).includes(row)) throw notFound('This message is no longer there.');
  return row;
}

const minutesSince = (call: Call, time: string): number => (call.time - Date.parse(`${time.replace(' ', 'T')}Z`)) / 60_000;

function edit(call: Call) {
  const thread = writable(call);
  const row = find(call, thread);
  if (row.sender_id !== call.me.id) throw forbidden('Only who has written a message can edit it.');
  if (minutesSince(call, row.created_at) >= MessengerConst.MAX_AVAILABLE_EDIT_TIME || row.is_deleted) {
    throw invalid({}, `A message can be edited for ${MessengerConst.MAX_AVAILABLE_EDIT_TIME} minutes only.`);
  }
  const body = readBody(call, thread, call.body({ body: text(MARKUP) }).body);
  if (!body) throw invalid({ body: 'Required field' });
  const changed = call.store.change(messages, row.id, { body, is_updated: true });
  announceMessage(call, MessengerEvent.MessageUpdated, thread, changed);
  return tellMessage(call, changed);
}

function deleteForEveryone(call: Call): void {
  const thread = writable(call);
  const row = find(call, thread);
  if (row.sender_id !== call.me.id) throw forbidden('Only who has written a message can delete it for everybody.');
  messageFiles.keep(call, row.id, { files: null });
  announceMessage(call, MessengerEvent.MessageUpdated, thread, call.store.change(messages, row.id, { body: '', is_deleted: true }));
}

function deleteForMyself(call: Call): void {
  const thread = call.row(threads);
  const row = find(call, thread);
  call.store.change(messages, row.id, { hidden_for: [...(row.hidden_for ?? []), call.me.accountId] });
  tellOwnTabs(call, thread, row, { is_hidden: true });
}

/** What somebody has changed for themselves alone. */
function tellOwnTabs(call: Call, thread: ThreadRow, row: MessageRow, more = {}): void {
  const message = { ...tellMessage(call, row), ...more, thread: tellThread(call, thread) };
  call.emit(userChannel(call.me.id), MessengerEvent.MessageUpdated, { message });
}

function markAsRead(call: Call): void {
  const thread = call.row(threads);
  const last = call.store.by(messages, 'thread_id', thread.id).at(-1);
  setMark(call, thread.id, call.me.accountId, { read_to: last?.id ?? 1 });
  const { accountId: reader_id } = call.me;
  call.announce(MessengerEvent.MessageRead, threads, thread, ({ me }) =>
    thread.people.includes(me.accountId) || me.accountId === reader_id ? { thread: { id: thread.id }, reader_id } : undefined,
  );
}

/** For the caller alone. */
function empty(call: Call): void {
  const thread = call.row(threads);
  const last = messagesOf(call, thread.id).at(-1);
  if (!last) return;
  setMark(call, thread.id, call.me.accountId, { emptied_to: last.id, read_to: last.id });
  tellOwnTabs(call, thread, last, { is_hidden: true });
}

function archiveFile(call: Call): void {
  const file = call.store.find(files, call.id);
  const row = file?.owner?.type === messages.type ? call.store.find(messages, file.owner.id) : undefined;
  const thread = row && call.row(threads, row.thread_id);
  if (!file || !row || !thread) throw notFound('There is no such file.');
  const { for_everyone } = call.body({ for_everyone: yesNo });
  if (!for_everyone) {
    const hidden_files = [...(row.hidden_files ?? []), { file: file.id, accountId: call.me.accountId }];
    return tellOwnTabs(call, thread, call.store.change(messages, row.id, { hidden_files }));
  }
  if (row.sender_id !== call.me.id) throw forbidden('Only who has sent a file can delete it for everybody.');
  call.store.remove(files, file.id);
  announceMessage(call, MessengerEvent.MessageUpdated, thread, row);
}

const unread =
  (...types: Type[]) =>
  (call: Call) =>
    ownThreads(call)
      .filter(({ type }) => types.includes(type))
      .reduce((sum, { id }) => sum + unreadIn(call, id), 0);

export const messengerCounters = counters([messages, marks], {
  [CounterType.MessagesClient]: unread(Type.PrivateClient, Type.Leads),
  [CounterType.MaintenanceRequestsMessages]: unread(Type.MaintenanceRequests),
  [CounterType.MaintenanceRequestsBiddingsMessages]: unread(Type.MaintenanceRequestsBidding),
  [CounterType.Messages]: (call) => ownThreads(call).reduce((sum, { id }) => sum + unreadIn(call, id), 0),
});

export const messengerRoutes = routes((api) => {
  const writing = { section: 'messages' };
  const item = '/messenger/threads/:id/messages/:messageId';
  api.get('/messenger/channels', (call) => {
    const { country, role } = call.me;
    const canBid = UserRoleHelper.isProfessionalRole(role) && CountryHelper.isUSA(country);
    const hasRequests = ownThreads(call).some(({ type }) => type === Type.MaintenanceRequests);
    const shown = [
      ...[Channel.Chat, Channel.TenantChat, Channel.Tenant],
      ...(hasRequests ? [Channel.Workorders] : []),
      ...(canBid ? [Channel.Biddings] : []),
    ];
    return Object.fromEntries(Object.values(Channel).map((channel) => [channel, shown.includes(channel)]));
  });
  api.get('/messenger/threads', writing, list);
  api.delete('/messenger/threads/:id', writing, empty);
  api.post('/messenger/threads/:id/read', { ...writing, action: 'view' }, markAsRead);
  api.get('/messenger/threads/:id/export', writing, (call) => printThread(call, call.row(threads)));
  api.get('/messenger/threads/:id/messages', writing, history);
  api.post('/messenger/threads/:id/messages', writing, send);
  api.put(item, writing, edit);
  api.delete(item, writing, deleteForMyself);
  api.delete(`${item}/everyone`, writing, deleteForEveryone);
  api.post('/messenger/file/:id/archive', { ...writing, action: 'delete' }, archiveFile);
});
