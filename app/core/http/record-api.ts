import type { HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ApiRecord, FiltersOf, MetaOf, Model, PageOf, SortOf } from './api-record';
import { ApiService } from './api.service';
import type { Pagination } from './json-api.service';
import type { Changes } from './list-changes';
import type { ApiPaths } from './resource-api';

export type RecordQuery<R extends ApiRecord> = PageOf<R> & FiltersOf<R> & { sort?: SortOf<R> };

export interface RecordList<R extends ApiRecord> {
  list: Model<R, number>[];
  pagination: Pagination;
  meta: MetaOf<R>;
}

/** The same for plain records: filters stand at the top of the address. */
export abstract class RecordApi<R extends ApiRecord> {
  protected readonly apiService = inject(ApiService);
  protected abstract readonly config: Omit<ApiPaths<R>, 'TYPE'>;

  getList(query?: RecordQuery<R>, context?: HttpContext): Observable<RecordList<R>> {
    return this.apiService.get(this.config.ENDPOINT, { params: query, context });
  }

  getItem(id: number | string, context?: HttpContext): Observable<Model<R, number>> {
    return this.apiService.get(this.config.ITEM(id), { context });
  }

  create(body: Partial<Model<R, number>>, context?: HttpContext): Promise<Model<R, number>> {
    return firstValueFrom(this.apiService.post<Model<R, number>>(this.config.ENDPOINT, body, { context }));
  }

  update(id: number | string, body: Changes<Model<R, number>>, context?: HttpContext): Promise<Model<R, number>> {
    return firstValueFrom(this.apiService.put<Model<R, number>>(this.config.ITEM(id), body, { context }));
  }

  async delete(id: number | string, context?: HttpContext): Promise<void> {
    await firstValueFrom(this.apiService.delete(this.config.ITEM(id), { context }));
  }
}
