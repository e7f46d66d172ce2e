import { HttpErrorResponse } from '@angular/common/http';
import { type ErrorHandler, Injectable } from '@angular/core';
import { environment } from '@app/core/environment';
import { reportError } from './error-reporting';

/** What wraps a cause, outermost habit first: the router, promises, the zone, events and answers. */
const WRAPPINGS = ['originalError', 'rejection', 'originalStack', 'error'];

/** Logs and reports what nobody caught. Failed requests are left out: the interceptors have told the user. */
@Injectable()
export class GlobalErrorHandler implements ErrorHandler {
  handleError(thrown: unknown): void {
    const error = this.unwrapError(thrown);
    if (this.isFailedRequest(error) && !environment.log.networkErrors) return;
    console.error('ERROR', error);
    reportError(error);
  }

  /** The innermost error, or the failed request on the way to it. */
  unwrapError(error: unknown): unknown {
    if (!isObject(error) || this.isFailedRequest(error)) return error;
    const wrapping = WRAPPINGS.find((name) => error[name] && error[name] !== error);
    return wrapping ? this.unwrapError(error[wrapping]) : error;
  }

  /** A failed answer of the legacy request layer. */
  isOldHttpErrorResponse(error: unknown): boolean {
    const data = isObject(error) && error['data'];
    return isObject(data) && (isObject(data['errors']) || typeof data['message'] === 'string');
  }

  private isFailedRequest(error: unknown): boolean {
    return error instanceof HttpErrorResponse || this.isOldHttpErrorResponse(error);
  }
}

function isObject(value: unknown): value is Record<string, unknown> {
  return typeof value === 'object' && value !== null;
}
