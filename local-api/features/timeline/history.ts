import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { unanswered } from '../../core/errors';
import { goesWith, table } from '../../core/feature';
import type { Row, Table } from '../../core/store';
import type { Work } from '../../core/work';
import type { FileRow } from '../files/stored-files';
import { type NoteRow, STAFF, findTimeline, keeperOf, notes } from './notes';
import type { Timeline } from './timeline.part';

export interface HistoryRow extends Row {
  readonly accountId: number;
  readonly entity_id: number;
  readonly entity_type: EntityKind;
  readonly action: TimelineAction;
  /** Nobody, when it has happened by itself. */
  readonly author_id: number | null;
  readonly created_at: string;
  readonly note_id?: number;
  readonly file_id?: number;
  /** The file itself may be gone. */
  readonly file_name?: string;
  /** What it was about: a name, a status. */
  readonly text?: string;
  /** Why it was done, as its author says. */
  readonly reason?: string;
  /** Among the staff, the others read the rest alone. */
  readonly isReasonForSuper?: true;
  readonly lead_call_id?: number;
  readonly lead_meeting_id?: number;
  /** What pages tell of it beside the sentence. */
  readonly message?: object;
}

export const history = table<HistoryRow>('history');

export const historyOfNotes = goesWith(notes, history, 'note_id');

/** What a feature has declared of this kind. */
export function timelineOf({ registry }: Work, kind: EntityKind): Timeline {
  const found = findTimeline(registry, kind);
  if (!found) throw unanswered(`a timeline of the kind "${EntityKind[kind]}"`);
  return found;
}

/** Nobody is signed in while a job runs. */
type Doing = Work & Partial<Pick<Call, 'session' | 'user'>>;

/** Staff who are signed in as somebody answer for what they do. */
const authorOf = ({ session, user }: Doing): number | null => session?.staffId ?? user?.id ?? null;

/** Adds to the history of a record what has just been done with it: for all who have the record, or for one account. */
export function remember(
  work: Doing,
  entity_type: EntityKind,
  entity_id: number,
  action: TimelineAction,
  { accountId, ...about }: Partial<Omit<HistoryRow, keyof Row | 'entity_id' | 'entity_type' | 'action' | 'author_id' | 'created_at'>> = {},
): void {
  const { accountsOf, resource, staff } = timelineOf(work, entity_type);
  const record = work.store.find(resource as Table<Row & { accountId: number }>, entity_id)!;
  const author_id = authorOf(work);
  const readers = staff ? [STAFF] : accountId ? [accountId] : (accountsOf?.(record) ?? [record.accountId]);
  for (const reader of readers) {
    work.store.add(history, { accountId: reader, entity_type, entity_id, action, author_id, created_at: work.now, ...about });
  }
}

/** Writes on a record, as whoever is signed in. */
export function addNote(call: Call, sent: Pick<NoteRow, 'entity_id' | 'entity_type' | 'text'> & Partial<NoteRow>): NoteRow {
  const accountId = keeperOf(call);
  const empty = { remind_date: null, assignee_id: null };
  const note = call.store.add(notes, { ...empty, ...sent, accountId, author_id: authorOf(call), created_at: call.now });
  remember(call, sent.entity_type, sent.entity_id, TimelineAction.CreatedNote, { accountId, note_id: note.id });
  return note;
}

/** Of the files that a form has sent, those that are new to the record. To be called before they are kept. */
export function rememberFiles(work: Doing, kind: EntityKind, id: number, sent: readonly FileRow[] | null = []): void {
  const { type } = timelineOf(work, kind).resource;
  for (const file of sent ?? []) {
    const isKept = file.owner?.type === type && file.owner.id === id;
    if (!isKept) remember(work, kind, id, TimelineAction.UploadFile, { file_id: file.id, file_name: file.name });
  }
}
