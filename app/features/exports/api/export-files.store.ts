/*
 * Puts one state behind a small front: readers take the signal `state`, and writers hand actions
 * to `dispatch`. Socket events take the same path, since the constructor turns each one into an
 * action, so clicks and server news both end in that state.
 */
import { Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { storeWith } from '@app/core/store-with';
import { AddedExportFileBySocket, DeletedExportFileBySocket, ExportFilesState, UpdatedExportFileBySocket } from './export-files.state';
import { ExportSocketService } from './export-socket.service';

/** The store with the exported files, which follow their events. */
@Injectable({ providedIn: 'root' })
export class ExportFilesStore {
  private readonly store = storeWith(ExportFilesState);

  readonly state = this.store.selectSignal(ExportFilesState.getState);

  constructor() {
    // Both `inject` and `takeUntilDestroyed` without an argument need an injection context, so
    // this wiring has to stay in the constructor.
    const { createdFile$, deletedFile$, updatedFile$ } = inject(ExportSocketService);
    createdFile$.pipe(takeUntilDestroyed()).subscribe((record) => this.dispatch(new AddedExportFileBySocket(record)));
    updatedFile$.pipe(takeUntilDestroyed()).subscribe((record) => this.dispatch(new UpdatedExportFileBySocket(record)));
    deletedFile$.pipe(takeUntilDestroyed()).subscribe((event) => this.dispatch(new DeletedExportFileBySocket(event)));
  }

  dispatch(action: object): void {
    this.store.dispatch(action);
  }
}
