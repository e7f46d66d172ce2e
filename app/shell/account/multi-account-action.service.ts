import { Injectable, inject } from '@angular/core';
import { escapeHtml } from '@app/ui/modal/escape-html';
import { ModalService } from '@app/ui/modal/modal.service';
import { type LinkedAccount, MultiAccountApi } from './multi-account.api';

@Injectable({ providedIn: 'root' })
export class MultiAccountActionService {
  private readonly modalService = inject(ModalService);
  private readonly multiAccountApi = inject(MultiAccountApi);

  /** Resolves true when the account has been unlinked. */
  async unlinkAccount({ id, name }: LinkedAccount): Promise<true | undefined> {
    const account = `<b>${escapeHtml(name)}</b>`;
    const isConfirmed = await this.modalService.confirm({
      description: $localize`Are you sure you want to remove ${account} account from the list of multiple accounts you are managing?`,
      btnConfirmTitle: $localize`Unlink account`,
      btnConfirmColor: 'danger',
    });
    if (!isConfirmed) return undefined;
    await this.multiAccountApi.unlinkAccount(id);
    return true;
  }
}
