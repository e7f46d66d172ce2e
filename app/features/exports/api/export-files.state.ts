/*
 * Keeps the list of exported files in an NGXS store, fed by pages from the API and by events from
 * the socket. Both kinds of change end in the same few steps: `put` places a record, unless it is
 * a preview or was deleted, and `finish` lowers the progress flag once no listed file is under
 * way. `finish` reads the files from the state, so it has to run after they have changed. Deleted
 * ids are remembered, so that a late event can't bring a file back.
 */
import { Injectable, inject } from '@angular/core';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import { Action, Selector, State, type StateContext } from '@ngxs/store';
import { type Observable, catchError, finalize, of, tap } from 'rxjs';
import type { ExportDeletedEvent, ExportRecord } from './export-record';
import { ExportApi } from './export.api';

/**
 * Starts again from the first page; what was listed before is replaced by the answer.
 */
export class SetExportFiles {
  static readonly type = '[Export] set export files';
}

/**
 * Adds the page after `currentPage` to what is there.
 */
export class LoadMoreExportFiles {
  static readonly type = '[Export] load more export files';
}

export class DeleteAllExportFiles {
  static readonly type = '[Export] delete all export files';
}

export class DeleteExportFile {
  static readonly type = '[Export] delete export file';
  constructor(readonly id: number) {}
}

/**
 * Also dispatched after the user's own deletion, so both ways remove a file by the same code.
 */
export class DeletedExportFileBySocket {
  static readonly type = '[Export] deleted export file by socket';
  constructor(readonly event: ExportDeletedEvent) {}
}

export class AddIdToDeletedFiles {
  static readonly type = '[Export] add id to deleted files';
  constructor(readonly id: number) {}
}

export class AddedExportFileBySocket {
  static readonly type = '[Export] added export file by socket';
  constructor(readonly record: ExportRecord) {}
}

export class UpdatedExportFileBySocket {
  static readonly type = '[Export] updated export file by socket';
  constructor(readonly record: ExportRecord) {}
}

/**
 * Carries the server's answer about an export just started, which may be older than what the
 * socket has already told.
 */
export class StartExportFiles {
  static readonly type = '[Export] start export files';
  constructor(readonly record: ExportRecord) {}
}

export class FinishExportFiles {
  static readonly type = '[Export] finish export files';
}

export interface ExportFiles {
  isLoading: boolean;
  /** The newest first. */
  files: readonly ExportRecord[];
  /**
   * 0 until something has loaded, so loading more from the initial state asks for page 1.
   */
  currentPage: number;
  lastPage: number;
  /** One that was started in this page is under way. */
  isProgress: boolean;
  /** Their later events are ignored. */
  deletedIds: readonly number[];
}

type Context = StateContext<ExportFiles>;

/** The user's exported files, as far as they are loaded. */
@State<ExportFiles>({
  name: 'exportFiles',
  defaults: { isLoading: false, files: [], currentPage: 0, lastPage: 0, isProgress: false, deletedIds: [] },
})
@Injectable()
export class ExportFilesState {
  private readonly exportApi = inject(ExportApi);

  @Selector()
  static getState(state: ExportFiles): ExportFiles {
    return state;
  }

  @Action(SetExportFiles)
  set(context: Context): Observable<unknown> {
    return this.load(context, 1);
  }

  @Action(LoadMoreExportFiles)
  loadMore(context: Context): Observable<unknown> {
    // Whether there is a further page is for the caller to know; both page numbers are in the
    // state.
    return this.load(context, context.getState().currentPage + 1);
  }

  @Action(DeleteAllExportFiles)
  async deleteAll({ dispatch, getState, patchState }: Context): Promise<void> {
    // Waits for the server first: if this fails, the files stay listed.
    await this.exportApi.deleteAll();
    // Read after the wait, since socket events may have changed the files in the meantime.
    const { deletedIds, files } = getState();
    // With files 5 and 4 listed and 3 deleted earlier, the ids become 3, 5, 4. Page 1 of 1 says
    // that there is nothing more to load.
    patchState({ deletedIds: [...deletedIds, ...files.map(({ id }) => id)], files: [], currentPage: 1, lastPage: 1 });
    dispatch(new FinishExportFiles());
  }

