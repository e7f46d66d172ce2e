/*
 * Fetches the categories as a flat list and readies them for searching. Ids become numbers because
 * `parent_id` is one and the helper compares the two with `===`.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import { JsonApiService } from '@app/core/http/json-api.service';
import { CACHE_REQUEST } from '@app/core/http/request-context';
import { type Observable, map } from 'rxjs';
import { type MaintenanceCategoryItem, type MaintenanceCategoryRecord, MaintenanceMainCategory } from './maintenance-category';

export class MaintenanceCategoryApiConfig {
  static readonly TYPE = 'maintenance_request_category';
  static readonly LIST = '/workorders/categories';
}

@Injectable({ providedIn: 'root' })
export class MaintenanceCategoryApi {
  private readonly jsonApiService = inject(JsonApiService);

  /** The whole tree, as far as it can be chosen from. */
  getCategories(): Observable<MaintenanceCategoryItem[]> {
    const context = new HttpContext().set(CACHE_REQUEST, true);
    // The order of the two steps matters: an id still held as the text "7" would not equal the
    // enum's 7 and would pass the filter. Only that main category goes; an Other further down,
    // such as 13, stays.
    return this.jsonApiService.get<Model<MaintenanceCategoryRecord>[]>(MaintenanceCategoryApiConfig.LIST, { context }).pipe(
      map(({ data }) => data.map((category) => ({ ...category, id: Number(category.id) }))),
      map((categories) => categories.filter(({ id }) => id !== MaintenanceMainCategory.Other)),
    );
  }
}
