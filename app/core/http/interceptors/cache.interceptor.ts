import { type HttpEvent, type HttpInterceptorFn, HttpResponse } from '@angular/common/http';
import { inject } from '@angular/core';
import { finalize, map, of, shareReplay, tap } from 'rxjs';
import { CacheService } from '../cache.service';
import { CACHE_REQUEST } from '../request-context';

/** Answers from the cache, and lets equal requests share one answer, where the request allows it. */
export const cacheInterceptor: HttpInterceptorFn = (request, next) => {
  if (!request.context.get(CACHE_REQUEST)) return next(request);
  if (request.method !== 'GET') {
    console.warn(`[CacheInterceptor]: only GET method could be cached, but received "${request.method}".`);
    return next(request);
  }

  const cacheService = inject(CacheService);
  const id = cacheService.getId(request);
  const running = cacheService.queue.get(id);
  if (running) return running.pipe(map(copy));

  const stored = cacheService.get(request);
  if (stored) return of(copy(stored));

  const shared = next(request).pipe(
    tap((event) => event instanceof HttpResponse && cacheService.store(request, event)),
    finalize(() => cacheService.queue.delete(id)),
    shareReplay({ bufferSize: 1, refCount: true }),
  );
  cacheService.queue.set(id, shared);
  return shared.pipe(map(copy));
};

/** A caller may change what it gets without changing what the next one gets. */
function copy(event: HttpEvent<unknown>): HttpEvent<unknown> {
  return event instanceof HttpResponse ? event.clone({ body: structuredClone(event.body) }) : event;
}
