/*
 * Draws the fields of an address in the USA for a form group that the parent owns. Each control is
 * bound directly to its field, so what is typed lands in the parent's form and nothing is emitted.
 * The address search is the exception in that it gets the whole group besides its own control, and
 * it is held to one country by its params.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { Country } from '@app/core/model/country';
import { GeoModule } from '@app/ui/forms/address/geo.module';
import { usStateOptions } from '@app/ui/forms/options/us-state.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { AddressForm } from './insurance-purchase.form';

/** An address in the USA, among other fields. */
@Component({
  selector: 'insurance-address-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GeoModule, PicklineFormsModule],
  template: `
    @let fields = form().controls;
    <geo
      data-test="insurance-address"
      fieldnameAddress="address1"
      i18n-label
      label="Address"
      name="address1"
      validationField
      [formControl]="fields.address1"
      [params]="{ country: Country.USA }"
      [parentFormGroup]="form()"
    />
    <pickline-input
      class="g-col-md-12"
      data-test="unit"
      name="address2"
      validationField
      [formControl]="fields.address2"
      [label]="unitLabel()"
    />
    <pickline-input class="g-col-md-12" data-test="city" i18n-label label="City" name="city" validationField [formControl]="fields.city" />
    <pickline-select
      class="g-col-md-12"
      data-test="state"
      i18n-label
      label="State/Region"
      name="state"
      validationField
      [formControl]="fields.state"
      [options]="states"
    />
    <pickline-input class="g-col-md-12" data-test="zip" i18n-label label="Zip" name="zip" validationField [formControl]="fields.zip" />
  `,
  host: { class: 'grid-form' },
})
export class InsuranceAddressFieldsComponent {
  /**
   * The group needs the controls address1, address2, city, state and zip, because the template
   * takes them by these names.
   */
  readonly form = input.required<AddressForm>();
  /**
   * Optional, with a translated default. A parent that passes its own label has to translate it
   * itself.
   */
  readonly unitLabel = input($localize`Unit/Ap. #`);

  /**
   * Held as a field so that the template can name the country for the address search.
   */
  protected readonly Country = Country;
  protected readonly states = usStateOptions;
}
