/*
 * Requests the amortization report from the server: the data for its form, the calculated schedule
 * and an export. The first two return observables and accept an HttpContext, while the export
 * returns a promise.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { ExportRecord } from '@app/features/exports/api/export-record';
import { type Observable, firstValueFrom } from 'rxjs';
import type { Amortization, AmortizationData, AmortizationParameters } from './amortization';
import type { TrackerExport } from './tracker';

export class ReportAmortizationApiConfig {
  static readonly FILTERS = '/landlord/reports/amortization';
  /**
   * Static fields are set from top to bottom, so FILTERS has to stay above the two paths built
   * from it.
   */
  static readonly CALCULATE = `${ReportAmortizationApiConfig.FILTERS}/calculate`;
  static readonly EXPORT = `${ReportAmortizationApiConfig.FILTERS}/export`;
}

@Injectable({ providedIn: 'root' })
export class ReportAmortizationApi {
  private readonly apiService = inject(ApiService);

  getFilters(params: object, context?: HttpContext): Observable<AmortizationData> {
    return this.apiService.get(ReportAmortizationApiConfig.FILTERS, { params, context });
  }

  calculate(params: AmortizationParameters, context?: HttpContext): Observable<Amortization> {
    return this.apiService.get(ReportAmortizationApiConfig.CALCULATE, { params, context });
  }

  /**
   * firstValueFrom subscribes at once, so calling this sends the request even if nobody awaits the
   * promise. A failed request rejects it.
   */
  export(body: AmortizationParameters & TrackerExport): Promise<{ export: ExportRecord }> {
    return firstValueFrom(this.apiService.post<{ export: ExportRecord }>(ReportAmortizationApiConfig.EXPORT, body));
  }
}
