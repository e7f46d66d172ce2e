/*
 * A base for services that read and write plain records, without JSON:API documents. A subclass
 * supplies the addresses in `config`; the methods pick theirs from it and hand the request to
 * `ApiService`. Reads return observables for the caller to subscribe to, whereas writes return
 * promises and subscribe at once.
 */
import type { HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { type Observable, firstValueFrom } from 'rxjs';
import type { ApiRecord, FiltersOf, MetaOf, Model, PageOf, SortOf } from './api-record';
import { ApiService } from './api.service';
import type { JsonApiMeta, Pagination } from './json-api.service';
import type { Changes } from './list-changes';
import type { ApiPaths } from './resource-api';

export type RecordQuery<R extends ApiRecord> = PageOf<R> & FiltersOf<R> & { sort?: SortOf<R> };

export interface RecordList<R extends ApiRecord> {
  list: Model<R, number>[];
  pagination: Pagination;
  /** What the host tells of the whole list. */
  meta: JsonApiMeta & MetaOf<R>;
}

/**
 * What a form sends: the record's own `written` type where it declares one, else the model as it
 * is read.
 */
type WrittenRecord<R extends ApiRecord> = R extends { written: infer Form } ? Form : Model<R, number>;

/** Like `ResourceApi`, for plain records: filters stand at the top of the address. */
export abstract class RecordApi<R extends ApiRecord> {
  protected readonly apiService = inject(ApiService);
  protected abstract readonly config: Omit<ApiPaths<R>, 'TYPE'>;

  getList(query?: RecordQuery<R>, context?: HttpContext): Observable<RecordList<R>> {
    return this.apiService.get(this.config.ENDPOINT, { params: query, context });
  }

  getItem(id: number | string, context?: HttpContext): Observable<Model<R, number>> {
    return this.apiService.get(this.config.ITEM(id), { context });
  }

  create(body: Partial<WrittenRecord<R>>, context?: HttpContext): Promise<Model<R, number>> {
    // An address of its own for creating is optional; without one, the address of the list serves.
    const { ENDPOINT, CREATE = ENDPOINT } = this.config;
    return firstValueFrom(this.apiService.post<Model<R, number>>(CREATE, body, { context }));
  }

  /**
   * Takes just the fields that have changed; a list may go whole or as `ListChanges`.
   */
  update(id: number | string, body: Changes<WrittenRecord<R>>, context?: HttpContext): Promise<Model<R, number>> {
    const { ITEM, UPDATE = ITEM } = this.config;
    return firstValueFrom(this.apiService.put<Model<R, number>>(UPDATE(id), body, { context }));
  }

  async delete(id: number | string, context?: HttpContext): Promise<void> {
    const { ITEM, DELETE = ITEM } = this.config;
    // Waits for the host but drops its answer; a failure rejects the promise.
    await firstValueFrom(this.apiService.delete(DELETE(id), { context }));
  }
}
