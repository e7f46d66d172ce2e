/*
 * Puts three decisions on next-day payments behind a dialog and sends them to one fixed gateway.
 * Approving and disabling go through a plain confirmation, while declining opens a modal that also
 * collects a reason. Each method hands its request over as a function and resolves with a boolean,
 * so callers know when to read the account again. Nothing is kept here between calls.
 */
import { Injectable, inject } from '@angular/core';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { AdminFasterPaymentApi } from '../api/fraud.api';

/** The only one that has them. */
export const FASTER_GATEWAY = PaymentGateway.StripeConnect;

/** Who gets payments the next day. Each resolves with true once it is decided. */
@Injectable({ providedIn: 'root' })
export class FasterPaymentAccountActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly fasterPaymentApi = inject(AdminFasterPaymentApi);

  async approve(userId: number): Promise<boolean> {
    // The double negation turns an empty outcome of the dialog into false, which callers take as
    // no change.
    return !!(await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to approve the Faster Payments for this user?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      btnConfirmColor: 'primary',
      send: () => this.fasterPaymentApi.approve(FASTER_GATEWAY, userId),
      success: $localize`Faster Payments has been approved.`,
    }));
  }

  async disable(userId: number): Promise<boolean> {
    return !!(await this.confirmAction.run({
      title: $localize`Attention!`,
      description: $localize`Are you sure you want to disable the Faster Payments for this user?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Yes, I am sure`,
      send: () => this.fasterPaymentApi.disable(FASTER_GATEWAY, userId),
      success: $localize`Faster Payments has been disabled.`,
    }));
  }

  decline(userId: number): Promise<boolean> {
    // The modal is loaded on the first decline rather than with this service. The promise is
    // passed on without waiting for it, so this method needs no await.
    const modal = import('@app/back-office/moderation/shared/decline-modal.component').then((file) => file.DeclineModalComponent);
    const decline = {
      title: $localize`Decline request`,
      description: $localize`Please provide a reason that will be recorded in the user's timeline on the central admin side only.`,
      limit: 255,
      // The reason exists only once the dialog has collected it, so it comes in as an argument,
      // while the gateway and user are fixed beforehand.
      send: (reason: string) => this.fasterPaymentApi.decline(FASTER_GATEWAY, userId, reason),
    };
    return this.dialogAction.run(modal, decline, $localize`Faster Payments has been declined.`);
  }
}
