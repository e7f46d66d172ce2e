import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import type { PropertyChoice } from '@app/features/properties/pickers/property-choice';
import { PropertyGroupMultiDirective } from '@app/features/properties/pickers/property-group-multi.directive';
import { PropertyGroupComponent } from '@app/features/properties/pickers/property-group.component';
import { PropertySelectCreateDirective } from '@app/features/properties/pickers/property-select-create.directive';
import { PropertySelectComponent } from '@app/features/properties/pickers/property-select.component';
import { UnitSelectComponent } from '@app/features/properties/pickers/unit-select.component';
import { rawValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { LeaseType } from '../../api/lease';
import { leaseTypeI18n } from '../../api/lease-labels';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import { dayAfter } from './day-after';

/** Which home, and for how long. */
@Component({
  selector: 'lease-classic-property',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    PicklineFormsModule,
    PropertyGroupComponent,
    PropertyGroupMultiDirective,
    PropertySelectComponent,
    PropertySelectCreateDirective,
    UnitSelectComponent,
  ],
  templateUrl: './lease-classic-property.component.html',
})
export class LeaseClassicPropertyComponent {
  readonly parentForm = input.required<LeaseClassicPropertyForm>();

  protected readonly form = computed(() => this.parentForm().formGroup);
  private readonly value = rawValueSignal(this.form);
  protected readonly isFixed = computed(() => this.value().lease_type === LeaseType.Fixed);
  protected readonly firstEnd = computed(() => dayAfter(this.value().rent_from));

  protected readonly types = transMapper(leaseTypeI18n);
  protected readonly endings = [
    { key: 0, value: $localize`The tenants move out` },
    { key: 1, value: $localize`It goes on month-to-month` },
  ];

  /** Elsewhere there is nothing to choose. */
  protected takeOnlyUnit(property: PropertyChoice | undefined): void {
    if (property && !PropertyHelper.isMulti(property)) this.form().patchValue({ unit_id: property.units[0]?.key ?? null });
  }
}
