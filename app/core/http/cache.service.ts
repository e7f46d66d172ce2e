import type { HttpEvent, HttpRequest, HttpResponse } from '@angular/common/http';
import { Injectable } from '@angular/core';
import type { Observable } from 'rxjs';
import { environment } from '../environment';
import { CACHE_REQUEST } from './request-context';

interface CacheEntry {
  id: string;
  url: string;
  response: HttpResponse<unknown>;
  /** When the answer was stored, in ms. */
  lastRead: number;
}

/** Answers kept for requests that carry `CACHE_REQUEST`, for as long as the page lives. */
@Injectable({ providedIn: 'root' })
export class CacheService {
  readonly cache = new Map<string, CacheEntry>();
  /** Requests under way, which later ones of the same id share. */
  readonly queue = new Map<string, Observable<HttpEvent<unknown>>>();

  store(request: HttpRequest<unknown>, response: HttpResponse<unknown>): void {
    const id = this.getId(request);
    const url = request.urlWithParams;
    log(`Caching response from "${url}".`);
    this.cache.set(id, { id, url, response, lastRead: Date.now() });
    for (const entry of [...this.cache.values()]) {
      if (this.isExpired(entry, request)) this.cache.delete(entry.id);
    }
    log(`Request cache size: ${this.cache.size}.`);
  }

  get(request: HttpRequest<unknown>): HttpResponse<unknown> | null {
    const entry = this.cache.get(this.getId(request));
    if (!entry) return null;
    const isExpired = this.isExpired(entry, request);
    log(`Found ${isExpired ? 'expired ' : ''}cached response for "${request.urlWithParams}".`);
    if (isExpired) this.cache.delete(entry.id);
    return isExpired ? null : entry.response;
  }

  /** Call it after a change of what the answer told. */
  clear(id: string): boolean {
    const entry = this.cache.get(id);
    if (entry) log(`Cached response for "${entry.url}" was cleared.`);
    return this.cache.delete(id);
  }

  /** The id of the first answer from that path whose query holds all the given parameters. */
  matchId(path: string, params: Record<string, unknown> = {}): string | null {
    for (const { id, url } of this.cache.values()) {
      const [urlPath, query] = url.split('?');
      const search = new URLSearchParams(query);
      if (urlPath === path && Object.entries(params).every(([key, value]) => search.getAll(key).includes(String(value)))) return id;
    }
    return null;
  }

  getId(request: HttpRequest<unknown>): string {
    const setting = request.context.get(CACHE_REQUEST);
    return (typeof setting === 'object' && setting.id) || request.urlWithParams;
  }

  getMaxAge(request: HttpRequest<unknown>): number {
    const setting = request.context.get(CACHE_REQUEST);
    return (typeof setting === 'object' && setting.maxAge) || environment.cache.maxAge;
  }

  private isExpired({ lastRead }: CacheEntry, request: HttpRequest<unknown>): boolean {
    return lastRead < Date.now() - this.getMaxAge(request);
  }
}

function log(text: string): void {
  // eslint-disable-next-line no-console -- for developers, who else can't tell a cached answer from a fresh one
  if (!environment.production) console.debug(text);
}
