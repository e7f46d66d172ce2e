/*
 * Sends the user on to another route when a request that carries a redirect in its context fails
 * with 404; the error still reaches the caller.
 */
import { type HttpErrorResponse, type HttpInterceptorFn, HttpStatusCode } from '@angular/common/http';
import { Injector, inject } from '@angular/core';
import { tap } from 'rxjs';
import { HybridRouter } from '../../router/hybrid-router';
import { NOT_FOUND_REDIRECT } from '../request-context';

export const notFoundRedirectInterceptor: HttpInterceptorFn = (request, next) => {
  const redirect = request.context.get(NOT_FOUND_REDIRECT);
  if (!redirect) return next(request);
  // Taken now, since `inject` works while the interceptor itself runs, but not later in the error
  // callback.
  const injector = inject(Injector);
  return next(request).pipe(
    tap({
      error: (error: HttpErrorResponse) => {
        if (error.status !== HttpStatusCode.NotFound) return;
        injector.get(HybridRouter).navigate([redirect.routerLink], { queryParams: redirect.queryParams });
      },
    }),
  );
};
