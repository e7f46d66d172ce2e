import { Injectable } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { CompanyId } from '@frontend/global/company/company';

export class DormlySearchConfig {
  static readonly URL = 'https://dormly.example/rentals';
}

/** Students have a search of their own. */
@Injectable({ providedIn: 'root' })
export class DormlySearchRedirectGuard extends BaseGuard {
  canActivate(): boolean {
    if (window.company.id !== CompanyId.Dormly) return true;
    if (window.isApp) window.open(DormlySearchConfig.URL, '_blank', 'noopener');
    else location.replace(DormlySearchConfig.URL);
    return false;
  }
}
