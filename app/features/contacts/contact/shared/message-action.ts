/*
 * Builds the menu entry that leads to the conversation with a contact. The entry is returned in
 * any case, and isShown says whether it applies.
 */
import { PermissionSection } from '@app/core/permissions/permission-section';
import { MessengerRoute } from '@app/features/messenger/api/messenger-route';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { ContactStatus } from '../api/contact-status';
import type { UserClient } from '../api/user-client';

export interface Addressee {
  id: number | string;
  /**
   * Without a status the entry stays hidden, since undefined isn't ContactStatus.Accepted.
   */
  status?: ContactStatus;
  archived_at?: UserClient['archived_at'];
  /**
   * With no thread yet, threadId is undefined, and clientId and channel alone say whom the
   * conversation is with.
   */
  thread?: { id: number | string } | null;
}

/** In the menu of somebody who is connected: the way to the conversation with them. */
export const messageAction = (channel: string, { id, status, archived_at, thread }: Addressee): Action => ({
  type: 'message',
  label: $localize`Send message`,
  icon: 'ri-chat-3-line',
  link: MessengerRoute.List,
  queryParams: { clientId: id, channel, threadId: thread?.id },
  isShown: status === ContactStatus.Accepted && !archived_at,
  right: { section: PermissionSection.Messages },
});
