/*
 * Prepares what the template needs to choose a lease's type, dates and ending. The form is owned
 * by the parent and followed as a signal, so a new type or start date updates the values derived
 * from it without a subscription.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, computed, input } from '@angular/core';
import { PicklineInputStubComponent } from '@app/ui/forms/controls/pickline-input-stub.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { LeaseType } from '../../api/lease';
import { leaseTypeI18n } from '../../api/lease-labels';
import type { LeaseClassicPropertyForm } from '../models/lease-classic-property.form';
import { dayAfter } from './day-after';

/** The number of a lease, and how long it lasts. A renewal begins when the lease before it has ended. */
@Component({
  selector: 'lease-classic-term',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DateFormatPipe, PicklineFormsModule, PicklineInputStubComponent],
  templateUrl: './lease-classic-term.component.html',
})
export class LeaseClassicTermComponent {
  readonly parentForm = input.required<LeaseClassicPropertyForm>();
  /**
   * The bare attribute counts as true, as does any text but "false".
   */
  readonly isRenewal = input(false, { transform: booleanAttribute });

  protected readonly form = computed(() => this.parentForm().formGroup);
  protected readonly value = controlValueSignal(this.form);
  protected readonly isFixed = computed(() => this.value().lease_type === LeaseType.Fixed);
  /**
   * Moves with the start date, as the day after it. An empty start is passed on too, so `dayAfter`
   * has to cope with it.
   */
  protected readonly firstEnd = computed(() => dayAfter(this.value().rent_from));

  protected readonly types = transMapper(leaseTypeI18n);
  /**
   * The keys are the numbers 0 and 1, not booleans, so a strict comparison with `true` or `false`
   * never matches.
   */
  protected readonly endings = [
    { key: 0, value: $localize`The tenants move out` },
    { key: 1, value: $localize`It goes on month-to-month` },
  ];
}
