/*
 * Sends the requests by which staff maintain the help center: its categories, items and articles.
 * FaqAdminApiConfig builds the paths, and FaqAdminApi puts them to use. Lists go through listAt,
 * which unwraps them. Lists and single items are read as Observables, except for getArticles,
 * while changes are sent at once and give Promises.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { HelpItem, HelpItemCategory } from './help-admin';

type Id = number | string;

export class FaqAdminApiConfig {
  static readonly ITEMS = '/admin/faq';
  /**
   * The paths that need an id are functions, and some build on others: CATEGORY_ITEMS(5) gives
   * /admin/faq/category/5/items.
   */
  static readonly ITEM = (id: Id) => `${FaqAdminApiConfig.ITEMS}/${id}`;
  static readonly ARTICLES = '/admin/faq/articles';
  static readonly ARTICLE = (id: Id) => `${FaqAdminApiConfig.ARTICLES}/${id}`;
  static readonly CATEGORIES = '/admin/faq/category';
  static readonly CATEGORY = (id: Id) => `${FaqAdminApiConfig.CATEGORIES}/${id}`;
  static readonly CATEGORY_ITEMS = (id: Id) => `${FaqAdminApiConfig.CATEGORY(id)}/items`;
  /**
   * Built on ITEM, not on CATEGORY, although getSubCategories passes the id of a category: 5 gives
   * /admin/faq/5/subcategories.
   */
  static readonly SUBCATEGORIES = (id: Id) => `${FaqAdminApiConfig.ITEM(id)}/subcategories`;
  static readonly CATEGORY_SORTABLE = '/admin/faq/category/sortable';
  static readonly SORTABLE = '/admin/faq/sortable';
}

/** The help center, for those who write it. */
@Injectable({ providedIn: 'root' })
export class FaqAdminApi {
  private readonly apiService = inject(ApiService);

  /**
   * Asks for parents only, unless the caller passes false.
   */
  getCategories(parent_id: Id, onlyParents = true): Observable<HelpItemCategory[]> {
    return this.listAt(FaqAdminApiConfig.CATEGORIES, { parent_id, only_parent: onlyParents });
  }

  /**
   * The category goes out twice, in the path and as a parameter.
   */
  getSubCategories(parent_id: Id, category_id: Id): Observable<HelpItemCategory[]> {
    return this.listAt(FaqAdminApiConfig.SUBCATEGORIES(category_id), { category_id, parent_id });
  }

  /**
   * A parent_category_id of null makes a category that isn't inside another one.
   */
  addCategory(body: { name: string; parent_id: number; parent_category_id: number | null }): Promise<HelpItemCategory> {
    return firstValueFrom(this.apiService.post<HelpItemCategory>(FaqAdminApiConfig.CATEGORIES, body));
  }

  updateCategory(id: Id, body: { name: string }): Promise<HelpItemCategory> {
    return firstValueFrom(this.apiService.put<HelpItemCategory>(FaqAdminApiConfig.CATEGORY(id), body));
  }

  async deleteCategory(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(FaqAdminApiConfig.CATEGORY(id)));
  }

  /**
   * The order of the ids is the message: [3, 1, 2] asks for category 3 to come first. sortItems
   * does the same for items.
   */
  async sortCategories(ids: readonly number[]): Promise<void> {
    await firstValueFrom(this.apiService.put(FaqAdminApiConfig.CATEGORY_SORTABLE, { ids }));
  }

  getMainItems(): Observable<HelpItem[]> {
    return this.listAt(FaqAdminApiConfig.ITEMS);
  }

  getCategoryItems(id: Id, params: object = {}): Observable<HelpItem[]> {
    return this.listAt(FaqAdminApiConfig.CATEGORY_ITEMS(id), params);
  }

  async sortItems(ids: readonly number[]): Promise<void> {
    await firstValueFrom(this.apiService.put(FaqAdminApiConfig.SORTABLE, { ids }));
  }

  /**
   * A single item comes unwrapped, so listAt has no part in it.
   */
  getItem(id: Id): Observable<HelpItem> {
    return this.apiService.get(FaqAdminApiConfig.ITEM(id));
  }

  addItem(body: object): Promise<HelpItem> {
    return firstValueFrom(this.apiService.post<HelpItem>(FaqAdminApiConfig.ITEMS, body));
  }

  updateItem(id: Id, body: object): Promise<HelpItem> {
    return firstValueFrom(this.apiService.put<HelpItem>(FaqAdminApiConfig.ITEM(id), body));
  }

  async deleteItem(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(FaqAdminApiConfig.ITEM(id)));
  }

  /** Those of a section, which can be linked. */
  getArticles(parent_id: Id): Promise<Pick<HelpItem, 'id' | 'title'>[]> {
    // A Promise, unlike the other lists, so the request starts with the call and is made once.
    return firstValueFrom(this.listAt(FaqAdminApiConfig.ARTICLES, { parent_id }));
  }

  async deleteArticle(id: Id): Promise<void> {
    await firstValueFrom(this.apiService.delete(FaqAdminApiConfig.ARTICLE(id)));
  }

  /**
   * The host wraps lists as { list: [...] }; callers get the bare array. The type of the items is
   * stated by the caller and not checked at run time.
   */
  private listAt<Item>(path: string, params?: object): Observable<Item[]> {
    return this.apiService.get<{ list: Item[] }>(path, { params }).pipe(map(({ list }) => list));
  }
}
