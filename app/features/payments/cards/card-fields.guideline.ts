/*
 * A demonstration page that tries the card fields against Stripe. Submitting turns the typed
 * values into card elements, creates a payment method from them and reports the kind of card and
 * its last digits. The payment method is not stored or used any further here.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormFrameDirective } from '@app/ui/forms/frame/form-frame.directive';
import { NotifyService } from '@app/ui/notify/notify.service';
import { StripeApi } from '../api/stripe.api';
import { CreditCardFieldsComponent, newCardFields, toCreditCardElements } from './credit-card-fields.component';

@Component({
  selector: 'guideline-card-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnDirective, CreditCardFieldsComponent, FormFrameDirective, PicklineFormsModule],
  template: `
    <h2>Plain fields for a card</h2>
    <p>What is typed here goes to the payment provider, and to nobody else. Nothing is paid.</p>
    <form [formGroup]="form" [send]="send" (sent)="notifyService.success($event)">
      <credit-card-fields [form]="form" />
      <button btn data-test="make" type="submit">Check the card</button>
    </form>
  `,
  styles: `
    form {
      max-width: 420px;
    }
  `,
})
export default class CardFieldsGuideline {
  private readonly stripeApi = inject(StripeApi);
  private readonly stripeKey = inject(AppConfigService).stripeKey ?? '';
  protected readonly notifyService = inject(NotifyService);
  /**
   * Both the fields component and the form around it work on this one group, so validation and
   * submit see the same values.
   */
  protected readonly form = newCardFields();
  /**
   * The sentence it resolves to is what the sent output emits, and so it becomes the text of the
   * notice, for example "A credit card that ends in 4242".
   */
  protected readonly send = async (): Promise<string> => {
    // The typed text has to be converted first: a date such as "12 / 27" goes out as month 12 and
    // year 2027.
    const { card } = await this.stripeApi.createPaymentMethod(this.stripeKey, toCreditCardElements(this.form.getRawValue()), '');
    return `A ${card.funding} card that ends in ${card.last4}`;
  };
}
