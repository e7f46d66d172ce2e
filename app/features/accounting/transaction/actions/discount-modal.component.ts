/*
 * Holds the dialog in which a discount is entered for an invoice. Whether the caller passed a
 * discount decides the heading, the starting values and which request is sent. The form checks the
 * amount against what the invoice still has to pay, then hands what was entered to `save`. Once
 * that has succeeded the dialog closes with `true`, which tells the opener to load anew.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { inBackground } from '@app/core/http/request-context';
import { sum } from '@app/core/model/money';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { CurrencyService } from '@app/ui/services/currency/currency.service';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import type { Transaction, TransactionDiscount } from '../api/transaction';
import { TransactionDiscountApi } from '../api/transaction-discount.api';

/** Takes something off an invoice, or changes what was taken off. */
@Component({
  selector: 'discount-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal [edits]="discount" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title>{{ heading }}</modal-title>
      <modal-body>
        <div class="grid-form">
          <pickline-date-picker class="g-col-md-12" data-test="date" formControlName="date" i18n-label label="Date" validationField />
          <pickline-amount
            class="g-col-md-12"
            data-test="amount"
            formControlName="amount"
            i18n-label
            label="Amount"
            placeholder="0.00"
            [currency]="transaction.currency"
            [validationField]="messages"
          />
          <pickline-textarea data-test="discount-details" formControlName="details" i18n-label label="Details" validationField />
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
})
export class DiscountModalComponent extends ModalBase<{ transaction: Transaction; discount?: TransactionDiscount }, true> {
  private readonly currencyService = inject(CurrencyService);
  private readonly discountApi = inject(TransactionDiscountApi);
  private readonly today = inject(DateFormatService).today();

  protected readonly transaction = this.modalRef.data.transaction;
  /**
   * Undefined when a discount is being added. The fields below read this one and `transaction` as
   * they are set up, so both must stay above them.
   */
  protected readonly discount = this.modalRef.data.discount;
  protected readonly heading = this.discount ? $localize`Edit discount` : $localize`Add discount`;
  /**
   * Replaces the text for the `max` check alone; the limit it names comes from the validator, so
   * the two can't drift apart.
   */
  protected readonly messages = {
    max: ({ max }: { max: number }) =>
      $localize`No more than ${this.currencyService.getAmount(max, this.transaction.currency)}:amount: is left to pay`,
  };
  /**
   * The balance is already lowered by the discount being edited, so that amount is added back to
   * find the limit. With a balance of 80 and a discount of 20, up to 100 may be entered; a new
   * discount on the same invoice stops at 80.
   */
  protected readonly form = new FormGroup({
    date: new FormControl(DateTime.from(this.discount?.date ?? this.today).format(), Validators.required),
    amount: new FormControl(this.discount?.amount ?? null, [
      Validators.required,
      Validators.min(0.01),
      Validators.max(sum([this.transaction.balance, this.discount?.amount])),
    ]),
    details: new FormControl(this.discount?.details ?? '', Validators.maxLength(200)),
  });
  /**
   * An arrow function, since the template passes it on as a value and it still needs `this`. A
   * failed request rejects the promise.
   */
  protected readonly save = async (entered: Entered<typeof this.form>): Promise<void> => {
    // A refusal stands in the dialog for as long as it is open.
    const context = inBackground();
    // A change is addressed by the discount's own id, while a new one has to name its invoice.
    await (this.discount
      ? this.discountApi.update(this.discount.id, entered, context)
      : this.discountApi.create({ ...entered, transaction_id: this.transaction.id }, context));
  };
}
