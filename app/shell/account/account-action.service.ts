import { Injectable, inject } from '@angular/core';
import type { User } from '@app/core/user/user';
import { ModalService } from '@app/ui/modal/modal.service';
import { AccountUserInfoModalComponent } from './account-user-info-modal.component';

@Injectable({ providedIn: 'root' })
export class AccountActionService {
  private readonly modalService = inject(ModalService);

  /** The dialog is loaded with the page: on phones it is the way to sign out, which must be open offline too. */
  openAccountInfo(user: User, profileLink: string): void {
    this.modalService.open(AccountUserInfoModalComponent, { id: 'account-info', data: { user, profileLink } });
  }
}
