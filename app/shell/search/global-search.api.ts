/*
 * Builds the two addresses of the search from the role and sends its requests: one reads a page of
 * matches, the other reports a choice.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { inBackground, withoutBar } from '@app/core/http/request-context';
import type { Observable } from 'rxjs';
import type { GlobalSearchAnswer, GlobalSearchRole, GlobalSearchStatistic } from './global-search';

export class GlobalSearchApiConfig {
  static readonly SEARCH = (role: GlobalSearchRole) => `/${role}/search`;
  static readonly STATISTICS = (role: GlobalSearchRole) => `/${role}/search/statistics`;
}

export interface GlobalSearchQuery {
  value: string;
  limit: number;
  role: GlobalSearchRole;
  page?: number;
}

@Injectable({ providedIn: 'root' })
export class GlobalSearchApi {
  private readonly apiService = inject(ApiService);

  getList({ value, limit, role, page }: GlobalSearchQuery): Observable<GlobalSearchAnswer> {
    // Nothing is sent until the caller subscribes. Without a page, params.page is undefined and
    // limit alone says how many matches are wanted.
    return this.apiService.get(GlobalSearchApiConfig.SEARCH(role), { params: { q: value, limit, page }, context: withoutBar() });
  }

  /** Nobody waits for it, or learns that it has failed. */
  postStatistic(statistic: GlobalSearchStatistic, role: GlobalSearchRole): void {
    // This method subscribes by itself, as its callers get nothing to subscribe to. The empty
    // error handler keeps a failure from surfacing as an unhandled error.
    this.apiService
      .post(GlobalSearchApiConfig.STATISTICS(role), statistic, { context: inBackground() })
      .subscribe({ error: () => undefined });
  }
}
