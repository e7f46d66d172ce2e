import { type HttpErrorResponse, type HttpInterceptorFn, HttpResponse, HttpStatusCode } from '@angular/common/http';
import { Injector, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { UIRouter } from '@uirouter/core';
import { tap } from 'rxjs';
import { SuspendedAccountRoute } from '../../links/suspended-account-route';
import { HybridRouter } from '../../router/hybrid-router';
import { FailureNotice } from '../../failure-notice';
import { errorBody, toldFailures } from '../error-body';
import { IGNORE_ERROR_NOTIFY } from '../request-context';

/** Answers that mean the same whatever was asked. */
export const errorResponseInterceptor: HttpInterceptorFn = (request, next) => {
  // The router is there later than the first request.
  const injector = inject(Injector);
  const notifyError = (error: HttpErrorResponse, message = errorBody(error).message) => {
    if (!message) return;
    injector.get(FailureNotice).error(message);
    // It stays, whatever the page says by itself.
    toldFailures.set(error, undefined);
  };

  return next(request).pipe(
    tap({
      next: (event) => {
        const isSuspended = event instanceof HttpResponse && (event.body as { suspended_account?: boolean } | null)?.suspended_account;
        const router = isSuspended && injector.get(HybridRouter);
        // Who may open nothing else may still leave.
        if (router && router.path !== '/logout') router.navigateByUrl(SuspendedAccountRoute.View);
      },
      error: (error: HttpErrorResponse) => {
        const { code, support_interceptor } = errorBody(error);
        if (error.status === HttpStatusCode.MethodNotAllowed && support_interceptor !== undefined) notifyError(error);
        if (error.status === HttpStatusCode.TooManyRequests)
          notifyError(error, $localize`Too many requests. Please try again in a minute!`);
        if (error.status === HttpStatusCode.Unauthorized && !request.context.get(IGNORE_ERROR_NOTIFY)) notifyError(error);

        const isTwoFactorDemanded = error.status === HttpStatusCode.UnprocessableEntity && code === 'two_factor_setup_required';
        if (isTwoFactorDemanded && injector.get(UserService).isAdmin()) {
          notifyError(error);
          injector.get(UIRouter).stateService.go('staff_security');
        }
      },
    }),
  );
};
