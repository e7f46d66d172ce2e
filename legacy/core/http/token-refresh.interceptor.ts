import type { HttpErrorResponse } from '@angular/common/http';
import type { HttpOptionsService } from '@app/core/auth/http-options.service';
import type { RefreshAccessService } from '@app/core/auth/refresh-access.service';
import type { IHttpInterceptor, IHttpService, IQService, auto } from 'angular';
import { firstValueFrom } from 'rxjs';
import type { LegacyFailure, LegacyRequest } from './legacy-failure';

/** Signs requests to the API host, and repeats them once the access token has been renewed: for both generations at once. */
export function tokenRefreshInterceptor(
  $injector: auto.IInjectorService,
  $q: IQService,
  httpOptionsService: HttpOptionsService,
  refreshAccessService: RefreshAccessService,
): IHttpInterceptor {
  return {
    request(config) {
      if (!httpOptionsService.isApiAddress(config.url)) return config;
      return { ...config, headers: { ...config.headers, ...httpOptionsService.getBasicHeaders() }, withCredentials: true };
    },

    responseError(failure: LegacyFailure) {
      const { config, status } = failure;
      const isRenewable = status === 401 && !config.isReplayed && httpOptionsService.isApiAddress(config.url);
      if (!isRenewable || config.url.endsWith('/auth/token')) return $q.reject(failure);

      const { Authorization } = httpOptionsService.getBasicHeaders();
      // Somebody else, in this tab or another, has renewed the token while the request was under way.
      const isRenewed = Authorization && Authorization !== config.headers?.['Authorization'];
      const renewal = isRenewed ? Promise.resolve() : firstValueFrom(refreshAccessService.token());

      return $q((resolve, reject) => {
        renewal.then(
          () => {
            const repeated: LegacyRequest = { ...config, isReplayed: true };
            $injector.get<IHttpService>('$http')(repeated).then(resolve, reject);
          },
          (refusal: HttpErrorResponse) => {
            config.ignoreDefaultNotify = true;
            // A moment offline ends no session.
            if (refusal.status === 401) refreshAccessService.catchErrorToken(config.url);
            reject(failure);
          },
        );
      });
    },
  };
}
tokenRefreshInterceptor.$inject = ['$injector', '$q', 'GEN2HttpOptionsService', 'GEN2RefreshAccessService'];
