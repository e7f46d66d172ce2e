import type { StoredFile } from '@app/core/model/stored-file';
import type { TicketComment } from './ticket';

/** Told to everybody who may see a ticket, whatever has changed about it. */
export enum TicketEvent {
  Changed = 'Modules\\Feedback\\Events\\FeedbackChanged',
}

/** The `type` of a notification. */
export enum TicketNotificationType {
  NewTicketAdded = 'NewTicketAdded',
  TicketNewComment = 'TicketNewComment',
}

/** As events bring it: a plain record. */
export interface ToldComment extends Pick<TicketComment, 'message' | 'created_at' | 'updated_at' | 'sender_id' | 'parent_id'> {
  id: number;
  sender: { id: number; name: string } | null;
  files: StoredFile[];
  video: StoredFile | null;
}
