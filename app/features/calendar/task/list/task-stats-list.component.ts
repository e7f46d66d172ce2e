/*
 * Fetches the task counts and turns them into one figure for each `TaskStatisticKey`. The first
 * request starts with the component, and each `updateStatistic$` starts another.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { withoutBar } from '@app/core/http/request-context';
import { type ListFigure, ListFiguresComponent } from '@app/ui/patterns/list/list-figures.component';
import { catchError, of, startWith, switchMap } from 'rxjs';
import { TaskStatisticKey } from '../api/task';
import { TaskApi } from '../api/task.api';
import { TaskEventService } from '../api/task-event.service';
import { taskStatisticKeyI18n } from '../api/task-labels';

/** How many tasks there are, and how many are due today. */
@Component({
  selector: 'task-stats-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ListFiguresComponent],
  template: '<list-figures [figures]="figures()" />',
})
export class TaskStatsListComponent {
  /**
   * Has to stand above `counts`: `toSignal` subscribes at once, and `startWith` makes the first
   * request while the fields are still being set.
   */
  private readonly taskApi = inject(TaskApi);

  /**
   * `switchMap` drops an answer that a newer request has overtaken. The error is caught inside it,
   * so a failure gives null and later events still load.
   */
  private readonly counts = toSignal(
    inject(TaskEventService).updateStatistic$.pipe(
      startWith(undefined),
      switchMap(() => this.taskApi.statistics(withoutBar()).pipe(catchError(() => of(null)))),
    ),
  );
  /**
   * Undefined while loading and null after a failure are passed on, so a real count of 0 stays
   * distinct from both.
   */
  protected readonly figures = computed((): ListFigure[] => {
    const counts = this.counts();
    return Object.values(TaskStatisticKey).map((key) => ({ key, label: taskStatisticKeyI18n[key], value: counts && counts[key] }));
  });
}
