import { type HttpErrorResponse, type HttpInterceptorFn, type HttpRequest, HttpStatusCode } from '@angular/common/http';
import { Injector, inject } from '@angular/core';
import { tap } from 'rxjs';
import { FailureNotice } from '../../failure-notice';
import { errorBody, toldFailures } from '../error-body';
import { IGNORE_ERROR_NOTIFY } from '../request-context';

/** Shown elsewhere, or not meant for the user. */
const ownStatuses = [
  HttpStatusCode.MethodNotAllowed,
  HttpStatusCode.TooManyRequests,
  HttpStatusCode.Unauthorized,
  HttpStatusCode.MisdirectedRequest,
];

export const errorNotifyInterceptor: HttpInterceptorFn = (request, next) => {
  const injector = inject(Injector);
  return next(request).pipe(
    tap({
      error: (error: HttpErrorResponse) => {
        const message = errorBody(error).message || (isLostWrite(request, error) && $localize`Ooops! Something went wrong.`);
        const isShown = message && !ownStatuses.includes(error.status) && !request.context.get(IGNORE_ERROR_NOTIFY);
        if (isShown) toldFailures.set(error, injector.get(FailureNotice).error(message));
      },
    }),
  );
};

/** Somebody has pressed a button, and neither the host nor the line to it says why nothing happens. Below 400, nobody can read the answer. */
function isLostWrite({ method }: HttpRequest<unknown>, { status }: HttpErrorResponse): boolean {
  return method !== 'GET' && (status < 400 || status >= 500);
}
