/*
 * Reads and changes the maintenance settings over HTTP, both at one path. Either call is typed to
 * answer with the owners and the settings together, so a caller can replace what it holds with the
 * answer.
 */
import type { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom } from 'rxjs';
import type { MaintenanceSettings, MaintenanceSettingsOwner } from './maintenance-settings';

export interface MaintenanceSettingsAnswer {
  owners: MaintenanceSettingsOwner[];
  maintenance_requests: MaintenanceSettings;
}

@Injectable({ providedIn: 'root' })
export class SettingsMaintenanceApi {
  static readonly PATH = '/settings/maintenance_requests';

  private readonly apiService = inject(ApiService);

  list(context?: HttpContext): Observable<MaintenanceSettingsAnswer> {
    return this.apiService.get(SettingsMaintenanceApi.PATH, { context });
  }

  /** What was changed. */
  update(data: Partial<MaintenanceSettings>): Promise<MaintenanceSettingsAnswer> {
    // The patch goes out as soon as this is called, since `firstValueFrom` subscribes at once; a
    // failed request rejects the promise.
    return firstValueFrom(this.apiService.patch<MaintenanceSettingsAnswer>(SettingsMaintenanceApi.PATH, data));
  }
}
