/*
 * Lets the landlord choose how many days before the service date recurring requests are posted by
 * default. It is a single select on the form, and the base class does the rest: it looks up the
 * stored `days_before`, disables the form without the edit right and sends the field on saving.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { SettingsModule } from '@app/ui/display/settings/settings.module';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { SettingsFormComponent } from '@app/ui/patterns/form/settings-form.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { ReminderDayOffset } from '../../api/maintenance-recurring';
import { reminderDayOffsetI18n } from '../../api/maintenance-recurring-labels';
import { MaintenanceSettingsSection } from './maintenance-settings-section';

/** How early recurring requests are posted. */
@Component({
  selector: 'settings-maintenance-recurring-days',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule, SettingsFormComponent, SettingsModule],
  template: `
    <form settingsForm [formGroup]="form" [right]="right" [send]="save" [stored]="stored()">
      <settings-fieldset-title data-test="recurring-service-title" i18n> Recurring service settings </settings-fieldset-title>
      <settings-fieldset-description data-test="recurring-service-description" i18n>
        Set the default number of days early to post the recurring maintenance before the next service date.
      </settings-fieldset-description>
      <div class="grid-form">
        <pickline-select
          class="g-col-12"
          data-test="days-before"
          formControlName="days_before"
          i18n-label
          label="Days"
          validationField
          [options]="options"
        />
      </div>
    </form>
  `,
})
export class SettingsMaintenanceRecurringDaysComponent extends MaintenanceSettingsSection {
  /**
   * The choices are made from the shared labels, so they are changed there and not in this
   * component.
   */
  protected readonly options = transMapper<ReminderDayOffset>(reminderDayOffsetI18n);
  /**
   * `FiveDays` is just the initial value of the control. It is independent of `daysBeforeOf`,
   * which falls back to `SameDay` when a user's settings hold no reminder, so changing one default
   * leaves the other alone.
   */
  protected readonly form = new FormGroup({ days_before: new FormControl(ReminderDayOffset.FiveDays, { nonNullable: true }) });
}
