/*
 * Lays out the fields for a company's name, tax number, phone and address, with a note about the
 * number beside them. The fields write straight into the form group that the parent passes in, so
 * this component keeps no values and saves nothing itself. The wizard's business step sends the
 * group's value through the draft.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Country } from '@app/core/model/country';
import {
  ExplanationMessageComponent,
  ExplanationMessageDescriptionDirective,
} from '@app/ui/display/explanation-message/explanation-message.component';
import { EinMaskDirective } from '@app/ui/forms/masks/ein-mask.directive';
import { InputModeMaskDirective } from '@app/ui/forms/masks/input-mode-mask.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { AccountAddressComponent } from '../account/owner/account-address.component';
import type { StripeConnectWizardForms } from './stripe-connect-wizard.form';

/**
 * From 768px on, the name takes 16 columns of the first row, the tax number and the phone 8 + 8 =
 * 16 of the second, and the address 16 of the third. The note is therefore placed by hand in
 * columns 17 to 24 across rows 1 to 3. A further row of fields needs a larger span. In the markup
 * the note follows the tax number, which gives its place on narrow screens.
 */
@Component({
  selector: 'stripe-connect-wizard-business-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountAddressComponent,
    EinMaskDirective,
    ExplanationMessageComponent,
    ExplanationMessageDescriptionDirective,
    InputModeMaskDirective,
    PicklineFormsModule,
  ],
  template: `
    <ng-container [formGroup]="form()">
      <pickline-input
        class="g-col-md-16"
        data-test="legal-business-name"
        formControlName="name"
        i18n-label
        i18n-placeholder
        label="Legal Business Name"
        name="name"
        placeholder="Company"
        validationField
      />
      <pickline-input
        class="g-col-md-8"
        data-test="tax-id"
        einMask
        formControlName="tax_id"
        i18n-label
        inputModeMask="numeric"
        label="Employer Identification Number"
        name="tax_id"
        placeholder="12-3456789"
        validationField
      />
      <explanation-message class="g-col-md-8">
        <explanation-message-description i18n>
          The combination of your name and Employer Identification Number (EIN) must exactly match the one listed on your IRS documents
          (e.g., Letter 147C or SS-4 Confirmation letter), including capitalization and punctuation.
        </explanation-message-description>
      </explanation-message>
      <pickline-phone
        class="g-col-md-8"
        data-test="phone"
        formControlName="phone"
        i18n-label
        i18n-placeholder
        label="Phone number"
        name="phone"
        placeholder="Phone number"
        validationField
        [defaultCountry]="Country.USA"
      />
      <!-- eslint-disable no-restricted-syntax -- it says which of the company's addresses is meant -->
      <account-address
        class="g-col-md-16"
        i18n-label
        i18n-placeholder
        label="Company Address"
        placeholder="Enter office company address"
        [form]="form()"
      />
      <!-- eslint-enable no-restricted-syntax -->
    </ng-container>
  `,
  styles: `
    /* Beside the fields; on phones below the one that it is about. */
    @media (min-width: 768px) {
      explanation-message {
        grid-row: 1 / span 3;
        grid-column: 17 / span 8;
        align-self: start;
      }
    }
  `,
  host: { class: 'grid-form' },
})
export class StripeConnectWizardBusinessDetailsComponent {
  /**
   * It must have controls called name, tax_id and phone, because the template binds them by these
   * names. The address component receives the whole group instead of one control.
   */
  readonly form = input.required<StripeConnectWizardForms['business']>();

  /**
   * Held for the template, where it sets the USA as the phone field's default country.
   */
  protected readonly Country = Country;
}
