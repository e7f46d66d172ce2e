import { Injectable, inject } from '@angular/core';
import { safeAddress } from '@app/core/http/safe-address';
import { ClientDeviceService } from '@app/shell/browser/client-device.service';
import { FileDownloadService } from '@app/ui/files/file-download.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { ReplaySubject, filter, firstValueFrom, map, merge } from 'rxjs';
import { StartExportFiles } from './export-files.state';
import { ExportFilesStore } from './export-files.store';
import { type ExportRecord, ExportableType } from './export-record';
import type { StartedExport } from './export.api';
import { ExportSocketService } from './export-socket.service';

/** A quick file is ready before the answer about its beginning has arrived. In milliseconds. */
const REMEMBERED = 60_000;

/** Follows the exports that this page has started, and saves each file as soon as the server has made it. */
@Injectable({ providedIn: 'root' })
export class ExportService {
  private readonly clientDeviceService = inject(ClientDeviceService);
  private readonly exportFilesStore = inject(ExportFilesStore);
  private readonly fileDownloadService = inject(FileDownloadService);
  private readonly notifyService = inject(NotifyService);
  /** Those that are over, with their file or without. */
  private readonly ended$ = new ReplaySubject<Pick<ExportRecord, 'id'> & Partial<ExportRecord>>(20, REMEMBERED);

  constructor() {
    const { createdFile$, deletedFile$ } = inject(ExportSocketService);
    merge(createdFile$, deletedFile$.pipe(map((event) => event.export))).subscribe((ended) => this.ended$.next(ended));
  }

  /** Phones open no tabs beside the application: they save the file. */
  get isMobilePreview(): boolean {
    return !!window.isApp || this.clientDeviceService.isAndroid();
  }

  /** Shows a file in the tab that was opened for it, at "/loading", as soon as it is made. Without a tab it is saved. */
  async initPreview({ id }: { id: number }, tab: Window | null): Promise<void> {
    if (!tab) return this.saveOnceReady(id);
    tab.location.hash = `#${id}`;
    const { exportable } = await this.endOf(id);
    const address = safeAddress(exportable?.file?.file_url);
    if (address) tab.location.href = address;
    // The tab itself says that it has failed, unless it has missed that.
    else tab.location.hash = '#failed';
  }

  /** The downloads show how far it is. */
  init(record: ExportRecord): void {
    this.exportFilesStore.dispatch(new StartExportFiles(record));
    void this.saveOnceReady(record.id);
  }

  /** Of a list, or of the account's data: all that is known before the first event. */
  begin({ exportable: { id }, meta }: StartedExport): void {
    const exportable = { ...meta, percent: 0, in_progress: true };
    this.init({ id: Number(id), exportable, exportable_type: ExportableType.UserExport });
  }

  private async saveOnceReady(id: number): Promise<void> {
    const ended = await this.endOf(id);
    if (ended.exportable?.file) await this.fileDownloadService.download(ended.exportable.file);
    else if ('has_failed' in ended) this.notifyService.error($localize`The file could not be made. Please try again.`);
  }

  private endOf(id: number): Promise<Partial<ExportRecord>> {
    return firstValueFrom(this.ended$.pipe(filter((ended) => ended.id === id)));
  }
}
