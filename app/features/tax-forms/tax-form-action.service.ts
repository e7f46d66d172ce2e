/*
 * Opens the modals of the tax forms and passes on what they were closed with. Their code is
 * imported at the call, so it does not load along with this service.
 */
import { Injectable, inject } from '@angular/core';
import { ModalService } from '@app/ui/modal/modal.service';
import type { TaxFormRecipient } from './api/tax-form';
import type { RecipientEmail, RecipientsWithoutEmail } from './dialogs/tax-form-emails-modal.component';

@Injectable({ providedIn: 'root' })
export class TaxFormActionService {
  private readonly modalService = inject(ModalService);

  /**
   * Callers have to check for `undefined`, which means that there is no changed recipient to take
   * over.
   */
  openRecipientEdit(recipient: TaxFormRecipient): Promise<TaxFormRecipient | undefined> {
    return this.modalService.ask(
      import('./dialogs/tax-form-recipient-modal.component').then((file) => file.TaxFormRecipientModalComponent),
      recipient,
    );
  }

  addRecipientsEmails(data: RecipientsWithoutEmail): Promise<RecipientEmail[] | undefined> {
    return this.modalService.ask(
      import('./dialogs/tax-form-emails-modal.component').then((file) => file.TaxFormEmailsModalComponent),
      data,
    );
  }
}
