/*
 * Reads the tenant's current rental from the API. The welcome page joins its names and address
 * into one line.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Observable } from 'rxjs';

export interface TenantRental {
  id: number;
  property: { name: string; fullAddress: string };
  /**
   * A rental may have no unit, so readers have to allow for null and undefined.
   */
  unit?: { name: string } | null;
}

@Injectable({ providedIn: 'root' })
export class TenantOnBoardingApi {
  private readonly apiService = inject(ApiService);

  /** Nothing for whoever has no lease yet. */
  getRental(): Observable<TenantRental | null> {
    return this.apiService.get('/tenant/rentals/current');
  }
}
