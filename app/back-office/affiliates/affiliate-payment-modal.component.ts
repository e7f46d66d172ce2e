/*
 * Modal form that collects the facts of a payment and passes them to the `send` function it was
 * opened with. Whether `most` is set picks one of two forms: an amount with details, or a payment
 * id with a checkbox to confirm. The template and the validators test the same value, so a control
 * that is not shown never blocks the form. After a successful send the modal closes with `true`.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, type ValidationErrors, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

interface RecordedPayment {
  heading: string;
  /** Nothing where the amount is known. */
  most?: number;
  /**
   * Called with both values in either form; without `most` the amount is 0 and `details` holds the
   * payment id.
   */
  send: (payment: { amount: number; details: string }) => Promise<unknown>;
}

/** Money that was sent outside of the application. */
@Component({
  selector: 'affiliate-payment-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ data.heading }}</modal-title>
      <modal-body>
        <div class="grid-form">
          @if (data.most) {
            <pickline-amount
              currency="USD"
              data-test="amount"
              formControlName="amount"
              i18n-label
              label="Amount"
              name="amount"
              validationField
            />
          }
          @if (data.most) {
            <pickline-textarea data-test="details" formControlName="details" i18n-label label="Details" name="details" validationField />
          } @else {
            <pickline-input data-test="details" formControlName="details" i18n-label label="Payment id" name="payment_id" validationField />
            <control-checkbox data-test="confirm-check" formControlName="confirm" i18n isBoolean validationField>Confirm</control-checkbox>
          }
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
})
export class AffiliatePaymentModalComponent extends ModalBase<RecordedPayment, true> {
  /**
   * Has to stay above `form`, whose initializer reads `this.data`.
   */
  protected readonly data = this.modalRef.data;
  /**
   * The conditions here must match those of the template: a required `confirm` without its
   * checkbox could never be fulfilled. A `most` of 0 counts as not set.
   */
  protected readonly form = new FormGroup({
    amount: new FormControl<number | null>(
      null,
      this.data.most ? [Validators.required, Validators.min(0.01), ({ value }) => this.findExcess(value as number | null)] : [],
    ),
    details: new FormControl('', { nonNullable: true, validators: [Validators.required, Validators.maxLength(255)] }),
    confirm: new FormControl(false, this.data.most ? [] : Validators.requiredTrue),
  });
  /**
   * An arrow function, so that `this` survives being handed to the form as an input.
   */
  protected readonly save = () => {
    const { amount, details } = this.form.getRawValue();
    return this.data.send({ amount: amount ?? 0, details });
  };

  /**
   * Attached only where `most` is set, hence the assertion. With a `most` of 50, 50 passes and
   * 50.01 is refused; null counts as 0 and is left to the required validator.
   */
  private findExcess(amount: number | null): ValidationErrors | null {
    return (amount ?? 0) > this.data.most! ? { pattern: { reason: $localize`This is more than the balance` } } : null;
  }
}
