/*
 * Lets the payer choose which of several checkouts to settle next. Each is shown with its sum and
 * a button, and a click emits the whole checkout object through chosen; nothing is loaded or
 * changed here.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { Checkout } from '../api/checkout';
import { CheckoutInfoComponent } from './checkout-info.component';
import { isPartial } from './checkout-steps';

/** Several receivers, currencies or homes are paid one after the other. */
@Component({
  selector: 'checkout-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CheckoutInfoComponent, ModalModule],
  template: `
    <modal>
      <modal-title i18n>Checkout</modal-title>
      <modal-body>
        @for (checkout of checkouts(); track checkout.token) {
          <section [attr.data-test]="checkout.transactions[0]?.property?.name">
            <checkout-info [checkout]="checkout" [isShort]="isPartial(checkout)" />
            <button btn-default data-test="select-checkout" i18n type="button" (click)="chosen.emit(checkout)">Checkout</button>
          </section>
        }
      </modal-body>
    </modal>
  `,
  styles: `
    section {
      display: grid;
      gap: var(--space-3);
      justify-items: end;

      + section {
        margin-top: var(--space-4);
        padding-top: var(--space-4);
        border-top: 1px solid var(--line);
      }
    }

    checkout-info {
      width: 100%;
    }
  `,
})
export class CheckoutListComponent {
  /**
   * The token identifies a checkout, so one that is replaced by a fresh copy with the same token
   * keeps its section on the page.
   */
  readonly checkouts = input.required<readonly Checkout[]>();
  readonly chosen = output<Checkout>();

  /**
   * For the template, which asks for the short form where this holds; above three transactions a
   * count then stands in for the rows.
   */
  protected readonly isPartial = isPartial;
}
