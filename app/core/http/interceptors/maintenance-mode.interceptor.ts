import { type HttpErrorResponse, type HttpInterceptorFn, HttpStatusCode } from '@angular/common/http';
import { inject } from '@angular/core';
import { tap } from 'rxjs';
import { StaticUrlConfig } from '../../links/static-url-config';
import { PageLocationService } from '../page-location.service';

export const maintenanceModeInterceptor: HttpInterceptorFn = (request, next) => {
  const pageLocationService = inject(PageLocationService);
  return next(request).pipe(
    tap({
      error: ({ status }: HttpErrorResponse) => {
        if (status === HttpStatusCode.ServiceUnavailable) pageLocationService.assign(StaticUrlConfig.MAINTENANCE_MODE);
      },
    }),
  );
};
