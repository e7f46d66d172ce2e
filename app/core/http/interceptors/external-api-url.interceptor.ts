import type { HttpInterceptorFn } from '@angular/common/http';
import { inject } from '@angular/core';
import { AppConfigService } from '../../config/app-config.service';
import { EXTERNAL_API_URL } from '../request-context';

/** Puts the API host in front of the path. All that follow see the whole address. */
export const externalApiUrlInterceptor: HttpInterceptorFn = (request, next) => {
  if (!request.context.get(EXTERNAL_API_URL)) return next(request);
  return next(request.clone({ url: inject(AppConfigService).externalApiUrl + request.url }));
};
