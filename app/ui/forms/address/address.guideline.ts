/*
 * Shows the address controls in three settings: one search field within an ordinary form, the full
 * group of address fields, and the same group with the payment provider's names. Each form group
 * is created here and handed to the controls as parentFormGroup, so they can fill fields beyond
 * their own. The pipes and the JSON output below the forms make those changes visible.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule } from '@angular/forms';
import { Country } from '@app/core/model/country';
import { BtnDefaultDirective } from '../../buttons/btn-default.directive';
import { GeoAddressFormModel } from './geo-address-form.model';
import { AddressFormModel } from './address-form.model';
import { AddressShortPipe } from './address-short.pipe';
import { AddressPipe } from './address.pipe';
import { GeoModule } from './geo.module';

@Component({
  selector: 'guideline-address',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [AddressPipe, AddressShortPipe, BtnDefaultDirective, GeoModule, JsonPipe, ReactiveFormsModule],
  template: `
    <section>
      <h2>In a form</h2>
      <form class="grid-form" [formGroup]="property">
        <geo
          allowClear
          class="g-col-md-12"
          formControlName="address1"
          label="Address"
          placeholder="Type 12 maple"
          [parentFormGroup]="property"
        />
        <pickline-input class="g-col-md-12" formControlName="zip" label="ZIP / Postal code" />
      </form>
      <p>{{ property.value | address }}</p>
      <p>{{ property.value | addressShort }}</p>
    </section>
    <section>
      <h2>All fields of an address</h2>
      <geo-group-control [params]="{ country: Country.USA }" [parentFormGroup]="office" />
      <p>{{ office.value | json }}</p>
      <button btn-default type="button" (click)="office.triggerValidation()">Check</button>
    </section>
    <section>
      <h2>For the payment provider</h2>
      <geo-group-control fieldnameAddress="line1" fieldnameZip="postal_code" [parentFormGroup]="owner" />
    </section>
  `,
  styles: `
    p {
      margin: var(--space-4) 0;
    }
  `,
})
export default class AddressGuideline {
  protected readonly Country = Country;
  /**
   * address2 and the town fields but zip have no input of their own in the template; they are
   * there for the address control and the pipes.
   */
  protected readonly property = new FormGroup({
    address1: new FormControl(''),
    address2: new FormControl(''),
    city: new FormControl(''),
    state: new FormControl(''),
    zip: new FormControl(''),
  });
  protected readonly office = new GeoAddressFormModel(null, true).formGroup;
  /**
   * The group sits under `address`, and the template maps line1 and postal_code by name. With just
   * a street and a country, formatted_address starts as "1 Oak Avenue, , , CA".
   */
  protected readonly owner = new FormGroup({ address: new AddressFormModel({ line1: '1 Oak Avenue', country: 'CA' }).formGroup });
}
