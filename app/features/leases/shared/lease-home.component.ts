/*
 * Lets the user pick a property and a unit in a form group of the host, and shows the other
 * tenants of the chosen unit below. The pickers write into the group, whose value is read back as
 * a signal. From that signal come the unit and the terms for the list, so it follows each change
 * of the form without an event of its own.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { type FormGroup, ReactiveFormsModule } from '@angular/forms';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { OtherTenantsComponent } from './other-tenants.component';

/** The home that somebody moves into. */
@Component({
  selector: 'lease-home',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    OtherTenantsComponent,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    ReactiveFormsModule,
    UnitSelectComponent,
  ],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <div align="half-width" takesOnlyUnit [propertyGroup]="form()">
        <property-select class="property-select" formControlName="property_id" i18n-label label="Property" propertySelectCreate />
        <unit-select *propertyGroupMulti class="unit-select" formControlName="unit_id" i18n-label label="Unit" preselect />
      </div>
    </div>
    <other-tenants [terms]="terms()" [unitId]="value()['unit_id']" />
  `,
})
export class LeaseHomeComponent {
  /** With `property_id` and `unit_id`, and the terms of the lease, where they stand there too. */
  readonly form = input.required<FormGroup>();
  /** Of one that is changed. */
  readonly leaseId = input<number>();

  /**
   * Reads the form through a function, since a required input has no value yet while the fields
   * are being set up.
   */
  protected readonly value = controlValueSignal<FormGroup>(() => this.form());
  /**
   * The id comes after the spread, so it wins over an `id` in the form's value. It is undefined
   * where the host gives no lease.
   */
  protected readonly terms = computed(() => ({ ...this.value(), id: this.leaseId() }));
}
