/*
 * Sends the requests by which reports are previewed, exported and filtered.
 * ReportGenerateApiConfig builds the addresses from the side of the signed-in user and the kind of
 * report, and ReportGenerateApi sends the values to them. Starting a file gives a promise, while
 * reading filters gives an observable, so that a caller can drop a request that newer values have
 * overtaken.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { IGNORE_LOADING_BAR } from '@app/core/http/request-context';
import { ExportFileType } from '@app/core/model/export-file-type';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ReportFilters, ReportValues } from './report-filters';
import { type ReportSide, reportSide } from './report-side';
import type { ReportType } from './report-type';
import type { ScheduleECategory } from './schedule-e';

export class ReportGenerateApiConfig {
  /**
   * Static, as this address is the same for both sides.
   */
  static readonly SCHEDULE_E = '/common/reports/tax_preparer/tooltip';

  constructor(private readonly side: ReportSide) {}

  /**
   * Calls GENERATE, which is assigned below it. That works because the body runs only when an
   * address is asked for. For an owner it gives '/owner/reports/generate/', the kind, and
   * '/filters'.
   */
  readonly FILTERS = (type: ReportType) => `${this.GENERATE(type)}/filters`;
  readonly GENERATE = (type: ReportType) => `/${this.side}/reports/generate/${type}`;
  readonly PREVIEW = (type: ReportType) => `/${this.side}/reports/preview/${type}`;
}

export interface GenerateBody extends ReportValues {
  export_type: ExportFileType;
  generate_in_one_file: boolean;
}

/** Of the file that is made for it. */
export interface StartedPreview {
  id: number;
}

@Injectable({ providedIn: 'root' })
export class ReportGenerateApi {
  private readonly apiService = inject(ApiService);
  /**
   * reportSide() calls inject(), so it has to run here, while the service is being created, and
   * not inside a method.
   */
  private readonly config = new ReportGenerateApiConfig(reportSide());
  private readonly isDesktop = inject(MediaService).isDesktop;

  previewReport(type: ReportType, values: ReportValues): Promise<StartedPreview> {
    // The export type comes after the spread, so a preview is a PDF whatever the values hold.
    const body = { ...values, export_type: ExportFileType.Pdf };
    // Its tab shows the progress.
    const context = new HttpContext().set(IGNORE_LOADING_BAR, this.isDesktop());
    return firstValueFrom(this.apiService.post<StartedPreview>(this.config.PREVIEW(type), body, { context }));
  }

  exportReport(type: ReportType, body: GenerateBody): Promise<{ export: ExportRecord }> {
    return firstValueFrom(this.apiService.post<{ export: ExportRecord }>(this.config.GENERATE(type), body));
  }

  /**
   * Nothing is sent until somebody subscribes, and unsubscribing cancels the request. The page
   * relies on this in its switchMap.
   */
  getFilters(type: ReportType, params: ReportValues & { is_default?: boolean }, context?: HttpContext): Observable<ReportFilters> {
    return this.apiService.get(this.config.FILTERS(type), { params, context });
  }

  getScheduleECategories(): Observable<ScheduleECategory[]> {
    return this.apiService.get(ReportGenerateApiConfig.SCHEDULE_E);
  }
}
