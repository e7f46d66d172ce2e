import { Injectable } from '@angular/core';
import { AccessGuard } from '@app/core/guards/access.guard';

/** For what exists on the page of the product's own organization alone. */
@Injectable({ providedIn: 'root' })
export class MainCompanyGuard extends AccessGuard {
  protected isAllowed(): boolean {
    return window.company.isKS;
  }
}
