import { type Provider, inject } from '@angular/core';
import { COMPANY_FILTER } from '@app/core/http/company-filter';
import { CompanyFilterService } from './company-filter.service';

/** Requests of staff are about the organization that they have chosen. */
export function provideCompanyFilter(): Provider {
  return {
    provide: COMPANY_FILTER,
    useFactory: () => {
      const filter = inject(CompanyFilterService);
      return () => filter.companyFilter.id;
    },
  };
}
