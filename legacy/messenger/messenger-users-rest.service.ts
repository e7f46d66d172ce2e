import type { Sending } from '@app/core/http/sending';
import type { Message, MessengerPage, Thread } from '@app/features/messenger/api/message';
import type { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import type { MessengerApi, MessengerThreadApi, SentMessage, ThreadListParams } from '@app/features/messenger/api/messenger.api';
import { firstValueFrom } from 'rxjs';
import { type ChannelName, MessengerChannelName as Channel } from './messenger-names';

/** What links to a conversation say: whose it is, and in which channel. */
export interface NamedThread {
  threadId?: string | null;
  clientId?: string | null;
  channel?: string | null;
}

/** By what the list can be narrowed beside a text. */
export type ThreadFilter = Pick<ThreadListParams, 'assignee' | 'date' | 'listing_id' | 'property_id'>;

export interface ThreadQuery extends ThreadFilter {
  q?: string;
  page?: number;
  excludeIds?: readonly number[];
  includeIds?: readonly number[];
  clientId?: string;
}

/** The requests of the messenger, which both generations share. */
export class MessengerUsersRestService {
  static readonly $inject = ['GEN2MessengerApi', 'GEN2MessengerThreadApi'];

  constructor(
    private readonly messengerApi: MessengerApi,
    private readonly messengerThreadApi: MessengerThreadApi,
  ) {}

  index(): Promise<Partial<Record<string, boolean>>> {
    return firstValueFrom(this.messengerApi.channelList());
  }

  get(channel: ChannelName, query: ThreadQuery = {}): Promise<MessengerPage<Thread>> {
    const params = { ...query, channel: channel as MessengerChannelName } as ThreadListParams;
    return firstValueFrom(this.messengerThreadApi.getList(params));
  }

  /** The thread that a link means. Nothing, when there is none: the list is a good answer too. */
  async indexThread({ threadId, clientId, channel }: NamedThread): Promise<Thread | undefined> {
    const id = Number.parseInt(threadId ?? '', 10);
    if (!id && !clientId) return undefined;
    const where = id ? { includeIds: [id] } : { clientId, channel: toChannel(channel) };
    const { data } = await firstValueFrom(this.messengerThreadApi.getList(where as ThreadListParams)).catch(() => ({ data: [] }));
    return data[0];
  }

  getConversation(threadId: number, page: number): Promise<MessengerPage<Message>> {
    return firstValueFrom(this.messengerApi.getList(threadId, { page }));
  }

  /** With the same `sending` for each try, the host stores it once. */
  storeMessage(threadId: number, message: SentMessage, sending: Sending): Promise<Message> {
    return sending.run(() => this.messengerApi.send(threadId, message));
  }

  editMessage(threadId: number, id: number, body: string): Promise<Message> {
    return this.messengerApi.edit(threadId, id, { body });
  }

  markAsRead(threadId: number): Promise<void> {
    return this.messengerThreadApi.markAsRead(threadId);
  }

  markAsUnread(id: number): Promise<void> {
    return this.messengerApi.markAsUnread(id);
  }
}

/** Links name a channel by the role of whoever is meant. */
export function toChannel(name: string | null | undefined): ChannelName | undefined {
  if (name === 'landlord_admin') return Channel.admins;
  return Object.values(Channel).find((channel) => channel === name);
}