  @Action(DeleteExportFile)
  async delete({ dispatch }: Context, { id }: DeleteExportFile): Promise<void> {
    await this.exportApi.delete(id);
    dispatch(new DeletedExportFileBySocket({ export: { id } }));
  }

  @Action(DeletedExportFileBySocket)
  deleted({ dispatch, getState, patchState }: Context, { event }: DeletedExportFileBySocket): void {
    const { id } = event.export;
    // If the socket reports a deletion that was already handled here, the filter finds nothing and
    // the list keeps its content.
    patchState({ files: getState().files.filter((file) => file.id !== id) });
    dispatch(new AddIdToDeletedFiles(id));
    // The file that was removed may have been the last one under way, and no further event about
    // it would end the progress.
    finish({ dispatch, getState });
  }

  @Action(AddIdToDeletedFiles)
  addDeleted({ getState, patchState }: Context, { id }: AddIdToDeletedFiles): void {
    patchState({ deletedIds: [...getState().deletedIds, id] });
  }

  /**
   * Added and updated records are treated alike, because `put` looks for itself whether the file
   * is known. An update for a file that isn't listed therefore adds it.
   */
  @Action([AddedExportFileBySocket, UpdatedExportFileBySocket])
  update(context: Context, { record }: AddedExportFileBySocket | UpdatedExportFileBySocket): void {
    put(context, record);
    finish(context);
  }

  @Action(StartExportFiles)
  start(context: Context, { record }: StartExportFiles): void {
    // A short one may be ready before the answer about its beginning has arrived.
    const known = context.getState().files.find(({ id }) => id === record.id);
    // The record already listed is preferred, so that a finished export isn't put back to its
    // beginning by the late answer.
    put(context, known ?? record);
    // Has to come before `finish`, which does nothing while the flag is down. If the export is
    // already done, the flag is lowered again at once.
    context.patchState({ isProgress: true });
    finish(context);
  }

  @Action(FinishExportFiles)
  end({ patchState }: Context): void {
    patchState({ isProgress: false });
  }

  private load({ getState, patchState }: Context, page: number): Observable<unknown> {
    // Lowered again in `finalize`, which runs after success, after failure and when the request is
    // cancelled.
    patchState({ isLoading: true });
    return this.exportApi.getList({ page }).pipe(
      tap(({ list, pagination: { current_page, total_pages } }: ListAnswer<ExportRecord>) => {
        // Read when the answer arrives and not when the page was asked for, so files that the
        // socket added meanwhile are kept. Page 1 starts from nothing.
        const before = page === 1 ? [] : getState().files;
        // New exports push older ones onto later pages, so a page can repeat what is listed. With
        // 9 and 8 there, a page of 8 and 7 gives 9, 8, 7.
        const known = new Set(before.map(({ id }) => id));
        const files = [...before, ...list.filter(({ id }) => !known.has(id))];
        patchState({ files, currentPage: current_page, lastPage: total_pages });
      }),
      // The interceptors have told it.
      catchError(() => of(undefined)),
      finalize(() => patchState({ isLoading: false })),
    );
  }
}

/** In its place, or as the newest. Previews are looked at, and not kept. */
function put({ getState, patchState }: Context, record: ExportRecord): void {
  const { deletedIds, files } = getState();
  if (record.exportable.is_preview || deletedIds.includes(record.id)) return;
  const isKnown = files.some(({ id }) => id === record.id);
  // A known file keeps its position and an unknown one goes to the front, which keeps the newest
  // first. The array is a new one in both cases, as the state must not be changed in place.
  patchState({ files: isKnown ? files.map((file) => (file.id === record.id ? record : file)) : [record, ...files] });
}

/**
 * Takes just the two functions it needs, so `deleted` can call it without the whole context.
 */
function finish({ dispatch, getState }: Pick<Context, 'dispatch' | 'getState'>): void {
  const { files, isProgress } = getState();
  // One file still under way keeps the flag up, even if another has just finished. Without the
  // flag nothing is dispatched, so events about other exports cause no needless action.
  if (isProgress && !files.some(({ exportable }) => exportable.in_progress)) dispatch(new FinishExportFiles());
}
