/*
 * Draws one income and adapts to its type. The current value of `IncomeFormModel` feeds the
 * signals below, so choosing another type changes labels and fields at once. The form model itself
 * clears what no longer fits, so nothing is reset here.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { RequireFieldsDirective } from '@app/ui/forms/guard/require-fields.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { incomeTypeI18n } from '../api/income-labels';
import { IncomeTypeHelper } from '../api/renter-profile';
import type { IncomeFormModel } from './income.form';

/** A job, or whatever else somebody lives on. */
@Component({
  selector: 'income-fields',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineFormsModule],
  hostDirectives: [{ directive: RequireFieldsDirective, inputs: ['parentFormGroup', 'requireFields'] }],
  host: { class: 'grid-form' },
  templateUrl: './income-fields.component.html',
})
export class IncomeFieldsComponent {
  /**
   * Shared with the host directive `RequireFieldsDirective`, which takes its form group through an
   * input of this name.
   */
  readonly parentFormGroup = input.required<IncomeFormModel['formGroup']>();
  /** Of the home that somebody applies for. */
  readonly currency = input<string>();

  protected readonly types = transMapper(incomeTypeI18n);
  private readonly value = controlValueSignal(() => this.parentFormGroup());
  /**
   * The same check by which the form decides to start over, so fields and data switch at the same
   * moment.
   */
  protected readonly isJob = computed(() => IncomeTypeHelper.isEmployed(this.value().type));
  protected readonly nameLabel = computed(() => (this.isJob() ? $localize`Employer` : $localize`Source`));
  protected readonly isCurrent = computed(() => this.value().is_current);
}
