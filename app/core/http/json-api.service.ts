/*
 * Reads and writes JSON:API resources through `ApiService`. On the way out, a query becomes
 * parameters or a record becomes a document, and the request is marked with `JSON_API_REQUEST` in
 * its context. On the way back, the document is unpacked into plain records beside their `meta`.
 * The service holds no state of its own; the helpers at the end do the conversion.
 */
import { HttpContext } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { type ApiOptions, ApiService } from './api.service';
import { type JsonApiDocument, type JsonApiRelations, deserializeDocument, serializeDocument } from './json-api-document';
import type { JsonApiQuery } from './json-api-query';
import { JSON_API_REQUEST } from './request-context';

/**
 * Both parts are cast from the answer and not checked: after an empty answer they are undefined,
 * whatever the type says.
 */
export interface JsonApiAnswer<Data> {
  data: Data;
  meta: JsonApiMeta;
}

export interface JsonApiMeta {
  /** Which page of a list it is, where the host pages it. */
  pagination: Pagination;
  [key: string]: unknown;
}

export interface Pagination {
  /** Counted from 1. */
  current_page: number;
  per_page: number;
  /** Rows of this page. */
  count: number;
  /** Rows of all pages. */
  total: number;
  total_pages: number;
}

export interface JsonApiWriteOptions extends Pick<ApiOptions, 'params' | 'context'> {
  /**
   * Fields named here travel as relationships; without it, everything but the id goes as
   * attributes.
   */
  serialize?: JsonApiRelations;
}

/** The one way to the resources of the API host that speak JSON:API. */
@Injectable({ providedIn: 'root' })
export class JsonApiService {
  private readonly apiService = inject(ApiService);

  get<Data>(
    url: string,
    { params, context }: { params?: Partial<JsonApiQuery>; context?: HttpContext } = {},
  ): Observable<JsonApiAnswer<Data>> {
    return this.apiService
      .get<JsonApiDocument>(url, {
        params: JsonApiRequestHelper.prepareParams(params),
        context: JsonApiRequestHelper.getDefaultContext(context),
      })
      .pipe(map(toAnswer<Data>));
  }

  /** Without a type, or without data, the body goes as it stands. */
  put<Data>(url: string, type: string, data?: object | null, options: JsonApiWriteOptions = {}): Observable<JsonApiAnswer<Data>> {
    return this.apiService.put<JsonApiDocument>(url, toBody(type, data, options), toApiOptions(options)).pipe(map(toAnswer<Data>));
  }

  post<Data>(url: string, type: string, data?: object | null, options: JsonApiWriteOptions = {}): Observable<JsonApiAnswer<Data>> {
    return this.apiService.post<JsonApiDocument>(url, toBody(type, data, options), toApiOptions(options)).pipe(map(toAnswer<Data>));
  }

  patch<Data>(url: string, type: string, data?: object | null, options: JsonApiWriteOptions = {}): Observable<JsonApiAnswer<Data>> {
    return this.apiService.patch<JsonApiDocument>(url, toBody(type, data, options), toApiOptions(options)).pipe(map(toAnswer<Data>));
  }

  delete<Data>(url: string, options: JsonApiWriteOptions = {}): Observable<JsonApiAnswer<Data>> {
    return this.apiService.delete<JsonApiDocument>(url, toApiOptions(options)).pipe(map(toAnswer<Data>));
  }
}

export class JsonApiRequestHelper {
  static prepareParams(query: Partial<JsonApiQuery> | null | undefined): Record<string, unknown> | null {
    if (!query) return null;
    const { fields, include, sort, filter, custom } = query;
    // `custom` is spread first, so the keys below win over it even when they are null: `custom: {
    // sort: 'x' }` in a query without `sort` sends no sort at all.
    const params = {
      ...custom,
      filter,
      fields: fields && Object.fromEntries(Object.entries(fields).map(([type, names]) => [type, names?.join(',')])),
      include: include?.length ? include.join(',') : null,
      sort: sort ? [sort].flat().join(',') : null,
    };
    // Only null and undefined are dropped, and only at this level. An empty list of fields stays
    // as an empty text, which asks for none of that type, whereas an empty `include` was made null
    // above and goes.
    return Object.fromEntries(Object.entries(params).filter(([, value]) => value !== null && value !== undefined));
  }

  static getDefaultContext(context = new HttpContext()): HttpContext {
    // `set` changes the given context itself and returns it, so other values in it are kept and a
    // context that is used again still carries the mark.
    return context.set(JSON_API_REQUEST, true);
  }
}

function toBody(type: string, data: object | null | undefined, { serialize }: JsonApiWriteOptions): unknown {
  return type && data ? serializeDocument(type, data, serialize) : data;
}

/**
 * Unlike in `get`, the params are handed on as they stand, without `prepareParams`; lists in them
 * are not joined here.
 */
function toApiOptions({ params, context }: JsonApiWriteOptions): ApiOptions {
  return { params, context: JsonApiRequestHelper.getDefaultContext(context) };
}

function toAnswer<Data>(document: JsonApiDocument): JsonApiAnswer<Data> {
  return deserializeDocument(document) as JsonApiAnswer<Data>;
}
