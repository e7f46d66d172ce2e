/*
 * Fits the general address control to U.S. addresses: the country is fixed, the street goes to
 * `line1` and the zip code to `postal_code`. The parent owns the form, and the control is pointed
 * at the group `address` within it.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import type { FormGroup } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { GeoGroupControlComponent } from '@app/ui/forms/address/geo-group-control.component';

/** Where the holder of an account, or a person behind it, is at home. */
@Component({
  selector: 'account-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [GeoGroupControlComponent],
  template: `
    <geo-group-control
      fieldnameAddress="line1"
      fieldnameZip="postal_code"
      name="address"
      [label]="label()"
      [params]="{ country: Country.USA }"
      [parentFormGroup]="form()"
      [placeholder]="placeholder()"
    />
    <small i18n>Must be a U.S. address. PO Boxes are not allowed.</small>
  `,
  styles: `
    :host {
      display: block;
    }

    small {
      display: block;
      margin-top: var(--space-2);
      color: var(--muted);
    }
  `,
})
export class AccountAddressComponent {
  /** Its group `address` holds the fields. */
  readonly form = input.required<FormGroup>();
  /**
   * Used when the parent sets no label of its own.
   */
  readonly label = input($localize`Address`);
  readonly placeholder = input('');

  /**
   * A template sees just the members of its class, so the imported enum is exposed here.
   */
  protected readonly Country = Country;
}
