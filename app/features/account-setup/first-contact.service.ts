import { Injectable, inject } from '@angular/core';
import { OwnerActionService } from '@app/features/contacts/owner/shared/owner-action.service';
import { TenantActionService } from '@app/features/contacts/tenant/shared/tenant-action.service';
import { OnBoardingStatisticEntryName } from './api/on-boarding-statistic';
import { OnBoardingStatisticStoreService } from './on-boarding-statistic-store.service';

const { OwnerContacts, TenantContacts } = OnBoardingStatisticEntryName;

@Injectable({ providedIn: 'root' })
export class FirstContactService {
  private readonly ownerActionService = inject(OwnerActionService);
  private readonly store = inject(OnBoardingStatisticStoreService);
  private readonly tenantActionService = inject(TenantActionService);

  isFor(step: OnBoardingStatisticEntryName): boolean {
    return step === OwnerContacts || step === TenantContacts;
  }

  /** Without leaving the page: the step is passed there. */
  async add(step: OnBoardingStatisticEntryName): Promise<void> {
    const contact = await (step === OwnerContacts ? this.ownerActionService.createOwner() : this.tenantActionService.create());
    if (contact) this.store.refresh();
  }
}
