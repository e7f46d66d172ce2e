import type { HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { HttpOptionsService } from '@app/core/auth/http-options.service';
import { finalize } from 'rxjs';
import { Sending } from '../sending';

/** Lets the API host know what forms and actions send once more. */
export const markInterceptor: HttpInterceptorFn = (request, next) => {
  const mark = inject(HttpOptionsService).isApiAddress(request.url) && Sending.markOf(request);
  if (!mark) return next(request);
  return next(request.clone({ setHeaders: { 'Idempotency-Key': mark } })).pipe(finalize(() => Sending.answered(mark)));
};
