/*
 * Fetches the places in steps: the states, then the counties of a state, then the cities of a
 * county with their zip codes. The three calls share `get` and differ only in address and type.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { ScopePlace } from '@app/features/documents/template/api/document-scope';
import { firstValueFrom } from 'rxjs';

export class DocumentSettingsApiConfig {
  static readonly STATES = '/admin/documents/states';
  static readonly COUNTIES = (state: string) => `/admin/documents/states/${state}/counties`;
  static readonly CITIES = (county: string) => `/admin/documents/counties/${county}/cities`;
}

export interface ScopeCity extends ScopePlace {
  /** Its zip codes. */
  codes: ScopePlace[];
}

/** The places that a scope can name. */
@Injectable({ providedIn: 'root' })
export class DocumentSettingsApi {
  private readonly apiService = inject(ApiService);

  /**
   * These are arrow functions in fields, so they keep `this` when passed on as callbacks.
   */
  getStates = (): Promise<ScopePlace[]> => this.get(DocumentSettingsApiConfig.STATES);
  getCounties = (state: string): Promise<ScopePlace[]> => this.get(DocumentSettingsApiConfig.COUNTIES(state));
  getCities = (county: string): Promise<ScopeCity[]> => this.get(DocumentSettingsApiConfig.CITIES(county));

  /**
   * The answer wraps the places in `list`, which is taken out here. A failed request rejects the
   * promise and is left to the caller.
   */
  private async get<Place>(url: string): Promise<Place[]> {
    return (await firstValueFrom(this.apiService.get<{ list: Place[] }>(url))).list;
  }
}
