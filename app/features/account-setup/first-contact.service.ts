/*
 * Lets the user add an owner or a tenant contact straight from the checklist. The code of the
 * matching contact action is loaded on first use, and a truthy result has the store read the steps
 * again.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { OnBoardingStatisticEntryName } from './api/on-boarding-statistic';
import { OnBoardingStatisticStoreService } from './on-boarding-statistic-store.service';

const { OwnerContacts, TenantContacts } = OnBoardingStatisticEntryName;

@Injectable({ providedIn: 'root' })
export class FirstContactService {
  private readonly injector = inject(Injector);
  private readonly store = inject(OnBoardingStatisticStoreService);

  isFor(step: OnBoardingStatisticEntryName): boolean {
    return step === OwnerContacts || step === TenantContacts;
  }

  /** Without leaving the page: the step is passed there. */
  async add(step: OnBoardingStatisticEntryName): Promise<void> {
    // Whatever isn't OwnerContacts ends up with the tenant, so isFor has to be asked first.
    const contact = await (step === OwnerContacts ? this.addOwner() : this.addTenant());
    if (contact) this.store.refresh();
  }

  private async addOwner(): Promise<unknown> {
    const { OwnerActionService } = await import('@app/features/contacts/owner/shared/owner-action.service');
    // Resolved through the injector, as inject() doesn't work after an await.
    return this.injector.get(OwnerActionService).createOwner();
  }

  private async addTenant(): Promise<unknown> {
    const { TenantActionService } = await import('@app/features/contacts/tenant/shared/tenant-action.service');
    return this.injector.get(TenantActionService).create();
  }
}
