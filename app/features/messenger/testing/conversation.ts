/*
 * Builds contacts, messages, threads and result pages for messenger tests. Messages and threads
 * spread their last argument over the defaults, so a test names only the fields it is about.
 */
import { UserRole } from '@app/core/user/user-role';
import type { Message, MessengerContact, Thread } from '../api/message';
import { MessengerThreadType } from '../api/messenger-channel';

export const contact = (id: number, name: string): MessengerContact => ({
  id,
  name,
  role: UserRole.Landlord,
  avatar: null,
  isConnected: true,
  real_user: null,
});

/** By somebody else, just now. */
export const message = (id: number, thread_id: number, body: string, more: Partial<Message> = {}): Message => ({
  id,
  thread_id,
  body,
  files: [],
  created_at: new Date().toISOString(),
  is_updated: false,
  is_deleted: false,
  is_read: false,
  system_type: null,
  sender: { owner: { id: 9, name: 'Bob' }, contact: null },
  sender_name: 'Bob',
  notice: null,
  parent: null,
  ...more,
});

/**
 * The client gets ten times the id: thread 3 belongs to contact 30, which keeps the two kinds of
 * id apart.
 */
export const thread = (id: number, name: string, more: Partial<Thread> = {}): Thread => ({
  id,
  type: MessengerThreadType.PrivateClient,
  client: contact(id * 10, name),
  participants: [],
  lead: null,
  meta: { is_never_read: false, unread_messages_count: 0 },
  last_message: null,
  maintenance_request: null,
  maintenance_request_bid_match: null,
  ...more,
});

/**
 * The first page; a last_page above 1 means that there is more to load.
 */
export const page = (data: object[], last_page = 1) => ({ data, pagination: { current_page: 1, last_page } });

// The test's browser has none.
class Observer {
  observe() {}
  disconnect() {}
}

/**
 * Call it before anything creates an observer. These never call back, so no resize or intersection
 * is reported.
 */
export function stubObservers(): void {
  vi.stubGlobal('ResizeObserver', Observer);
  vi.stubGlobal('IntersectionObserver', Observer);
}
