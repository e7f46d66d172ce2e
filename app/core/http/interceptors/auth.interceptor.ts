import { HttpErrorResponse, type HttpInterceptorFn, HttpStatusCode } from '@angular/common/http';
import { inject } from '@angular/core';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { HttpOptionsService } from '@app/core/auth/http-options.service';
import { RefreshAccessService } from '@app/core/auth/refresh-access.service';
import { catchError, switchMap, throwError } from 'rxjs';
import { REQUEST_ACCESS_TOKEN, SKIP_TOKEN_REFRESH } from '../request-context';

/** Signs requests to the API host, and repeats them when the access token had to be renewed. */
export const authInterceptor: HttpInterceptorFn = (request, next) => {
  const httpOptionsService = inject(HttpOptionsService);
  if (!httpOptionsService.isApiAddress(request.url)) return next(request);

  const authenticationTokenService = inject(AuthenticationTokenService);
  const refreshAccessService = inject(RefreshAccessService);
  const ownToken = request.context.get(REQUEST_ACCESS_TOKEN);
  const sentToken = authenticationTokenService.accessToken;

  const send = (token?: string | null) =>
    next(
      request.clone({
        setHeaders: { ...httpOptionsService.getBasicHeaders(), ...(token && { Authorization: `Bearer ${token}` }) },
        withCredentials: true,
      }),
    );

  // A renewal gives another token than the request's own.
  if (ownToken || request.context.get(SKIP_TOKEN_REFRESH)) return send(ownToken);
  if (refreshAccessService.refreshToken$) return refreshAccessService.refreshToken$.pipe(switchMap(send));

  return send().pipe(
    catchError((refusal) => {
      if (!isUnauthorized(refusal)) return throwError(() => refusal);
      const { accessToken } = authenticationTokenService;
      // Somebody else, in this tab or another, has renewed it while the request was under way.
      const isRenewed = accessToken && accessToken !== sentToken;
      return (isRenewed ? refreshAccessService.use(sentToken, { access_token: accessToken }) : refreshAccessService.token()).pipe(
        switchMap(send),
        catchError((error) => {
          if (!isUnauthorized(error)) return throwError(() => error);
          refreshAccessService.catchErrorToken(request.url);
          // The sign-in page tells whose session is over. Whoever had none reads why the request was refused.
          return throwError(() => (sentToken ? new HttpErrorResponse({ status: error.status, url: request.url }) : refusal));
        }),
      );
    }),
  );
};

function isUnauthorized(error: unknown): boolean {
  return error instanceof HttpErrorResponse && error.status === HttpStatusCode.Unauthorized;
}
