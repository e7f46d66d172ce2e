/*
 * Prepares what the fields for title, date and recurrence need, on the form group that the dialog
 * provides. The signals follow single controls, so the view updates under `OnPush` as the user
 * switches a whole day or a series on.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { DisableControlDirective } from '@app/ui/forms/guard/disable-control.directive';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { transMapper } from '@app/ui/services/text/trans-mapper';
import { TaskDateHelper } from '../api/task-date.helper';
import { TASK_FORM_DATA } from './task-form-data';

/** What has to be done, and when. */
@Component({
  selector: 'task-form',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [DisableControlDirective, PicklineFormsModule],
  templateUrl: './task-fields.component.html',
})
export class TaskFieldsComponent {
  protected readonly data = inject(TASK_FORM_DATA);
  protected readonly form = this.data.parentFormGroup;
  protected readonly frequencies = transMapper(recurrenceFrequencyLabels);

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Worked out once, when the form opens. A task that already has a date gets no limit, as its
   * date may lie in the past. Otherwise it is the next five-minute step: at 10:02 that is 10:05,
   * shown by the account's clocks.
   */
  protected readonly minDate = this.form.value.remind_date
    ? null
    : TaskDateHelper.getMinCreateDate().utcToZonedTime(this.dateFormatService.timeZone);
  protected readonly isFullDay = controlValueSignal(this.form.controls.is_full_day);
  protected readonly isRecurring = controlValueSignal(this.form.controls.is_recurring);
  private readonly date = controlValueSignal(this.form.controls.remind_date);
  /** A series ends on its first day at the earliest. */
  protected readonly minEnd = computed(() => this.date() ?? this.dateFormatService.today());
  /**
   * Adding always has an end. Editing has one only if the task brought its end date along when the
   * form opened.
   */
  protected readonly hasEnd = !this.data.isEdit || !!this.form.value.end_date;
}
