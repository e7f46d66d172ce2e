/*
 * Puts the question that comes before a payment method is changed for a role. `feeConfirm` chooses
 * between a plain confirmation and a modal that also asks for the group. The answer is therefore
 * true, a group or false, and a caller has to tell true from a group.
 */
import { Injectable, inject } from '@angular/core';
import { userClientRoleI18n, userRolePluralI18n } from '@app/core/user/user-role-i18n';
import { ModalService } from '@app/ui/modal/modal.service';
import type { BlockedPaymentGroup, PayerRole } from '../../api/blocked-payment-method.helper';

/** Asks before a way to pay is opened or closed for everybody of a role. */
@Injectable({ providedIn: 'root' })
export class PaymentMethodConfirmService {
  private readonly modalService = inject(ModalService);

  /** Where somebody has settings of their own, the landlord says whom it reaches. */
  feeConfirm(role: PayerRole, isAllowed: boolean, isGroup: boolean): Promise<BlockedPaymentGroup | boolean> {
    return isGroup ? this.feeConfirmGroup(role, isAllowed) : this.feeConfirmBoolean(role, isAllowed);
  }

  feeConfirmBoolean(role: PayerRole, isAllowed: boolean): Promise<boolean> {
    const singular = userClientRoleI18n[role].toLowerCase();
    const plural = userRolePluralI18n[role].toLowerCase();
    // Added to the description in both directions, so it must not say whether the method is opened
    // or closed.
    const note = $localize`You can still manage payment methods for each ${singular}:singular: individually in their contact profile.`;
    return this.modalService.confirm(
      isAllowed
        ? {
            title: $localize`Enable payment method`,
            description: `${$localize`You're about to allow ${plural}:plural: using this payment method.`} ${note}`,
          }
        : {
            title: $localize`Disable payment method`,
            description: `${$localize`You're about to prevent ${plural}:plural: from using this payment method.`} ${note}`,
          },
    );
  }

  async feeConfirmGroup(role: PayerRole, isAllowed: boolean): Promise<BlockedPaymentGroup | false> {
    // Imported on demand, so the modal's code is loaded when the question first comes up. The
    // promise is handed to `ask` without waiting for it here.
    const modal = import('./accounting-settings-payment-modal.component').then((file) => file.AccountingSettingsPaymentModalComponent);
    // No answer, as null or undefined, becomes false, so callers can treat it like a declined
    // confirmation.
    return (await this.modalService.ask(modal, { role, isAllowed })) ?? false;
  }
}
