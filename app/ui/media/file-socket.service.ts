import { Injectable, inject } from '@angular/core';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { type Observable, filter } from 'rxjs';
import type { FileRecord } from '../services/media/file-record';

export interface FileProcessed {
  file: FileRecord;
}

/** Tells when the server has made an uploaded video playable. */
@Injectable({ providedIn: 'root' })
export class FileSocketService {
  private readonly processed$ = inject(SocketService).personal<FileProcessed>(SocketEvent.FileProcessed);

  processed(id: number | string | undefined): Observable<FileProcessed> {
    return this.processed$.pipe(filter(({ file }) => Number(file.id) === Number(id)));
  }
}
