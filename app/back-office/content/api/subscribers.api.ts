/*
 * Reads the subscriber lists and their totals. The blog's list and the others come from different
 * endpoints, and getList chooses between them, so callers name a list and get the same shape back.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { Pagination } from '@app/core/http/json-api.service';
import type { Observable } from 'rxjs';
import { BLOG, type Subscriber, type SubscriberList } from './subscriber';

export class SubscribersApiConfig {
  static readonly LIST = '/admin/subscribers';
  static readonly BLOG = '/admin/subscribers/blog';
  static readonly STATS = '/admin/subscribers/stats';
  static readonly EXPORT = '/admin/subscribers/export';
}

/** Who gets the letters of the public site. */
@Injectable({ providedIn: 'root' })
export class SubscribersApi {
  private readonly apiService = inject(ApiService);

  getStats(): Observable<Record<SubscriberList, { total: number }>> {
    return this.apiService.get(SubscribersApiConfig.STATS);
  }

  getList(type: SubscriberList, params: object = {}): Observable<{ list: Subscriber[]; pagination: Pagination }> {
    if (type === BLOG) return this.apiService.get(SubscribersApiConfig.BLOG, { params });
    // type is written last and so wins over one in params: getList('digest', { page: 2 }) sends
    // page 2 and type digest.
    return this.apiService.get(SubscribersApiConfig.LIST, { params: { ...params, type } });
  }
}
