/*
 * Offers a card form made of ordinary inputs, in three pieces that work together. newCardFields
 * builds the group with its validators, the component draws the group it is handed, and
 * toCreditCardElements turns the group's value into the shape the provider's API takes. The
 * component itself sends and emits nothing: whoever made the group reads its value.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { CreditCardFormatModule } from '@app/ui/forms/masks/card/credit-card-format.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import type { CreditCardElements } from '../api/stripe-client';
import { readExpiration } from './credit-card-edit-modal.component';

/** What is typed goes to the payment provider alone: never into a request to our own host, a store or a log. */
export const newCardFields = () =>
  new FormGroup({
    cardNumber: new FormControl('', { nonNullable: true, validators: [Validators.required, FormValidators.validateCCNumber()] }),
    cardExpDate: new FormControl('', { nonNullable: true, validators: [Validators.required, FormValidators.validateExpDate()] }),
    cardCvc: new FormControl('', { nonNullable: true, validators: [Validators.required, FormValidators.validateCvc()] }),
  });

/**
 * Derived from the factory, so a control added or renamed there is known at once to the input and
 * to the conversion below. The value of a group is partial, as disabled controls are left out,
 * hence the fallbacks to empty text there. Spaces and hyphens are dropped from the number: 1234
 * 5678-9012 becomes 123456789012.
 */
type CardFields = ReturnType<typeof newCardFields>;

/** As `StripeApi.createPaymentMethod` takes it. */
export const toCreditCardElements = ({ cardNumber, cardExpDate, cardCvc }: CardFields['value']): CreditCardElements => ({
  ...readExpiration(cardExpDate ?? ''),
  number: (cardNumber ?? '').replace(/[\s-]/g, ''),
  cvc: cardCvc ?? '',
});

/** Plain fields for a card, where the provider's own ones don't fit. */
@Component({
  selector: 'credit-card-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CreditCardFormatModule, PicklineFormsModule],
  template: `
    @let fields = form().controls;
    <i aria-hidden="true" class="ri-bank-card-line"></i>
    <pickline-input
      autocomplete="cc-number"
      creditCardFormatNumber
      data-test="card-number"
      i18n-label
      label="Card number"
      type="tel"
      [formControl]="fields.cardNumber"
      [validationField]="messages"
    />
    <pickline-input
      autocomplete="cc-exp"
      creditCardFormatExp
      data-test="expiration-date"
      i18n-label
      i18n-placeholder="Month number/Year number"
      label="Expiration date"
      placeholder="MM / YY"
      type="tel"
      [formControl]="fields.cardExpDate"
      [validationField]="messages"
    />
    <pickline-input
      autocomplete="cc-csc"
      creditCardFormatCvc
      data-test="card-cvc"
      i18n-label
      label="CVC"
      type="tel"
      [formControl]="fields.cardCvc"
      [validationField]="messages"
    />
  `,
  styles: `
    :host {
      position: relative;
      display: grid;
      grid-template-columns: 1fr 1fr;
      gap: 0 var(--space-4);
    }

    /* At the end of the first field. */
    i {
      position: absolute;
      z-index: 1;
      top: 34px;
      right: var(--space-3);
      color: var(--muted);
      font-size: 20px;
      pointer-events: none;
    }

    i + pickline-input {
      grid-column: span 2;
    }
  `,
})
export class CreditCardFieldsComponent {
  /**
   * Made and kept by the parent, so what has been typed is still there when this component is
   * gone.
   */
  readonly form = input.required<CardFields>();

  /**
   * One map serves all three inputs, with a text for each kind of check: number, date and code.
   */
  protected readonly messages = {
    ccNumber: $localize`The card number is not valid`,
    expDate: $localize`This date has passed, or is incomplete`,
    cvc: $localize`The code is not valid`,
  };
}
