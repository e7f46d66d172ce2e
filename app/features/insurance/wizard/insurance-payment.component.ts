/*
 * Shows the last part of a purchase: the card field, the sum due and the terms to agree to. The
 * sum and the state come from the parent, and the agreement is written to the parent's form group.
 * The card field is not bound to that group, so the parent reaches it through the public query
 * instead. The buttons among the terms open their texts in modals and leave the form alone.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, viewChild } from '@angular/core';
import { RouterLinkDirective } from '@app/core/links/router-link.directive';
import { SupportAddRoute } from '@app/features/support/api/ticket-route';
import { CardTokenFieldComponent } from '@app/features/payments/pickers/card-token-field.component';
import { LinkTextDirective } from '@app/ui/buttons/link-text.directive';
import { ExplanationMessageComponent } from '@app/ui/display/explanation-message/explanation-message.component';
import { UsState } from '@app/ui/forms/options/us-state.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { CurrencyFormatPipe } from '@app/ui/services/currency/currency-format.pipe';
import { InsuranceNoticeActionService } from '../notices/insurance-notice-action.service';
import type { InsurancePurchaseForm } from './insurance-purchase.form';

/** The card, the first payment, and what the buyer agrees to. */
@Component({
  selector: 'insurance-payment',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    CardTokenFieldComponent,
    CurrencyFormatPipe,
    ExplanationMessageComponent,
    LinkTextDirective,
    PicklineFormsModule,
    RouterLinkDirective,
  ],
  template: `
    <p i18n>
      We accept Visa, Mastercard, American Express. If your card is not on the list, contact our
      <a link-text rel="noopener" target="_blank" [routerLink]="ticketLink">Support Team</a>
    </p>
    <card-token-field />
    <explanation-message i18n type="warning">
      If an initial premium payment from your debit card is dishonored by your financial institution for insufficient funds, then the policy
      will be deemed void.
    </explanation-message>
    <p class="total" data-test="total" i18n>
      Total: <b>{{ amount() | currencyFormat: 'USD' }}</b>
    </p>
    <h3 i18n>Disclosures</h3>
    <p i18n>
      I have read and understand that Assurant may cancel this coverage for any reason not prohibited by statute during the first 60 days
      after it was issued (59 days in Minnesota). I agree that the interested party (landlord, rental community or property manager) will be
      informed of the coverage information, terms and status. I accept what stands here:
    </p>
    <ul>
      <li>
        <button i18n link-text type="button" (click)="insuranceActionService.openRecurringPaymentModal()">
          recurring payment authorization
        </button>
      </li>
      @if (hasStateDisclosures()) {
        <li>
          <button data-test="state-disclosures" i18n link-text type="button" (click)="insuranceActionService.openDisclosuresModal()">
            state disclosures
          </button>
        </li>
      }
      <li><button i18n link-text type="button" (click)="insuranceActionService.openFraudNoticesModal()">fraud notices</button></li>
    </ul>
    <div [formGroup]="form()">
      <control-checkbox data-test="disclosure" formControlName="disclosure" i18n isBoolean validationField>
        I have read and understand
      </control-checkbox>
    </div>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-4);
    }

    .total {
      color: var(--ink);
      font-size: var(--text-lg);
    }

    ul {
      display: grid;
      gap: var(--space-2);
      margin: 0;
      padding-left: var(--space-5);
    }

    h3 {
      font-size: var(--text-md);
    }
  `,
})
export class InsurancePaymentComponent {
  /**
   * Has to hold a control named disclosure, which the checkbox binds to by name. The card is no
   * part of this group as far as the template goes, so the group being valid says nothing about
   * the card field.
   */
  readonly form = input.required<InsurancePurchaseForm['payment']>();
  /**
   * May be undefined, but has to be bound all the same. The template passes it to the currency
   * pipe as it is, without a fallback of its own.
   */
  readonly amount = input.required<string | undefined>();
  /**
   * Null stands for no state, and then the button for state disclosures is left out.
   */
  readonly state = input.required<string | null>();

  protected readonly ticketLink = SupportAddRoute.Ticket;
  /**
   * The template's buttons call it directly. They have the type button, so a click opens a modal
   * and does not submit a form around them.
   */
  protected readonly insuranceActionService = inject(InsuranceNoticeActionService);
  /**
   * Public, unlike the other fields that are not inputs, because the parent needs the card field
   * itself. It can be read once the view has been created, and throws before that.
   */
  readonly card = viewChild.required(CardTokenFieldComponent);
  /**
   * Two states have disclosures of their own here. Alabama gives true, New York and null give
   * false. Comparing with some lets the input stay a plain string or null, which includes would
   * refuse by its type. To add a state, put it in this array.
   */
  protected readonly hasStateDisclosures = computed(() => [UsState.Alabama, UsState.Maryland].some((state) => state === this.state()));
}
