/*
 * Edits a mailing address in place, with two visible fields and five values behind them. The `geo`
 * field receives the whole form group, so that picking an address can fill in the other controls,
 * and the settings form takes the group together with `save` and `stored` from `AccountForm`.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { AccountSettingsItemComponent } from '@app/features/settings/shared/account-settings-item.component';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { GeoModule } from '@app/ui/forms/address/geo.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { AccountForm } from './account-form';

/**
 * A function rather than a shared constant, because every field needs a control of its own: with
 * one instance under five names, typing a zip would change the city as well. A reset brings back
 * '' instead of null.
 */
const text = () => new FormControl('', { nonNullable: true });

/** Where mail reaches a service pro. The search for an address fills in what has no field here. */
@Component({
  selector: 'account-settings-professional-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AccountSettingsItemComponent, GeoModule, PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <account-settings-item
      data-test="address-panel"
      description="Your mailing address."
      i18n-description
      i18n-label
      icon="ri-user-location-line"
      label="Address"
    >
      <form settingsForm data-test="mailing-address" [formGroup]="form" [send]="save" [stored]="stored()">
        <settings-fieldset-title data-test="address-title" i18n>Address</settings-fieldset-title>
        <settings-fieldset-description data-test="address-description" i18n>Your mailing address.</settings-fieldset-description>
        <div class="grid-form">
          <geo
            class="g-col-md-16"
            data-test="address-1"
            fieldnameZip="zip"
            formControlName="address1"
            i18n-label
            label="Address"
            name="address1"
            validationField
            [parentFormGroup]="form"
          />
          <pickline-input
            class="g-col-md-8"
            data-test="address-zip"
            formControlName="zip"
            i18n-label
            label="ZIP / Postal code"
            validationField
          />
        </div>
      </form>
    </account-settings-item>
  `,
})
export class AccountSettingsProfessionalAddressComponent extends AccountForm {
  /**
   * City, state and country have no input in the template, yet they must stay in the group: it is
   * where the address search puts them and what makes them part of the form's value. The zip can
   * be reached both ways, by the search through `fieldnameZip="zip"` and by typing, so that name
   * has to match the key here. No control has a validator, so an empty address is valid.
   */
  protected readonly form = new FormGroup({ address1: text(), city: text(), state: text(), zip: text(), country: text() });
}
