/*
 * Takes one document for a payout bank and sends it to the API. The upload box is not bound as a
 * form control: its `fileChange` event writes the file into the form, and the form's validity then
 * frees the Send button. When `save` is sent, the modal closes with `true`, so that the opener
 * knows of it.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { withoutNotice } from '@app/core/http/request-context';
import { StripeConnectUploadComponent, UploadBoxDescriptionDirective } from '@app/ui/files/document-box/stripe-connect-upload.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { StripeConnectAccountBank } from '../api/stripe-connect-account-bank';
import { StripeConnectAccountBankApi } from '../api/stripe-connect-account-bank.api';

/** Shows the provider whose bank account it is. */
@Component({
  selector: 'stripe-connect-account-bank-verify-docs-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule, StripeConnectUploadComponent, UploadBoxDescriptionDirective],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Provide information</modal-title>
      <modal-body>
        <p i18n>
          Our payment provider needs to see that {{ bank.bank_name }} •••• {{ bank.last4 }} belongs to {{ bank.account.name }}. Please add a
          bank statement or a voided check.
        </p>
        <stripe-connect-upload name="files" [allowedExt]="['jpg', 'jpeg', 'png', 'pdf']" (fileChange)="form.controls.file.setValue($event)">
          <upload-box-description i18n>Bank statement or voided check</upload-box-description>
        </stripe-connect-upload>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="form.invalid">Send</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class StripeConnectAccountBankVerifyDocsModalComponent extends ModalBase<StripeConnectAccountBank, boolean> {
  private readonly stripeConnectAccountBankApi = inject(StripeConnectAccountBankApi);

  /**
   * Gives the template a short name for the modal's data, from which it names the bank, its last
   * four digits and the account.
   */
  protected readonly bank = this.modalRef.data;
  /**
   * Starts without a file, and `required` keeps the form invalid for as long as the value is null.
   */
  protected readonly form = new FormGroup({ file: new FormControl<File | null>(null, Validators.required) });
  /**
   * The `!` relies on the Send button being disabled while there is no file. The API takes a list,
   * so the single file is wrapped in one. The bank is told by its account's gateway id together
   * with `source_id`, not by its own `id`.
   */
  protected readonly save = () => {
    const { account, source_id } = this.bank;
    return this.stripeConnectAccountBankApi.verifyDocs(account.gateway_account_id, source_id, [this.form.value.file!], withoutNotice());
  };
}
