import { HttpErrorResponse, type HttpInterceptorFn, HttpResponse, HttpStatusCode } from '@angular/common/http';
import { Injector, inject } from '@angular/core';
import { UIRouter } from '@uirouter/core';
import { tap } from 'rxjs';
import { CompanyDeactivatedError } from '../company-deactivated-error';

/** The host tells with a success that the page's organization is closed: no caller should take it for one. */
export const companyDeactivatedInterceptor: HttpInterceptorFn = (request, next) => {
  const injector = inject(Injector);
  return next(request).pipe(
    tap((event) => {
      if (!(event instanceof HttpResponse) || event.status !== HttpStatusCode.ImUsed) return;
      if (!Array.isArray(event.body) || !event.body.includes('organization_deactivated')) return;
      injector.get(UIRouter).stateService.go('deactivated.view', { force: true });
      throw new HttpErrorResponse({ ...event, url: event.url ?? undefined, error: new CompanyDeactivatedError() });
    }),
  );
};
