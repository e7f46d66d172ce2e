import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { withoutBar } from '@app/core/http/request-context';
import type { StoredFile } from '@app/core/model/stored-file';
import type { AssigneeType } from '@app/features/contacts/contact/api/assignee';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { Message, MessengerPage, Thread } from './message';
import type { MessengerChannelName, MessengerChannels } from './messenger-channel';

type Id = number | string;

export class MessengerThreadApiConfig {
  static readonly TYPE = 'thread';
  static readonly THREADS = '/messenger/threads';
  static readonly ITEM = (id: Id) => `${MessengerThreadApiConfig.THREADS}/${id}`;
  static readonly EXPORT = (id: Id) => `${MessengerThreadApiConfig.ITEM(id)}/export`;
  static readonly MARK_THREAD_AS_READ = (id: Id) => `${MessengerThreadApiConfig.ITEM(id)}/read`;
  static readonly MESSAGES = (id: Id) => `${MessengerThreadApiConfig.ITEM(id)}/messages`;
  static readonly MESSAGE = (id: Id, messageId: Id) => `${MessengerThreadApiConfig.MESSAGES(id)}/${messageId}`;
}

export class MessengerApiConfig {
  static readonly CHANNELS_LIST = '/messenger/channels';
  static readonly DELETE_FOR_MYSELF = MessengerThreadApiConfig.MESSAGE;
  static readonly DELETE_FOR_EVERYONE = (id: Id, messageId: Id) => `${MessengerThreadApiConfig.MESSAGE(id, messageId)}/everyone`;
  static readonly MARK_AS_UNREAD = (messageId: Id) => `/messenger/messages/${messageId}/unread`;
  static readonly NOTICE = (id: Id) => `/landlord/notices/${id}/paper`;
  static readonly ARCHIVE_FILE = (id: Id) => `/messenger/file/${id}/archive`;
}

export interface SentMessage {
  user_id: number;
  parent_id?: number;
  body: string;
  files: readonly StoredFile[];
  /** A message of another conversation: its text and copies of its files take the place of both. */
  forwarded_id?: number;
}

@Injectable({ providedIn: 'root' })
export class MessengerApi {
  private readonly apiService = inject(ApiService);

  channelList(): Observable<MessengerChannels> {
    return this.apiService.get<MessengerChannels>(MessengerApiConfig.CHANNELS_LIST);
  }

  /** Page 1 has the newest, each page the oldest first. */
  getList(threadId: Id, params: { page?: number } = {}): Observable<MessengerPage<Message>> {
    return this.apiService.get<MessengerPage<Message>>(MessengerThreadApiConfig.MESSAGES(threadId), { params, context: withoutBar() });
  }

  send(threadId: Id, body: SentMessage): Promise<Message> {
    return firstValueFrom(this.apiService.post<Message>(MessengerThreadApiConfig.MESSAGES(threadId), body, { context: withoutBar() }));
  }

  edit(threadId: Id, id: Id, body: { body: string }): Promise<Message> {
    return firstValueFrom(this.apiService.put<Message>(MessengerThreadApiConfig.MESSAGE(threadId, id), body, { context: withoutBar() }));
  }

  async deleteForEveryone(threadId: Id, id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(MessengerApiConfig.DELETE_FOR_EVERYONE(threadId, id)));
  }

  async deleteForMyself(threadId: Id, id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(MessengerApiConfig.DELETE_FOR_MYSELF(threadId, id)));
  }

  /** With all that came after it, for the whole account. */
  async markAsUnread(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.post(MessengerApiConfig.MARK_AS_UNREAD(id), null));
  }

  async archiveFile(id: Id, body: { for_everyone: boolean }): Promise<void> {
    await firstValueFrom(this.apiService.post(MessengerApiConfig.ARCHIVE_FILE(id), body));
  }
}

export interface ThreadListParams {
  channel: MessengerChannelName;
  /** In names and texts. */
  q?: string | null;
  page?: number;
  includeIds?: readonly Id[];
  /** Those that are shown already, out of their order. */
  excludeIds?: readonly Id[];
  clientId?: Id | null;
  /** When the last message was written, as "MM/dd/yyyy". */
  date?: { gte?: string | null; lte?: string | null } | null;
  /** Of the request that it is about, as is whoever does the work. */
  property_id?: number | null;
  assignee?: { type: AssigneeType; item: { id: number } } | null;
  /** For which a lead asks. */
  listing_id?: number | null;
}

@Injectable({ providedIn: 'root' })
export class MessengerThreadApi {
  private readonly apiService = inject(ApiService);

  getList(params: ThreadListParams): Observable<MessengerPage<Thread>> {
    return this.apiService.get<MessengerPage<Thread>>(MessengerThreadApiConfig.THREADS, { params, context: withoutBar() });
  }

  getItem(ids: readonly Id[], channel: MessengerChannelName): Observable<Thread | undefined> {
    return this.getList({ includeIds: ids, channel }).pipe(map(({ data }) => data[0]));
  }

  async markAsRead(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.post(MessengerThreadApiConfig.MARK_THREAD_AS_READ(id), null, { context: withoutBar() }));
  }

  /** Its messages go for whoever deletes them, and stay for the others. */
  async delete(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(MessengerThreadApiConfig.ITEM(id)));
  }
}
