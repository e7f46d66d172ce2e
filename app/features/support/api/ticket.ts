import type { Model } from '@app/core/http/api-record';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';
import type { UserRole } from '@app/core/user/user-role';
import type { Priority } from '@app/features/maintenance/api/maintenance-terms';
import type {
  FeedbackRating,
  TicketBrowserType,
  TicketDeviceType,
  TicketJiraLinkType,
  TicketStatus,
  TicketType,
  TicketWithMeta,
} from './ticket-terms';

export interface TicketTagRecord {
  type: 'tag';
  attributes: { name: string };
}

/** An answer to a ticket, of either side. */
export interface TicketCommentRecord {
  type: 'feedback_comment';
  attributes: {
    /** Of the ticket. */
    parent_id: number;
    sender_id: number;
    /** Markup. */
    message: string;
    created_at: string;
    /** Of its last change, by which they stand in order. */
    updated_at: string;
    /** Until then nobody but staff knows of it. */
    send_at: string | null;
    is_draft: boolean;
  };
  relations: { sender: UserRecord | null; files: StoredFileRecord[]; video: StoredFileRecord | null };
}

export interface TicketMetaRecord {
  type: 'feedback_meta';
  attributes: { is_first_reply_needed?: boolean; is_replying_needed?: boolean };
}

export interface TicketRecord {
  type: 'feedback';
  attributes: {
    type: TicketType;
    status: TicketStatus;
    subject: string;
    /** Markup. */
    message: string;
    rating: FeedbackRating | null;
    created_at: string;
    /** When its user gets what staff have written. Nothing once they have it. */
    send_at: string | null;
    device_type: TicketDeviceType | null;
    browser: TicketBrowserType | null;
    device_model: string | null;
    device_system: string | null;
    /** The rest is told to staff alone. */
    priority: Priority | null;
    jira_link: string | null;
    is_enabled_reminder: boolean | null;
  };
  relations: {
    files: StoredFileRecord[];
    video: StoredFileRecord | null;
    /** Who has written the first message. */
    sender: UserRecord | null;
    /** The customer whom it concerns. */
    receiver: UserRecord | null;
    /** Who looks after it. */
    support: UserRecord | null;
    comments: TicketCommentRecord[];
    /** For staff: a reply that hasn't been sent. */
    draft_comment: TicketCommentRecord | null;
    tags: TicketTagRecord[];
    meta: TicketMetaRecord;
  };
  filters: {
    search: string;
    statuses: TicketStatus[];
    date: { gte?: string; lte?: string };
    type: TicketType | number;
    user_role: UserRole;
    priority: Priority | number;
    commentator_id: number | string;
    support_ids: (number | string)[];
    jira_link_type: TicketJiraLinkType;
    tag_ids: (number | string)[];
    receiver_id: number | string;
    rating: FeedbackRating | number;
    with_meta: TicketWithMeta[];
  };
  sorts: 'created_at' | 'priority';
  written: Partial<Omit<TicketRecord['attributes'], 'created_at' | 'rating'>> & {
    category_id?: number;
    /** Of staff, who write first. */
    receiver_id?: number;
    files?: { id: number | string }[];
    video?: { id: number | string };
    tags?: { id: number | string }[];
  };
}

export type Ticket = Model<TicketRecord>;
export type TicketComment = Model<TicketCommentRecord>;
