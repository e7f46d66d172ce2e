/*
 * Narrows the personal socket channel to three streams about exports. Created and progress events
 * come out as the bare record, while a deleted event keeps its `export` wrapper, which its readers
 * open themselves.
 */
import { Injectable, inject } from '@angular/core';
import { SocketService } from '@app/core/realtime/socket.service';
import { type Observable, map } from 'rxjs';
import { type ExportDeletedEvent, ExportEvent, type ExportRecord } from './export-record';

/** What becomes of the user's exports, whichever page has started them. */
@Injectable({ providedIn: 'root' })
export class ExportSocketService {
  /**
   * Has to stand above the streams, whose initialisers already read it.
   */
  private readonly socketService = inject(SocketService);

  readonly createdFile$ = this.recordsOf(ExportEvent.Created);
  readonly updatedFile$ = this.recordsOf(ExportEvent.Progress);
  readonly deletedFile$ = this.socketService.personal<ExportDeletedEvent>(ExportEvent.Deleted);

  private recordsOf(event: ExportEvent): Observable<ExportRecord> {
    return this.socketService.personal<{ export: ExportRecord }>(event).pipe(map((told) => told.export));
  }
}
