/*
 * Renders the part of a request form that covers dates, priority and materials. The form group
 * comes from the parent, which has to supply the controls named in the template and the class. The
 * initiated date is followed as a signal that serves two purposes: it limits what the due picker
 * offers, and it moves a due date that has fallen behind.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toObservable } from '@angular/core/rxjs-interop';
import type { FormControl, FormGroup } from '@angular/forms';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormSectionComponent } from '@app/ui/patterns/form/form-page.component';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { DateTime } from '@app/ui/services/dates/date-time';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { maintenancePriorityI18n } from '../api/maintenance-labels';
import { MaintenanceConfig } from '../api/maintenance-terms';
import { MaintenanceMaterialRowsComponent } from '../materials/maintenance-material-rows.component';

/** When it should be done, how urgent it is, and what it takes. */
@Component({
  selector: 'maintenance-details',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [FormSectionComponent, MaintenanceMaterialRowsComponent, PicklineFormsModule],
  template: `
    <ng-container [formGroup]="form()">
      <form-section heading="Request details" hint="Capture the date when you would like the issue to be fixed." i18n-heading i18n-hint>
        <div class="grid-form">
          <pickline-date-picker
            class="g-col-md-8"
            data-test="initiated_at"
            formControlName="initiated_at"
            i18n-label
            label="Date initiated"
            validationField
            [max]="last"
          />
          <pickline-date-picker
            allowClear
            class="g-col-md-8"
            data-test="due"
            formControlName="due"
            i18n-label
            label="Date due"
            validationField
            [max]="last"
            [min]="initiated()"
          />
          <pickline-select
            class="g-col-md-8"
            data-test="priority"
            formControlName="priority"
            i18n-label
            label="Priority"
            validationField
            [options]="priorities"
          />
        </div>
      </form-section>
      <form-section
        heading="Materials"
        hint="You can add supplies/materials and quantity of every item."
        i18n-heading
        i18n-hint
        id="materials"
      >
        <maintenance-material-rows [rows]="$any(form().controls['materials'])" />
      </form-section>
    </ng-container>
  `,
})
export class MaintenanceDetailsComponent {
  readonly form = input.required<FormGroup>();

  /**
   * Maps the priority labels to options for the select.
   */
  protected readonly priorities = transMapper(maintenancePriorityI18n);
  /**
   * The latest day either picker accepts: today plus the configured number of years, worked out
   * once when the component is created.
   */
  protected readonly last = inject(DateFormatService).today().addYears(MaintenanceConfig.MAX_INITIATE_DATA).format();
  /**
   * Wrapped in a computed because the form input is not set yet at this point. It also makes the
   * signal follow the new control if the parent passes another form.
   */
  protected readonly initiated = controlValueSignal(computed(() => this.form().controls['initiated_at'] as FormControl<string | null>));

  constructor() {
    // The picker's minimum restricts what can be picked, but does not alter a due date that is
    // already there. This subscription covers that case when the initiated date moves later.
    toObservable(this.initiated)
      .pipe(takeUntilDestroyed())
      .subscribe((initiated) => {
        const due = this.form().controls['due']!;
        // Compares whole days: with a due date of 5 March, an initiated date of 10 March moves it
        // to the 10th, while one of 5 March leaves it alone. An empty date on either side changes
        // nothing. Writing the due date does not touch the initiated one, so this cannot trigger
        // itself.
        if (initiated && due.value && DateTime.from(due.value as string).isBefore(initiated, 'day')) due.setValue(initiated);
      });
  }
}
