/*
 * Runs the creation of a tenant and, if something comes of it, has the store read the checklist
 * again.
 */
import { Injectable, inject } from '@angular/core';
import { TenantActionService } from '@app/features/contacts/tenant/shared/tenant-action.service';
import { OnBoardingStatisticStoreService } from './on-boarding-statistic-store.service';

@Injectable({ providedIn: 'root' })
export class FirstTenantService {
  private readonly store = inject(OnBoardingStatisticStoreService);
  private readonly tenantActionService = inject(TenantActionService);

  /** Without leaving the page: the step is passed there. */
  async add(): Promise<void> {
    // A falsy result asks for no reload.
    if (await this.tenantActionService.create()) this.store.refresh();
  }
}
