import type { HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { tap } from 'rxjs';
import { errorBody } from '../error-body';
import { ValidationStore } from '../validation-store';

/** Hands the host's complaints to the form fields that they name. The next write starts without them. */
export const validationInterceptor: HttpInterceptorFn = (request, next) => {
  const validationStore = inject(ValidationStore);
  if (request.method !== 'GET') validationStore.clearAll();
  return next(request).pipe(tap({ error: (error) => validationStore.set(errorBody(error).errors ?? {}, request.method) }));
};
