import { HttpErrorResponse, type HttpInterceptorFn } from '@angular/common/http';
import { DestroyRef, inject } from '@angular/core';
import { NEVER, throwError, timeout } from 'rxjs';
import { PATIENCE } from '../patience';

/** A host may take a request and never answer: it fails then as it does offline. */
export const timeLimitInterceptor: HttpInterceptorFn = (request, next) => {
  const application = inject(DestroyRef);
  const { body, responseType, url } = request;
  const isFile = body instanceof FormData || responseType === 'blob';
  return next(request).pipe(
    timeout({
      each: isFile ? PATIENCE.file : PATIENCE.request,
      // A test may end without an answer, and the limit would disturb a later one.
      with: () => (application.destroyed ? NEVER : throwError(() => new HttpErrorResponse({ status: 0, statusText: 'No answer', url }))),
    }),
  );
};
