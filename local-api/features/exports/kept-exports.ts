import { ExportEvent, type ExportRecord, type Exportable, type ExportableType } from '@app/features/exports/api/export-record';
import type { Call } from '../../core/call';
import { type Job, type Part, goesWith, job, table } from '../../core/feature';
import { userChannel } from '../../core/realtime';
import type { Row } from '../../core/store';
import type { Work } from '../../core/work';
import { type FileRow, files, tellFile } from '../files/stored-files';

export interface ExportRow extends Row, Pick<Exportable, 'ext' | 'is_preview' | 'name' | 'percent'> {
  readonly userId: number;
  readonly exportable_type: ExportableType;
  /** Once it is made. */
  readonly file_id: number | null;
  readonly created_at: string;
}

export const exported = table<ExportRow>('export');
/** Without its file an entry leads nowhere. */
export const exportOfFile = goesWith(files, exported, 'file_id');

/** What every job that makes a file is told. */
export interface ExportTask {
  readonly id: number;
  readonly userId: number;
  /** Of the API, as the user's client has it. */
  readonly host: string;
}

export function recordOf(work: Work, row: ExportRow, origin: string): ExportRecord {
  const { id, exportable_type, ext, file_id, is_preview, name, percent, userId: creator_id } = row;
  const file = work.store.find(files, file_id);
  const made = file ? { file: tellFile(work, file, origin) } : {};
  return { id, exportable_type, creator_id, exportable: { id, name, ext, percent, in_progress: !file, is_preview, ...made } };
}

/** A job that makes a file. When it comes again after a failure, its entry is gone or has its file, and nobody waits for it any more. */
export const exportJob = <Task extends ExportTask>(name: string, make: Job<Task>['run']): Job<Task> & Part =>
  job<Task>(name, (task, work) => (work.store.find(exported, task.id)?.file_id === null ? make(task, work) : undefined));

/** A job makes the file in the background. Clients hear how far it is, and when it is ready. */
export function startExport<Task extends ExportTask>(
  call: Call,
  made: Pick<ExportRow, 'exportable_type' | 'ext' | 'is_preview' | 'name'>,
  making: Job<Task>,
  task: Omit<Task, keyof ExportTask>,
): ExportRecord {
  const userId = call.me.id;
  const row = call.store.add(exported, { ...made, userId, percent: 0, file_id: null, created_at: call.now });
  call.later(making, 0, { ...task, id: row.id, userId, host: call.asked.host } as unknown as Task);
  // Jobs have their turn one after the other: by then it is made, or never will be.
  call.later(ending, 0, { id: row.id });
  return recordOf(call, row, call.origin);
}

/** How far it is. Nobody is told of one that its user has deleted meanwhile. */
export function tellExport(
  work: Work,
  { id, host }: ExportTask,
  changes: Partial<Pick<ExportRow, 'ext' | 'percent'>>,
  file?: FileRow,
): void {
  if (!work.store.find(exported, id)) return;
  const row = work.store.change(exported, id, { ...changes, ...(file && { percent: 100, file_id: file.id }) });
  if (file) work.store.change(files, file.id, { userId: row.userId });
  work.emit(userChannel(row.userId), file ? ExportEvent.Created : ExportEvent.Progress, { export: recordOf(work, row, `http://${host}`) });
  // It was looked at, and isn't kept.
  if (file && row.is_preview) work.store.remove(exported, id);
  work.land();
}

export function deleteExport(work: Work, { id, file_id, userId }: ExportRow, has_failed?: true): void {
  work.store.remove(exported, id);
  if (file_id) work.store.remove(files, file_id);
  work.emit(userChannel(userId), ExportEvent.Deleted, { export: { id, has_failed } });
}

/** Whatever has stopped it, an error or the end of the process: it must not stay "in progress". */
export const ending = job<{ id: number }>('end an export', ({ id }, work) => {
  const row = work.store.find(exported, id);
  if (row && !row.file_id) deleteExport(work, row, true);
});
