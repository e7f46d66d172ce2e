/*
 * Turns an object into query parameters, and a query text back into a flat object. At the top
 * level null and undefined vanish, booleans become 1 or 0, and an array repeats its key. A nested
 * record is packed into one text with bracketed keys, which `HttpParams` then encodes again as a
 * single value.
 */
import { HttpParams } from '@angular/common/http';
import { Injectable } from '@angular/core';
import { isPlainObject } from '../model/object.helper';

type Pair = [key: string, value: string];

/** Writes the query part of in-app addresses. */
@Injectable({ providedIn: 'root' })
export class QueryUrlSerializer {
  serialize({ queryParams }: { queryParams?: object | null }): string {
    const query = QueryUrlSerializer.buildHttpParams(queryParams).toString();
    return query && `?${query}`;
  }

  static buildHttpParams(params: object | null | undefined): HttpParams {
    const pairs = QueryUrlSerializer.serializeToKeyValuePairs(params ?? {});
    // `HttpParams` is immutable, so each `append` returns a new one that must be carried on. `set`
    // would keep only the last item of an array.
    return pairs.reduce((list, [key, value]) => list.append(key, value), new HttpParams());
  }

  static serializeToKeyValuePairs(params: object): Pair[] {
    return Object.entries(params).flatMap(([key, value]) => QueryUrlSerializer.convertValueToQueryParam(key, value));
  }

  static convertValueToQueryParam(key: string, value: unknown): Pair[] {
    if (value === null || value === undefined) return [];
    if (typeof value === 'boolean') return [[key, value ? '1' : '0']];
    if (Array.isArray(value)) return value.map((item) => [key, toText(item)]);
    return [[key, isPlainObject(value) ? QueryUrlSerializer.serializeToQueryString(value) : toText(value)]];
  }

  /** A whole record as one text, which `convertQueryStringToObject` reads: what addresses carry in a single parameter. */
  static serializeToQueryString(value: unknown, prefix = '', isRoot = true): string {
    return QueryUrlSerializer.convertObjectToQueryParams(value, prefix, isRoot).join('&');
  }

  static convertObjectToQueryParams(value: unknown, prefix: string, isRoot: boolean): string[] {
    // Other rules hold inside a packed record than at the top level: null is kept, as `e=`, and a
    // boolean is written as `true` or `false`.
    if (!Array.isArray(value) && !isPlainObject(value)) return [`${encodeURIComponent(prefix)}=${encodeURIComponent(toText(value))}`];
    // Arrays go by index: `{ d: [5, 6] }` gives `d[0]=5` and `d[1]=6`, with the brackets encoded.
    // Empty lists and records leave nothing behind.
    return Object.entries(value).flatMap(([key, item]) =>
      QueryUrlSerializer.convertObjectToQueryParams(item, isRoot ? key : `${prefix}[${key}]`, false),
    );
  }

  static convertQueryStringToObject(text: string): Record<string, string> {
    const query = text.includes('?') ? text.split('?')[1]! : text;
    const pairs = query.split('&').filter(Boolean);
    // Where a name is repeated, its last value wins.
    return Object.fromEntries(
      pairs.map((pair) => {
        // A value may contain "=" itself: `token=abc==` is split at each of them, and joining the
        // rest restores `abc==`.
        const [name = '', ...value] = pair.split('=');
        return [decode(name), decode(value.join('='))];
      }),
    );
  }
}

function toText(value: unknown): string {
  return value instanceof Date ? value.toISOString() : String(value ?? '');
}

/** People type addresses too: a stray "%" stays what it is. */
function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    return text;
  }
}
