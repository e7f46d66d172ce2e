/*
 * Adds the chosen organization to what administrators request from staff addresses, and puts a
 * translated text into refusals that carry the code of that restriction. The id goes to one of
 * three places: the filter of a request marked isJsonApi, the body of a writing request, or the
 * plain query parameters.
 */
import { isPlainObject } from '@app/core/model/object.helper';
import type { CompanyFilterService } from '@app/back-office/shell/api/company-filter.service';
import type { IHttpInterceptor } from 'angular';
import type { TranslationService } from '../translations/translation.service';
import type { LegacyRootScope } from '../user/legacy-root-scope';
import type { LegacyFailure, LegacyRequest } from './legacy-failure';

/** Staff see the records of the organization that they have chosen. */
export function organizationFilterInterceptor(
  $rootScope: LegacyRootScope,
  companyFilterService: CompanyFilterService,
  translationService: TranslationService,
): IHttpInterceptor {
  return {
    request(config: LegacyRequest) {
      const isStaffAddress = config.url.includes('/admin/') || config.url.includes('/counters');
      if (!$rootScope.auth?._isAdministration() || !isStaffAddress || config.ignoreCompanyFilter) return config;

      const organization = companyFilterService.companyFilter.id;
      // Stands before the comparison with window.company.id, so such requests carry the filter
      // even when that company is the chosen one. Other entries of the filter are kept.
      if (config.isJsonApi) return { ...config, params: { ...config.params, filter: { ...config.params?.filter, organization } } };
      if (organization === window.company.id) return config;
      if (['POST', 'PUT', 'PATCH'].includes(config.method)) {
        if (config.data instanceof FormData) {
          // The form is changed in place, and set replaces an earlier value where append would add
          // a second.
          config.data.set('organization', organization);
          return config;
        }
        // A body of another kind, such as an array, falls through to the query parameters.
        if (!config.data || isPlainObject(config.data)) return { ...config, data: { ...config.data, organization } };
      }
      return { ...config, params: { ...config.params, organization } };
    },

    async responseError(failure: LegacyFailure) {
      if (failure.status === 403 && failure.data?.code === 'organization.permissions.organization_restriction') {
        failure.data = { ...failure.data, message: await translationService.getText('admin-users.permission.organization') };
      }
      throw failure;
    },
  };
}
organizationFilterInterceptor.$inject = ['$rootScope', 'CompanyFilterService', 'TranslationService'];
