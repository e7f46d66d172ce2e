/*
 * Reads the categories and articles of the help site, handing back Observables of ApiService for
 * the caller to subscribe to. The three requests share the `withoutBar()` context, and the one for
 * categories asks for caching too.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { CACHE_REQUEST, withoutBar } from '@app/core/http/request-context';
import type { Pagination } from '@app/core/http/json-api.service';
import type { UserRole } from '@app/core/user/user-role';
import type { Observable } from 'rxjs';
import type { HelpArticle, HelpCategory } from './help-center';

/** Answers of the help site. */
@Injectable({ providedIn: 'root' })
export class HelpCenterApi {
  private readonly apiService = inject(ApiService);

  getCategories(params: { portal: UserRole }): Observable<{ list: HelpCategory[] }> {
    // `set` gives the context back, so both marks travel with the one request.
    return this.apiService.get('/faq/categories', { params, context: withoutBar().set(CACHE_REQUEST, true) });
  }

  getArticles(category_id: number): Observable<{ list: HelpArticle[]; pagination: Pagination }> {
    return this.apiService.get('/faq/articles', { params: { category_id }, context: withoutBar() });
  }

  getArticle(id: number | string): Observable<HelpArticle> {
    return this.apiService.get(`/faq/articles/${id}`, { context: withoutBar() });
  }
}
