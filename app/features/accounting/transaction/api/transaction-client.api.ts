/*
 * Asks the server which property and unit a service pro is tied to, by the id given, and hands
 * back the observable as it comes.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Observable } from 'rxjs';

export class TransactionClientApiConfig {
  static readonly PROPERTY_ASSOCIATION = (id: number | string) => `/landlord/professionals/property_association/${id}`;
}

/** Where a service pro works. */
export interface PropertyAssociation {
  /**
   * Either part can be null or absent, and the property is known by id but the unit by key.
   */
  property?: { id: number } | null;
  unit?: { key: number } | null;
}

@Injectable({ providedIn: 'root' })
export class TransactionClientApi {
  private readonly apiService = inject(ApiService);

  getPropertyAssociation(id: number | string): Observable<PropertyAssociation> {
    return this.apiService.get(TransactionClientApiConfig.PROPERTY_ASSOCIATION(id));
  }
}
