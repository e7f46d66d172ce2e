import { HttpErrorResponse } from '@angular/common/http';

/** For what a click has started, when nothing else follows: the interceptors have told the user. */
export function ignoreFailedRequest(error: unknown): undefined {
  if (!(error instanceof HttpErrorResponse)) throw error;
  return undefined;
}
