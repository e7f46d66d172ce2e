import { Injectable, inject } from '@angular/core';
import { SocketService } from '@app/core/realtime/socket.service';
import { ReconciliationEvent, type StatementRecordsImported } from './reconciliation-event';

@Injectable({ providedIn: 'root' })
export class ReconciliationReportSocketService {
  /** Tells of every report of the user, whichever page is open. */
  readonly recordsImported$ = inject(SocketService).personal<StatementRecordsImported>(ReconciliationEvent.StatementRecordsImported);
}
