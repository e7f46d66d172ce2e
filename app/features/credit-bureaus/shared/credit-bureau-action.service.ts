/*
 * Opens the dialogs for changing the card and for cancelling, and turns their outcome into a
 * boolean. Each dialog is imported when it is asked for, so its code is not loaded with the pages
 * that merely offer the button.
 */
import { Injectable, inject } from '@angular/core';
import type { Lease } from '@app/features/leases/api/lease';
import { ModalService } from '@app/ui/modal/modal.service';
import type { CreditBureau } from '../api/credit-bureau';
import { CreditBureauService } from '../api/credit-bureau.service';

/** Each tells whether something has changed. */
@Injectable({ providedIn: 'root' })
export class CreditBureauActionService {
  private readonly creditBureauService = inject(CreditBureauService);
  private readonly modalService = inject(ModalService);

  /** Another card pays. */
  async update(rental: Lease, subscription: CreditBureau): Promise<boolean> {
    // Stays false unless the dialog runs the callback below, so closing it without a change counts
    // as no change.
    let isChanged = false;
    await this.modalService.ask(
      import('../dialogs/credit-bureau-update-modal.component').then((file) => file.CreditBureauUpdateModalComponent),
      { rental, subscription, successCallback: () => (isChanged = true) },
    );
    return isChanged;
  }

  async disable(rental: Lease, subscription: CreditBureau): Promise<boolean> {
    const rentalDetails = this.creditBureauService.getRentalDetails(rental);
    // Without a payment method last4 is undefined, and the dialog then leaves out its sentence
    // about the card.
    const isDone = await this.modalService.ask(
      import('../dialogs/credit-bureau-disable-modal.component').then((file) => file.CreditBureauDisableModalComponent),
      { rentalDetails, last4: subscription.meta.payment_method?.card.last4, subscription },
    );
    // A dialog closed without a value counts as not done.
    return !!isDone;
  }
}
