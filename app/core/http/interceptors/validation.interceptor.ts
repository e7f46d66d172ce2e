import type { HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { tap } from 'rxjs';
import { errorBody } from '../error-body';
import { ValidationStore } from '../validation-store';

/** Keeps what the host has last complained about. Forms take what concerns them out of the answer to their own request. */
export const validationInterceptor: HttpInterceptorFn = (request, next) => {
  const validationStore = inject(ValidationStore);
  return next(request).pipe(tap({ error: (error) => validationStore.set(errorBody(error).errors ?? {}) }));
};
