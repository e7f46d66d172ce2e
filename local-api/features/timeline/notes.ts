/*
 * Declares notes and decides who sees them: a note has to belong to the reader's keeper, and the
 * record it is written on has to be visible too. The kind of the record leads through
 * `findTimeline` to the resource and the staff rule that answer the second question.
 */
import type { EntityKind } from '@app/core/model/entity-kind';
import type { NoteRecord } from '@app/features/calendar/timeline/api/note';
import type { Call } from '../../core/call';
import { type RowOf, resource, staysWithout } from '../../core/feature';
import { isStaff } from '../../core/user';
import { users } from '../accounts/users';
import { rowFiles } from '../files/row-files';
import { type Timeline, timeline } from './timeline.part';

export interface NoteRow extends RowOf<NoteRecord> {
  accountId: number;
  author_id: number | null;
  assignee_id: number | null;
}

export const findTimeline = (registry: Call['registry'], kind: EntityKind): Timeline | undefined =>
  registry.of(timeline).find((each) => each.kind === kind);

/** Whose history and notes they are where staff alone read them. */
export const STAFF = 0;

/**
 * Staff share the one keeper 0, so their notes stay apart from those of the accounts.
 */
export const keeperOf = ({ me }: Call): number => (isStaff(me) ? STAFF : me.accountId);

/** Whoever may see the record sees what is noted on it. */
function seesRecord(call: Call, { entity_id, entity_type }: NoteRow): boolean {
  // A kind without a timeline yields no resource, so its notes stay hidden instead of failing.
  const { resource, staff } = findTimeline(call.registry, entity_type) ?? {};
  const record = resource && call.seen(resource, entity_id);
  // Staff need a `staff` rule that agrees; without such a rule they see no notes of this kind.
  return !!record && (!isStaff(call.me) || !!staff?.(record, call));
}

export const noteFiles = rowFiles('note');

export const notes = resource<NoteRow, NoteRecord>({
  type: 'note',
  visible: (note, call) => note.accountId === keeperOf(call) && seesRecord(call, note),
  hidden: { author_id: true, assignee_id: true },
  relations: {
    author: { of: 'user', one: 'author_id' },
    assignee: { of: 'user', one: 'assignee_id' },
    files: noteFiles.many('files'),
  },
});

/** They stay when whoever they are for leaves. */
export const notesOfAssignees = staysWithout(users, notes, 'assignee_id');
