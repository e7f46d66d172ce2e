/*
 * Reads and sets which bank is assigned to which property. Reading gives an observable of the bare
 * list, setting a promise without a value, so a caller who needs the new state must read the list
 * again.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom, map } from 'rxjs';

export class PropertyBankApiConfig {
  static readonly ENDPOINT = '/payments/stripe_connect/property_banks';
  static readonly ITEM = (propertyId: number | string) => `${PropertyBankApiConfig.ENDPOINT}/${propertyId}`;
}

interface PropertyBank {
  property_id: number;
  source_id: string;
}

/** Which bank has the money of which property. The others follow the main account. */
@Injectable({ providedIn: 'root' })
export class PropertyBankApi {
  private readonly apiService = inject(ApiService);

  /**
   * The API wraps the rows in an object under `list`; callers see the array alone.
   */
  getList(): Observable<PropertyBank[]> {
    return this.apiService.get<{ list: PropertyBank[] }>(PropertyBankApiConfig.ENDPOINT).pipe(map(({ list }) => list));
  }

  /**
   * With null the key `source_id` is still sent, for a property that is to have no bank of its
   * own.
   */
  async assign(propertyId: string, source_id: string | null): Promise<void> {
    await firstValueFrom(this.apiService.put(PropertyBankApiConfig.ITEM(propertyId), { source_id }));
  }
}
