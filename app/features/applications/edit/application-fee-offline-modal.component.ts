/*
 * Tells the user that the landlord takes the application fee offline, and runs the checkout for it
 * when the dialog is completed. The application and its currency are read from the store once,
 * while the dialog is being created. Nothing is entered here: the submit button only triggers the
 * checkout, and the dialog then closes with true.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormGroup } from '@angular/forms';
import { storeWith } from '@app/core/store-with';
import { CheckoutApi } from '@app/features/payments/api/checkout.api';
import { PaymentProduct } from '@app/features/payments/api/payment-product';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { ApplicationState } from '../api/application.state';

/** Of the application in the store: its landlord takes the fee by hand. */
@Component({
  selector: 'application-fee-offline-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, ExplanationMessageComponent, ExplanationMessageDescriptionDirective, ModalModule, PicklineFormsModule],
  template: `
    @let landlord = application.landlord.name;
    <form modal size="sm" [config]="{ btnCloseShow: false }" [formGroup]="form" [send]="complete" (sent)="modalRef.close(true)">
      <modal-title i18n>Application fee</modal-title>
      <modal-body>
        <p i18n>
          The fee of <b>{{ application.fee_amount | currencyFormat: currency }}</b> is required by <b>{{ landlord }}</b> for this
          application.
        </p>
        <explanation-message type="warning">
          <explanation-message-description i18n>
            <b>{{ landlord }}</b> accept the payment <b>offline only.</b> Please contact the landlord to pay the fee after submitting this
            application.
          </explanation-message-description>
        </explanation-message>
      </modal-body>
      <modal-footer><button btn data-test="complete" i18n type="submit">Complete</button></modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class ApplicationFeeOfflineModalComponent extends ModalBase<undefined, true> {
  private readonly checkoutApi = inject(CheckoutApi);
  private readonly store = storeWith(ApplicationState);

  /**
   * The assertion relies on an application being in the store before the dialog opens; without
   * one, the template and the checkout would fail on reading its fields. A snapshot does not
   * follow later changes of the store.
   */
  protected readonly application = this.store.selectSnapshot(ApplicationState.application)!;
  /**
   * Stays undefined when the store holds no property, and the currency pipe is then called without
   * a currency.
   */
  protected readonly currency = this.store.selectSnapshot(ApplicationState.property)?.currency;
  /**
   * The form directive needs a group even though there are no fields. A group without controls
   * counts as valid, so it does not hold back the submit.
   */
  protected readonly form = new FormGroup({});
  /**
   * The id is converted because the checkout is given a number: '12' becomes 12. What the checkout
   * answers is not passed on to the opener, which gets true from the template.
   */
  protected readonly complete = () =>
    this.checkoutApi.checkout({ key: PaymentProduct.ApplicationFee, item_id: Number(this.application.id) });
}
