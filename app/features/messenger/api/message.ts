import type { StoredFile } from '@app/core/model/stored-file';
import type { UserLandlordMode, UserClientRole, UserRole } from '@app/core/user/user-role';
import type { MessageSystemType, MessengerThreadType } from './messenger-channel';

/** Somebody as the viewer knows them: from their own address book, where they stand in it. */
export interface MessengerContact {
  id: number | null;
  name: string;
  role: UserClientRole | UserRole | null;
  avatar: StoredFile | null;
  isConnected: boolean;
  real_user: { id: number; name: string; mode: UserLandlordMode | null } | null;
}

export interface MessengerPerson {
  /** The account. Nothing once it was deleted. */
  owner: { id: number; name: string } | null;
  contact: MessengerContact | null;
}

export interface MessageNotice {
  id: number;
  name: string;
  status: 'pending' | 'signed' | null;
  source_type: 'uploaded_file' | 'text_editor';
  file: StoredFile | null;
}

export interface Message {
  id: number;
  thread_id: number;
  /** Markup: see `message-text.ts`. */
  body: string | null;
  files: StoredFile[];
  created_at: string;
  is_updated: boolean;
  is_deleted: boolean;
  /** By somebody else. */
  is_read: boolean;
  system_type: MessageSystemType | null;
  sender: MessengerPerson | null;
  sender_name: string;
  notice: MessageNotice | null;
  /** Which it answers. */
  parent: Message | null;
  /** The viewer has deleted it for themselves: in an event alone, for their other tabs. */
  is_hidden?: true;
}

export interface ThreadMaintenanceRequest {
  id: number;
  /** What people call "#1203". */
  original_id: number;
  title: string;
  text: string | null;
  created_at: string;
  author: { name: string; avatar: StoredFile | null } | null;
  /** With a number for whoever may open it. */
  property: { id: number | null; name: string; fullAddress: string; type: number };
  property_unit: { id: number; name: string } | null;
  /** From the main category down. */
  categories: { id: number; name: string; picture: string | null }[];
}

export interface ThreadBidMatch {
  bid: {
    id: number;
    maintenance_request_id: number;
    maintenance_request: Pick<ThreadMaintenanceRequest, 'title' | 'categories'>;
  };
}

export interface Thread {
  id: number;
  type: MessengerThreadType;
  /** The other one of a private thread. */
  client: MessengerContact | null;
  meta: {
    is_never_read: boolean;
    unread_messages_count: number;
    /** A tenant with whom the viewer has one: notices are sent to those. */
    has_active_lease?: boolean;
    /** Only to be read: the viewer has put the contact aside. */
    is_archived?: boolean;
  };
  last_message: Message | null;
  participants: MessengerPerson[];
  /** Without a number once it is deleted. */
  lead: { id: number | null; name?: string } | null;
  maintenance_request: ThreadMaintenanceRequest | null;
  maintenance_request_bid_match: ThreadBidMatch | null;
}

export interface MessengerPage<Item> {
  data: Item[];
  pagination: { current_page: number; last_page: number };
}

export enum MessengerEvent {
  MessageCreated = 'Modules\\Messenger\\Events\\MessageCreated',
  MessageUpdated = 'Modules\\Messenger\\Events\\MessageUpdated',
  MessageRead = 'Modules\\Messenger\\Events\\MessageRead',
}

/** What the first two bring. */
export interface MessageEvent {
  message: Message & { thread: Thread };
}

export interface MessageReadEvent {
  thread: { id: number };
  /** The account that has read it. */
  reader_id: number;
}
