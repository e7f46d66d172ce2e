/*
 * Opens the payment settings dialog for a contact and reports whether it was completed.
 */
import { Injectable, inject } from '@angular/core';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { PaymentSettingsData } from './payment-settings-edit-modal.component';

@Injectable({ providedIn: 'root' })
export class PaymentSettingsActionService {
  private readonly dialogAction = inject(DialogActionService);

  edit(contact: PaymentSettingsData): Promise<boolean> {
    // Not awaited: the action service receives the promise, and the dialog's code loads on first
    // use.
    const modal = import('./payment-settings-edit-modal.component').then((file) => file.PaymentSettingsEditModalComponent);
    return this.dialogAction.run(modal, contact);
  }
}
