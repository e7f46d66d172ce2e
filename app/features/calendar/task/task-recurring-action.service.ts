import { Injectable, inject } from '@angular/core';
import { withoutBar } from '@app/core/http/request-context';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { TaskApi, TaskRecurringApi } from './api/task.api';
import type { TaskRecurringDeletion } from './dialogs/task-recurring-delete-modal.component';

type Id = number | string;

@Injectable({ providedIn: 'root' })
export class TaskRecurringActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly taskApi = inject(TaskApi);
  private readonly taskRecurringApi = inject(TaskRecurringApi);

  /** Deletes a task of a series, or all of them, as the user wants it. False when the user has thought better of it. */
  async openDeleteModal({ id, taskId }: { id: Id; taskId: Id }): Promise<boolean> {
    const context = withoutBar();
    let success = '';
    const remove = (isWholeSeries: boolean) => {
      success = isWholeSeries ? $localize`Tasks have been deleted` : $localize`Task has been deleted`;
      return isWholeSeries ? this.taskRecurringApi.delete(id, context) : this.taskApi.delete(taskId, context);
    };
    const isDone = await this.ask({ count: 1, remove });
    if (isDone) this.notifyService.success(success);
    return isDone;
  }

  /** The question alone: whoever asks says how to delete. */
  async ask(deletion: TaskRecurringDeletion): Promise<boolean> {
    const modal = import('./dialogs/task-recurring-delete-modal.component').then((file) => file.TaskRecurringDeleteModalComponent);
    return !!(await this.modalService.ask(modal, deletion));
  }
}
