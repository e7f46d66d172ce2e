/*
 * Shows the home of a renewed lease as plain text and leaves just its term to be edited. The name
 * comes from the lease, the term from the property form.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { PropertyNamePipe } from '@app/features/properties/pickers/property-name.pipe';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import type { LandlordLease } from '../../api/lease-write';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import { LeaseClassicTermComponent } from './lease-classic-term.component';

/** How long the next lease of a home lasts. */
@Component({
  selector: 'lease-classic-renew-property',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseClassicTermComponent, PicklineInputStubComponent, PropertyNamePipe],
  template: `
    <pickline-input-stub i18n-label label="Property" [value]="data().property | propertyName: data().property_unit.name" />
    <lease-classic-term isRenewal [parentForm]="parentForm()" />
  `,
  host: { class: 'grid-form' },
})
export class LeaseClassicRenewPropertyComponent {
  /**
   * Read for the name of the property and its unit; nothing here writes to it.
   */
  readonly data = input.required<LandlordLease>();
  /**
   * Shared with the term section, which is told that this is a renewal.
   */
  readonly parentForm = input.required<LeaseClassicPropertyForm>();
}
