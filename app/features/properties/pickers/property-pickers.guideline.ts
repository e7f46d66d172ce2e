/*
 * Demonstrates the property pickers on one page, with three independent form models and a fixed
 * sample property. One model feeds the pair of property and unit, one the list filter with
 * multiple choice, and one a select whose options are narrowed by a filter. The first two print
 * their values as JSON below the fields, which shows what a choice writes to the form.
 */
import { JsonPipe } from '@angular/common';
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup, ReactiveFormsModule, Validators } from '@angular/forms';
import { PropertyType } from '../api/property-terms';
import { PropertyDetailsInfoComponent } from './property-details-info.component';
import { PropertyFilterElementComponent } from './property-filter-element.component';
import { PropertyGroupMultiDirective } from './property-group-multi.directive';
import { PropertyGroupComponent } from './property-group.component';
import { PropertyNamePipe } from './property-name.pipe';
import { PropertySelectCreateDirective } from './property-select-create.directive';
import { PropertySelectComponent } from './property-select.component';
import { UnitSelectComponent } from './unit-select.component';

/** With the properties of whoever is signed in. */
@Component({
  selector: 'guideline-property-pickers',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    JsonPipe,
    PropertyDetailsInfoComponent,
    PropertyFilterElementComponent,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertyNamePipe,
    PropertySelectCreateDirective,
    PropertySelectComponent,
    ReactiveFormsModule,
    UnitSelectComponent,
  ],
  template: `
    <section>
      <div align="half-width" [formGroup]="form" [propertyGroup]="form">
        <property-select allowClear formControlName="property_id" label="Property" propertySelectCreate />
        <unit-select *propertyGroupMulti formControlName="unit_id" label="Unit" />
      </div>
      <code>{{ form.value | json }}</code>
    </section>
    <section class="grid-form">
      <property-select class="g-col-md-12" label="The only one of its kind" preselect [filter]="onlyOne" [formControl]="only" />
    </section>
    <section [formGroup]="filter">
      <h2>For the filter of a list</h2>
      <property-filter-element formControlName="property_id" type="multiple" />
      <code>{{ filter.value | json }}</code>
    </section>
    <section>
      <p>Repairs at <property-details-info [property]="maple" [unit]="{ id: 10203, name: '2A' }" /></p>
      <p>{{ maple | propertyName: '2A' }} of <property-details-info [property]="maple" /></p>
    </section>
  `,
})
export default class PropertyPickersGuideline {
  /**
   * The template binds by these names, and unit_id is also the group's default controlName, which
   * is why none is passed there.
   */
  protected readonly form = new FormGroup({
    property_id: new FormControl<number | null>(null, Validators.required),
    unit_id: new FormControl<number | null>(null, Validators.required),
  });
  /**
   * Arrays, because the filter is used with type "multiple". The template binds property_id alone;
   * property-filter-element finds unit_id by its name in this group.
   */
  protected readonly filter = new FormGroup({
    property_id: new FormControl([102, 103]),
    unit_id: new FormControl([10201, 10301]),
  });
  protected readonly only = new FormControl<number | null>(null);
  /**
   * Has no avatar, so the details fall back to their icon. Its Multi type is what lets the example
   * with unit 10203 link to the unit; the one without a unit has the property's link only.
   */
  protected readonly maple = {
    id: '102',
    name: 'Maple Court',
    type: PropertyType.Multi,
    fullAddress: '410 Maple Street, Austin, TX 78704',
  };
  /**
   * Kept in a field so that the filter input receives the same object on every check instead of a
   * new literal. The example depends on the account having a single match for it.
   */
  protected readonly onlyOne = { search: 'Harbor', type: PropertyType.Multi };
}
