/*
 * Answers the messenger's routes and lets other features write into conversations. Sending,
 * editing and deleting for everybody pass writable, which checks rights and refuses where a
 * conversation is closed; then rows, files and read marks change, and at last the viewers are
 * told, each with a version built for them. Users' messages, notices and tax forms run through
 * say, while a lead's answer is stored on its own. What a viewer sees is decided by messagesOf,
 * which reading and announcing both ask. Read marks hold message ids, so ids have to rise with
 * time.
 */
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { MessengerEvent } from '@app/features/messenger/api/message';
import {
  MessageSystemType,
  MessengerChannelName as Channel,
  MessengerThreadType as Type,
} from '@app/features/messenger/api/messenger-channel';
import { MessengerConst, isMessageChangeable } from '@app/features/messenger/api/messenger-const';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import { MENTION_PROPERTY_TRIGGER_CHAR, mentionName, toMessageBody, toTypedText } from '@app/features/messenger/api/message-text';
import type { Call } from '../../core/call';
import type { Work } from '../../core/work';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { list, maybe, optional, text, whole, yesNo } from '../../core/fields';
import { instantOf } from '../../core/time';
import { type User, fullName, userTable } from '../../core/user';
import { fileLoss } from '../files/file-owner.part';
import { filesSent } from '../files/row-files';
import { type FileRow, files } from '../files/stored-files';
import { leads } from '../leads/leads';
import { listings } from '../listings/listings';
import { homeOf, properties } from '../properties/properties';
import { publicUrlOf } from '../websites/site-address';
import { listThreads, tellChannels } from './channels';
import { printThread } from './printing';
import {
  attachmentsOf,
  messageFiles,
  messagesOf,
  newsIn,
  notices,
  outsideAddress,
  refusalOf,
  tellMessage,
  tellThread,
  unreadIn,
} from './records';
import { type MessageRow, type ThreadRow, isOfTeam, messages, openThread, readerOf, setMark, threadOf, threads } from './threads';

/** Colleagues talk with each other whatever their rights. */
function threadFor(call: Call, action: `${PermissionAction}`): ThreadRow {
  // Takes the thread from the id in the route. Handlers whose route names a message or a file find
  // the thread from there and check the rights themselves.
  const thread = call.row(threads);
  if (!isOfTeam(thread)) call.demand('messages', action);
  return thread;
}

