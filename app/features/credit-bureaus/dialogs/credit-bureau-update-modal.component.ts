/*
 * Moves a running subscription to another card. The card picker turns the user's choice into a
 * payment method id, which save sends on for the subscription. The picker also writes infoType,
 * which the switch below it reads to decide whether to say that the card is kept. After the form
 * reports that it was sent, the opener is told through its callback, and then the dialog closes.
 * The amount that is still owed is shown beforehand, since confirming takes it at once.
 */
import { ChangeDetectionStrategy, Component, inject, signal, viewChild } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import type { Lease } from '@app/features/leases/api/lease';
import { PaymentInfoType } from '@app/features/payments/api/payment-info-type';
import { CreditCardOptionComponent } from '@app/features/payments/pickers/credit-card-option.component';
import { CreditCardShortPreviewComponent } from '@app/features/payments/pickers/credit-card-short-preview.component';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { CreditBureau } from '../api/credit-bureau';
import { priceOfMonths } from '../api/credit-bureau-rules';
import { CreditBureauApi } from '../api/credit-bureau.api';
import { CreditBureauService } from '../api/credit-bureau.service';
import { CreditBureauTermsComponent } from '../shared/credit-bureau-terms.component';
import { SubscriptionSaveCardSwitchComponent } from '../shared/subscription-save-card-switch.component';

/**
 * Handed over by CreditBureauActionService.update, and read through modalRef.data.
 */
interface CardChange {
  /**
   * Needed just for the text that names the rental; the request itself goes by the subscription.
   */
  rental: Lease;
  subscription: CreditBureau;
  /**
   * The one sign of success for the opener, because the dialog closes without a value. Leaving
   * through the Cancel button never calls it.
   */
  successCallback: () => void;
}

@Component({
  selector: 'credit-bureau-update-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CreditBureauTermsComponent,
    CreditCardOptionComponent,
    CreditCardShortPreviewComponent,
    CurrencyFormatPipe,
    ExplanationMessageComponent,
    ModalModule,
    PicklineFormsModule,
    SubscriptionSaveCardSwitchComponent,
  ],
  template: `
    <form modal data-test="credit-bureau-update-dialog" [formGroup]="form" [send]="save" (sent)="close()">
      <modal-title i18n>Change the card</modal-title>
      <modal-body>
        <p i18n>Another card will pay for the rent reporting of {{ details }}.</p>
        @if (data.subscription.meta.payment_method; as method) {
          <credit-card-short-preview [card]="method.card" />
        }
        @if (unpaid) {
          <p data-test="unpaid" i18n>{{ unpaid | currencyFormat: 'USD' }} is taken at once, for what could not be paid before.</p>
        }
        <credit-card-option [omitCards]="[data.subscription.payment_method_id]" [(infoType)]="infoType" />
        <subscription-save-card-switch [infoType]="infoType()" />
        <explanation-message><credit-bureau-terms /></explanation-message>
        <control-checkbox data-test="agree" formControlName="agree" i18n isBoolean validationField>
          I agree that this card is charged each month
        </control-checkbox>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Change card</button>
      </modal-footer>
    </form>
  `,
  styles: `
    modal-body {
      display: grid;
      gap: var(--space-4);
    }

    p {
      margin: 0;
    }
  `,
})
export class CreditBureauUpdateModalComponent extends ModalBase<CardChange> {
  private readonly creditBureauApi = inject(CreditBureauApi);
  /**
   * Reading it before the view exists would throw. It is read inside save, which runs on
   * submission, when the picker has been drawn.
   */
  private readonly card = viewChild.required(CreditCardOptionComponent);

  /**
   * Has to stay above details and unpaid, whose initialisers read it.
   */
  protected readonly data = this.modalRef.data;
  protected readonly details = inject(CreditBureauService).getRentalDetails(this.data.rental);
  /**
   * Worked out once, when the dialog opens. With 0 the template leaves out the whole paragraph
   * about the amount due.
   */
  protected readonly unpaid = priceOfMonths(this.data.subscription.unpaid_months);
  /**
   * Bound both ways to the picker: it starts as Enter here, and follows the picker from then on.
   */
  protected readonly infoType = signal(PaymentInfoType.Enter);
  /**
   * Starts unticked, so that consent is given anew each time the dialog opens.
   */
  protected readonly form = new FormGroup({ agree: new FormControl(false, FormValidators.accepted) });

  /**
   * The picker's payBy calls back with the id of the chosen card, and the update is sent from
   * within that callback. The form waits for the result of both.
   */
  protected readonly save = () =>
    this.card().payBy((payment_method_id) => this.creditBureauApi.update(this.data.subscription.id, { payment_method_id }));

  protected close(): void {
    // Comes before closing: the opener reads its flag as soon as the dialog has ended, and would
    // otherwise still find false there.
    this.data.successCallback();
    this.modalRef.close();
  }
}
