/*
 * Requests the depreciation report from the server. Reading the form's data and calculating are
 * GET requests with query parameters; the export posts the same parameters together with the
 * export's own fields.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Depreciation, DepreciationData, DepreciationParameters } from './depreciation';
import type { TrackerExport } from './tracker';

export class ReportDepreciationApiConfig {
  static readonly FILTERS = '/landlord/reports/depreciation';
  /**
   * Built from FILTERS, which must already be set at this point, so the order of these fields
   * matters.
   */
  static readonly CALCULATE = `${ReportDepreciationApiConfig.FILTERS}/calculate`;
  static readonly EXPORT = `${ReportDepreciationApiConfig.FILTERS}/export`;
}

@Injectable({ providedIn: 'root' })
export class ReportDepreciationApi {
  private readonly apiService = inject(ApiService);

  getFilters(params: object, context?: HttpContext): Observable<DepreciationData> {
    return this.apiService.get(ReportDepreciationApiConfig.FILTERS, { params, context });
  }

  calculate(params: DepreciationParameters, context?: HttpContext): Observable<Depreciation> {
    return this.apiService.get(ReportDepreciationApiConfig.CALCULATE, { params, context });
  }

  /**
   * Resolves with the first answer and rejects if the request fails, so callers need to handle the
   * rejection. Unlike the two methods above, it takes no HttpContext.
   */
  export(body: DepreciationParameters & TrackerExport): Promise<{ export: ExportRecord }> {
    return firstValueFrom(this.apiService.post<{ export: ExportRecord }>(ReportDepreciationApiConfig.EXPORT, body));
  }
}
