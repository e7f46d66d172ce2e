import { type EnvironmentProviders, type Provider, inject, provideAppInitializer } from '@angular/core';
import { COMPANY_FILTER } from '@app/core/http/company-filter';
import { CompanyFilterService } from './company-filter.service';

/** Requests of staff are about the organization that they have chosen, from the first one on. */
export function provideCompanyFilter(): (EnvironmentProviders | Provider)[] {
  return [
    provideAppInitializer(() => inject(CompanyFilterService).initCompany()),
    {
      provide: COMPANY_FILTER,
      useFactory: () => {
        const filter = inject(CompanyFilterService);
        return () => filter.companyFilter.id;
      },
    },
  ];
}
