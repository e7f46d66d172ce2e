import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { ResourceList } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { Lease, LeaseRecord } from './lease';
import type { LeaseViewTransactions } from './lease-write';

type Id = number | string;

export class LeaseApiConfig {
  static readonly TYPE = 'leases';
  static readonly ENDPOINT = '/leases';
  static readonly ITEM = (id: Id) => `/leases/${id}`;
  static readonly SHARE = (id: Id) => `/landlord/leases/${id}/share`;
  static readonly TRANSACTIONS = (id: Id) => `/landlord/leases/${id}/transactions`;
  static readonly DELETE = (id: Id) => `/landlord/leases/${id}`;
}

@Injectable({ providedIn: 'root' })
export class LeaseApi {
  private readonly apiService = inject(ApiService);
  private readonly jsonApiService = inject(JsonApiService);

  getList(query: Partial<JsonApiQuery<LeaseRecord>>, context?: HttpContext): Observable<ResourceList<LeaseRecord>> {
    const params = JsonApiQuery.merge<LeaseRecord>({}, query);
    return this.jsonApiService
      .get<Lease[]>(LeaseApiConfig.ENDPOINT, { params, context })
      .pipe(map(({ data, meta }) => ({ list: data, meta, pagination: meta.pagination })));
  }

  getItem(id: Id, params: Partial<JsonApiQuery<LeaseRecord>>, context?: HttpContext): Observable<Lease> {
    return this.jsonApiService.get<Lease>(LeaseApiConfig.ITEM(id), { params, context }).pipe(map(({ data }) => data));
  }

  /** With its invoices, their payments, and its files. */
  delete(id: Id): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(LeaseApiConfig.DELETE(id)));
  }

  /** Sends it again, too. */
  share(id: Id, body: { tenant_id: Id }): Promise<unknown> {
    return firstValueFrom(this.apiService.post(LeaseApiConfig.SHARE(id), body));
  }

  getTransactions(id: Id, context?: HttpContext): Promise<LeaseViewTransactions> {
    return firstValueFrom(this.apiService.get<LeaseViewTransactions>(LeaseApiConfig.TRANSACTIONS(id), { context }));
  }
}
