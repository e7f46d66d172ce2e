import type { Model } from '@app/core/http/api-record';
import type { StoredFile, StoredFileRecord } from '@app/core/model/stored-file';

/** As the reader knows them. */
export interface PublicationPerson {
  id: number;
  name: string;
  avatar: StoredFile | null;
  /** Of the reader’s address book. */
  client_id: number | null;
}

/** A landlord’s post for those who live in a house, or in any. */
export interface PublicationRecord {
  type: 'publication';
  section: 'messages';
  attributes: {
    title: string;
    /** With markup. */
    body: string;
    created_at: string;
    /** Of the post itself, or of its newest comment. */
    last_activity_at: string;
    /** By whoever asks. */
    last_viewed_at: string | null;
    is_allow_comments: 0 | 1;
    /** The house is let no longer: nobody comments any more. */
    isArchived: boolean;
    author: PublicationPerson | null;
    /** None for a post to everybody. */
    property: { id: number; name: string; is_archived: boolean } | null;
    /** Who reads it, for its landlord. */
    tenants: PublicationPerson[];
  };
  relations: { files: StoredFileRecord[] };
  filters: { q: string; property_id: number | string; author_id: number; date: { gte?: string; lte?: string } };
  written: {
    title: string;
    body: string;
    /** Missing for a post to everybody. */
    property_id?: number | null;
    files: readonly StoredFile[];
    is_allow_comments: 0 | 1;
  };
}

export type Publication = Model<PublicationRecord, number>;

export interface PublicationCommentRecord {
  type: 'publication_comment';
  section: 'messages';
  attributes: { user: PublicationPerson; created_at: string; message: string; rules: { delete: { allowed: boolean } } };
  filters: { post_id: number };
  written: { post_id: number; message: string };
}

export type PublicationComment = Model<PublicationCommentRecord, number>;

export class PublicationCommentConfig {
  static readonly MAX_COMMENT_LENGTH = 1000;
}

export enum PublicationEvent {
  /** Somebody has written, changed or deleted a post or a comment. */
  Changed = 'Modules\\Publications\\Events\\PublicationsChanged',
}
