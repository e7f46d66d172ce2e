import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper.pipe';
import { LeaseType } from '../../api/lease';
import { leaseTypeI18n } from '../../api/lease-labels';
import { LeaseHomeComponent } from '../../shared/lease-home.component';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import { dayAfter } from './day-after';

/** Which home, and for how long. */
@Component({
  selector: 'lease-classic-property',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [LeaseHomeComponent, PicklineFormsModule],
  templateUrl: './lease-classic-property.component.html',
})
export class LeaseClassicPropertyComponent {
  readonly parentForm = input.required<LeaseClassicPropertyForm>();
  readonly leaseId = input<number>();

  protected readonly form = computed(() => this.parentForm().formGroup);
  private readonly value = controlValueSignal(this.form);
  protected readonly isFixed = computed(() => this.value().lease_type === LeaseType.Fixed);
  protected readonly firstEnd = computed(() => dayAfter(this.value().rent_from));

  protected readonly types = transMapper(leaseTypeI18n);
  protected readonly endings = [
    { key: 0, value: $localize`The tenants move out` },
    { key: 1, value: $localize`It goes on month-to-month` },
  ];
}