/** The newest page comes first, and each page has its oldest message first. */
function history(call: Call) {
  const { id } = call.row(threads);
  // Turned around on a copy, so the list from messagesOf keeps its order, then paged, then turned
  // back. Of messages 1 to 70 with twenty a page, the first page takes 70 down to 51 and returns
  // 51 to 70.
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

/**
 * The row itself stays as it is; it is told anew because its attachments are part of what viewers
 * see.
 */
export const lostAttachments = fileLoss(messages, (row, call) =>
  announceMessage(call, MessengerEvent.MessageUpdated, call.store.find(threads, row.thread_id)!, row),
);

/** Who has come, and gone. Jobs have nobody's eyes to see it with: then it is there with the next page. */
export function announceLines(work: Work, threadId: number, lines: readonly MessageRow[]): void {
  if (!('announce' in work) || !lines.length) return;
  const [call, thread] = [work as Call, work.store.find(threads, threadId)!];
  // Whoever has brought it about knows.
  const isAll = newsIn(call, threadId).every(({ id }) => lines.some((line) => line.id === id));
  if (isAll) setMark(call, threadId, readerOf(thread, call), { read_to: lines.at(-1)!.id });
  for (const line of lines) announceMessage(call, MessengerEvent.MessageCreated, thread, line);
}

/**
 * Decides where people can be mentioned and where empty refuses. A talk about a bid is not a group
 * here.
 */
const isGroup = (type: Type): boolean => [Type.MaintenanceRequests, Type.Team].includes(type);

/** Who can be mentioned: where more than two talk. */
const peopleIn = ({ store }: Call, { people, type }: ThreadRow): User[] =>
  isGroup(type) ? people.flatMap((id) => store.find(userTable, id) ?? []) : [];

/** As the client makes it: whatever else was sent becomes text again. */
function readBody(call: Call, thread: ThreadRow, sent: string | null | undefined): string {
  // The limit counts what was typed, not its markup. The body is then built afresh from this text,
  // so tags that were sent do not survive as tags.
  const typed = toTypedText(sent).trim();
  if (typed.length > MessengerConst.CHARACTER_LIMIT) {
    throw invalid({ body: `A message has ${MessengerConst.CHARACTER_LIMIT} characters at most.` });
  }
  const people = peopleIn(call, thread);
  // The caller's properties are fetched just when the trigger character occurs. Outside groups the
  // list of people is empty, and then homes are not looked for either.
  const isAboutHomes = people.length > 0 && typed.includes(MENTION_PROPERTY_TRIGGER_CHAR);
  return toMessageBody(
    typed,
    people.map((user) => mentionName(fullName(user))),
    isAboutHomes ? call.rows(properties) : [],
  );
}

/** Whoever a new message names hears of it by e-mail, once. */
function tellMentioned(call: Call, thread: ThreadRow, { body, sender_id }: MessageRow): void {
  const [sender, typed] = [fullName(call.store.find(userTable, sender_id)!), toTypedText(body)];
  for (const user of peopleIn(call, thread)) {
    if (user.id === sender_id || !body.includes(`>${mentionName(fullName(user))}<`)) continue;
    const link = `${MessengerRoute.List}?${new URLSearchParams({ threadId: String(thread.id), channel: channelOf(thread) })}`;
    call.mail({ to: user.email, subject: `${sender} has mentioned you`, text: typed, link, about: NotificationGroupKey.Communication });
  }
}

/**
 * Two channels are enough for its caller: mentions happen in groups, which are team talks or
 * requests.
 */
const channelOf = ({ type }: ThreadRow): Channel => (type === Type.Team ? Channel.Admins : Channel.Workorders);

/** Leads without an account get each message where they can read it. */
function tellOutside(call: Call, thread: ThreadRow, { body, id, sender_id }: MessageRow): void {
  const lead = thread.type === Type.Leads ? call.store.find(leads, thread.lead_id) : undefined;
  // Stays without a value for other kinds of thread, for a lead with an account and for one
  // without an outside address.
  const to = lead && !lead.user_id && outsideAddress(lead);
  if (!to) return;
  // The files are read back from the stored message, so send calls this after say has kept them.
  const attachments = messageFiles.find(call, id, 'files').map((file) => file.id);
  const sender = fullName(call.store.find(userTable, sender_id)!);
  // The last listing of the lead gives the subject and the link. Without one the mail still goes
  // out, with a shorter subject and no link.
  const home = call.store.find(listings, lead.listing_ids?.at(-1));
  call.mail({
    to,
    subject: `${sender} has written to you${home ? ` about ${homeOf(home, call.store)}` : ''}`,
    text: toTypedText(body) || 'You find it attached.',
    link: (home && publicUrlOf(call, home)) ?? undefined,
    attachments,
  });
}

/** What a lead without an account has answered. */
export function sayAsLead(call: Call, thread: ThreadRow, typed: string): void {
  // Sender 0 is no user. No read mark moves here, since nobody with an account has written or read
  // anything.
  const row = call.store.add(messages, { thread_id: thread.id, sender_id: 0, created_at: call.now, body: toMessageBody(typed) });
  announceMessage(call, MessengerEvent.MessageCreated, thread, row);
}

/** As whom somebody may write: members of a team for the account, for themselves, or as they choose. The first is the usual one. */
function sendersIn(call: Call, thread: ThreadRow): readonly number[] {
  const { accountId, id } = call.me;
  // Member 11 of account 2 gets [2] with EditMain, [11, 2] with EditBoth and [11] otherwise; with
  // both rights EditMain wins. Editing and deleting for everybody ask the same list, so whoever
  // may write as the account may also change what colleagues wrote as it.
  if (isOfTeam(thread) || id === accountId) return [id];
  if (call.may('messages', PermissionAction.EditMain)) return [accountId];
  return call.may('messages', PermissionAction.EditBoth) ? [id, accountId] : [id];
}

/**
 * Reading, emptying and deleting for oneself go through threadFor instead, so a refusal to write
 * does not stop them.
 */
function writable(call: Call, action: `${PermissionAction}`): ThreadRow {
  const thread = threadFor(call, action);
  const refusal = refusalOf(call, thread);
  if (refusal) throw forbidden(refusal);
  return thread;
}

/**
 * Bounds the raw body, in which tags and escapes count too, so it lies far above the limit on
 * typed characters in readBody.
 */
const MARKUP = 20_000;

function send(call: Call) {
  // The checks on the input come before the first write, so a message they refuse leaves neither a
  // row nor a moved mark.
  const thread = writable(call, 'create');
  const sent = call.body({
    body: maybe(text(MARKUP, 0)),
    parent_id: maybe(whole(1, Infinity)),
    files: filesSent,
    user_id: maybe(whole(1, Infinity)),
    notifyUserIds: optional(list(whole(1, Infinity))),
    forwarded_id: maybe(whole(1, Infinity)),
  });
  if (sent.notifyUserIds?.some((id) => !thread.people.includes(id))) {
    throw invalid({ notifyUserIds: 'Only those who take part can be mentioned.' });
  }
  if ((sent.files?.length ?? 0) > MessengerConst.FILES_MAX_COUNT) {
    throw invalid({ files: `A message has ${MessengerConst.FILES_MAX_COUNT} files at most.` });
  }
  const parent = sent.parent_id ? call.store.find(messages, sent.parent_id) : undefined;
  // One comparison covers a parent that is gone and one from elsewhere, because undefined differs
  // from the thread's id as well.
  if (sent.parent_id && parent?.thread_id !== thread.id) throw invalid({ parent_id: 'This message is no longer there.' });
  // read throws unless the sender can still see that message, whichever conversation it is in.
  const forwarded = sent.forwarded_id ? read(call, sent.forwarded_id) : undefined;
  // As the sender sees them: the copies belong to the new message.
  const sentFiles = forwarded ? attachmentsOf(call, forwarded) : sent.files;
  // A forwarded text wins over a typed one. It runs through readBody again, so mentions are
  // rebuilt for the people of this conversation and the limit applies once more.
  const body = readBody(call, thread, forwarded?.body ?? sent.body);
  // Files alone or an answer alone will do; a lone space has been trimmed away by now and is
  // refused.
  if (!body && !sentFiles?.length && !parent) throw invalid({ body: 'Required field' });
  // Who answers has seen what there was.
  if (unreadIn(call, thread.id)) markAsRead(call);
  const senders = sendersIn(call, thread);
  // Whoever has signed in is the sender, whatever the body says beyond that.
  const sender_id = senders.find((id) => id === sent.user_id) ?? senders[0]!;
  // After markAsRead nothing is unread when say looks, so the mark can move on to the new message
  // itself.
  const row = say(call, thread, { body, sender_id, parent_id: parent?.id ?? null }, sentFiles);
  tellOutside(call, thread, row);
  tellMentioned(call, thread, row);
  return tellMessage(call, row);
}

/**
 * Stores the row, then its files, then the mark, and announces last. Files need the row's id, and
 * viewers are to be told of the message with its files.
 */
function say(
  call: Call,
  thread: ThreadRow,
  said: Pick<MessageRow, 'body' | 'parent_id' | 'notice_id' | 'system_type'> & Partial<MessageRow>,
  sentFiles?: readonly FileRow[] | null,
) {
  // said is spread last, so a sender_id in it replaces the caller's own id.
  const row = call.store.add(messages, { thread_id: thread.id, sender_id: call.me.id, created_at: call.now, ...said });
  messageFiles.keep(call, row.id, { files: sentFiles });
  // What the others have written before is still to be read.
  if (!unreadIn(call, thread.id)) setMark(call, thread.id, readerOf(thread, call), { read_to: row.id });
  announceMessage(call, MessengerEvent.MessageCreated, thread, row);
  return row;
}

/** What somebody has typed elsewhere for the others in a conversation. Where nobody would read it, nothing is written. */
export function sayAsUser(call: Call, thread: ThreadRow, typed: string): void {
  // Nobody chooses here, so the usual sender is taken. Without the right, or with a refusal, the
  // function ends quietly instead of throwing, and the caller's own work can go on.
  const sender_id = sendersIn(call, thread)[0]!;
  if (call.may('messages', 'create') && !refusalOf(call, thread)) say(call, thread, { body: toMessageBody(typed), sender_id });
}

/** From one account to another that is connected with it. */
function sayTo(call: Call, to: number, said: Partial<MessageRow>, sentFiles: Parameters<typeof say>[3]): void {
  const from = call.me.accountId;
  // Has to run first: threadOf looks the conversation up, and the line below counts on finding it.
  openThread(call, from, to);
  say(call, threadOf(call, from, to)!, { body: '', ...said }, sentFiles);
}

/**
 * The body stays empty; the message points to the notice by id, and tellNoticeChange finds it
 * again by that id.
 */
export const sayNotice = (call: Call, to: number, notice_id: number, sentFiles: Parameters<typeof say>[3]): void =>
  sayTo(call, to, { system_type: MessageSystemType.Notice, notice_id }, sentFiles);

export const sayTaxForm = (call: Call, to: number, form: FileRow): void =>
  sayTo(call, to, { system_type: MessageSystemType.TaxForm }, [form]);

/** Both have it on the screen. */
export function tellNoticeChange(call: Call, noticeId: number): void {
  for (const row of call.store.by(messages, 'notice_id', noticeId))
    announceMessage(call, MessengerEvent.MessageUpdated, call.store.find(threads, row.thread_id)!, row);
}

/** In whichever conversation. */
function read(call: Call, id: number): MessageRow {
  const row = call.store.find(messages, id);
  // call.row settles access to the conversation, messagesOf to the message within it. includes
  // compares the object itself, so a copy of the row would not be found.
  if (!row || !messagesOf(call, call.row(threads, row.thread_id).id).includes(row)) throw notFound('This message is no longer there.');
  return row;
}

function find(call: Call, thread: ThreadRow): MessageRow {
  const row = call.store.find(messages, Number(call.asked.params['messageId']));
  // A message asked for through the wrong conversation counts as missing, so the rights checked on
  // the thread in the route hold for the message too.
  if (row?.thread_id !== thread.id || !messagesOf(call, thread.id).includes(row)) throw notFound('This message is no longer there.');
  return row;
}

function edit(call: Call) {
  const thread = writable(call, 'create');
  const row = find(call, thread);
  if (!sendersIn(call, thread).includes(row.sender_id)) throw forbidden('Only who has written a message can edit it.');
  // A deleted message stays closed even within the time limit, or an edit would give it a text
  // again.
  if (!isMessageChangeable(instantOf(row.created_at), call.time) || row.is_deleted) {
    throw invalid({}, `A message can be edited for ${MessengerConst.MAX_AVAILABLE_EDIT_TIME} minutes only.`);
  }
  const body = readBody(call, thread, call.body({ body: text(MARKUP) }).body);
  if (!body) throw invalid({ body: 'Required field' });
  // announceMessage looks for this very object among a viewer's messages, so the row that change
  // returns is passed on, not the one found before.
  const changed = call.store.change(messages, row.id, { body, is_updated: true });
  announceMessage(call, MessengerEvent.MessageUpdated, thread, changed);
  return tellMessage(call, changed);
}

/**
 * The row stays, empty and marked, so answers to it still have a parent. Unlike an edit, this has
 * no time limit.
 */
function deleteForEveryone(call: Call): void {
  const thread = writable(call, 'delete');
  const row = find(call, thread);
  if (!sendersIn(call, thread).includes(row.sender_id)) throw forbidden('Only who has written a message can delete it for everybody.');
  messageFiles.keep(call, row.id, { files: null });
  // Nobody signs what was taken back.
  const notice = call.store.find(notices, row.notice_id);
  // A notice with a status other than Pending stays, though its message is emptied.
  if (notice?.status === SignatureStatus.Pending) call.removeWhole(notices, notice.id);
  announceMessage(call, MessengerEvent.MessageUpdated, thread, call.store.change(messages, row.id, { body: '', is_deleted: true }));
}

function deleteForMyself(call: Call): void {
  const thread = threadFor(call, 'delete');
  const row = find(call, thread);
  call.store.change(messages, row.id, { hidden_for: [...(row.hidden_for ?? []), readerOf(thread, call)] });
  // tellOwnTabs does not ask messagesOf, so the news reaches the very reader from whom the message
  // is now hidden.
  tellOwnTabs(call, thread, row, { is_hidden: true });
}

/** What an account has changed for itself alone. */
function tellOwnTabs(call: Call, thread: ThreadRow, row: MessageRow, more = {}): void {
  const reader = readerOf(thread, call);
  call.announce(MessengerEvent.MessageUpdated, threads, thread, (viewer) =>
    readerOf(thread, viewer) === reader
      ? { message: { ...tellMessage(viewer, row), ...more, thread: tellThread(viewer, thread) } }
      : undefined,
  );
}

function markAsRead(call: Call): void {
  const thread = threadFor(call, 'view');
  const last = call.store.by(messages, 'thread_id', thread.id).at(-1);
  const reader_id = readerOf(thread, call);
  // The last stored message counts, whether the reader sees it or not. An empty conversation gets
  // 1, since 0 would mean that nobody has looked.
  setMark(call, thread.id, reader_id, { read_to: last?.id ?? 1 });
  call.announce(MessengerEvent.MessageRead, threads, thread, (viewer) => {
    const reader = readerOf(thread, viewer);
    // Those who take part learn who has read; somebody who has left is told of their own reading
    // alone.
    return thread.people.includes(reader) || reader === reader_id ? { thread: { id: thread.id }, reader_id } : undefined;
  });
}

/** It waits for the account again, with all that came after it. */
function markAsUnread(call: Call): void {
  // The id in this route is a message's. Marking 41 as unread puts the mark on 40, and for message
  // 1 it stays at 1.
  const row = read(call, call.id);
  const thread = call.row(threads, row.thread_id);
  if (!isOfTeam(thread)) call.demand('messages', 'create');
  // Zero would mean that nobody has ever looked.
  setMark(call, thread.id, readerOf(thread, call), { read_to: Math.max(1, row.id - 1) });
  tellOwnTabs(call, thread, row);
}

/** For the caller's account alone. Nobody empties what several people need. */
function empty(call: Call): void {
  const thread = threadFor(call, 'delete');
  if (isGroup(thread.type)) throw forbidden('Conversations of several people stay.');
  const last = messagesOf(call, thread.id).at(-1);
  if (!last) return;
  // Both marks move together, or emptied messages could still count as unread. With 70 as the last
  // message both become 70, and later ones have higher ids.
  setMark(call, thread.id, readerOf(thread, call), { emptied_to: last.id, read_to: last.id });
  tellOwnTabs(call, thread, last, { is_hidden: true });
}

function archiveFile(call: Call): void {
  const file = call.store.find(files, call.id);
  // Files of other features share the table, so the owner's type is checked before its id is taken
  // for a message's.
  const row = file?.owner?.type === messages.type ? call.store.find(messages, file.owner.id) : undefined;
  const thread = row && call.row(threads, row.thread_id);
  if (!file || !row || !thread) throw notFound('There is no such file.');
  if (!isOfTeam(thread)) call.demand('messages', 'delete');
  const { for_everyone } = call.body({ for_everyone: yesNo });
  if (!for_everyone) {
    // The file stays for the others: the entry names one file and one reader, and earlier entries
    // are kept.
    const hidden_files = [...(row.hidden_files ?? []), { file: file.id, accountId: readerOf(thread, call) }];
    return tellOwnTabs(call, thread, call.store.change(messages, row.id, { hidden_files }));
  }
  if (!sendersIn(call, thread).includes(row.sender_id)) throw forbidden('Only who has sent a file can delete it for everybody.');
  // Removed before the announcement, so the message is told without it; the row itself does not
  // change.
  call.store.remove(files, file.id);
  announceMessage(call, MessengerEvent.MessageUpdated, thread, row);
}

/**
 * The id is a conversation's under threads, a message's under messages and a file's under file.
 * Handlers that use threadFor or writable belong under threads, because these take the thread from
 * it.
 */
export const messengerRoutes = routes((api) => {
  const item = '/messenger/threads/:id/messages/:messageId';
  api.get('/messenger/channels', tellChannels);
  api.get('/messenger/threads', listThreads);
  api.delete('/messenger/threads/:id', empty);
  api.post('/messenger/threads/:id/read', markAsRead);
  api.get('/messenger/threads/:id/export', (call) => printThread(call, threadFor(call, 'view')));
  api.get('/messenger/threads/:id/messages', history);
  api.post('/messenger/threads/:id/messages', send);
  api.put(item, edit);
  api.delete(item, deleteForMyself);
  api.delete(`${item}/everyone`, deleteForEveryone);
  api.post('/messenger/messages/:id/unread', markAsUnread);
  api.post('/messenger/file/:id/archive', archiveFile);
});
