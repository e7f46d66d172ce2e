/*
 * Keeps the percentage of the preview that was started last without a tab. initPreview opens and
 * closes the count, and the export socket moves it on in between.
 */
import { Injectable, inject, signal } from '@angular/core';
import { ExportSocketService } from '@app/features/exports/api/export-socket.service';
import { ExportService } from '@app/features/exports/api/export.service';
import type { StartedPreview } from '../api/report-generate.api';

/** Follows the last preview where it has no tab that does so: on phones. */
@Injectable({ providedIn: 'root' })
export class ReportGeneratePreviewService {
  private readonly exportService = inject(ExportService);
  /**
   * Id of the newest preview without a tab. Messages about other files are ignored.
   */
  private current?: number;
  private readonly percent = signal<number | undefined>(undefined);
  readonly previewPercent = this.percent.asReadonly();

  constructor() {
    inject(ExportSocketService).updatedFile$.subscribe(({ id, exportable }) => {
      // The line only moves forward: at 40, a late message of 30 is dropped. With no count open,
      // 100 stands in, so a message after the end can't bring the line back.
      if (id === this.current && exportable.percent > (this.percent() ?? 100)) this.percent.set(exportable.percent);
    });
  }

  async initPreview(preview: StartedPreview, tab: Window | null): Promise<void> {
    const ended = this.exportService.initPreview(preview, tab);
    if (tab) return;
    this.current = preview.id;
    // Starts at 1, because 0 would hide the line.
    this.percent.set(1);
    await ended;
    // If a newer preview has begun meanwhile, the count belongs to that one and must stay.
    if (this.current === preview.id) this.percent.set(undefined);
  }
}
