/*
 * Starts the checklist steps for which a link isn't enough: contacts are created on the spot, and
 * verification may need a property first. Components ask isFor whether to offer a button, and the
 * button then calls start. After a contact is added the store is told to reload; after
 * verification begins, the navigation itself makes it do so.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import { FirstPropertyService } from '@app/features/properties/api/first-property.service';
import { VerificationRoute } from '@app/features/verification/api/verification-config';
import { UIRouter } from '@uirouter/core';
import { OnBoardingStatisticEntryName } from '../api/on-boarding-statistic';
import { OnBoardingStatisticStoreService } from './on-boarding-statistic-store.service';

const { OwnerContacts, TenantContacts, Verificaiton } = OnBoardingStatisticEntryName;

/** Steps that are more than a link. */
@Injectable({ providedIn: 'root' })
export class StepActionService {
  private readonly firstPropertyService = inject(FirstPropertyService);
  private readonly injector = inject(Injector);
  private readonly router = inject(UIRouter);
  private readonly store = inject(OnBoardingStatisticStoreService);
  private readonly userService = inject(UserService);

  /**
   * Has to agree with start: a step let through here without a branch there would create a tenant.
   */
  isFor(step: OnBoardingStatisticEntryName): boolean {
    return step === OwnerContacts || step === TenantContacts || step === Verificaiton;
  }

  async start(step: OnBoardingStatisticEntryName): Promise<void> {
    if (step === Verificaiton) return this.verify();
    // Without leaving the page: the step is passed there.
    const contact = await (step === OwnerContacts ? this.addOwner() : this.addTenant());
    // Nothing created means nothing passed, so no request is made.
    if (contact) this.store.refresh();
  }

  /** Of somebody who lets nothing, nobody needs to know who they are. */
  private async verify(): Promise<void> {
    // With a property on the account, create isn't called at all. Without one it comes first, and
    // a falsy result ends here, before the wizard.
    if (!this.userService.masterOrSelf().has_property && !(await this.firstPropertyService.create())) return;
    this.router.urlService.url(VerificationRoute.Wizard);
  }

  private async addOwner(): Promise<unknown> {
    // Loaded on demand, which keeps the contact code out of what the checklist needs to be shown.
    const { OwnerActionService } = await import('@app/features/contacts/owner/shared/owner-action.service');
    return this.injector.get(OwnerActionService).createOwner();
  }

  private async addTenant(): Promise<unknown> {
    const { TenantActionService } = await import('@app/features/contacts/tenant/shared/tenant-action.service');
    return this.injector.get(TenantActionService).create();
  }
}
