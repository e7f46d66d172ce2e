/*
 * Lets a service pro edit the business address and choose whether customers see all of it or just
 * city and state. The profile comes in through the inherited input, and the inherited stored value
 * picks out the fields that this form has controls for. The form directive gets that value
 * together with save, which hands the changes to the profile service. The geo field is given the
 * whole group besides its own control, so it can reach the other parts of the address.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { GeoModule } from '@app/ui/forms/address/geo.module';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { BusinessProfileSection } from './business-profile-section';

/**
 * A function and not a shared constant: each call makes a control of its own, otherwise city,
 * state, zip and country would all hold one value. Being non-nullable, a control resets to '' and
 * not to null, and '' is also what stands in for a missing profile value.
 */
const text = () => new FormControl('', { nonNullable: true });

/** Where the business is, and how much of that customers see. */
@Component({
  selector: 'business-profile-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AccountSettingsItemComponent,
    ControlRadioPointComponent,
    GeoModule,
    PicklineFormsModule,
    SettingsFormComponent,
    SettingsModule,
  ],
  template: `
    <account-settings-item
      data-test="business-address"
      description="Your services location."
      i18n-description
      i18n-label
      icon="ri-building-4-line"
      label="Business address"
    >
      <form settingsForm [formGroup]="form" [send]="save" [stored]="stored()">
        <settings-fieldset-title data-test="business-address-title" i18n>Business address</settings-fieldset-title>
        <settings-fieldset-description data-test="profile-details-description" i18n>
          Please add your Business address and let customers know where you’re located.
        </settings-fieldset-description>
        <div class="grid-form">
          <geo
            data-test="street-address"
            formControlName="address"
            i18n-label
            label="Address"
            name="address"
            validationField
            [parentFormGroup]="form"
          />
          <pickline-input class="g-col-md-12" data-test="city" formControlName="city" i18n-label label="City" validationField />
          <pickline-input class="g-col-12 g-col-md-6" data-test="state" formControlName="state" i18n-label label="State" validationField />
          <pickline-input
            class="g-col-12 g-col-md-6"
            data-test="address-zip"
            formControlName="zip"
            i18n-label
            label="Zip/Postal Code"
            validationField
          />
          <control-radio-group formControlName="show_short_address" i18n-aria-label aria-label="What customers see" validationField>
            <control-radio-point data-test="show-full-address" i18n [key]="false">Show full address</control-radio-point>
            <control-radio-point data-test="show-city" i18n [key]="true">Show City &amp; State to customer</control-radio-point>
          </control-radio-group>
        </div>
      </form>
    </account-settings-item>
  `,
  styles: `
    :host {
      padding: 0;
    }

    control-radio-group {
      display: flex;
      flex-wrap: wrap;
      gap: var(--space-3) var(--space-6);
    }
  `,
})
export class BusinessProfileAddressComponent extends BusinessProfileSection {
  /**
   * The control names must be keys of the profile, since stored looks each one up there and
   * changes are sent under the same names. Renaming one here would quietly show its default
   * instead of the saved value. The country has no input in the template but is still part of the
   * group, and so of what is stored and compared. For show_short_address a saved false stays
   * false, as only null or undefined falls back to the default of true.
   */
  protected readonly form = new FormGroup({
    address: new FormControl('', { nonNullable: true, validators: Validators.required }),
    city: text(),
    state: text(),
    zip: text(),
    country: text(),
    // Nobody's street is shown before they say so.
    show_short_address: new FormControl(true, { nonNullable: true }),
  });
}
