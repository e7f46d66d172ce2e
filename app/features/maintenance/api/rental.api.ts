import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import type { PropertyType } from '@app/features/properties/api/property-terms';
import type { GeoAddress } from '@app/ui/forms/address/address-formatter';
import type { Observable } from 'rxjs';

export class RentalApiConfig {
  static readonly LIST = '/tenant/rentals';
}

/** A home that is let to the signed-in tenant, by a lease that is shared with them. */
export interface Rental {
  /** Of the unit. */
  id: number;
  name: string;
  property_id: number;
  property: { name: string; type: PropertyType; address: GeoAddress };
}

@Injectable({ providedIn: 'root' })
export class RentalApi {
  private readonly apiService = inject(ApiService);

  getRentals(): Observable<Rental[]> {
    return this.apiService.get<Rental[]>(RentalApiConfig.LIST, { context: inBackground() });
  }
}
