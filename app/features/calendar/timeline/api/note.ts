import type { Model } from '@app/core/http/api-record';
import type { EntityKind } from '@app/core/model/entity-kind';
import type { StoredFileRecord } from '@app/core/model/stored-file';
import type { UserRecord } from '@app/core/user/user';

/** What people write on a record. */
export interface NoteRecord {
  type: 'note';
  attributes: {
    text: string;
    entity_id: number;
    entity_type: EntityKind;
    /** "yyyy-MM-dd": the note stands in the calendar on that day. */
    remind_date: string | null;
    created_at: string;
  };
  relations: { author: UserRecord | null; assignee: UserRecord | null; files: StoredFileRecord[] };
}

export type Note = Model<NoteRecord, number>;
