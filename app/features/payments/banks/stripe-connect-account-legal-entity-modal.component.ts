/*
 * Asks which of several Stripe Connect accounts is meant and hands back the key of the chosen
 * option. The accounts come in as the modal's data, are turned into options for the select, and
 * the first of them is preselected. On submit the form calls the send function, and what that
 * emits reaches the close call through the sent output.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { of } from 'rxjs';
import { PaymentAccountOptionService } from '../api/payment-account-option.service';
import type { StripeConnectAccount } from '../api/stripe-connect-account';

/** To which entity a bank account shall belong. Closes with its id. */
@Component({
  selector: 'stripe-connect-account-legal-entity-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="choose" (sent)="modalRef.close($event)">
      <modal-title i18n>Select Legal Entity</modal-title>
      <modal-body>
        <p i18n>Each account can only be associated with the tax ID and legal entity of one business.</p>
        <p i18n>
          If you operate multiple businesses that have separate tax ID information (e.g., separate legal entities), you must create
          additional accounts for each.
        </p>
        <pickline-select
          data-test="legal-entity"
          formControlName="account_id"
          i18n-label
          label="Legal entity"
          validationField
          [options]="options"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="next" i18n type="submit">Next</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-3);
    }
  `,
})
export class StripeConnectAccountLegalEntityModalComponent extends ModalBase<readonly StripeConnectAccount[], string> {
  protected readonly options = inject(PaymentAccountOptionService).transformAccountsToOptions(this.modalRef.data);
  /**
   * The data must hold at least one account, because the first option's key is the start value.
   * The options field has to stay above this one, since fields are initialized in order. Being
   * non-nullable, the control goes back to that first key on a reset.
   */
  protected readonly form = new FormGroup({
    account_id: new FormControl(this.options[0]!.key, { nonNullable: true, validators: Validators.required }),
  });
  /**
   * Sends no request, and only wraps the current key in an observable.
   */
  protected readonly choose = () => of(this.form.getRawValue().account_id);
}
