import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { PropertyChoice } from '@app/features/properties/pickers/property-choice';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';

/** The home that somebody moves into. */
@Component({
  selector: 'lease-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    ReactiveFormsModule,
    UnitSelectComponent,
  ],
  template: `
    <div align="half-width" [formGroup]="form()" [propertyGroup]="form()">
      <property-select
        class="property-select"
        formControlName="property_id"
        i18n-label
        i18n-placeholder
        label="Property"
        placeholder="Choose a property"
        propertySelectCreate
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
      />
    </div>
  `,
})
export class LeaseHomeComponent {
  /** With `property_id` and `unit_id`. */
  readonly form = input.required<FormGroup>();

  /** A house is its only unit. */
  protected takeOnlyUnit(property: PropertyChoice | undefined): void {
    if (property && !PropertyHelper.isMulti(property)) this.form().patchValue({ unit_id: property.units[0]?.key ?? null });
  }
}
