import { type HttpErrorResponse, type HttpInterceptorFn, type HttpRequest, HttpResponse, HttpStatusCode } from '@angular/common/http';
import { Injector, inject } from '@angular/core';
import { tap } from 'rxjs';
import { FailureNotice } from '../../failure-notice';
import { closeNotice, errorBody, isRefused, toldFailures } from '../error-body';
import { IGNORE_ERROR_NOTIFY } from '../request-context';

/** Shown elsewhere, or not meant for the user. */
const ownStatuses = [
  HttpStatusCode.MethodNotAllowed,
  HttpStatusCode.TooManyRequests,
  HttpStatusCode.Unauthorized,
  HttpStatusCode.MisdirectedRequest,
];

/** The failures that a notice has told last, by what was asked. */
const lastFailures = new Map<string, HttpErrorResponse>();

export const errorNotifyInterceptor: HttpInterceptorFn = (request, next) => {
  const injector = inject(Injector);
  const key = `${request.method} ${request.url}`;
  // Its notice makes way for the outcome of the next try.
  const former = lastFailures.get(key);
  return next(request).pipe(
    tap({
      next: (event) => event instanceof HttpResponse && closeNotice(former),
      error: (error: HttpErrorResponse) => {
        closeNotice(former);
        const message = errorBody(error).message || (!isRefused(error) && isAwaited(request) && describe(error));
        const isShown = message && !ownStatuses.includes(error.status) && !request.context.get(IGNORE_ERROR_NOTIFY);
        if (!isShown) return;
        toldFailures.set(error, injector.get(FailureNotice).error(message));
        lastFailures.set(key, error);
      },
    }),
  );
};

function describe({ status }: HttpErrorResponse): string {
  return status ? $localize`Ooops! Something went wrong.` : $localize`Our servers don't answer. Check your connection, and try again.`;
}

/** Somebody has pressed a button, and would see nothing happen. Whatever reads for the page says it in its own place. */
function isAwaited({ method, responseType }: HttpRequest<unknown>): boolean {
  return method !== 'GET' || responseType === 'blob';
}
