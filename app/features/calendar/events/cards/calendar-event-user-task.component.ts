/*
 * Draws the calendar card of a task. The injected event data supplies the item, from which the
 * template takes the task; repetition and description appear only where there are any, and the
 * author comes last. Whether the task was changed, deleted or edited through its actions, the card
 * makes the same report() call on the shared data and changes nothing itself.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { DateFormatPipe } from '@app/ui/services/dates/date-format.pipe';
import { recurrenceFrequencyLabels } from '@app/ui/services/dates/recurrence-frequency.options';
import { taskProviders } from '../../task/form/task-providers';
import { TaskAuthorNamePipe } from '../../task/task-author-name.pipe';
import { TaskItemActionComponent } from '../../task/task-item-action.component';
import { CALENDAR_EVENT_DATA } from '../calendar-event-data';
import { CalendarEventAuthorComponent } from './calendar-event-author.component';
import { CalendarEventPanelComponent } from './calendar-event-panel.component';

/** A task on the day that it is due. */
@Component({
  selector: 'calendar-event-user-task',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [CalendarEventAuthorComponent, CalendarEventPanelComponent, DateFormatPipe, TaskAuthorNamePipe, TaskItemActionComponent],
  template: `
    @let task = item().event.task!;
    <calendar-event-panel>
      <task-item-action
        calendarEventActions
        [item]="task"
        (changeResolve)="data.report()"
        (delete)="data.report()"
        (edit)="data.report()"
      />
      @if (task.recurring; as series) {
        <p class="series" data-test="frequency-date">
          <i aria-hidden="true" class="ri-repeat-line"></i>
          <ng-container i18n>{{ frequencies[series.frequency] }}, until {{ series.end_date | dateFormat: 'date' }}</ng-container>
        </p>
      }
      @if (description(); as description) {
        <p class="text" data-test="event-description">{{ description }}</p>
      }
      <calendar-event-author [name]="task.author?.name | taskAuthorName" />
    </calendar-event-panel>
  `,
  styles: `
    .series {
      display: flex;
      gap: 6px;
      align-items: center;
      color: var(--muted);

      i {
        font-size: 16px;
      }
    }

    .text {
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
  providers: [taskProviders()],
})
export class CalendarEventUserTaskComponent {
  protected readonly data = inject(CALENDAR_EVENT_DATA);
  /**
   * The function is kept, not its result, so the template and the description below read the
   * current item each time they are evaluated.
   */
  protected readonly item = this.data.item;
  /**
   * Taken from the event's details and not from the task. An empty or absent text is falsy, so the
   * template leaves out the whole paragraph.
   */
  protected readonly description = computed(() => this.item().event.details.description);
  /**
   * A field because a template sees only members of its class; it looks up series.frequency here.
   */
  protected readonly frequencies = recurrenceFrequencyLabels;
}
