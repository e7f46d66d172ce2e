import { HttpErrorResponse, type HttpInterceptorFn } from '@angular/common/http';
import { DestroyRef, inject } from '@angular/core';
import { NEVER, throwError, timeout } from 'rxjs';

const LONGEST_WAIT = 30_000;
/** Imports, exports and prints are work for the host. */
const LONGEST_WAIT_FOR_FILES = 300_000;

/** A host may take a request and never answer: it fails then as it does offline. An upload may last for as long as it moves. */
export const timeLimitInterceptor: HttpInterceptorFn = (request, next) => {
  const application = inject(DestroyRef);
  const { body, responseType, url } = request;
  const isFile = body instanceof FormData || responseType === 'blob';
  return next(request).pipe(
    timeout({
      each: isFile ? LONGEST_WAIT_FOR_FILES : LONGEST_WAIT,
      // A test may end without an answer, and the limit would disturb a later one.
      with: () => (application.destroyed ? NEVER : throwError(() => new HttpErrorResponse({ status: 0, statusText: 'No answer', url }))),
    }),
  );
};
