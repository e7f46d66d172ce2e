import { Injectable, inject } from '@angular/core';
import { CompanyFilterService } from '@app/back-office/shell/api/company-filter.service';
import { AccessGuard } from '@app/core/guards/access.guard';

/** For back-office pages that exist only while staff work on the product's own organization. */
@Injectable({ providedIn: 'root' })
export class MainCompanyFilterGuard extends AccessGuard {
  private readonly companyFilterService = inject(CompanyFilterService);

  protected isAllowed(): boolean {
    return this.companyFilterService.companyFilter.isKS;
  }
}
