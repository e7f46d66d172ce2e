import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';

/** What a tenant looks for, as far as it was told. */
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
  rentals?: number[];
  pets_allowed?: boolean | null;
  min_bedrooms?: number | null;
  max_bedrooms?: number | null;
  min_bathrooms?: number | null;
  max_bathrooms?: number | null;
  min_price?: number | null;
  max_price?: number | null;
  /** In square feet. */
  min_size?: number | null;
  max_size?: number | null;
  /** Landlords see the renter, who hears of new listings. */
  is_enabled?: boolean | number | null;
  /** Where everybody finds the renter’s profile, while it is switched on. */
  public_url?: string | null;
}

@Injectable({ providedIn: 'root' })
export class NestoraTenantApi {
  private readonly apiService = inject(ApiService);

  getNestora(): Observable<SearchPreferences> {
    return this.apiService.get('/tenant/rentals/nestora');
  }

  /** Gives back all of them. */
  updateNestora(changes: SearchPreferences, context?: HttpContext): Promise<SearchPreferences> {
    return firstValueFrom(this.apiService.patch<SearchPreferences>('/tenant/nestora', changes, { context }));
  }
}
