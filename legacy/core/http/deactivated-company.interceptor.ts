import { CompanyDeactivatedError } from '@app/core/http/company-deactivated-error';
import type { StateService } from '@uirouter/core';
import type { IHttpInterceptor, IQService, auto } from 'angular';

/** The host tells with a success that the page's organization is closed: no caller should take it for one. */
export function deactivatedCompanyInterceptor($injector: auto.IInjectorService, $q: IQService): IHttpInterceptor {
  return {
    response(response) {
      const { data, status } = response;
      if (status !== 226 || !Array.isArray(data) || !data.includes('organization_deactivated')) return response;
      $injector.get<StateService>('$state').go('deactivated.view', { force: true });
      const error = new CompanyDeactivatedError();
      return $q.reject({ ...response, data: error, error });
    },
  };
}
deactivatedCompanyInterceptor.$inject = ['$injector', '$q'];
