/*
 * Carries out what can be done with a single task and builds its menu from that. `TaskConfig`
 * decides which entity type and which form the dialog gets, and whether the messages speak of a
 * reminder or a task. Creating sends the events of `TaskEventService` itself. Editing and
 * resolving send none, so their callers learn of the change through `onChange` or the returned
 * promise and have to announce it.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { rightsIn } from '@app/core/permissions/rights-in';
import type { Action } from '@app/ui/patterns/actions/action-menu.component';
import { deleteAction, editAction } from '@app/ui/patterns/actions/common-actions';
import { ConfirmActionService } from '@app/ui/patterns/actions/confirm-action.service';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import type { Task, TaskRecurring } from './api/task';
import { TaskApi } from './api/task.api';
import { TaskConfig } from './api/task-config';
import { TaskEntityTypeHelper } from './api/task-entity-type';
import { TaskEventService } from './api/task-event.service';
import { TaskRoute } from './api/task-route';
import { TaskRecurringActionService } from './task-recurring-action.service';

export type TaskActionType = 'view' | 'edit' | 'resolve' | 'delete';

/** What has been done, with the task as it is now. */
export type TaskChange = { type: 'edit' | 'resolve'; task: Task } | { type: 'delete' };

const right = rightsIn(PermissionSection.Calendar);

/** For screens that provide it with `taskProviders`, or with `reminderProviders`. */
@Injectable()
export class TaskActionService {
  private readonly confirmAction = inject(ConfirmActionService);
  private readonly dialogAction = inject(DialogActionService);
  private readonly taskApi = inject(TaskApi);
  private readonly taskConfig = inject(TaskConfig);
  private readonly taskEventService = inject(TaskEventService);
  private readonly taskRecurringActionService = inject(TaskRecurringActionService);

  /**
   * Read once, while the fields are set, so `taskConfig` has to be declared above it.
   */
  private readonly isReminder = TaskEntityTypeHelper.isReminder(this.taskConfig.entityType);

  /**
   * Each `run` answers true only after `onChange` has been told. When the edit dialog gives
   * undefined, `!!task` is false, `onChange` is not called and the action answers false. If a
   * request fails, the rejection passes through and `onChange` is skipped as well.
   */
  actionsFor(item: Task, onChange: (change: TaskChange) => void = () => undefined): Action[] {
    const changed = (change: TaskChange) => {
      onChange(change);
      return true;
    };
    return [
      { label: $localize`View`, icon: 'ri-eye-line', link: TaskRoute.View(item.id), type: 'view' },
      editAction({
        run: async () => {
          const task = await this.openEditModal({ item });
          return !!task && changed({ type: 'edit', task });
        },
        right: right(PermissionAction.Edit),
      }),
      {
        label: item.is_resolved ? $localize`Mark as open` : $localize`Mark as resolved`,
        icon: item.is_resolved ? 'ri-arrow-go-back-line' : 'ri-check-line',
        // The argument is awaited before `changed` is called, so `onChange` gets the task as the
        // API returned it, not `item`.
        run: async () => changed({ type: 'resolve', task: await this.changeResolve(item) }),
        right: right(PermissionAction.Edit),
        type: 'resolve',
        isNext: !item.is_resolved,
      },
      deleteAction({
        run: async () => (await this.delete({ item })) && changed({ type: 'delete' }),
        right: right(PermissionAction.Delete),
      }),
    ];
  }

  /** `item` holds what the form begins with. */
  async openCreateModal(data: { item?: Partial<Task> } = {}): Promise<Task | TaskRecurring | undefined> {
    // Without a result nothing has been added, so no events are sent and the lists are not loaded
    // again.
    const task = await this.openModal(data, this.isReminder ? $localize`Reminder has been added` : $localize`Task has been added`);
    if (task) {
      this.taskEventService.updateCollection$.next();
      this.taskEventService.updateStatistic$.next();
    }
    return task;
  }

  /**
   * Sends no events, unlike `openCreateModal`. The cast relies on the dialog answering with a
   * `Task` when it was opened with one; it converts nothing at run time.
   */
  async openEditModal(data: { item: Task }): Promise<Task | undefined> {
    const success = this.isReminder ? $localize`Reminder has been changed` : $localize`Task has been changed`;
    return (await this.openModal(data, success)) as Task | undefined;
  }

  /** Opens it again when it is resolved. */
  changeResolve({ id, is_resolved }: Pick<Task, 'id' | 'is_resolved'>): Promise<Task> {
    // Goes by the task it is given, not by what the server holds. A task that is still shown as
    // open but already resolved is sent `true` once more and is not reopened.
    return this.taskApi.update(id, { is_resolved: !is_resolved });
  }

  /**
   * The `recurring` object decides, not a flag. A task of a series goes to the dialog for series,
   * which gets both the id of the series and that of this task.
   */
  async delete({ item }: { item: Pick<Task, 'id' | 'recurring' | 'title'> }): Promise<boolean> {
    const { id, recurring } = item;
    return recurring ? this.taskRecurringActionService.openDeleteModal({ id: recurring.id, taskId: id }) : this.deleteSingleTask(item);
  }

  /**
   * The request sits in `send`, so it starts when `confirmAction` calls that and not before.
   * `!!done` makes a plain boolean of its answer.
   */
  private async deleteSingleTask({ id, title }: Pick<Task, 'id' | 'title'>): Promise<boolean> {
    const done = await this.confirmAction.run({
      title: $localize`You’re about to delete this task`,
      subject: title,
      description: $localize`Are you sure you want to delete it?`,
      btnCancelTitle: $localize`Cancel`,
      btnConfirmTitle: $localize`Confirm`,
      success: this.isReminder ? $localize`Reminder has been deleted` : $localize`Task has been deleted`,
      send: () => this.taskApi.delete(id),
    });
    return !!done;
  }

  /**
   * The dynamic import loads the dialog's code when it is first opened; the promise is handed on
   * without waiting. `type` and `formComponentRef` come after the spread, so `data` cannot replace
   * them.
   */
  private openModal(data: { item?: Partial<Task> }, success: string): Promise<Task | TaskRecurring | undefined> {
    const { entityType: type, formComponentRef } = this.taskConfig;
    const dialog = import('./dialogs/task-add-modal.component').then((file) => file.TaskAddModalComponent);
    return this.dialogAction.ask(dialog, { ...data, type, formComponentRef }, success);
  }
}
