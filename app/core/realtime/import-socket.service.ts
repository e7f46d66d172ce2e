import { Injectable, inject } from '@angular/core';
import { type Observable, filter } from 'rxjs';
import { SocketEvent } from './socket-event';
import { SocketService } from './socket.service';

export interface ImportProgress {
  /** An `ImportEntity`. */
  type: string;
  started?: boolean;
  percent?: number;
  /** Numbers of rows that could not be taken over. */
  left_out?: number[];
}

/** How the user's imports get on. */
@Injectable({ providedIn: 'root' })
export class ImportSocketService {
  private readonly socketService = inject(SocketService);

  readonly importValidationSocket$ = this.socketService.personal(SocketEvent.ImportValidation);
  readonly importValidationCompleteSocket$ = this.socketService.personal(SocketEvent.ImportValidationCompleted);

  progress(entity: string): Observable<ImportProgress> {
    return this.socketService.personal<ImportProgress>(SocketEvent.ImportProgress).pipe(filter(({ type }) => type === entity));
  }

  /** The rows are there: lists load them. */
  finish(entity: string): Observable<ImportProgress> {
    return this.progress(entity).pipe(filter(({ started }) => !!started));
  }
}
