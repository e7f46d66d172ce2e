/*
 * Reaches recurring series over HTTP: ResourceApi works from the paths in `config`, and ending a
 * series is added here as a call of its own.
 */
import { Injectable } from '@angular/core';
import { ResourceApi } from '@app/core/http/resource-api';
import { firstValueFrom } from 'rxjs';
import type { MaintenanceRecurring, MaintenanceRecurringRecord } from './maintenance-recurring';

type Id = number | string;

export class MaintenanceRecurringApiConfig {
  static readonly TYPE = 'maintenance_request_recurring';
  static readonly ENDPOINT = '/maintenance_requests/recurring';
  static readonly ITEM = (id: Id) => `${MaintenanceRecurringApiConfig.ENDPOINT}/${id}`;
  static readonly END = (id: Id) => `${MaintenanceRecurringApiConfig.ITEM(id)}/end`;
}

@Injectable({ providedIn: 'root' })
export class MaintenanceRecurringApi extends ResourceApi<MaintenanceRecurringRecord> {
  protected readonly config = MaintenanceRecurringApiConfig;

  /** It posts nothing more. What it has posted stays. */
  async end(id: Id): Promise<MaintenanceRecurring> {
    // Both can be taken off the class because END names MaintenanceRecurringApiConfig instead of
    // using `this`. For id 7 it gives /maintenance_requests/recurring/7/end.
    const { END, TYPE } = this.config;
    return (await firstValueFrom(this.jsonApiService.put<MaintenanceRecurring>(END(id), TYPE))).data;
  }
}
