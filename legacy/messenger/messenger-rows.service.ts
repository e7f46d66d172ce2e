/*
 * Turns threads and messages into plain rows for templates that bind once. Rows are cached by the
 * identity of their thread or message: an unchanged object gives back the same row, and with it
 * the same element in a repeated list, while a change shows only if it arrives as a new object.
 * threadRow makes the entries of the list; prepareDataWithShowDateLabels makes those of a
 * conversation through messageRow and puts day labels between them. Both draw on the helpers at
 * the end for initials, pictures and files.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { PermissionService } from '@app/core/permissions/permission.service';
import type { StoredFile } from '@app/core/model/stored-file';
import type { Message, MessageNotice, MessengerContact, Thread } from '@app/features/messenger/api/message';
import { MessageSystemType } from '@app/features/messenger/api/messenger-channel';
import { toOneLine, toTypedText } from '@app/features/messenger/api/message-text';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { ImageSize } from '@app/ui/services/media/image-size';
import { createCleaner } from '@app/ui/services/rich-text/rich-text.pipe';
import { escapeHtml } from '@app/ui/services/text/escape-html';
import { AvatarInitialsPipe } from '@app/ui/services/text/avatar-initials.pipe';
import type { ISCEService } from 'angular';
import type { Translate } from '../widgets/texts/text-filters';
import type { generatePropertyLinkFilter } from './generate-property-link.filter';
import type { MessengerService } from './messenger.service';

/** A picture, else initials. */
interface Face {
  initials: string;
  picture: string;
}

export interface FileRow {
  id: number;
  name: string;
  ext: string;
  address: string;
  picture: string;
  /** In place of a picture. */
  icon: string;
}

/** All that a row shows, worked out once: its bindings are never looked at again. */
export interface MessageRow extends Face {
  message: Message;
  name: string;
  time: string;
  classes: string;
  isEdited: boolean;
  isRemoved: boolean;
  text: unknown;
  quoted: string;
  /** In one line, until somebody unfolds it. */
  quote: string;
  quotedFiles: FileRow[];
  files: FileRow[];
  /** To be read as long as it has no file. */
  noticeId: number;
  /** Of one's own: whether somebody has read it. */
  status: string;
  hasMenu: boolean;
}

/** Stands above the messages of a day. */
export interface DayRow {
  day: string;
}

export interface ThreadRow extends Face {
  thread: Thread;
  name: string;
  text: string;
  time: string;
  classes: string;
  isUnread: boolean;
  isActive: boolean;
}

/** Messages name properties by a mark of their own. */
const clean = createCleaner({
  tags: [],
  // Accepts `data-property="12"` on a link but not "12a", nor the same attribute on another
  // element.
  keeps: (element, name, value) => element.tagName === 'A' && name === 'data-property' && /^\d+$/.test(value),
});

/**
 * System messages of other types have no entry and are shown by their notice or body.
 */
const lines: Partial<Record<MessageSystemType, string>> = {
  [MessageSystemType.JoinConversation]: 'chat.joined',
  [MessageSystemType.LeftConversation]: 'chat.left',
};

export class MessengerRowsService {
  static readonly $inject = [
    '$sce',
    'GEN2DateFormatService',
    'MessengerService',
    'PermissionService',
    'generatePropertyLinkFilter',
    'transFilter',
  ];

  /**
   * Weak, so a row can go once nothing else holds its thread. The two message caches work the same
   * way.
   */
  private readonly threads = new WeakMap<Thread, ThreadRow>();
  private readonly messages = new WeakMap<Message, MessageRow>();
  /**
   * One label object for each day name, shared by all conversations, so that a list made again
   * finds the same label and keeps its element.
   */
  private readonly days = new Map<string, DayRow>();
  private readonly dayNames = new WeakMap<Message, string>();

  constructor(
    private readonly $sce: ISCEService,
    private readonly dateFormatService: DateFormatService,
    private readonly messengerService: MessengerService,
    private readonly permissionService: PermissionService,
    private readonly generatePropertyLink: ReturnType<typeof generatePropertyLinkFilter>,
    private readonly trans: Translate,
  ) {}

