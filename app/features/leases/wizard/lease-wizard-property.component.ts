/*
 * Picks the property and unit of the lease and writes both ids into the home group that the parent
 * passes in. For a property with several units the user chooses the unit in a second picker. For
 * any other property there is nothing to choose, so the unit is filled in when the property
 * changes.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { PropertyChoice } from '@app/features/properties/pickers/property-choice';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { LeaseWizardForm } from './lease-wizard.form';

/** The home that somebody moves into. */
@Component({
  selector: 'lease-wizard-property',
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
    <div align="half-width" class="g-col-24" [formGroup]="home()" [propertyGroup]="home()">
      <property-select
        class="property-select"
        formControlName="property_id"
        i18n-label
        i18n-placeholder
        label="Property"
        placeholder="Choose a property"
        propertySelectCreate
        validationField
        (propertyChange)="takeOnlyUnit($event)"
      />
      <unit-select
        *propertyGroupMulti
        class="unit-select"
        formControlName="unit_id"
        i18n-label
        i18n-placeholder
        label="Unit"
        placeholder="Choose a unit"
        preselect
        validationField
      />
    </div>
  `,
  host: { class: 'grid-form' },
})
export class LeaseWizardPropertyComponent {
  /**
   * LeaseWizardDataMapper spreads this group's raw value into the tenants body, so the names of
   * its controls are also the names of the fields sent.
   */
  readonly home = input.required<LeaseWizardForm['home']>();

  /** A house is its only unit. */
  protected takeOnlyUnit(property: PropertyChoice | undefined): void {
    // The key becomes a number, so "42" is stored as 42. A property without units gives NaN, which
    // turns into null and leaves the unit empty. When the selection is cleared, or the property
    // has several units, unit_id isn't touched here.
    if (property && !PropertyHelper.isMulti(property)) this.home().patchValue({ unit_id: Number(property.units[0]?.key) || null });
  }
}
