import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import { type Observable } from 'rxjs';

export interface ProfessionalDashboardStats {
  /** What clients owe. */
  outstanding: number;
  currency: string;
  /** Those of today. */
  reminders: number;
  /** Jobs in the area that are open. */
  requests: number;
  /** Of the reviews that everybody can read. */
  average_reviews_rate: number | null;
}

@Injectable({ providedIn: 'root' })
export class ProfessionalHomeApi {
  private readonly apiService = inject(ApiService);

  getDashboardStats(): Observable<ProfessionalDashboardStats> {
    return this.apiService.get('/professional/statistics', { context: inBackground() });
  }
}
