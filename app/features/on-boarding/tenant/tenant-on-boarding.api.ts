import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';

/** What a tenant looks for. */
export interface SearchPreferences {
  address?: string | null;
  street_address?: string | null;
  city?: string | null;
  state?: string | null;
  zip?: string | null;
  country?: string | null;
  county?: string | null;
  /** West, south, east, north. */
  viewport_coordinates?: number[] | null;
  rentals: number[];
  pets_allowed?: boolean | null;
  min_bedrooms?: number | null;
  max_bedrooms?: number | null;
  min_bathrooms?: number | null;
  max_bathrooms?: number | null;
  min_price?: number | null;
  max_price?: number | null;
  is_enabled?: boolean | 1;
}

export interface TenantRental {
  id: number;
  property: { name: string; fullAddress: string };
  unit?: { name: string } | null;
}

@Injectable({ providedIn: 'root' })
export class TenantOnBoardingApi {
  private readonly apiService = inject(ApiService);

  getNestora(): Observable<Partial<SearchPreferences>> {
    return this.apiService.get('/tenant/rentals/nestora');
  }

  /** Nothing for whoever has no lease yet. */
  getRental(): Observable<TenantRental | null> {
    return this.apiService.get('/tenant/rentals/current');
  }

  updateNestora(changes: Partial<SearchPreferences>): Promise<unknown> {
    return firstValueFrom(this.apiService.patch('/tenant/nestora', changes));
  }
}
