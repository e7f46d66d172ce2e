import { DestroyRef, Injectable, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { safeAddress } from '@app/core/http/safe-address';
import { SocketService } from '@app/core/realtime/socket.service';
import { ClientDeviceService } from '@app/shell/browser/client-device.service';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { type Observable, ReplaySubject, filter, take, takeUntil, timer } from 'rxjs';
import { ExportEvent, type ExportRecord } from './export-record';

/** Most files are there before anybody wonders. In milliseconds. */
const PATIENCE = 2000;

/** Follows the exports that this page has started, and saves each file as soon as the server has made it. */
@Injectable({ providedIn: 'root' })
export class ExportService {
  private readonly clientDeviceService = inject(ClientDeviceService);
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

  /** Phones open no tabs beside the application: they save the file. */
  get isMobilePreview(): boolean {
    return !!window.isApp || this.clientDeviceService.isAndroid();
  }

  /** Shows a file in the tab that was opened for it, at "/loading", as soon as it is made. Without a tab it is saved. */
  initPreview({ id }: { id: number }, tab: Window | null): void {
    if (!tab) return this.init({ id });
    tab.location.hash = `#${id}`;
    this.readyOf(id).subscribe(({ exportable: { file } }) => {
      const address = safeAddress(file?.file_url);
      if (address) tab.location.href = address;
      else tab.close();
    });
  }

  init({ id }: Pick<ExportRecord, 'id'>): void {
    const ready$ = this.readyOf(id);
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

  private readyOf(id: number): Observable<ExportRecord> {
    return this.created$.pipe(
      filter((made) => made.id === id),
      take(1),
    );
  }
}
