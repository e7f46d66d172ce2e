import { ChangeDetectionStrategy, Component, computed, inject, linkedSignal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormsModule, ReactiveFormsModule } from '@angular/forms';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { UserService } from '@app/core/user/user.service';
import { PropertyFilterElementComponent } from '@app/features/properties/pickers/property-filter-element.component';
import { BtnDefaultDirective } from '@app/ui/buttons/btn-default.directive';
import { BtnDirective } from '@app/ui/buttons/btn.directive';
import { LinkDirective } from '@app/ui/buttons/link.directive';
import { MenuTriggerDirective } from '@app/ui/display/menu/menu-trigger.directive';
import { ControlCheckboxComponent } from '@app/ui/forms/checkbox/control-checkbox.component';
import { FilterLimitDirective } from '@app/ui/lists/filter/filter-limit.directive';
import { ActionMenuComponent, type Action } from '@app/ui/patterns/actions/action-menu.component';
import { FilterTemplateDirective } from '@app/ui/patterns/list/filter/filter-template.directive';
import { HeaderPageFilterComponent } from '@app/ui/patterns/list/filter/header-page-filter.component';
import { ListPage } from '@app/ui/patterns/list/list-page';
import { ListActionsDirective, ListPageComponent } from '@app/ui/patterns/list/list-page.component';
import { ListRowsDirective } from '@app/ui/patterns/list/list-rows.component';
import { PermissionTooltipDirective } from '@app/ui/permissions/permission-tooltip.directive';
import { MediaService } from '@app/ui/services/viewport/media.service';
import { AssigneeSelectComponent } from '../../shared/assignee-select.component';
import type { Task, TaskRecord } from '../api/task';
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

@Component({
  selector: 'task-list',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [
    ActionMenuComponent,
    AssigneeSelectComponent,
    BtnDefaultDirective,
    BtnDirective,
    ControlCheckboxComponent,
    FilterLimitDirective,
    FilterTemplateDirective,
    FormsModule,
    HeaderPageFilterComponent,
    LinkDirective,
    MenuTriggerDirective,
    ListActionsDirective,
    ListPageComponent,
    ListRowsDirective,
    PermissionTooltipDirective,
    PropertyFilterElementComponent,
    ReactiveFormsModule,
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

  protected readonly list = new ListPage<Task, TaskRecord>({
    filter: inject(UserService).isProfessional() ? professionalTaskListFilter : taskListFilter,
    take: 15,
    right: { section, action: PermissionAction.View },
    load: (query) => this.taskApi.getList({ ...shownOfTasks, ...query, sort: ['is_resolved', 'remind_date'] }),
  });

  /** Gone with the rows: nobody changes what is out of sight. */
  private readonly selected = linkedSignal<readonly Task[] | undefined, readonly Task[]>({
    source: this.list.items,
    computation: () => [],
  });
  protected readonly count = computed(() => this.selected().length);
  protected readonly isAllSelected = computed(() => !!this.count() && this.count() === this.list.items()?.length);
  protected readonly actions = computed((): Action[] => {
    const tasks = this.selected();
    const edit = { section, action: PermissionAction.Edit };
    return [
      {
        label: $localize`Mark as resolved`,
        icon: 'ri-check-line',
        type: 'resolve',
        right: edit,
        isShown: tasks.every(({ is_resolved }) => !is_resolved),
        run: () => this.taskBulkActionService.markAsResolved(tasks),
      },
      {
        label: $localize`Mark as open`,
        icon: 'ri-arrow-go-back-line',
        type: 'reopen',
        right: edit,
        isShown: tasks.every(({ is_resolved }) => is_resolved),
        run: () => this.taskBulkActionService.markAsUnresolved(tasks),
      },
      {
        label: $localize`Delete`,
        icon: 'ri-delete-bin-line',
        type: 'remove',
        isDanger: true,
        right: { section, action: PermissionAction.Delete },
        run: () => this.taskBulkActionService.delete(tasks),
      },
    ];
  });

  constructor() {
    this.taskEventService.updateCollection$.pipe(takeUntilDestroyed()).subscribe(() => this.list.reload());
  }

  protected create(): void {
    void this.taskActionService.openCreateModal();
  }

  protected update(): void {
    this.taskEventService.updateCollection$.next();
    this.taskEventService.updateStatistic$.next();
  }

  protected isSelected(task: Task): boolean {
    return this.selected().includes(task);
  }

  protected select(task: Task, isSelected: boolean): void {
    const others = this.selected().filter((other) => other !== task);
    this.selected.set(isSelected ? [...others, task] : others);
  }

  protected selectAll(isSelected: boolean): void {
    this.selected.set(isSelected ? (this.list.items() ?? []) : []);
  }
}
