/*
 * Shows the four schedule fields and keeps them consistent with each other. The parent owns the
 * form; this component reads the start date and the frequency from it as signals and derives the
 * earliest end date and the allowed days in advance. When the allowed days change, a subscription
 * lowers the chosen value in the parent's form if it has become too high.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { FormGroup } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { MaintenanceRecurringHelper, recurringRequestFrequencyOptions } from '../../api/maintenance-recurring-labels';
import type { ScheduleControls } from './maintenance-recurring.form';

/** When the service is due, and how early its request is posted. */
@Component({
  selector: 'maintenance-recurring-schedule',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  template: `
    <div class="grid-form" [formGroup]="form()">
      <pickline-date-picker
        class="g-col-md-12"
        data-test="next-date"
        formControlName="next_date"
        i18n-label
        label="Start date"
        validationField
        [min]="today"
      />
      <pickline-date-picker
        class="g-col-md-12"
        data-test="end-date"
        formControlName="end_date"
        i18n-label
        label="End date"
        validationField
        [min]="firstEnd()"
      />
      <pickline-select
        class="g-col-md-12"
        data-test="period"
        formControlName="period"
        i18n-label
        label="Frequency"
        validationField
        [options]="periods"
      />
      <pickline-select
        class="g-col-md-12"
        data-test="days-before"
        formControlName="days_before"
        i18n-label
        label="Post in advance"
        validationField
        [options]="offsets()"
      />
    </div>
  `,
})
export class MaintenanceRecurringScheduleComponent {
  /** With `scheduleControls`, and maybe others. */
  readonly form = input.required<FormGroup>();

  protected readonly today = inject(DateFormatService).today().format();
  protected readonly periods = recurringRequestFrequencyOptions;
  /**
   * The parent's form is typed loosely, so the cast relies on it holding the schedule controls; a
   * form without them fails when one is read.
   */
  private readonly controls = computed(() => this.form().controls as unknown as ScheduleControls);
  /**
   * Passed as a function because the form is a required input, which can't be read while the
   * fields are being set.
   */
  private readonly start = controlValueSignal(() => this.controls().next_date);
  private readonly period = controlValueSignal(() => this.controls().period);
  /**
   * The end has to be at least one day after the start: a start on 10 March makes 11 March the
   * earliest end. Without a start there is no lower bound.
   */
  protected readonly firstEnd = computed(() => {
    const start = this.start();
    return start ? DateTime.from(start).addDays(1).format() : null;
  });
  protected readonly offsets = computed(() => MaintenanceRecurringHelper.getRecurringOptions(this.period()));

  constructor() {
    // Needs the injection context of the constructor, as do the two operators' clean-up on
    // destroy. The first list of offsets is emitted too, so a default that is too high for the
    // initial frequency is lowered as well.
    toObservable(this.offsets)
      .pipe(takeUntilDestroyed())
      .subscribe((offsets) => {
        const { days_before } = this.controls();
        // Takes the last option as the highest, so the options must be in ascending order and
        // never empty.
        const most = offsets.at(-1)!.key;
        // Only ever lowers the value: with 15 days chosen, a change to weekly, which ends at 5,
        // sets 5. Going back to a longer frequency leaves it at 5.
        if (days_before.value > most) days_before.setValue(most);
      });
  }
}
