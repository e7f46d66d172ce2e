/*
 * Talks to the server about rent reports: which homes there are, a new order, and a report by its
 * id.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { RentabilityHome, RentabilityReport } from '../api/rentability';

export class RentrangeApiConfig {
  static readonly HOMES = '/rentrange/homes';
  static readonly REPORTS = '/rentrange/reports';
  /**
   * For 7 it gives `/rentrange/reports/7`.
   */
  static readonly REPORT = (id: number) => `${RentrangeApiConfig.REPORTS}/${id}`;
}

@Injectable({ providedIn: 'root' })
export class RentrangeApi {
  private readonly apiService = inject(ApiService);

  getHomes(): Observable<RentabilityHome[]> {
    return this.apiService.get(RentrangeApiConfig.HOMES);
  }

  /** What is paid for then. */
  order(home: { property_id: number; unit_id: number }): Promise<{ id: number }> {
    // `firstValueFrom` subscribes at once, so calling is enough. An error, or an end without a
    // value, rejects the promise.
    return firstValueFrom(this.apiService.post<{ id: number }>(RentrangeApiConfig.REPORTS, home));
  }

  getReport(id: number): Promise<RentabilityReport> {
    return firstValueFrom(this.apiService.get<RentabilityReport>(RentrangeApiConfig.REPORT(id)));
  }
}
