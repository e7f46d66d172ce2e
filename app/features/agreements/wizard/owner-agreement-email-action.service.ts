import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import type { AgreementOwner } from '../api/owner-agreement-record';

@Injectable({ providedIn: 'root' })
export class OwnerAgreementEmailActionService {
  private readonly modalService = inject(ModalService);

  /** Asks for the addresses that are missing. False when the dialog is dismissed. */
  async updateEmails(owners: readonly AgreementOwner[]): Promise<boolean> {
    const dialog = import('./owner-agreement-email.component').then((file) => file.OwnerAgreementEmailComponent);
    return !!(await this.modalService.ask(dialog, owners));
  }
}