  /**
   * Takes the first name there is: the title of the request, the client, the whole team for a team
   * thread, the lead, the other participant, and last the text for a deleted user. Only null and
   * undefined are passed over; an empty title would be kept.
   */
  nameOf(thread: Thread): string {
    const { client, lead, maintenance_request, maintenance_request_bid_match, participants, type } = thread;
    const request = maintenance_request?.title ?? maintenance_request_bid_match?.bid.maintenance_request.title;
    const reader = this.messengerService.readerIn(thread);
    // Whoever has a contact and is not the reader. Without this check one's own name could head
    // the conversation.
    const other = participants.find(({ contact, owner }) => contact && owner?.id !== reader);
    const known = (lead as { name?: string } | null)?.name ?? other?.contact?.name;
    return request ?? client?.name ?? (type === 'team' ? this.trans('chat.whole_team') : (known ?? this.trans('chat.deleted_user')));
  }

  threadRow(thread: Thread, isActive: boolean): ThreadRow {
    const known = this.threads.get(thread);
    // When there is no row yet, the left side is undefined and equals neither true nor false. When
    // a thread becomes active or ceases to be, a new row is made, because the old one's bindings
    // no longer update.
    if (known?.isActive === isActive) return known;
    const { last_message: last, maintenance_request: request, meta } = thread;
    const name = this.nameOf(thread);
    const isUnread = meta.unread_messages_count > 0;
    const home = PropertyHelper.getName(request?.property, request?.property_unit?.name);
    // An active thread with 2 unread messages that was read before gets "is-active is-unread",
    // provided it is connected.
    const row: ThreadRow = {
      ...face(name, thread.client),
      thread,
      name,
      isActive,
      isUnread,
      text: last ? this.summary(last) : home,
      time: last ? this.timeOf(last.created_at) : '',
      classes: [
        isActive && 'is-active',
        meta.is_never_read && 'is-new',
        isUnread && 'is-unread',
        this.messengerService.refusal(thread) === 'chat.attention.not_connected' && 'not-connected',
      ]
        .filter(Boolean)
        .join(' '),
    };
    this.threads.set(thread, row);
    return row;
  }

  /** In the order of the messages, with the name of each day above them. */
  prepareDataWithShowDateLabels(thread: Thread, messages: readonly Message[], pending: readonly Message[]): (DayRow | MessageRow)[] {
    // Only the day just before is compared, so the messages must come in order of time. Two from
    // Monday and one from Tuesday give Monday, row, row, Tuesday, row.
    let before = '';
    // Messages still being sent may belong to several threads. Those of this one go to the end.
    return [...messages, ...pending.filter(({ thread_id }) => thread_id === thread.id)].flatMap((message) => {
      // A row keeps the pending state it was made with. It loses it when the stored message takes
      // the place of the pending one as an object of its own.
      const row = this.messages.get(message) ?? this.messageRow(thread, message, pending.includes(message));
      this.messages.set(message, row);
      const day = this.dayOf(message);
      if (day === before) return row;
      before = day;
      const label = this.days.get(day) ?? { day };
      this.days.set(day, label);
      return [label, row];
    });
  }

  /**
   * Works out each field for good, so whatever depends on the message being one's own, removed or
   * pending is decided here.
   */
  private messageRow(thread: Thread, message: Message, isPending: boolean): MessageRow {
    const { body, files, is_deleted, is_read, is_updated, notice, parent, sender, sender_name, system_type } = message;
    const isOwn = this.messengerService.isMyMessage(thread, message);
    const name = sender?.contact?.name ?? sender_name;
    const line = system_type && lines[system_type] ? this.trans(lines[system_type]) : '';
    // The file of a notice goes first and bears the icon of the notice. For a removed message the
    // list is built but not handed on.
    const shown = [...(notice?.file ? [fileRow(notice.file, noticeIcon(notice))] : []), ...files.map((file) => fileRow(file))];
    // The files of the quoted message are taken out under another name, to keep them apart from
    // the message's own `files`.
    const { files: quotedFiles, ...quote } = parent ? this.quoteOf(parent) : { files: [], quote: '', quoted: '' };
    // trustAsHtml switches off Angular's own sanitizing for `text`, so each source has to be fit
    // for HTML beforehand: noticeText escapes its texts and markup cleans the body. Another source
    // would have to do likewise. `noticeId` is 0 when there is no notice, when it has a file or
    // when the reader lacks the permission for leases.
    return {
      ...face(name, sender?.contact),
      message,
      name,
      time: this.dateFormatService.format(message.created_at, 'time'),
      classes: [!isOwn && 'friend-message', isPending && 'is-pending'].filter(Boolean).join(' '),
      isEdited: is_updated && !is_deleted,
      isRemoved: is_deleted,
      text: this.$sce.trustAsHtml(is_deleted ? '' : line || (notice && !body ? this.noticeText(notice) : this.markup(body))),
      ...quote,
      quotedFiles,
      noticeId: (notice && !notice.file && this.permissionService.hasPermission(PermissionSection.Leases) && notice.id) || 0,
      files: is_deleted ? [] : shown,
      status: !isOwn || is_deleted || isPending || system_type ? '' : this.trans(is_read ? 'chat.seen' : 'chat.delivered'),
      hasMenu: !is_deleted && !isPending,
    };
  }

