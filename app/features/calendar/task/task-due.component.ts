/*
 * Shows the `remind_date` of a task in a `time` element: formatted as text, as it came in the
 * `datetime` attribute, and coloured once it is overdue.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input } from '@angular/core';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Task } from './api/task';
import { TaskDateHelper } from './api/task-date.helper';

/** When a task is due: the day, or the time on the account's clocks. */
@Component({
  selector: 'task-due',
  changeDetection: ChangeDetectionStrategy.OnPush,
  template: '<time data-test="due" [attr.datetime]="task().remind_date" [class.is-overdue]="isOverdue()">{{ text() }}</time>',
  styles: `
    .is-overdue {
      color: var(--danger-ink);
    }
  `,
})
export class TaskDueComponent {
  readonly task = input.required<Task>();

  private readonly dateFormatService = inject(DateFormatService);
  /**
   * Hands the helper the time zone of the service, so that the answer does not depend on the
   * browser's zone.
   */
  protected readonly isOverdue = computed(() => TaskDateHelper.isOverdue(this.task(), this.dateFormatService.timeZone));
  /**
   * A task without a date gives an empty text before anything is formatted. A full-day task shows
   * the date alone, any other the time as well.
   */
  protected readonly text = computed(() => {
    const { is_full_day, remind_date } = this.task();
    if (!remind_date) return '';
    return is_full_day ? this.dateFormatService.format(remind_date, 'date') : this.dateFormatService.format(remind_date, 'datetime');
  });
}
