/*
 * Counts a request as running from just before it is passed on until it completes, fails or is
 * cancelled, unless its context opts out of the bar.
 */
import type { HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { finalize } from 'rxjs';
import { ProgressBarService } from '../progress-bar.service';
import { IGNORE_LOADING_BAR } from '../request-context';

export const progressBarInterceptor: HttpInterceptorFn = (request, next) => {
  if (request.context.get(IGNORE_LOADING_BAR)) return next(request);
  const progressBarService = inject(ProgressBarService);
  progressBarService.increase();
  return next(request).pipe(finalize(() => progressBarService.decrease()));
};
