import { DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { SocketService } from '@app/core/realtime/socket.service';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ReplaySubject, filter, take, takeUntil, timer } from 'rxjs';
import { ExportEvent, type ExportRecord } from './export-record';

/** Most files are there before anybody wonders. In milliseconds. */
const PATIENCE = 2000;

/** Follows the exports that this page has started, and saves each file as soon as the server has made it. */
@Injectable({ providedIn: 'root' })
export class ExportService {
  private readonly destroyRef = inject(DestroyRef);
  private readonly fileDownloadService = inject(FileDownloadService);
  private readonly notifyService = inject(NotifyService);
  /** A short list may be ready before the answer about its beginning has arrived. */
  private readonly created$ = new ReplaySubject<ExportRecord>(5);

  constructor() {
    inject(SocketService)
      .personal<{ export: ExportRecord }>(ExportEvent.Created)
      .subscribe((event) => this.created$.next(event.export));
  }

  init({ id }: ExportRecord): void {
    const ready$ = this.created$.pipe(
      filter((made) => made.id === id),
      take(1),
    );
    let progress: Window | null = null;
    timer(PATIENCE)
      .pipe(takeUntil(ready$), takeUntilDestroyed(this.destroyRef))
      .subscribe(() => {
        const action = { label: $localize`Show the progress`, act: () => (progress = window.open('/loading#progress')) };
        this.notifyService.info(
          $localize`Your file is being prepared. It is saved as soon as it is ready.`,
          window.isApp ? {} : { action },
        );
      });
    ready$.subscribe(({ exportable }) => {
      progress?.close();
      if (exportable.file) void this.fileDownloadService.download(exportable.file);
    });
  }
}
