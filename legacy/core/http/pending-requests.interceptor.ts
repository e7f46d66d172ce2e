/*
 * Keeps one count for all hooks of the interceptor, and mirrors it as a flag on the root scope. A
 * request adds one, its answer or failure takes one away: with two under way, the flag stays true
 * until the second has ended.
 */
import type { IHttpInterceptor, IQService, IRootScopeService } from 'angular';
import type { LegacyFailure } from './legacy-failure';

/** Lets legacy templates see whether requests are under way, and the phone shell how they end. */
export function pendingRequestsInterceptor($rootScope: IRootScopeService & { waitingForHttp?: boolean }, $q: IQService): IHttpInterceptor {
  let pending = 0;
  const count = (change: number) => {
    pending += change;
    $rootScope.waitingForHttp = pending > 0;
  };
  return {
    request(config) {
      count(1);
      return config;
    },
    response(response) {
      count(-1);
      window.mobile?.nativeCall.interceptResponseStatus(response.status);
      return response;
    },
    responseError(failure: LegacyFailure) {
      count(-1);
      window.mobile?.nativeCall.sendErrorMessage();
      // Returning the failure instead would make it a success for the caller.
      return $q.reject(failure);
    },
  };
}
pendingRequestsInterceptor.$inject = ['$rootScope', '$q'];
