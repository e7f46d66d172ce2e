import { Injectable, inject } from '@angular/core';
import type { User } from '@app/core/user/user';
import { ModalService } from '@app/ui/modal/modal.service';

@Injectable({ providedIn: 'root' })
export class AccountActionService {
  private readonly modalService = inject(ModalService);

  async openAccountInfo(user: User, profileLink: string): Promise<void> {
    const { AccountUserInfoModalComponent } = await import('./account-user-info-modal.component');
    this.modalService.open(AccountUserInfoModalComponent, { id: 'account-info', data: { user, profileLink } });
  }
}
