import { Injectable, inject } from '@angular/core';
import { withoutBar } from '@app/core/http/request-context';
import { DialogActionService } from '@app/ui/patterns/actions/dialog-action.service';
import { TaskApi, TaskRecurringApi } from './api/task.api';
import type { TaskRecurringDeletion } from './dialogs/task-recurring-delete-modal.component';

type Id = number | string;

@Injectable({ providedIn: 'root' })
export class TaskRecurringActionService {
  private readonly dialogAction = inject(DialogActionService);
  private readonly taskApi = inject(TaskApi);
  private readonly taskRecurringApi = inject(TaskRecurringApi);

  /** Deletes a task of a series, or all of them, as the user wants it. False when the user has thought better of it. */
  openDeleteModal({ id, taskId }: { id: Id; taskId: Id }): Promise<boolean> {
    const context = withoutBar();
    let success = '';
    const remove = (isWholeSeries: boolean) => {
      success = isWholeSeries ? $localize`Tasks have been deleted` : $localize`Task has been deleted`;
      return isWholeSeries ? this.taskRecurringApi.delete(id, context) : this.taskApi.delete(taskId, context);
    };
    return this.ask({ count: 1, remove }, () => success);
  }

  /** The question alone: whoever asks says how to delete, and that it has worked. */
  ask(deletion: TaskRecurringDeletion, success = () => ''): Promise<boolean> {
    const dialog = import('./dialogs/task-recurring-delete-modal.component').then((file) => file.TaskRecurringDeleteModalComponent);
    return this.dialogAction.run(dialog, deletion, success);
  }
}
