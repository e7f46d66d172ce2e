/*
 * Asks how much of one payment to give back, sends the refund and closes the modal with true when
 * the form emits sent. The payment comes in as the modal's data, and the texts, the ACH banner and
 * the form are derived from it once, at creation. The template follows one of two paths: money
 * that returns online, or a record of money returned by other means, with the refusal explained if
 * the payment carries one. Submitting runs save, which turns error codes with a known text into
 * readable refusals.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { OutsideRefusal, errorBody } from '@app/core/http/error-body';
import { inBackground } from '@app/core/http/request-context';
import { RefundCode, refundCodeI18n } from '@app/features/payments/api/refund-code';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import type { Payment } from '../api/payment';
import { PaymentApi } from '../api/payment.api';
import { PaymentMethod } from '../api/payment-method';
import { TransactionCategory } from '../api/transaction-terms';
import { PaymentOnlineRefundBannerComponent } from './payment-online-refund-banner.component';
import { PaymentMethodFieldsComponent } from './payment-method-fields.component';
import { PaymentRefundFormModel, goesBackOnline } from './payment.form';

@Component({
  selector: 'payment-refund-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CurrencyFormatPipe, ModalModule, PaymentMethodFieldsComponent, PaymentOnlineRefundBannerComponent, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Refund payment</modal-title>
      <modal-body>
        @if (isOnline) {
          @if (payment.method === bank) {
            <payment-online-refund-banner />
          }
          <p i18n>
            The money goes back the way it came, up to {{ payment.refundable | currencyFormat: payment.currency }}. It will no longer count
            as paid.
          </p>
        } @else {
          @if (refusal === paidToOthers) {
            <p data-test="paid-to-others" i18n>
              You have paid this, so only the receiver can send it back. Record what you have got back of
              {{ payment.amount | currencyFormat: payment.currency }}. It will no longer count as paid.
            </p>
          } @else {
            @if (refusal === accountNotExists) {
              <p data-test="account-deleted" i18n>
                The account that was paid has been deleted, so nothing can go back online. Please give the money back in another way.
              </p>
            } @else if (refusal) {
              <p data-test="refusal">{{ reason }}. <ng-container i18n>Please give the money back in another way.</ng-container></p>
            }
            <p i18n>
              Record what you have given back of {{ payment.amount | currencyFormat: payment.currency }}. It will no longer count as paid.
            </p>
          }
        }
        @if (isOwedAgain) {
          <p data-test="owed-again" i18n>
            The invoice is open again by this amount, and overdue if its day has passed. If nothing more is to be paid, lower it afterwards
            with “Add discount”.
          </p>
        }
        <div class="grid-form">
          <pickline-amount
            data-test="amount"
            formControlName="amount"
            i18n-label
            label="Amount"
            [currency]="payment.currency"
            [validationField]="messages"
          />
          <payment-method-fields [form]="form" />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Refund</button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
      color: var(--muted);
    }
  `,
})
export class PaymentRefundModalComponent extends ModalBase<Payment, true> {
  private readonly currencyService = inject(CurrencyService);
  private readonly paymentApi = inject(PaymentApi);

  /**
   * Held as a field so that the template can compare the method with it; the same goes for the two
   * refund codes below.
   */
  protected readonly bank = PaymentMethod.PaymentsACH;
  /**
   * Comes before the fields that read it, because class fields are initialised in the order they
   * are written.
   */
  protected readonly payment = this.modalRef.data;
  /**
   * True with an online token and no refusal. The form model uses the same function, so the text
   * about money going back online appears exactly when the online method is locked in the form.
   */
  protected readonly isOnline = goesBackOnline(this.payment);
  /** Credits ask for nothing, and what others have billed is theirs to lower. */
  protected readonly isOwedAgain = this.payment.transaction.category === TransactionCategory.Income;
  protected readonly accountNotExists = RefundCode.AccountNotExists;
  protected readonly paidToOthers = RefundCode.PaidToOthers;
  /**
   * Undefined when the payment has no online data; the template then shows the plain text for
   * recording a return, without an explanation.
   */
  protected readonly refusal = this.payment.online?.refund_refusal;
  /**
   * The template reads this only for a refusal other than the two codes above, which have their
   * own wording.
   */
  protected readonly reason = refundCodeI18n[this.refusal ?? ''];
  /**
   * Opens with the whole refundable amount, which is also the upper limit: of a payment of 40 with
   * 30 refundable, it proposes 30.
   */
  protected readonly form = new PaymentRefundFormModel(this.payment).formGroup;
  /**
   * Keyed by the name of the validation error. Angular's max error carries the limit, so entering
   * 30.01 with 30 refundable gives a message that names 30 in the currency of the payment.
   */
  protected readonly messages = {
    max: ({ max }: { max: number }) =>
      $localize`No more than ${this.currencyService.getAmount(max, this.payment.currency)}:amount: can be given back`,
  };
  /**
   * An arrow function in a field keeps its "this" when the template hands it to the form as a
   * value.
   */
  protected readonly save = async () => {
    // The value of a form group leaves out disabled controls, so a refund that goes back online
    // sends the amount and details but no method.
    await this.paymentApi.refund(this.payment.id, this.form.value, inBackground()).catch((error) => {
      const reason = refundCodeI18n[errorBody(error).code ?? ''];
      // Both outcomes throw, so save rejects whenever the request fails and the failure can't pass
      // for a completed refund. An error whose code has no text is passed on unchanged.
      throw reason ? new OutsideRefusal(reason) : error;
    });
  };
}
