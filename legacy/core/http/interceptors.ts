import type { IHttpProvider } from 'angular';
import { deactivatedCompanyInterceptor } from './deactivated-company.interceptor';
import { globalErrorInterceptor } from './global-error.interceptor';
import { organizationFilterInterceptor } from './organization-filter.interceptor';
import { pendingRequestsInterceptor } from './pending-requests.interceptor';
import { sectionPermissionInterceptor } from './section-permission.interceptor';
import { tokenRefreshInterceptor } from './token-refresh.interceptor';

/** Requests pass them from top to bottom, answers from bottom to top: the default notice comes after all that change its text. */
export function configureHttp($httpProvider: IHttpProvider): void {
  $httpProvider.interceptors.push(
    pendingRequestsInterceptor,
    globalErrorInterceptor,
    sectionPermissionInterceptor,
    organizationFilterInterceptor,
    deactivatedCompanyInterceptor,
    tokenRefreshInterceptor,
  );
}
configureHttp.$inject = ['$httpProvider'];
