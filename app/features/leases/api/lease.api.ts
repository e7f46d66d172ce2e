import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { JsonApiQuery } from '@app/core/http/json-api-query';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { ResourceList } from '@app/core/http/resource-api';
import { type Observable, map } from 'rxjs';
import type { Lease, LeaseRecord } from './lease';

export class LeaseApiConfig {
  static readonly TYPE = 'leases';
  static readonly ENDPOINT = '/leases';
  static readonly ITEM = (id: number | string) => `/leases/${id}`;
}

@Injectable({ providedIn: 'root' })
export class LeaseApi {
  private readonly jsonApiService = inject(JsonApiService);

  getList(query: Partial<JsonApiQuery<LeaseRecord>>, context = new HttpContext()): Observable<ResourceList<LeaseRecord>> {
    const params = JsonApiQuery.merge<LeaseRecord>({}, query);
    return this.jsonApiService
      .get<Lease[]>(LeaseApiConfig.ENDPOINT, { params, context })
      .pipe(map(({ data, meta }) => ({ list: data, meta, pagination: meta.pagination })));
  }

  getItem(id: number | string, params: Partial<JsonApiQuery<LeaseRecord>>, context = new HttpContext()): Observable<Lease> {
    return this.jsonApiService.get<Lease>(LeaseApiConfig.ITEM(id), { params, context }).pipe(map(({ data }) => data));
  }
}
