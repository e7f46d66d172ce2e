/*
 * Reads the catalogue of reports and switches favourites, under the addresses of the signed-in
 * user's side.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ReportItem } from './report-item';
import { type ReportSide, reportSide } from './report-side';
import type { ReportType } from './report-type';

export class ReportApiConfig {
  constructor(private readonly side: ReportSide) {}

  readonly REPORTS = () => `/${this.side}/reports`;
  /**
   * Builds on REPORTS, so for a landlord it gives '/landlord/reports/', the key, and '/favourite'.
   */
  readonly FAVOURITE = (key: ReportType) => `${this.REPORTS()}/${key}/favourite`;
}

@Injectable({ providedIn: 'root' })
export class ReportApi {
  private readonly apiService = inject(ApiService);
  private readonly config = new ReportApiConfig(reportSide());

  getList(params: { q?: string | null } = {}): Observable<ReportItem[]> {
    return this.apiService.get(this.config.REPORTS(), { params });
  }

  /**
   * The request carries no wanted state, only the key in the address. Take the new state from
   * is_active in the answer.
   */
  updateFavorite(key: ReportType): Promise<{ is_active: boolean }> {
    return firstValueFrom(this.apiService.put<{ is_active: boolean }>(this.config.FAVOURITE(key)));
  }
}
