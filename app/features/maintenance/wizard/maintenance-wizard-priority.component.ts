/*
 * Offers the priorities as a radio group that writes straight into a form control owned by the
 * parent, so the choice needs no output of its own and outlives this component.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { type FormControl, ReactiveFormsModule } from '@angular/forms';
import { ControlRadioBoxComponent } from '@app/ui/forms/choices/control-radio-box.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { maintenancePriorityI18n } from '../api/maintenance-labels';
import type { Priority } from '../api/maintenance-terms';

@Component({
  selector: 'maintenance-wizard-priority',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioBoxComponent, ControlRadioGroupComponent, ReactiveFormsModule],
  template: `
    <div class="grid-form">
      <control-radio-group aria-labelledby="priority-title" name="priorityId" [formControl]="priority()">
        @for (option of options; track option.key) {
          <control-radio-box [key]="option.key">{{ option.value }}</control-radio-box>
        }
      </control-radio-group>
    </div>
  `,
})
export class MaintenanceWizardPriorityComponent {
  /**
   * The caller's own control, so a choice made here is at once the value there. Its type leaves
   * out null: hand in a control like the one in MaintenanceWizardForm, which is nonNullable and
   * starts at Priority.Normal.
   */
  readonly priority = input.required<FormControl<Priority>>();

  protected readonly options = transMapper(maintenancePriorityI18n);
}
