/*
 * Asks for a new name for a bank account and saves it. The form starts from the bank that the
 * modal was opened with, submitting it runs `save`, and when that is sent the modal closes with
 * `true`, which tells the opener that something has changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { BankSource } from '../api/customer-source';
import { StripeConnectCustomerSourceApi } from '../api/customer-source.api';

@Component({
  selector: 'stripe-connect-account-bank-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form edits modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Edit account name</modal-title>
      <modal-body>
        <pickline-input
          data-test="account-name"
          formControlName="account_name"
          i18n-label
          label="Account Name"
          name="details.account_name"
          validationField
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Edit</button>
      </modal-footer>
    </form>
  `,
})
export class StripeConnectAccountBankEditModalComponent extends ModalBase<BankSource, boolean> {
  private readonly stripeConnectCustomerSourceApi = inject(StripeConnectCustomerSourceApi);

  /**
   * `modalRef` can be read here because the fields of the base class are set before these. A name
   * is required, though a bank can be added without one, and 100 characters are the most in both
   * forms.
   */
  protected readonly form = new FormGroup({
    account_name: new FormControl(this.modalRef.data.details.account_name, {
      nonNullable: true,
      validators: [Validators.required, Validators.maxLength(100)],
    }),
  });
  /**
   * An arrow function, because the template hands it to `send` as a value and it would lose `this`
   * otherwise.
   */
  protected readonly save = () =>
    this.stripeConnectCustomerSourceApi.editBank(this.modalRef.data, this.form.getRawValue(), withoutNotice());
}
