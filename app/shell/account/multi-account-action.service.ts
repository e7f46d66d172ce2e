/*
 * Carries out what the user does with linked accounts: switching, adding and unlinking. Switching
 * and adding rely on parts of the sign-in feature that are loaded on demand, with a loader shown
 * meanwhile. Failures are passed on to the caller.
 */
import { Injectable, Injector, inject } from '@angular/core';
import { loadMultiAccountModal, loadMultiAccountService } from '@app/features/auth/api/multi-account-parts';
import { ModalService } from '@app/ui/modal/modal.service';
import { LoadingService } from '@app/ui/services/progress/loading.service';
import { type LinkedAccount, MultiAccountApi } from './multi-account.api';

@Injectable({ providedIn: 'root' })
export class MultiAccountActionService {
  /**
   * The service for switching is known only after its code has loaded, so it can't be injected as
   * a field.
   */
  private readonly injector = inject(Injector);
  private readonly loadingService = inject(LoadingService);
  private readonly modalService = inject(ModalService);
  private readonly multiAccountApi = inject(MultiAccountApi);

  async switchTo(account: LinkedAccount): Promise<void> {
    // Resolves to the class, which then serves as the token for the injector. The loader covers
    // this loading, not the switch itself.
    const service = await this.loadingService.withLoader(loadMultiAccountService());
    await this.injector.get(service).switch(account);
  }

  async addAccount(): Promise<void> {
    // A click beside it must not lose what was entered.
    this.modalService.open(await this.loadingService.withLoader(loadMultiAccountModal()), { id: 'add-account', disableClose: true });
  }

  /** Resolves true when the account has been unlinked. */
  async unlinkAccount({ id, name }: LinkedAccount): Promise<true | undefined> {
    const isConfirmed = await this.modalService.confirm({
      description: $localize`Are you sure you want to remove ${name} account from the list of multiple accounts you are managing?`,
      btnConfirmTitle: $localize`Unlink account`,
      btnConfirmColor: 'danger',
    });
    // A declined question ends here, before any request is sent.
    if (!isConfirmed) return undefined;
    // Awaited so that `true` is returned only after the host has agreed; a refusal rejects
    // instead.
    await this.multiAccountApi.unlinkAccount(id);
    return true;
  }
}
