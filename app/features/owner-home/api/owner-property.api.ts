/*
 * Reads an owner's properties and balances from the API. The list takes its query from the caller
 * and returns one page with its pagination, while the balances take no parameters and are marked
 * as a background request.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import { inBackground } from '@app/core/http/request-context';
import type { Observable } from 'rxjs';
import type { OwnerBalances, OwnerProperty } from './owner-property';

export class OwnerPropertyApiConfig {
  static readonly LIST = '/owner/property';
  static readonly BALANCES = '/owner/balances';
}

/** What managers share with the owner who is signed in. */
@Injectable({ providedIn: 'root' })
export class OwnerPropertyApi {
  private readonly apiService = inject(ApiService);

  getList(params: object): Observable<{ list: OwnerProperty[]; pagination: Pagination }> {
    // The caller's parameters are copied, so its object isn't handed on itself.
    return this.apiService.get(OwnerPropertyApiConfig.LIST, { params: { ...params } });
  }

  getBalances(): Observable<OwnerBalances> {
    return this.apiService.get(OwnerPropertyApiConfig.BALANCES, { context: inBackground() });
  }
}
