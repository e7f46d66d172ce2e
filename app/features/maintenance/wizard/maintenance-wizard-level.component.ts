/*
 * Asks for one level of the category tree below the top, with the number of the level as an input.
 * That number picks the control from the form and the step from levelSteps, so the two must keep
 * the same order. The options depend on the answer one level up.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { EWizardSkipComponent } from '@app/ui/display/page-pieces/e-wizard-skip.component';
import { ControlRadioBoxComponent } from '@app/ui/forms/choices/control-radio-box.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { Wizard } from '@app/ui/wizard/wizard';
import { MaintenanceCategoryHelper } from '../category/api/maintenance-category.helper';
import { levelSteps } from './maintenance-wizard-step';
import type { MaintenanceWizardForm } from './maintenance-wizard.form';

/** What lies below the category that was chosen before. */
@Component({
  selector: 'maintenance-wizard-level',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioBoxComponent, ControlRadioGroupComponent, EWizardSkipComponent, LinkDirective, ReactiveFormsModule],
  template: `
    <control-radio-group [attr.aria-labelledby]="step() + '-title'" [formControl]="control()" [name]="step()">
      @for (category of options(); track category.id) {
        <control-radio-box [attr.data-test]="category.name" [key]="category.id">{{ category.name }}</control-radio-box>
      }
    </control-radio-group>
    @if (wizard.current().id === step()) {
      <e-wizard-skip>
        <ng-template #actions><button data-test="skip" i18n link type="button" (click)="skip()">Skip</button></ng-template>
      </e-wizard-skip>
    }
  `,
  styles: `
    control-radio-group {
      display: grid;
      grid-template-columns: repeat(2, minmax(0, 1fr));

      @media (min-width: 768px) {
        grid-template-columns: repeat(3, minmax(0, 1fr));
      }
    }
  `,
})
export class MaintenanceWizardLevelComponent {
  readonly form = input.required<MaintenanceWizardForm>();
  /**
   * Must be 1 or more: at 0 the level above would be looked up at index -1, where there is none.
   */
  readonly level = input.required<number>();

  protected readonly wizard = inject(Wizard);
  protected readonly control = computed(() => this.form().levels[this.level()]!);
  protected readonly step = computed(() => levelSteps[this.level()]!);
  /**
   * The value of a form control is no signal, so it is wrapped into one. Otherwise the options
   * would not follow a new choice above.
   */
  private readonly above = controlValueSignal(() => this.form().levels[this.level() - 1]!);
  /**
   * Without an answer above there is nothing to choose from, so the list stays empty.
   */
  protected readonly options = computed(() => (this.above() ? this.form().optionsOf(this.level()) : []));

  /** Without an "Other", the category above is the answer. */
  protected skip(): void {
    // If the options are 7 and 9 and 9 is the "Other", the control gets 9; without such an option
    // it gets null.
    this.control().setValue(this.options().find((category) => MaintenanceCategoryHelper.isOther(category))?.id ?? null);
    // The value is set before the reset and the submit, so that the wizard goes on with the answer
    // just written.
    this.wizard.reset(this.wizard.current());
    this.wizard.submit();
  }
}
