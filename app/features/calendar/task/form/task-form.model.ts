/*
 * Holds the form of a task and translates between records and what the form shows. The constructor
 * fills the controls, with moments converted to the account's clocks, sets the validators, and
 * then subscribes to the two switches that change them. `toTask` and `toSeries` convert the
 * entered values back for sending. Whoever creates a model has to call `destroy`.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { together } from '@app/ui/forms/model/form-changes';
import { FormModel } from '@app/ui/forms/model/form-model';
import { NamedFormats, TimeZone } from '@app/ui/services/dates/date-formats.options';
import { toDateTime } from '@app/ui/services/dates/date-time';
import { PickerDateHelper } from '@app/ui/services/dates/picker-date.helper';
import { Subscription } from 'rxjs';
import type { Task, TaskForm, TaskRecurringForm } from '../api/task';
import { TaskConfig } from '../api/task-config';
import { TaskDateHelper } from '../api/task-date.helper';
import { type TaskEntityType, TaskEntityTypeHelper } from '../api/task-entity-type';

interface TaskFormSettings {
  entityType: TaskEntityType;
  /** Of the account: dates in the form are what its clocks show. */
  timeZone?: string;
}

/**
 * Record ids are text and form ids are numbers: "7" becomes 7, and a missing record becomes null.
 */
const idOf = (record?: { id: string } | null) => (record ? Number(record.id) : null);

export class TaskFormModel extends FormModel {
  override readonly formGroup;
  private readonly timeZone: string;
  private readonly subscription = new Subscription();

  constructor(
    private readonly settings: TaskFormSettings,
    task: Partial<Task> = {},
  ) {
    super();
    const { timeZone = TimeZone.AmericaChicago } = settings;
    this.timeZone = timeZone;
    const { title = '', text = null, remind_date, is_full_day = false, is_recurring = false, recurring } = task;
    // A whole day is formatted without a zone, since converting it could move it to the day
    // before. A moment is converted: 05:30 UTC on January 14 shows as 11:30 PM on January 13 in
    // Chicago.
    const date = remind_date && (is_full_day ? toDateTime(remind_date).format() : PickerDateHelper.fromDatetimeZone(remind_date, timeZone));
    this.formGroup = new FormGroup({
      title: new FormControl(title, {
        nonNullable: true,
        validators: [Validators.required, Validators.maxLength(TaskConfig.TITLE_CHARACTERS_LIMIT)],
      }),
      text: new FormControl(text, Validators.maxLength(TaskConfig.DESCRIPTION_CHARACTERS_LIMIT)),
      ...together({
        remind_date: new FormControl(date || null),
        is_full_day: new FormControl(is_full_day, { nonNullable: true }),
      }),
      ...together({ unit_id: new FormControl(idOf(task.unit)), property_id: new FormControl(idOf(task.property)) }),
      assignee_id: new FormControl(idOf(task.assignee)),
      is_recurring: new FormControl(is_recurring, { nonNullable: true }),
      frequency: new FormControl<RecurrenceFrequency | null>(recurring?.frequency ?? null),
      end_date: new FormControl(recurring?.end_date ?? null),
    });
    // The validators have to suit the initial values too, as the subscriptions below only react to
    // later changes.
    this.requireDate();
    this.requireSeries();

    const { is_full_day: isFullDay, is_recurring: isRecurring } = this.formGroup.controls;
    this.subscription.add(isFullDay.valueChanges.subscribe(() => this.requireDate()));
    // Only switching the whole day off needs a time; switching it on leaves the date as it is.
    this.subscription.add(isFullDay.valueChanges.subscribe((isOn) => isOn || this.proposeTime()));
    this.subscription.add(isRecurring.valueChanges.subscribe(() => this.switchSeries()));
  }

  /** As the host takes it: a moment, or the day itself. */
  toTask({ remind_date, is_recurring: _isSeries, frequency: _, end_date: __, ...task }: Entered<typeof this.formGroup>): Partial<TaskForm> {
    // The fields of a series are taken out above, because a single task doesn't accept them. A
    // missing date stays null.
    return { ...task, remind_date: remind_date && this.toSent(remind_date) };
  }

  toSeries(entered: Entered<typeof this.formGroup>): TaskRecurringForm {
    // Goes through `toTask`, so the first date is converted by the same rule as that of a single
    // task.
    const { remind_date, ...task } = this.toTask(entered) as TaskForm;
    const { frequency, end_date } = entered;
    // The assertions rely on `requireDate` and `requireSeries`, which make all three fields
    // required while `is_recurring` is on. The end is sent as a day even if the tasks have a time.
    return { ...task, started_at: remind_date!, frequency: frequency!, end_date: toDay(end_date!) };
  }

  destroy(): void {
    this.subscription.unsubscribe();
  }

  private toSent(date: string): string {
    // The reverse of the conversion in the constructor: a whole day keeps its date, and a time is
    // read by the account's clocks and sent as UTC.
    return this.formGroup.getRawValue().is_full_day ? toDay(date) : PickerDateHelper.toDatetimeZone(date, this.timeZone).toISOString();
  }

  private requireDate(): void {
    // `getRawValue` reads the controls themselves. The group's `value` would still be the old one
    // here, since a control emits its change before its parent is updated.
    const { is_full_day, is_recurring } = this.formGroup.getRawValue();
    const isRequired = TaskEntityTypeHelper.isReminder(this.settings.entityType) || is_recurring || is_full_day;
    this.toggleRequiredValidator('remind_date', isRequired);
    // Angular doesn't validate again by itself when validators change.
    this.formGroup.controls.remind_date.updateValueAndValidity();
  }

  private requireSeries(): void {
    const { is_recurring, frequency, end_date } = this.formGroup.controls;
    this.toggleRequiredValidator('frequency', is_recurring.value).toggleRequiredValidator('end_date', is_recurring.value);
    for (const control of [frequency, end_date]) control.updateValueAndValidity({ emitEvent: false });
  }

  private switchSeries(): void {
    const { frequency, end_date } = this.formGroup.controls;
    // Cleared in both directions, so a frequency chosen earlier neither lingers in a single task
    // nor returns unseen when the series is switched on again.
    for (const control of [frequency, end_date]) control.setValue(null, { emitEvent: false });
    this.requireSeries();
    // A series needs a first date, so its switch also decides whether the date is required.
    this.requireDate();
  }

  private proposeTime(): void {
    const { remind_date } = this.formGroup.controls;
    if (!remind_date.value) return;
    const day = toDateTime(remind_date.value).format();
    // The time is now, raised to five minutes: 14:02 gives 14:05. It stops at 23:55, so that 23:58
    // doesn't run into the next day.
    const date = TaskDateHelper.getDefaultCreateDate(day, this.timeZone);
    remind_date.setValue(PickerDateHelper.fromDatetimeZone(date, this.timeZone), { emitEvent: false });
  }
}

/**
 * Drops the time and converts no zone, so the day sent is the day that was picked.
 */
const toDay = (date: string) => toDateTime(date).format(NamedFormats.DBDateString);
