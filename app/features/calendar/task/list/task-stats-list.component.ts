import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { withoutBar } from '@app/core/http/request-context';
import { WidgetStatisticModule } from '@app/ui/display/statistic/widget-statistic.module';
import { EMPTY, catchError, startWith, switchMap } from 'rxjs';
import { TaskStatisticKey } from '../api/task';
import { TaskApi } from '../api/task.api';
import { TaskEventService } from '../api/task-event.service';
import { taskStatisticKeyI18n } from '../api/task-labels';

/** How many tasks there are, and how many are due today. */
@Component({
  selector: 'task-stats-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [WidgetStatisticModule],
  template: `
    <widget-stats-list>
      <widget-stats>
        <widget-stats-title i18n>Tasks</widget-stats-title>
        <widget-stats-group-list>
          @for (key of [Key.NotResolved, Key.Resolved]; track key) {
            <widget-stats-group [attr.data-test]="key">
              <widget-stats-description data-test="count">{{ counts()?.[key] ?? '–' }}</widget-stats-description>
              <widget-stats-subtitle>{{ labels[key] }}</widget-stats-subtitle>
            </widget-stats-group>
          }
        </widget-stats-group-list>
      </widget-stats>
      @for (key of [Key.Today, Key.Recurring]; track key) {
        <widget-stats [attr.data-test]="key">
          <widget-stats-title>{{ labels[key] }}</widget-stats-title>
          <widget-stats-group>
            <widget-stats-description data-test="count">{{ counts()?.[key] ?? '–' }}</widget-stats-description>
            <widget-stats-subtitle i18n>Tasks</widget-stats-subtitle>
          </widget-stats-group>
        </widget-stats>
      }
    </widget-stats-list>
  `,
  styles: `
    :host {
      display: block;
      margin-bottom: var(--space-4);
    }

    /* Beside each other, so that the tasks begin on the same screen. */
    @media (max-width: 767.98px) {
      widget-stats-list {
        grid-template-columns: 3fr 2fr 2fr;
      }

      widget-stats {
        padding: var(--space-3);
        border-bottom: 0;
      }
    }
  `,
})
export class TaskStatsListComponent {
  private readonly taskApi = inject(TaskApi);
  protected readonly Key = TaskStatisticKey;
  protected readonly labels = taskStatisticKeyI18n;

  protected readonly counts = toSignal(
    inject(TaskEventService).updateStatistic$.pipe(
      startWith(undefined),
      switchMap(() => this.taskApi.statistics(withoutBar()).pipe(catchError(() => EMPTY))),
    ),
  );
}
