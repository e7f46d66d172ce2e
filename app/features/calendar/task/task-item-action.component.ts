/*
 * Turns the actions of `TaskActionService` into a menu and leaves out the types named in
 * `excludeActions`. A finished action comes back through `tell`, which splits it into three
 * outputs: edit and resolve carry the updated task, delete carries nothing.
 */
import { ChangeDetectionStrategy, Component, computed, inject, input, output } from '@angular/core';
import { MenuBtnIconDirective } from '@app/ui/display/menu/menu-btn-icon.directive';
import { ActionMenuComponent } from '@app/ui/patterns/actions/action-menu.component';
import type { Task } from './api/task';
import { TaskActionService, type TaskActionType, type TaskChange } from './task-action.service';

/** The menu of a task. Its screen provides `taskProviders`. */
@Component({
  selector: 'task-item-action',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ActionMenuComponent, MenuBtnIconDirective],
  template: '<action-menu [actions]="actions()"><button menuBtnIcon type="button"></button></action-menu>',
})
export class TaskItemActionComponent {
  readonly item = input.required<Task>();
  readonly excludeActions = input<readonly TaskActionType[]>([]);
  readonly changeResolve = output<Task>();
  readonly edit = output<Task>();
  readonly delete = output();

  private readonly taskActionService = inject(TaskActionService);
  /**
   * Computed again with a new task, so the label switches between resolving and reopening.
   * Excluding `'view'` leaves edit, resolve and delete.
   */
  protected readonly actions = computed(() =>
    this.taskActionService
      .actionsFor(this.item(), (change) => this.tell(change))
      .filter(({ type }) => !this.excludeActions().includes(type as TaskActionType)),
  );

  /**
   * The last branch takes whatever is neither delete nor edit. A further type in `TaskChange`
   * needs its own branch, or it would come out as `changeResolve`.
   */
  private tell(change: TaskChange): void {
    if (change.type === 'delete') this.delete.emit();
    else if (change.type === 'edit') this.edit.emit(change.task);
    else this.changeResolve.emit(change.task);
  }
}
