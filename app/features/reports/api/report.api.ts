import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ReportItem } from './report-item';
import type { ReportType } from './report-type';

export class ReportApiConfig {
  static readonly REPORTS = '/landlord/reports';
  static readonly FAVOURITE = (key: ReportType) => `${ReportApiConfig.REPORTS}/${key}/favourite`;
}

@Injectable({ providedIn: 'root' })
export class ReportApi {
  private readonly apiService = inject(ApiService);

  getList(params: { q?: string | null } = {}): Observable<ReportItem[]> {
    return this.apiService.get(ReportApiConfig.REPORTS, { params });
  }

  updateFavorite(key: ReportType): Promise<{ is_active: boolean }> {
    return firstValueFrom(this.apiService.put<{ is_active: boolean }>(ReportApiConfig.FAVOURITE(key)));
  }
}
