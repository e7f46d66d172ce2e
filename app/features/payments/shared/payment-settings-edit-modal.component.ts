/*
 * Lets somebody switch card payments and bank transfers on or off for one contact. The stored data
 * says what is blocked while the switches say what is allowed, so values are inverted on the way
 * into the form and again on the way out. Save stays disabled until a switch differs from its
 * starting point, and a successful save closes the dialog with true.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { userClientRoleI18n } from '@app/core/user/user-role-i18n';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { BlockedPayments, PayerRole } from '../api/blocked-payment-method.helper';
import { PaymentGateway } from '../api/payment-gateway';
import { PaymentSettingsApi } from '../api/payment-settings.api';

/**
 * The id says whose settings are updated; the role serves only the wording.
 */
export interface PaymentSettingsData {
  id: number;
  role: PayerRole;
  /** What holds for them now, by settings of their own or by the defaults of their role. */
  blocked_payments: BlockedPayments;
}

/** Sets with what somebody may pay online, whatever holds for others. */
@Component({
  selector: 'payment-settings-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Payment settings</modal-title>
      <modal-body>
        <p data-test="payment-settings-description" i18n>
          You can block the {{ role }} from paying through the specific payment option listed below:
        </p>
        <pickline-switch data-test="card-payments" formControlName="card" i18n>Card payments</pickline-switch>
        <pickline-switch data-test="bank-transfer" formControlName="bank_account" i18n>Bank transfer</pickline-switch>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="!isChanged()">Save</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }

    pickline-switch {
      display: block;
      margin-bottom: 0;
    }
  `,
})
export class PaymentSettingsEditModalComponent extends ModalBase<PaymentSettingsData, true> {
  private readonly paymentSettingsApi = inject(PaymentSettingsApi);

  private readonly data = this.modalRef.data;
  /**
   * May be undefined when nothing is recorded for this gateway, in which case both switches start
   * on.
   */
  private readonly blocked = this.data.blocked_payments[PaymentGateway.StripeConnect];
  protected readonly role = userClientRoleI18n[this.data.role].toLowerCase();
  protected readonly form = new FormGroup({
    card: new FormControl(!this.blocked?.card, { nonNullable: true }),
    bank_account: new FormControl(!this.blocked?.bank_account, { nonNullable: true }),
  });
  private readonly value = controlValueSignal(this.form);
  /**
   * Equality means changed here, since the two sides are opposites. With card blocked, the switch
   * starts at false and false === true is no change; turned on, true === true is one.
   */
  protected readonly isChanged = () =>
    this.value().card === !!this.blocked?.card || this.value().bank_account === !!this.blocked?.bank_account;

  /**
   * An arrow property, because the template passes it on as a value and it must keep its this.
   */
  protected readonly save = () => {
    const { card, bank_account } = this.form.getRawValue();
    // Sends both methods even if one was switched, so a default of the role shown in the other
    // becomes this contact's own setting.
    const blocked_payments = { [PaymentGateway.StripeConnect]: { card: !card, bank_account: !bank_account } };
    return this.paymentSettingsApi.update(this.data.id, { blocked_payments });
  };
}
