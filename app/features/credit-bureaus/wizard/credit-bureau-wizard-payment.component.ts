/*
 * Shows the price for what was chosen in the wizard, takes a coupon and lets the user choose the
 * card. The price follows from the state and the coupon, so applying one changes the total at
 * once. payBy is there for the parent to call: it settles a coupon that is still in the field,
 * then has the card picker supply the payment method for the request. Both payBy and the Apply
 * button go through use, which looks up the code and hands the coupon to the parent through the
 * model.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, model, signal, viewChild } from '@angular/core';
import { FormControl } from '@angular/forms';
import { OutsideRefusal, errorBody } from '@app/core/http/error-body';
import { ValidationStore } from '@app/core/http/validation-store';
import { fromCents } from '@app/core/model/money';
import { PaymentInfoType } from '@app/features/payments/api/payment-info-type';
import { CreditCardOptionComponent } from '@app/features/payments/pickers/credit-card-option.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { CreditBureauConfig, CreditBureauWizardState, type ProductCoupon } from '../api/credit-bureau';
import { priceOf } from '../api/credit-bureau-rules';
import { CreditBureauBackRentApi } from '../api/credit-bureau.api';
import { CreditBureauTermsComponent } from '../shared/credit-bureau-terms.component';
import { SubscriptionSaveCardSwitchComponent } from '../shared/subscription-save-card-switch.component';

/** What it costs, now and later, and which card pays. */
@Component({
  selector: 'credit-bureau-wizard-payment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    BtnDefaultDirective,
    CreditBureauTermsComponent,
    CreditCardOptionComponent,
    CurrencyFormatPipe,
    PicklineFormsModule,
    SubscriptionSaveCardSwitchComponent,
  ],
  template: `
    <dl>
      @if (state() !== State.BackRent) {
        <dt i18n>Ongoing reporting, each month</dt>
        <dd>{{ config.SUBSCRIPTION_PRICE | currencyFormat: 'USD' }}</dd>
      }
      @if (state() !== State.Subscription) {
        <dt i18n>Past rent payments, once</dt>
        <dd>{{ config.BACK_RENT_PRICE | currencyFormat: 'USD' }}</dd>
      }
      <dt class="total" i18n>To pay now</dt>
      <dd class="total" data-test="total" role="status">
        @if (coupon()) {
          <s>{{ fullPrice() | currencyFormat: 'USD' }}</s>
        }
        {{ price() | currencyFormat: 'USD' }}
      </dd>
    </dl>
    <div class="coupon">
      <pickline-input data-test="coupon" i18n-label label="Coupon" name="coupon" validationField [formControl]="code" />
      <button btn-default data-test="apply-coupon" i18n type="button" (click)="apply()">Apply</button>
    </div>
    @if (coupon(); as applied) {
      <p data-test="applied-coupon" i18n>The coupon {{ applied.id }} counts for this payment.</p>
    }
    <credit-card-option [(infoType)]="infoType" />
    <subscription-save-card-switch [infoType]="infoType()" />
    @if (state() !== State.BackRent) {
      <p i18n>
        This pays for the next month that is reported. From then on your card is charged on day {{ config.PAYMENT_DATE }} of each month, and
        the rent that you have paid is reported on the day after.
      </p>
      <credit-bureau-terms />
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    dl {
      display: grid;
      grid-template-columns: 1fr auto;
      gap: var(--space-2) var(--space-4);
      margin: 0;
    }

    dt {
      font-weight: 400;
    }

    dd {
      margin: 0;
      color: var(--ink);
      text-align: right;
      font-variant-numeric: tabular-nums;
    }

    .total {
      padding-top: var(--space-2);
      border-top: 1px solid var(--line);
      color: var(--ink);
      font-weight: 600;
    }

    dt.total {
      margin-right: calc(-1 * var(--space-4));
    }

    s {
      color: var(--muted);
      font-weight: 400;
    }

    .coupon {
      display: grid;
      grid-template-columns: minmax(0, 1fr) auto;
      gap: 0 var(--space-2);
      align-items: start;
    }

    /* Below the label of the field. */
    .coupon button {
      margin-top: 26px;
    }

    p {
      margin: 0;
    }
  `,
})
export class CreditBureauWizardPaymentComponent {
  /**
   * Decides which of the two prices are listed: the monthly one is left out for BackRent, the one
   * for past payments for Subscription, and any other state shows both.
   */
  readonly state = input.required<CreditBureauWizardState>();
  /** Stays with the wizard, whose steps come and go. */
  readonly coupon = model.required<ProductCoupon | null>();

  private readonly backRentApi = inject(CreditBureauBackRentApi);
  private readonly validationStore = inject(ValidationStore);
  /**
   * Exists once the template is drawn, so payBy must not be called earlier.
   */
  private readonly card = viewChild.required(CreditCardOptionComponent);
  protected readonly State = CreditBureauWizardState;
  protected readonly config = CreditBureauConfig;
  protected readonly infoType = signal(PaymentInfoType.Enter);
  /**
   * Holds a code that was typed but not yet applied. After a successful lookup it is empty again,
   * and the coupon lives in the model.
   */
  protected readonly code = new FormControl('', { nonNullable: true });
  /**
   * Leaves the coupon out, for the crossed-out amount beside the reduced one.
   */
  protected readonly fullPrice = computed(() => fromCents(priceOf(this.state())));
  /**
   * Worked out in cents and turned into the display amount at the end. Without a coupon it equals
   * the full price.
   */
  protected readonly price = computed(() => fromCents(priceOf(this.state(), this.coupon())));

  /**
   * The caller brings the request and gets its answer back; it does not learn how the card was
   * chosen. A code that cannot be looked up rejects here as well, before the picker is asked for a
   * card.
   */
  async payBy<Answer>(send: (paid: { payment_method_id: string; coupon?: string }) => Promise<Answer>): Promise<Answer> {
    // Nobody pays the full price who has typed a coupon.
    if (await this.use()) throw new OutsideRefusal($localize`Your coupon counts now. Please look at the new total.`);
    // Read after use, and fixed before the picker starts, so that a later change of the model does
    // not alter this payment.
    const coupon = this.coupon()?.id;
    // Without a coupon the key is left out altogether, as spreading undefined adds nothing: the
    // request gets payment_method_id alone, and not a coupon that is undefined.
    return this.card().payBy((payment_method_id) => send({ payment_method_id, ...(coupon && { coupon }) }));
  }

  protected async apply(): Promise<void> {
    // An old message would otherwise stay beside a code that is accepted this time.
    this.validationStore.clearAll();
    try {
      await this.use();
    } catch (error) {
      // The default text steps in when the error brings no message of its own, as when no answer
      // came.
      const { errors, message = $localize`Our servers don't answer. Please try again.` } = errorBody(error);
      // Errors by field are taken as they are. A plain message is put under coupon, the name of
      // the input in the template, so that it appears there.
      this.validationStore.set(errors ?? { coupon: [message] });
    }
  }

  /** True when something was typed, and has changed the price. */
  private async use(): Promise<boolean> {
    // Spaces around the code do not count: one of nothing but spaces is the same as an empty
    // field, and causes no request.
    const code = this.code.value.trim();
    if (!code) return false;
    // When the lookup fails, neither this nor the reset takes place: an earlier coupon stays in
    // force, and the typed code remains to be corrected.
    this.coupon.set(await this.backRentApi.getCoupon(code));
    // Lets the next payBy go through. After the refusal that shows the new total, the field is
    // empty, use returns false, and the second submission pays.
    this.code.reset();
    return true;
  }
}
