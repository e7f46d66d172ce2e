import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { CACHE_REQUEST, withoutBar } from '@app/core/http/request-context';
import type { Pagination } from '@app/core/http/json-api.service';
import type { UserRole } from '@app/core/user/user-role';
import { type Observable, map } from 'rxjs';
import type { HelpArticle, HelpCategory } from './help-center';

/** Answers of the help site. */
@Injectable({ providedIn: 'root' })
export class HelpCenterApi {
  private readonly apiService = inject(ApiService);

  getCategories(params: { portal: UserRole }): Observable<{ list: HelpCategory[] }> {
    return this.apiService.get('/faq/categories', { params, context: withoutBar().set(CACHE_REQUEST, true) });
  }

  getArticles(category_id: number): Observable<{ list: HelpArticle[]; pagination: Pagination }> {
    return this.apiService.get('/faq/articles', { params: { category_id }, context: withoutBar() });
  }

  getArticle(id: number | string): Observable<HelpArticle> {
    return this.apiService.get(`/faq/articles/${id}`, { context: withoutBar() });
  }
}

@Injectable({ providedIn: 'root' })
export class HelpCenterCategoryService {
  private readonly helpCenterApi = inject(HelpCenterApi);

  getMainCategories(portal: UserRole): Observable<HelpCategory[]> {
    return this.below(portal, null);
  }

  getSubCategories(portal: UserRole, categoryId: number): Observable<HelpCategory[]> {
    return this.below(portal, categoryId);
  }

  private below(portal: UserRole, parent: number | null): Observable<HelpCategory[]> {
    const categories = this.helpCenterApi.getCategories({ portal });
    return categories.pipe(map(({ list }) => list.filter(({ parent_category_id }) => parent_category_id === parent)));
  }
}
