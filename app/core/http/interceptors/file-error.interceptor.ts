import { HttpErrorResponse, type HttpInterceptorFn } from '@angular/common/http';
import { catchError, from, switchMap, throwError } from 'rxjs';

/** Whoever asks for a file gets complaints as a file too: the rest of the chain finds them readable. */
export const fileErrorInterceptor: HttpInterceptorFn = (request, next) =>
  next(request).pipe(
    catchError((failure: HttpErrorResponse) => {
      if (!(failure.error instanceof Blob)) return throwError(() => failure);
      return from(failure.error.text()).pipe(switchMap((text) => throwError(() => withBody(failure, parse(text)))));
    }),
  );

function withBody({ headers, status, statusText, url }: HttpErrorResponse, error: unknown): HttpErrorResponse {
  return new HttpErrorResponse({ headers, status, statusText, url: url ?? undefined, error });
}

function parse(text: string): unknown {
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
