import type { NoteRecord } from '@app/features/calendar/timeline/api/note';
import { type RowOf, resource, staysWithout } from '../../core/feature';
import { users } from '../accounts/users';
import { rowFiles } from '../files/row-files';

export interface NoteRow extends RowOf<NoteRecord> {
  accountId: number;
  author_id: number | null;
  assignee_id: number | null;
}

export const noteFiles = rowFiles('note');

export const notes = resource<NoteRow, NoteRecord>({
  type: 'note',
  visible: ({ accountId }, { me }) => accountId === me.accountId,
  hidden: { author_id: true, assignee_id: true },
  relations: {
    author: { of: 'user', one: 'author_id' },
    assignee: { of: 'user', one: 'assignee_id' },
    files: noteFiles.many('files'),
  },
});

/** They stay when whoever they are for leaves. */
export const notesOfAssignees = staysWithout(users, notes, 'assignee_id');
