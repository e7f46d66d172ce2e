import { HttpErrorResponse, type HttpInterceptorFn, HttpResponse } from '@angular/common/http';
import { catchError, from, throwError } from 'rxjs';

/** The page has asked who is signed in before any of this was there. Its answer counts once, and for the same token. */
export const earlyUserInterceptor: HttpInterceptorFn = (request, next) => {
  const { user } = window.early ?? {};
  if (!user || request.urlWithParams !== user.url) return next(request);
  delete window.early!.user;
  if (request.headers.get('Authorization') !== `Bearer ${user.token}`) return next(request);
  return from(user.answer.then((answer) => read(answer, user.url))).pipe(
    // A refusal is an answer too. Without any, the host is asked again.
    catchError((error) => (error instanceof HttpErrorResponse ? throwError(() => error) : next(request))),
  );
};

async function read(answer: Response, url: string): Promise<HttpResponse<unknown>> {
  const { ok, status, statusText } = answer;
  if (ok) return new HttpResponse({ body: await answer.json(), status, statusText, url });
  throw new HttpErrorResponse({ error: await answer.json().catch(() => null), status, statusText, url });
}
