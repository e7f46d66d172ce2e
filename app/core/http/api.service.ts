import { HttpClient, type HttpContext, type HttpHeaders, HttpParams } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import type { Observable } from 'rxjs';
import { isPlainObject } from '../model/object.helper';

export interface ApiOptions {
  /** Query parameters: booleans go as "1" and "0", lists as a repeated key, records as bracketed keys. */
  params?: object | null;
  /** The switches of `request-context.ts`. */
  context?: HttpContext;
  headers?: HttpHeaders | Record<string, string>;
  responseType?: 'json' | 'text' | 'blob' | 'arraybuffer';
  observe?: 'body' | 'response' | 'events';
  reportProgress?: boolean;
}

/** The one way to the API host for plain requests. Failures have been shown to the user when they reach the caller. */
@Injectable({ providedIn: 'root' })
export class ApiService {
  private readonly http = inject(HttpClient);

  get<Answer>(url: string, options?: ApiOptions): Observable<Answer> {
    return this.request('GET', url, options);
  }

  put<Answer>(url: string, body?: unknown, options?: ApiOptions): Observable<Answer> {
    return this.request('PUT', url, { ...options, body: trimParams(body) });
  }

  post<Answer>(url: string, body?: unknown, options?: ApiOptions): Observable<Answer> {
    return this.request('POST', url, { ...options, body: trimParams(body) });
  }

  patch<Answer>(url: string, body?: unknown, options?: ApiOptions): Observable<Answer> {
    return this.request('PATCH', url, { ...options, body: trimParams(body) });
  }

  delete<Answer>(url: string, options?: ApiOptions & { body?: unknown }): Observable<Answer> {
    return this.request('DELETE', url, options);
  }

  private request<Answer>(method: string, url: string, options: ApiOptions & { body?: unknown } = {}): Observable<Answer> {
    return this.http.request(method, url, { ...options, params: toHttpParams(options.params) });
  }
}

/** Takes the white space around texts away, in records and lists at any depth. Passwords, form data, files and dates stay what they are. */
export function trimParams(value: unknown): unknown {
  if (typeof value === 'string') return value.trim();
  if (Array.isArray(value)) return value.map(trimParams);
  if (!isPlainObject(value)) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, /password/i.test(key) ? item : trimParams(item)]));
}

export function toHttpParams(params: object | null | undefined): HttpParams {
  return Object.entries(params ?? {})
    .flatMap(([key, value]) => toPairs(key, value))
    .reduce((list, [key, value]) => list.append(key, value), new HttpParams());
}

function toPairs(key: string, value: unknown): [key: string, value: string][] {
  if (value === null || value === undefined) return [];
  if (Array.isArray(value)) return value.flatMap((item) => toPairs(key, item));
  if (isPlainObject(value)) return Object.entries(value).flatMap(([name, item]) => toPairs(`${key}[${name}]`, item));
  if (typeof value === 'boolean') return [[key, value ? '1' : '0']];
  return [[key, value instanceof Date ? value.toISOString() : String(value)]];
}
