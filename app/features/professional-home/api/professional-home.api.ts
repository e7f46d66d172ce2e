/*
 * Reads the figures for a service pro's home in a single background request. Errors are left to
 * the caller; the sidebar turns them into null.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import type { Observable } from 'rxjs';
import type { ProfessionalDashboardStats } from './professional-dashboard-stats';

@Injectable({ providedIn: 'root' })
export class ProfessionalHomeApi {
  private readonly apiService = inject(ApiService);

  getDashboardStats(): Observable<ProfessionalDashboardStats> {
    return this.apiService.get('/professional/statistics', { context: inBackground() });
  }
}
