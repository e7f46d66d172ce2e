import { HttpErrorResponse } from '@angular/common/http';
import type { ServerErrors } from './validation-store';

/** What the API host says about a refused request. */
export interface ErrorBody {
  message?: string;
  code?: string;
  errors?: ServerErrors;
  redirect_url?: string;
  support_interceptor?: unknown;
}

/** Somebody other than the API host has refused: its message is for the user. */
export class OutsideRefusal extends Error {}

/** Empty when no host answered. */
export function errorBody(error: unknown): ErrorBody {
  if (error instanceof OutsideRefusal) return { message: error.message };
  return (error instanceof HttpErrorResponse && error.error) || {};
}

/** The host has answered, and said no. Else it has failed, or nobody knows what has become of the request. */
export function isRefused(error: unknown): boolean {
  return error instanceof HttpErrorResponse && error.status >= 400 && error.status < 500;
}

/** Failures of which a notice tells the user. Whoever has sent the request says the others where it was sent from. */
export const toldFailures = new WeakMap<object, { close(): void } | undefined>();

/** For whoever says it in the page. Closed at once, nobody sees the notice. */
export function closeNotice(error: unknown): void {
  toldFailures.get(error as object)?.close();
}