  private noticeText(notice: MessageNotice): string {
    const { name, status } = notice;
    const texts = [this.trans('chat.notice', { name }), status && this.trans(`chat.notice_status.${status}`)];
    // The texts are escaped one by one before they are joined, so the icon and the line break
    // remain markup while a name containing "<" does not become any.
    return `<i aria-hidden="true" class="${noticeIcon(notice)}"></i> ${texts.map((text) => escapeHtml(text ?? '')).join('<br>')}`;
  }

  /** Of whom it is, what it says, and its files. */
  quoteOf(message: Message): { quoted: string; quote: string; files: FileRow[] } {
    const { body, files, is_deleted, sender, sender_name } = message;
    const shown = is_deleted ? [] : files.map((file) => fileRow(file));
    const text = is_deleted ? '' : toTypedText(body);
    // The summary steps in only when there is neither text nor file. A removed message always
    // comes to that, since both were emptied above, and so reads as removed. A picture without
    // words has an empty quote and is represented by its file.
    return { quoted: sender?.contact?.name ?? sender_name, quote: text || (shown.length ? '' : this.summary(message)), files: shown };
  }

  private markup(body: string | null): string {
    // Cleaning comes last, so it also covers the links that the filter has put in.
    return clean(this.generatePropertyLink(body ?? ''));
  }

  /** Where there is room for one line only. */
  summary({ body, files, is_deleted, notice, system_type }: Message): string {
    // Removal is asked first, so that whatever body or files such a message still has do not
    // appear. Then come the notice, the system line, the text and the name of the first file; a
    // message with none of them gives an empty string.
    if (is_deleted) return this.trans('chat.message_removed');
    if (notice) return this.trans('chat.notice', { name: notice.name });
    if (system_type && lines[system_type]) return this.trans(lines[system_type]);
    return toTypedText(toOneLine(body ?? '')) || files[0]?.name || '';
  }

  /** Worked out once: there may be thousands. */
  private dayOf(message: Message): string {
    const known = this.dayNames.get(message);
    if (known) return known;
    const day = this.dateFormatService.nameDay(message.created_at);
    this.dayNames.set(message, day);
    return day;
  }

  private timeOf(created_at: string): string {
    // A message from today shows the time alone, an older one the date as well.
    return this.dateFormatService.format(created_at, toDateTime(created_at).isToday() ? 'time' : 'datetime');
  }
}

/**
 * The picture is an empty string when any step on the way to its tiny size is missing; the
 * initials are there in either case.
 */
const face = (name: string, contact?: MessengerContact | null): Face => ({
  initials: AvatarInitialsPipe.transform(name),
  picture: contact?.avatar?.sizes?.[ImageSize.Tiny]?.url ?? '',
});

const noticeIcon = ({ source_type }: MessageNotice): string =>
  source_type === 'uploaded_file' ? 'ri-file-pdf-line' : 'ri-file-list-3-line';

/**
 * `icon` is the second parameter, so lists are mapped through an arrow function: given directly to
 * `map`, it would receive the index as its icon. `picture` stays empty for files that are no
 * images and for images without that size.
 */
const fileRow = ({ ext, file_url, id, is_image, name, sizes }: StoredFile, icon = 'ri-file-line'): FileRow => ({
  icon,
  id,
  name,
  ext,
  address: file_url,
  picture: (is_image && sizes?.[ImageSize.MicroGallery]?.url) || '',
});
