import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { JsonApiService } from '@app/core/http/json-api.service';
import type { ResourceList } from '@app/core/http/resource-api';
import { type Observable, map } from 'rxjs';
import { ContactEndpoints } from './contact-endpoints';
import type { ContactQuery } from './contact-list-query';
import type { UserClientItem, UserClientRecord } from './user-client';

/** The lists of all address books. */
@Injectable({ providedIn: 'root' })
export class UserClientApi {
  private readonly jsonApiService = inject(JsonApiService);

  getList(query: ContactQuery, context?: HttpContext): Observable<ResourceList<UserClientRecord>> {
    return this.jsonApiService.get<UserClientItem[]>(ContactEndpoints.ENDPOINT, { params: query, context }).pipe(
      map(({ data, meta }) => ({
        list: data,
        meta: meta as ResourceList<UserClientRecord>['meta'],
        pagination: meta.pagination,
      })),
    );
  }

  /** Of any role, as lists have it. */
  getItem(id: number | string, query: ContactQuery = {}, context?: HttpContext): Observable<UserClientItem> {
    const answer = this.jsonApiService.get<UserClientItem>(ContactEndpoints.ITEM(id), { params: query, context });
    return answer.pipe(map(({ data }) => data));
  }
}
