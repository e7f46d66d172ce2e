import type { HttpContext } from '@angular/common/http';
import { inject } from '@angular/core';
import { type Observable, firstValueFrom, map } from 'rxjs';
import type { ApiRecord, MetaOf, Model, RelationsOf, Target } from './api-record';
import type { JsonApiQuery } from './json-api-query';
import { type JsonApiMeta, JsonApiService, type JsonApiWriteOptions, type Pagination } from './json-api.service';
import type { Changes } from './list-changes';

/** Where records of one kind are found: a class with static members beside the record. */
export interface ApiPaths<R extends ApiRecord = ApiRecord> {
  readonly TYPE: R['type'];
  readonly ENDPOINT: string;
  readonly ITEM: (id: number | string) => string;
  /** Where writes go, if that is somewhere else. */
  readonly CREATE?: string;
  readonly UPDATE?: (id: number | string) => string;
  readonly DELETE?: (id: number | string) => string;
}

export interface ResourceList<R extends ApiRecord> {
  list: Model<R>[];
  meta: JsonApiMeta & MetaOf<R>;
  pagination: Pagination;
}

/**
 * What a write sends: any attributes, and the other records by their ids, unless the record has a `written` form of its own. Of a
 * record that is there already, lists may tell what has changed.
 */
export type Written<R extends ApiRecord> = Changes<R extends { written: infer Form } ? Form : R['attributes'] & References<R>>;

type References<R extends ApiRecord> = {
  [Name in keyof RelationsOf<R>]: RelationsOf<R>[Name] extends readonly unknown[] ? Reference[] : Reference | null;
};

interface Reference {
  id: number | string;
}

/** Reads the records of a JSON:API resource, for whoever writes them in another way. A read waits for a subscriber, who may give up on it. */
export abstract class ReadApi<R extends ApiRecord> {
  protected readonly jsonApiService = inject(JsonApiService);
  protected abstract readonly config: Pick<ApiPaths<R>, 'ENDPOINT' | 'ITEM'>;

  getList(query: Partial<JsonApiQuery<R>> = {}, context?: HttpContext): Observable<ResourceList<R>> {
    return this.listAt(this.config.ENDPOINT, query, context);
  }

  getItem(id: number | string, query: Partial<JsonApiQuery<R>> = {}, context?: HttpContext): Observable<Model<R>> {
    return this.jsonApiService.get<Model<R>>(this.config.ITEM(id), { params: query, context }).pipe(map(({ data }) => data));
  }

  protected listAt(path: string, params: Partial<JsonApiQuery<R>>, context?: HttpContext): Observable<ResourceList<R>> {
    const answer = this.jsonApiService.get<Model<R>[]>(path, { params, context });
    return answer.pipe(map(({ data, meta }) => ({ list: data, meta: meta as ResourceList<R>['meta'], pagination: meta.pagination })));
  }
}

/**
 * All requests of a JSON:API resource. Writes are sent once.
 *
 *     @Injectable({ providedIn: 'root' })
 *     export class NoteApi extends ResourceApi<NoteRecord> {
 *       protected readonly config = NoteApiConfig;
 *     }
 */
export abstract class ResourceApi<R extends ApiRecord> extends ReadApi<R> {
  protected abstract override readonly config: ApiPaths<R>;
  /** The relations that are written, with the type of the other records. */
  protected readonly written: { [Name in keyof RelationsOf<R>]?: Target<RelationsOf<R>[Name]>['type'] } = {};

  async create(body: Written<R>, context?: HttpContext): Promise<Model<R>> {
    const { ENDPOINT, CREATE = ENDPOINT, TYPE } = this.config;
    const { data } = await firstValueFrom(this.jsonApiService.post<Model<R>>(CREATE, TYPE, body, this.options(context)));
    return data;
  }

  async update(id: number | string, body: Written<R>, context?: HttpContext): Promise<Model<R>> {
    const { ITEM, UPDATE = ITEM, TYPE } = this.config;
    const { data } = await firstValueFrom(this.jsonApiService.patch<Model<R>>(UPDATE(id), TYPE, { ...body, id }, this.options(context)));
    return data;
  }

  async delete(id: number | string, context?: HttpContext): Promise<void> {
    const { ITEM, DELETE = ITEM } = this.config;
    await firstValueFrom(this.jsonApiService.delete(DELETE(id), { context }));
  }

  private options(context?: HttpContext): JsonApiWriteOptions {
    const types = Object.entries<string>(this.written as Record<string, string>);
    const serialize = Object.fromEntries(types.map(([name, customType]) => [name, { ref: 'id', included: false, customType }]));
    return { context, serialize };
  }
}
