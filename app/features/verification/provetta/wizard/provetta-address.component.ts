/*
 * Draws the four fields of an address and binds them to a form group that the parent owns, so what
 * is typed lands there directly. The controls are looked up by the fixed names address1, city,
 * state and zip, and the group has to hold all four.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { GeoComponent } from '@app/ui/forms/address/geo.component';
import { usStateOptions } from '@app/ui/forms/options/us-state.options';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';

/** An address in the USA. */
@Component({
  selector: 'provetta-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GeoComponent, PicklineFormsModule],
  template: `
    <geo
      class="g-col-md-16"
      [formControl]="$any(form().controls['address1'])"
      i18n-label
      label="Address"
      validationField
      [name]="prefix() + 'address1'"
      [parentFormGroup]="form()"
    />
    <pickline-input
      class="g-col-md-8"
      [formControl]="$any(form().controls['city'])"
      i18n-label
      label="City"
      validationField
      [name]="prefix() + 'city'"
    />
    <pickline-select
      class="g-col-12"
      [formControl]="$any(form().controls['state'])"
      i18n-label
      label="State"
      validationField
      [name]="prefix() + 'state'"
      [options]="states"
    />
    <pickline-input
      class="g-col-12"
      [formControl]="$any(form().controls['zip'])"
      i18n-label
      label="ZIP code"
      validationField
      [name]="prefix() + 'zip'"
    />
  `,
  host: { class: 'grid-form' },
})
export class ProvettaAddressComponent {
  /**
   * The prefix doesn't touch this lookup: with 'previous_', a field is named 'previous_zip' but
   * still bound to the control 'zip'.
   */
  readonly form = input.required<FormGroup>();
  /** Of the names by which the host calls its fields. */
  readonly prefix = input('');
  /**
   * Kept as a field because a template reaches members of its class, not imports.
   */
  protected readonly states = usStateOptions;
}
