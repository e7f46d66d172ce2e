/*
 * Shows the sender's fields in two sections, contact details and mailing address. It owns no form:
 * the host hands in the group, and both sections bind to this same group, so what is typed lands
 * straight in the host's controls. Names, tax identity and address are left to child components
 * that get the group as their parent, while phone and address2 are bound here by control name.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ContactNamesComponent } from '@app/features/contacts/contact/shared/contact-names.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { TaxIdentityComponent } from '../shared/tax-identity.component';
import type { TaxFormSenderForm } from './tax-form-sender.form';

@Component({
  selector: 'tax-form-sender-step',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ContactNamesComponent, PicklineFormsModule, TaxIdentityComponent],
  template: `
    <section [formGroup]="form()">
      <h3 i18n>Contact information</h3>
      <contact-names [parentFormGroup]="form()" />
      <div class="grid-form">
        <pickline-phone
          class="g-col-md-12"
          data-test="phone"
          formControlName="phone"
          i18n-label
          label="Phone number"
          name="sender.phone"
          validationField
        />
      </div>
      <tax-identity [parentFormGroup]="form()" />
    </section>
    <section [formGroup]="form()">
      <h3 i18n>Mailing address</h3>
      <geo-group-control data-test="sender-address" fieldnameAddress="address1" hasMore name="sender" [parentFormGroup]="form()">
        <pickline-input
          class="g-col-md-8"
          data-test="address2"
          formControlName="address2"
          i18n-label
          label="Unit/Ap."
          name="sender.address2"
          validationField
        />
      </geo-group-control>
    </section>
  `,
  styleUrl: './tax-form-step.css',
})
export class TaxFormSenderStepComponent {
  /**
   * Must hold controls named phone and address2, as the template looks them up by these names.
   */
  readonly form = input.required<TaxFormSenderForm['formGroup']>();
}
