import { Injectable, inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { ModalService } from '@app/ui/modal/modal.service';
import { ContactActionService } from '../../contact/shared/contact-action.service';
import type { Owner } from '../api/owner';

@Injectable({ providedIn: 'root' })
export class OwnerActionService extends ContactActionService {
  protected readonly role = UserClientRole.Owner;

  private readonly modalService = inject(ModalService);

  /** In a few fields. Resolves with the new owner, and with nothing when the dialog is dismissed. */
  createOwner(): Promise<Owner | undefined> {
    return this.modalService.ask(
      import('../dialogs/owner-add-modal.component').then((file) => file.OwnerAddModalComponent),
      undefined,
    );
  }
}
