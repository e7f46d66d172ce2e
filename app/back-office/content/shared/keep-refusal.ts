import { HttpErrorResponse, HttpStatusCode } from '@angular/common/http';
import { OutsideRefusal, closeNotice, errorBody } from '@app/core/http/error-body';

/** Somebody else has changed the text meanwhile. That stays in sight, at the form: whoever reads it has a text to rescue. */
export function keepRefusal(error: unknown): never {
  if (!(error instanceof HttpErrorResponse) || error.status !== HttpStatusCode.Conflict) throw error;
  closeNotice(error);
  throw new OutsideRefusal(errorBody(error).message);
}
