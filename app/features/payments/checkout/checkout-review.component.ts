import { ChangeDetectionStrategy, Component, type OnInit, computed, inject, input, output } from '@angular/core';
import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Checkout } from '../api/checkout';
import { CheckoutApi } from '../api/checkout.api';
import { CheckoutInfoComponent } from './checkout-info.component';
import { isPartial } from './checkout-steps';

/** Shows once more what will be paid. Where a part may be paid, it is typed here. */
@Component({
  selector: 'checkout-review',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CheckoutInfoComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="send" (sent)="reviewed.emit($event)">
      <modal-title i18n>Checkout</modal-title>
      <modal-body>
        @if (isPartial()) {
          <p i18n>
            Please review the selected {checkout().transactions.length, plural, =1 {transaction} other {transactions}} below and enter the
            amount you would like to pay.
          </p>
          <div class="rows" formArrayName="payments">
            @for (transaction of checkout().transactions; track transaction.id; let index = $index) {
              <pickline-amount
                [currency]="transaction.currency"
                [attr.data-test]="transaction.account.name"
                [formControlName]="index"
                [label]="[transaction.account.name, transaction.property?.name].filter(isThere).join(', ')"
                [validationField]="{}"
              />
            }
          </div>
        } @else {
          <p i18n>Please review the selected {checkout().transactions.length, plural, =1 {transaction} other {transactions}} below.</p>
          <checkout-info [checkout]="checkout()" />
        }
      </modal-body>
      <modal-footer>
        @if (hasBack()) {
          <button btn-default data-test="cancel" i18n type="button" (click)="back.emit()">Back</button>
        } @else {
          <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        }
        <button btn data-test="submit-checkout" i18n type="submit">Checkout</button>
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
export class CheckoutReviewComponent implements OnInit {
  readonly checkout = input.required<Checkout>();
  readonly hasBack = input(false);
  readonly back = output();
  readonly reviewed = output<Checkout>();

  private readonly checkoutApi = inject(CheckoutApi);

  protected readonly isThere = Boolean;
  protected readonly isPartial = computed(() => isPartial(this.checkout()));
  protected readonly form = new FormGroup({ payments: new FormArray<FormControl<number | null>>([]) });
  protected readonly send = async (): Promise<Checkout> => {
    const { token, transactions } = this.checkout();
    if (!this.isPartial()) return this.checkout();
    const amounts = this.form.getRawValue().payments;
    return this.checkoutApi.change(
      token,
      transactions.map(({ id }, index) => ({ transaction_id: id, amount: Number(amounts[index]) })),
    );
  };

  ngOnInit(): void {
    if (!this.isPartial()) return;
    for (const { balance, checkout } of this.checkout().transactions) {
      const rules = [Validators.required, Validators.min(0.01), Validators.max(balance)];
      this.form.controls.payments.push(new FormControl(checkout.amount, rules));
    }
  }
}
