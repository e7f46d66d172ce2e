/*
 * Carries out what the buttons of a report's page ask for: a preview, a file, or an explanation of
 * the tax categories. A preview is started through ReportGenerateApi and handed to
 * ReportGeneratePreviewService, with a tab where there is one. A download goes through a modal
 * that starts the export itself, and ExportService takes over the record that comes back.
 */
import { Injectable, inject } from '@angular/core';
import { ExportService } from '@app/features/exports/api/export.service';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { firstValueFrom } from 'rxjs';
import type { ReportValues } from '../api/report-filters';
import { ReportGenerateApi } from '../api/report-generate.api';
import type { ReportType } from '../api/report-type';
import { ReportGeneratePreviewService } from './report-generate-preview.service';
import { reportPages } from './report-pages';

@Injectable({ providedIn: 'root' })
export class ReportGenerateActionService {
  private readonly exportService = inject(ExportService);
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly reportGenerateApi = inject(ReportGenerateApi);
  private readonly reportGeneratePreviewService = inject(ReportGeneratePreviewService);

  /**
   * Call it straight from the click, with nothing awaited before it, or the browser may refuse the
   * tab. The promise settles once the preview is started, not once it is ready.
   */
  async previewReport(type: ReportType, values: ReportValues): Promise<void> {
    // Browsers allow a new tab only at once, while the click is being handled.
    const tab = this.exportService.isMobilePreview ? null : window.open('/loading#preview');
    try {
      // The await stands inside the try, so a refused request reaches the catch. Following the
      // preview is not awaited.
      void this.reportGeneratePreviewService.initPreview(await this.reportGenerateApi.previewReport(type, values), tab);
    } catch (error) {
      // Otherwise the tab would stay on its loading page. It is null on phones, and also where the
      // browser blocked it.
      tab?.close();
      throw error;
    }
  }

  /**
   * The modal sends the request, so the values are those of the moment it was opened.
   */
  async downloadReport(type: ReportType, values: ReportValues, showOneFile = false): Promise<void> {
    const started = await this.modalService.ask(
      import('./report-generate-file-type-modal.component').then((file) => file.ReportGenerateFileTypeModalComponent),
      { type, values, showOneFile },
    );
    // The modal was closed without starting an export.
    if (!started) return;
    this.exportService.init(started.export);
    if (window.isApp) {
      this.notifyService.success(
        $localize`The file is available in the Downloads of the menu. Once it is ready, you can download it to your device.`,
      );
    }
  }

  async openScheduleEModal(): Promise<void> {
    // Loaded before the modal opens, so a failed request rejects here and shows no empty modal.
    const data = await firstValueFrom(this.reportGenerateApi.getScheduleECategories());
    await this.modalService.ask(
      import('./report-schedule-e-modal.component').then((file) => file.ReportScheduleEModalComponent),
      data,
    );
  }

  /** Why there is no preview. */
  getPreviewTooltip(type: ReportType): string {
    // Here previews names the filter that a preview needs. Kinds without a page entry, or without
    // that name, get the general text at the end.
    const { previews } = reportPages[type] ?? {};
    if (previews === 'property_id') return $localize`Preview is only available per property.`;
    if (previews === 'tenant_id') return $localize`Preview is only available per tenant.`;
    if (previews === 'provider_id') return $localize`Preview is only available per Service Pro.`;
    return $localize`No information, try selecting other filter options.`;
  }
}
