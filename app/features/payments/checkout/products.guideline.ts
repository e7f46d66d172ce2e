/*
 * Shows a button that starts the checkout of a sample product, and tells below it how that ended.
 * The click waits for CheckoutService, and its answer goes into a signal that the template reads.
 */
import { ChangeDetectionStrategy, Component, inject, signal } from '@angular/core';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { CheckoutService } from '../api/checkout.service';
import { PaymentProduct } from '../api/payment-product';

@Component({
  selector: 'guideline-products',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective],
  template: `
    <h2>Something that the service sells</h2>
    <p>
      A sample report for $24.00 and taxes. The coupon WELCOME20 takes off a fifth, every other one is refused. Test cards stand at
      "/dev/payments".
    </p>
    <button btn data-test="buy" type="button" (click)="buy()">Buy the report</button>
    @if (isPaid() !== undefined) {
      <p role="status">{{ isPaid() ? 'It was paid.' : 'It was not paid.' }}</p>
    }
  `,
  styles: `
    button {
      justify-self: start;
    }
  `,
})
export default class ProductsGuideline {
  private readonly checkoutService = inject(CheckoutService);
  /**
   * Undefined until a checkout has ended, which keeps the status out of the page; false already
   * means that it was not paid.
   */
  protected readonly isPaid = signal<boolean | undefined>(undefined);

  protected async buy(): Promise<void> {
    // The signal is set only once the checkout is over, so during a second purchase the outcome of
    // the first stays in sight.
    this.isPaid.set(await this.checkoutService.checkoutProduct({ product: { key: PaymentProduct.Rentrange, item_id: 1 } }));
  }
}
