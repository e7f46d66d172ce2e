import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground } from '@app/core/http/request-context';
import type { PropertyType } from '@app/features/properties/api/property-terms';
import { firstValueFrom } from 'rxjs';
import type { LeaseStatus } from './lease';

export class LeaseSelectApiConfig {
  static readonly LIST = '/landlord/leases/for_select';
}

/** A lease as fields offer it. */
export interface LeaseOption {
  id: number;
  name: string;
  lease_status: LeaseStatus;
  property_id: number;
  unit_id: number;
  /** Their names are null for whoever has no right to properties. */
  property: { name: string | null; type: PropertyType; currency: string };
  unit: { name: string | null };
}

@Injectable({ providedIn: 'root' })
export class LeaseSelectApi {
  private readonly apiService = inject(ApiService);

  /** Empty parameters don't travel. */
  async getOptions(params: object): Promise<LeaseOption[]> {
    const given = Object.fromEntries(Object.entries(params).filter(([, value]) => !!value));
    // The field itself says what goes wrong.
    const options = { params: given, context: inBackground() };
    return (await firstValueFrom(this.apiService.get<{ list: LeaseOption[] }>(LeaseSelectApiConfig.LIST, options))).list;
  }
}
