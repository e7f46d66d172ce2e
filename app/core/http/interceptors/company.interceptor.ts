import { HttpErrorResponse, type HttpInterceptorFn, type HttpRequest, HttpStatusCode } from '@angular/common/http';
import { inject } from '@angular/core';
import { HttpOptionsService } from '@app/core/auth/http-options.service';
import { environment } from '@app/core/environment';
import { isPlainObject } from '@app/core/model/object.helper';
import { UserService } from '@app/core/user/user.service';
import { catchError, throwError } from 'rxjs';
import { COMPANY_FILTER } from '../company-filter';
import { errorBody } from '../error-body';
import { IGNORE_COMPANY_FILTER, JSON_API_REQUEST, WITH_COMPANY_FILTER } from '../request-context';

/** Staff see the records of the organization that they have chosen. */
export const companyInterceptor: HttpInterceptorFn = (request, next) => {
  const isAsked = request.context.get(WITH_COMPANY_FILTER);
  const isIgnored = request.context.get(IGNORE_COMPANY_FILTER);
  if (isAsked && isIgnored && !environment.production) {
    console.warn(
      '[CompanyInterceptor]: You had used both WITH_COMPANY_FILTER and IGNORE_COMPANY_FILTER. IGNORE_COMPANY_FILTER has priority so WITH_COMPANY_FILTER will be ignored.',
    );
  }
  const organization = inject(COMPANY_FILTER)();
  const isFiltered =
    !isIgnored &&
    (isAsked || inject(UserService).isAdmin()) &&
    organization !== window.company.id &&
    inject(HttpOptionsService).isApiAddress(request.url);

  return next(isFiltered ? withOrganization(request, organization) : request).pipe(catchError((error) => throwError(() => explain(error))));
};

function withOrganization(request: HttpRequest<unknown>, organization: string): HttpRequest<unknown> {
  const { body, method, params } = request;
  if (request.context.get(JSON_API_REQUEST)) return request.clone({ params: params.append('filter[organization]', organization) });
  if (['POST', 'PUT', 'PATCH'].includes(method)) {
    if (body instanceof FormData) {
      body.set('organization', organization);
      return request;
    }
    if (!body || isPlainObject(body)) return request.clone({ body: { ...(body as object | null), organization } });
  }
  return request.clone({ params: params.set('organization', organization) });
}

function explain(error: unknown): unknown {
  const isRestriction =
    error instanceof HttpErrorResponse &&
    error.status === HttpStatusCode.Forbidden &&
    errorBody(error).code === 'organization.permissions.organization_restriction';
  if (!isRestriction) return error;
  const message = $localize`Access restricted. This user is registered with other organization`;
  return new HttpErrorResponse({ ...error, url: error.url ?? undefined, error: { ...error.error, message } });
}
