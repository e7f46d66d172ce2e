/*
 * Subscribes once to the personal `FileEvent.Processed` messages and gives each caller a stream
 * narrowed to one file.
 */
import { Injectable, inject } from '@angular/core';
import { SocketService } from '@app/core/realtime/socket.service';
import { type Observable, filter } from 'rxjs';
import { FileEvent } from '../services/media/file-processing-state';
import type { FileRecord } from '../services/media/file-record';

export interface FileProcessed {
  file: FileRecord;
}

/** Tells when the server has made an uploaded video playable. */
@Injectable({ providedIn: 'root' })
export class FileSocketService {
  private readonly processed$ = inject(SocketService).personal<FileProcessed>(FileEvent.Processed);

  processed(id: number | string | undefined): Observable<FileProcessed> {
    // Ids may come as number or text, so 12 matches '12'. An undefined id becomes NaN, which
    // equals nothing, so that stream stays silent.
    return this.processed$.pipe(filter(({ file }) => Number(file.id) === Number(id)));
  }
}
