/*
 * Reads and changes the category trees through the service. The tab, and for some calls the type,
 * go along to say which tree is meant. Main categories come as a list answer, those below as a
 * bare array taken out of theirs. The writing calls resolve with an answer of unknown shape, so
 * callers can do no more than wait for them and read again.
 */
import { Injectable, inject } from '@angular/core';
import { ApiService } from '@app/core/http/api.service';
import type { ListAnswer } from '@app/ui/patterns/list/list-page';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { SystemCategory, SystemCategoryMapMethod, SystemCategoryMapping, SystemCategoryParams } from './system-category';

type Id = number | string;

export class SystemCategoryApiConfig {
  static readonly CATEGORIES = '/admin/categories';
  static readonly ITEM = (id: Id) => `${SystemCategoryApiConfig.CATEGORIES}/${id}`;
  /**
   * The method is itself the last part of the path, as in /admin/categories/move, where ITEM has a
   * number.
   */
  static readonly MAP = (method: SystemCategoryMapMethod) => `${SystemCategoryApiConfig.CATEGORIES}/${method}`;
  static readonly FILTERING = '/admin/categories/filtering';
  static readonly RE_ASSOCIATE = (id: Id) => `/admin/categories/associate/${id}`;
}

/** The trees that all accounts work with. */
@Injectable({ providedIn: 'root' })
export class SystemCategoryApi {
  private readonly apiService = inject(ApiService);

  getCategories(params: object): Observable<ListAnswer<SystemCategory>> {
    return this.apiService.get(SystemCategoryApiConfig.CATEGORIES, { params });
  }

  getSubcategories(id: Id, params: SystemCategoryParams): Observable<SystemCategory[]> {
    return this.apiService.get<{ list: SystemCategory[] }>(SystemCategoryApiConfig.ITEM(id), { params }).pipe(map(({ list }) => list));
  }

  /** The main categories among which something can be moved, replaced or associated. */
  getFilteredCategories(params: SystemCategoryParams, action: SystemCategoryMapMethod): Observable<SystemCategory[]> {
    // The action stands beside the tab and the type in the query, so the answer can differ between
    // moving, removing and associating.
    return this.apiService.get(SystemCategoryApiConfig.FILTERING, { params: { ...params, action } });
  }

  create(params: SystemCategoryParams, name: string, parent_id?: Id): Promise<unknown> {
    // Without a parent the key is left out altogether, and what is created is a main category. An
    // id of 0 would be left out too.
    return firstValueFrom(this.apiService.post(SystemCategoryApiConfig.CATEGORIES, { ...params, name, ...(parent_id && { parent_id }) }));
  }

  changeName(id: Id, changes: Partial<Pick<SystemCategory, 'avatar' | 'name'>>, { tab }: SystemCategoryParams): Promise<unknown> {
    // Of the params just the tab is sent, and it is written last, so nothing in the changes can
    // replace it.
    return firstValueFrom(this.apiService.put(SystemCategoryApiConfig.ITEM(id), { ...changes, tab }));
  }

  map(
    method_map: SystemCategoryMapMethod,
    { id }: SystemCategory,
    params: SystemCategoryParams,
    mappings: readonly SystemCategoryMapping[],
  ): Promise<unknown> {
    // A place with main category 3 and sub-category 17 becomes main_category_id 3 and
    // sub_category_id 17. If the main category itself is the target, sub_category_id is missing
    // rather than null.
    const places = mappings.map(({ mainCategory, subCategory }) => ({
      main_category_id: mainCategory.id,
      ...(subCategory && { sub_category_id: subCategory.id }),
    }));
    // The method goes out twice, in the path and as method_map in the body.
    return firstValueFrom(this.apiService.post(SystemCategoryApiConfig.MAP(method_map), { id, ...params, method_map, map: places }));
  }

  reAssociate(id: Id, { tab }: SystemCategoryParams): Promise<unknown> {
    return firstValueFrom(this.apiService.delete(SystemCategoryApiConfig.RE_ASSOCIATE(id), { params: { tab } }));
  }
}
