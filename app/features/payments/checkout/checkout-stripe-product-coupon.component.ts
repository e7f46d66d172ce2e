/*
 * Sends a typed coupon to the host and puts the invoice that comes back in place of the old one,
 * which the parent sees through the two-way model. The button goes through a wrapper that shows
 * failures at the field, while a parent may run the same step directly and gets the errors thrown.
 */
import { ChangeDetectionStrategy, Component, inject, input, model } from '@angular/core';
import { FormControl } from '@angular/forms';
import { errorBody } from '@app/core/http/error-body';
import { ValidationStore } from '@app/core/http/validation-store';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import type { ProductInvoice } from '../api/payment-product';
import { StripeProductCouponApi } from '../api/product-coupon.api';

/** Makes an invoice of the service cheaper. What refuses the coupon is said at its field. */
@Component({
  selector: 'checkout-stripe-product-coupon',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDefaultDirective, CurrencyFormatPipe, PicklineFormsModule],
  template: `
    <pickline-input data-test="coupon" i18n-label label="Coupon" name="coupon" validationField [formControl]="coupon" />
    <button btn-default data-test="apply-coupon" i18n type="button" (click)="apply()">Apply</button>
    @if (invoice().gateway_discount; as discount) {
      <p data-test="discount" i18n role="status">Your coupon takes off {{ discount | currencyFormat: currency() }}.</p>
    }
  `,
  styles: `
    :host {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: 0 var(--space-2);
      align-items: start;
    }

    /* Below the label of the field. */
    button {
      margin-top: 26px;
    }

    p {
      grid-column: span 2;
      margin: var(--space-2) 0 0;
      color: var(--muted);
    }
  `,
})
export class CheckoutStripeProductCouponComponent {
  readonly invoice = model.required<ProductInvoice>();
  readonly currency = input.required<string>();

  private readonly productCouponApi = inject(StripeProductCouponApi);
  private readonly validationStore = inject(ValidationStore);
  /**
   * Non-nullable, so a reset brings back the initial text instead of null, and trimming keeps
   * working.
   */
  protected readonly coupon = new FormControl('', { nonNullable: true });

  /** True when something was typed, and has changed the invoice. */
  async use(): Promise<boolean> {
    const code = this.coupon.value.trim();
    // Spaces alone count as nothing typed; no request is made.
    if (!code) return false;
    // If this throws, the lines below are skipped: the invoice stays as it was and the code stays
    // in the field to be corrected.
    this.invoice.set(await this.productCouponApi.coupon(this.invoice(), code));
    this.coupon.reset();
    return true;
  }

  protected async apply(): Promise<void> {
    // Clears earlier messages first, so a coupon that now works does not keep its old refusal.
    this.validationStore.clearAll();
    try {
      await this.use();
    } catch (error) {
      // The fallback text is used only when the error body brings no message.
      const { errors, message = $localize`Our servers don't answer. Please try again.` } = errorBody(error);
      // Errors that come sorted by field are taken as they are; a lone message is filed under
      // 'coupon', the name of the input above.
      this.validationStore.set(errors ?? { coupon: [message] });
    }
  }
}
