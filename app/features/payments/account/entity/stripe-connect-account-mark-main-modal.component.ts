/*
 * Lets the user pick a new main account and stores that choice. The opener passes the candidates
 * as the modal's data, and they become the options of the select. Submitting the form calls
 * `save`, and once it has been sent the modal closes with true. The deletion is not carried out
 * here, although the button is labelled so; this code just names the new main account.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
  ExplanationMessageTitleDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { PaymentAccountOptionService } from '../../api/payment-account-option.service';
import type { StripeConnectAccount } from '../../api/stripe-connect-account';
import { StripeConnectAccountApi } from '../../api/stripe-connect-account.api';

/** Which of the other accounts becomes the main one, before that is deleted. */
@Component({
  selector: 'stripe-connect-account-mark-main-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    ExplanationMessageTitleDirective,
    ModalModule,
    PicklineFormsModule,
  ],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Attention!</modal-title>
      <modal-body>
        <p i18n>You are about to delete the account’s main entity. Please select the new main entity.</p>
        <pickline-select formControlName="accountId" i18n-label label="Legal entity" validationField [options]="options" />
        <explanation-message type="question">
          <explanation-message-title i18n>Please note!</explanation-message-title>
          <explanation-message-description i18n>
            Main entity is designed as your operation account that accepts all the general payments and fees.
          </explanation-message-description>
        </explanation-message>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn color="danger" data-test="delete" i18n type="submit">Delete</button>
      </modal-footer>
    </form>
  `,
  styles: `
    modal-body {
      display: grid;
      gap: var(--space-4);
    }
  `,
})
export class StripeConnectAccountMarkMainModalComponent extends ModalBase<StripeConnectAccount[], boolean> {
  private readonly stripeConnectAccountApi = inject(StripeConnectAccountApi);

  /**
   * Read once when the modal is created, and needed before the form, which takes its first value
   * from here.
   */
  protected readonly options = inject(PaymentAccountOptionService).transformAccountsToOptions(this.modalRef.data);
  /**
   * The first option is preselected, so the opener has to pass at least one account. With the keys
   * `a` and `b` the form starts at `a`, and because the control is `nonNullable`, a reset returns
   * to `a` instead of null.
   */
  protected readonly form = new FormGroup({
    accountId: new FormControl(this.options[0]!.key, { nonNullable: true, validators: Validators.required }),
  });
  /**
   * An arrow function, because the template hands it to the form as a value and it must keep its
   * `this`. It returns the API's result, so the form gets hold of the request.
   */
  protected readonly save = () => this.stripeConnectAccountApi.makeMainAccount(this.form.getRawValue().accountId);
}
