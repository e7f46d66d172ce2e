import { HttpErrorResponse, type HttpInterceptorFn, HttpResponse, HttpStatusCode } from '@angular/common/http';
import { catchError, concatMap, from, map, of, switchMap, throwError } from 'rxjs';

/** Whoever asks for a file gets complaints as a file too: the rest of the chain finds them readable. */
export const fileErrorInterceptor: HttpInterceptorFn = (request, next) =>
  next(request).pipe(
    concatMap((event) => {
      const isRefusal = event instanceof HttpResponse && event.status === HttpStatusCode.ImUsed && event.body instanceof Blob;
      return isRefusal ? from(event.body.text()).pipe(map((text) => event.clone({ body: parse(text) }))) : of(event);
    }),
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
