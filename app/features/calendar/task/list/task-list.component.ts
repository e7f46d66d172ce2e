/*
 * Runs the screen that lists tasks. `ListPage` loads the rows for the chosen filter, `Selection`
 * keeps the ticks on top of it, and the bulk actions are computed from the ticked rows. Changes
 * travel through `TaskEventService`: `updateCollection$` makes the list load again, and
 * `updateStatistic$` does the same for the figures. Creating a task and the bulk actions send both
 * events themselves, while `update` sends them for changes that nobody has announced yet.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction } from '@app/ui/patterns/actions/common-actions';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListPageModule } from '@app/ui/patterns/list/list-page.module';
import { Selection } from '@app/ui/patterns/list/selection';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { AssigneeSelectComponent } from '../../shared/assignee-select.component';
import type { Task, TaskRecord } from '../api/task';
import { TaskEvent } from '../api/task-event';
import { TaskApi, shownOfTasks } from '../api/task.api';
import { TaskEventService } from '../api/task-event.service';
import { taskProviders } from '../form/task-providers';
import { TaskActionService } from '../task-action.service';
import { TaskBulkActionService } from '../task-bulk-action.service';
import { TaskCardComponent } from './task-card.component';
import { professionalTaskListFilter, taskListFilter } from './task-list.filter';
import { TaskRowComponent } from './task-row.component';
import { TaskStatsListComponent } from './task-stats-list.component';

const section = PermissionSection.Calendar;

/**
 * `TaskActionService` is not provided in the root, so without `taskProviders()` here it could not
 * be injected. Components inside this one get the same instance, and with it the same
 * `TaskConfig`.
 */
@Component({
  selector: 'task-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    AssigneeSelectComponent,
    FilterLimitDirective,
    ListPageModule,
    PropertyFilterElementComponent,
    TaskCardComponent,
    TaskRowComponent,
    TaskStatsListComponent,
  ],
  providers: [taskProviders()],
  templateUrl: './task-list.component.html',
  styleUrl: './task-list.component.css',
})
export class TaskListComponent {
  private readonly taskActionService = inject(TaskActionService);
  private readonly taskApi = inject(TaskApi);
  private readonly taskBulkActionService = inject(TaskBulkActionService);
  private readonly taskEventService = inject(TaskEventService);

  protected readonly addRight = { section, action: PermissionAction.Create };
  protected readonly isMobile = inject(MediaService).isMobile;
  protected readonly texts = {
    icon: 'ri-checkbox-circle-line',
    empty: $localize`No tasks yet`,
    description: $localize`Write down what has to be done, once or again and again.`,
    failed: $localize`The tasks could not be loaded`,
  };

  /**
   * The filter is chosen once, when the component is created, by the same question to
   * `UserService` that picks the `TaskConfig`.
   */
  protected readonly list = new ListPage<Task, TaskRecord>({
    filter: inject(UserService).isProfessional() ? professionalTaskListFilter : taskListFilter,
    take: 15,
    follows: TaskEvent.Changed,
    right: { section, action: PermissionAction.View },
    // The order of the spreads matters: a value in `query` replaces the one from `shownOfTasks`,
    // and `sort` comes last so that neither can replace it.
    load: (query) => this.taskApi.getList({ ...shownOfTasks, ...query, sort: ['is_resolved', 'remind_date'] }),
  });

  protected readonly selection = new Selection(this.list);
  /**
   * Computed anew when the ticked rows change, so each `run` works on the rows of that moment.
   * With one open and one resolved task ticked, both `every` calls give false and only deleting is
   * left. With nothing ticked both give true, as `every` does for an empty array.
   */
  protected readonly actions = computed((): Action[] => {
    const tasks = this.selection.rows();
    const edit = { section, action: PermissionAction.Edit };
    return [
      {
        label: $localize`Mark as resolved`,
        icon: 'ri-check-line',
        type: 'resolve',
        right: edit,
        isShown: tasks.every(({ is_resolved }) => !is_resolved),
        run: () => this.untick(this.taskBulkActionService.markAsResolved(tasks)),
      },
      {
        label: $localize`Mark as open`,
        icon: 'ri-arrow-go-back-line',
        type: 'reopen',
        right: edit,
        isShown: tasks.every(({ is_resolved }) => is_resolved),
        run: () => this.untick(this.taskBulkActionService.markAsUnresolved(tasks)),
      },
      deleteAction({
        type: 'remove',
        right: { section, action: PermissionAction.Delete },
        run: () => this.taskBulkActionService.delete(tasks),
      }),
    ];
  });

  /**
   * `takeUntilDestroyed()` without an argument needs an injection context, so it belongs in the
   * constructor. It ends the subscription with the screen; the subject lives in a service that
   * outlasts it.
   */
  constructor() {
    this.taskEventService.updateCollection$.pipe(takeUntilDestroyed()).subscribe(() => this.list.reload());
  }

  /**
   * The result can be ignored, because `openCreateModal` sends both events itself once a task has
   * been added.
   */
  protected create(): void {
    void this.taskActionService.openCreateModal();
  }

  /** What was changed moves further down, where nobody sees that it is still ticked. */
  private async untick(change: Promise<boolean>): Promise<void> {
    // False means cancelled or at least one request failed. The ticks then stay, so the action can
    // be tried again on the same rows.
    if (await change) this.selection.tickAll(false);
  }

  /**
   * For edits and ticks on a single task, since `openEditModal` and `changeResolve` send no
   * events. The list loads again through the subscription in the constructor, so it needs no call
   * of its own here.
   */
  protected update(): void {
    this.taskEventService.updateCollection$.next();
    this.taskEventService.updateStatistic$.next();
  }
}
