/*
 * Wraps the requests for imports and their rows. An import is created from an uploaded file, gets
 * its mapping, has its rows listed, corrected or deleted, and is then started. Writing calls
 * return promises, which reject when the request fails, while the list stays an Observable.
 * Nothing is cached here, so callers must reload the rows after a change.
 */
import { type HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Model } from '@app/core/http/api-record';
import type { JsonApiQuery } from '@app/core/http/json-api-query';
import { type JsonApiAnswer, JsonApiService } from '@app/core/http/json-api.service';
import { withoutNotice } from '@app/core/http/request-context';
import type { ResourceList } from '@app/core/http/resource-api';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { ImportRecord, ImportRowRecord, MappedTitles } from './import-record';

export type Import = Model<ImportRecord>;
export type ImportRow = Model<ImportRowRecord>;

export class ImportApiConfig {
  static readonly TYPE = 'import';
  static readonly ENDPOINT = '/imports';
  static readonly MAPPING = (id: string) => `/imports/${id}/mapping`;
  static readonly START = (id: string) => `/imports/${id}/start`;
  static readonly ROW_TYPE = 'import_row';
  static readonly ROWS = '/import_rows';
  static readonly ROW = (id: string) => `/import_rows/${id}`;
}

/**
 * Taking the functions off the class works because they are arrow functions that do not use
 * "this".
 */
const { TYPE, ENDPOINT, MAPPING, START, ROW_TYPE, ROWS, ROW } = ImportApiConfig;

@Injectable({ providedIn: 'root' })
export class ImportApi {
  private readonly jsonApiService = inject(JsonApiService);

  /**
   * Gives back the record alone, unlike the other writing calls, which resolve to the whole
   * answer. The default context is made anew for each call.
   */
  async upload(body: { file_id: number; type: string }, context = withoutNotice()): Promise<Import> {
    const { data } = await firstValueFrom(this.jsonApiService.post<Import>(ENDPOINT, TYPE, body, { context }));
    return data;
  }

  /**
   * Sends the whole mapping each time: the titles, and whether the first row is data to import as
   * well.
   */
  filedMap(
    id: string,
    mapping: { mapped_titles: MappedTitles; import_first_row: boolean },
    context = withoutNotice(),
  ): Promise<JsonApiAnswer<Import>> {
    return firstValueFrom(this.jsonApiService.put<Import>(MAPPING(id), TYPE, mapping, { context }));
  }

  /** Besides page and sort, every member is a filter. */
  getList(
    { page, take, sort, ...filter }: { import_id: string; page?: number; take?: number; sort?: string | null },
    context?: HttpContext,
  ): Observable<ResourceList<ImportRowRecord>> {
    // With import_id '5', page 2 and take 25, the filter is { import_id: '5' } and custom is {
    // page: 2, take: 25 }. A new member in the argument therefore becomes a filter unless it is
    // taken out above.
    const params = { filter, sort, custom: { page, take } } as Partial<JsonApiQuery>;
    const answer = this.jsonApiService.get<ImportRow[]>(ROWS, { params, context });
    // Brings the answer into the shape lists expect: pagination is lifted out of meta, and meta is
    // still passed on whole, with the counts by status.
    return answer.pipe(
      map(({ data, meta }) => ({ list: data, meta: meta as ResourceList<ImportRowRecord>['meta'], pagination: meta.pagination })),
    );
  }

  startImporting(id: string, status: string): Promise<JsonApiAnswer<Import>> {
    return firstValueFrom(this.jsonApiService.put<Import>(START(id), TYPE, { status }));
  }

  /**
   * The import and the row ids travel as params, not as a body.
   */
  delete(import_id: string, row_ids: readonly string[]): Promise<JsonApiAnswer<unknown>> {
    return firstValueFrom(this.jsonApiService.delete(ROWS, { params: { import_id, row_ids } }));
  }

  /**
   * Only mapped_data is sent. Status and errors of the row are not part of the request.
   */
  update(rowId: string, mapped_data: object): Promise<JsonApiAnswer<ImportRow>> {
    return firstValueFrom(this.jsonApiService.put<ImportRow>(ROW(rowId), ROW_TYPE, { mapped_data }));
  }
}
