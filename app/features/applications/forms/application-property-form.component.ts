/*
 * Lets somebody pick a property and, where it has several units, the unit. A choice in
 * `property-select` goes through `choose`, which tells the parent and then brings `unit_id` in
 * line with the property. The unit field sits behind `propertyGroupMulti`, so for a single home
 * the unit has to be set in code.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { PropertyChoice } from '@app/features/properties/pickers/property-choice';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { toggleRequired } from '@app/ui/forms/model/toggle-required';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ApplicationPropertyForm } from './application-property.form';

/** The home for which somebody applies. */
@Component({
  selector: 'application-property-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
  ],
  template: `
    <div [formGroup]="parentFormGroup()" [propertyGroup]="parentFormGroup()">
      <property-select
        class="property-select"
        formControlName="property_id"
        i18n-label
        label="Property"
        preselect
        propertySelectCreate
        validationField
        (initializeOptions)="initializeOptions.emit($event)"
        (propertyChange)="choose($event)"
      />
      <unit-select *propertyGroupMulti allowClear class="unit-select" formControlName="unit_id" i18n-label label="Unit" validationField />
    </div>
  `,
})
export class ApplicationPropertyFormComponent {
  readonly parentFormGroup = input.required<ApplicationPropertyForm['formGroup']>();
  readonly propertyChange = output<PropertyChoice | undefined>();
  readonly initializeOptions = output<readonly PropertyChoice[]>();

  /**
   * Listeners of an output run at once, so while they handle the new property, `unit_id` still
   * holds its former value. A parent that needs the unit should read it from the form later.
   */
  protected choose(property: PropertyChoice | undefined): void {
    this.propertyChange.emit(property);
    const { unit_id } = this.parentFormGroup().controls;
    const isMulti = PropertyHelper.isMulti(property);
    // A single home whose only unit has the key 42 gets 42 without the applicant seeing a unit
    // field. A property without units gets null. For several units the choice is left to the
    // applicant.
    if (property && !isMulti) unit_id.setValue(property.units[0]?.key ?? null);
    // The unit is required just for several units. Kept on a single home, the rule could block the
    // form over a field that isn't on the page.
    toggleRequired(unit_id, isMulti);
  }
}
