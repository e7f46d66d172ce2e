import { ChangeDetectionStrategy, Component, computed, input, output } from '@angular/core';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Checkout, CheckoutPayment } from '../api/checkout';
import { PaymentIntentStatus } from '../api/payment-intent-status';
import { CheckoutInfoComponent } from './checkout-info.component';

@Component({
  selector: 'checkout-success',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CheckoutInfoComponent, ModalModule],
  template: `
    <modal>
      <modal-title data-test="title" i18n>Checkout complete</modal-title>
      <modal-body>
        <p role="status">
          @if (isOnItsWay()) {
            <ng-container i18n
              >Your bank payment to {{ checkout().receiver.name }} is on its way. It arrives in 4 business days.</ng-container
            >
          } @else {
            <ng-container i18n>Your payment to {{ checkout().receiver.name }} has arrived.</ng-container>
          }
        </p>
        <checkout-info [checkout]="checkout()" />
      </modal-body>
      <modal-footer>
        <button btn data-test="submit-checkout" type="button" (click)="done.emit()">
          @if (hasMore()) {
            <ng-container i18n>Continue</ng-container>
          } @else {
            <ng-container i18n>Done</ng-container>
          }
        </button>
      </modal-footer>
    </modal>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class CheckoutSuccessComponent {
  readonly checkout = input.required<Checkout>();
  readonly payment = input.required<CheckoutPayment>();
  readonly hasMore = input(false);
  readonly done = output();

  protected readonly isOnItsWay = computed(() => this.payment().status === PaymentIntentStatus.Processing);
}
