/*
 * Changes several tasks with separate requests that run side by side. Resolving and deleting ask
 * first, reopening does not. In the end they all pass through `settle`, which waits for the
 * answers, reports failures in one notice and sends both events. A false result means either
 * cancelled or not fully done, so a caller cannot tell the two apart.
 */
import { Injectable, inject } from '@angular/core';
import { withoutNotice } from '@app/core/http/request-context';
import { ModalService } from '@app/ui/modal/modal.service';
import { NotifyService } from '@app/ui/notify/notify.service';
import { pluralForm } from '@app/ui/services/text/plural-form';
import type { Task } from './api/task';
import { TaskApi, TaskRecurringApi } from './api/task.api';
import { TaskEventService } from './api/task-event.service';
import { TaskRecurringActionService } from './task-recurring-action.service';

/** For several tasks at once. True when all of it has worked. */
@Injectable({ providedIn: 'root' })
export class TaskBulkActionService {
  private readonly modalService = inject(ModalService);
  private readonly notifyService = inject(NotifyService);
  private readonly taskApi = inject(TaskApi);
  private readonly taskEventService = inject(TaskEventService);
  private readonly taskRecurringActionService = inject(TaskRecurringActionService);
  private readonly taskRecurringApi = inject(TaskRecurringApi);

  /**
   * When the question is declined, `&&` stops before `change`, and no request is sent.
   */
  async markAsResolved(tasks: readonly Task[]): Promise<boolean> {
    const word = pluralForm(tasks.length, { single: $localize`task`, plural: $localize`tasks` });
    const isConfirmed = await this.modalService.confirm({
      title: $localize`Resolve ${word}`,
      description: $localize`Are you sure you want to resolve ${selected(tasks)}?`,
      btnConfirmTitle: $localize`Resolve`,
    });
    return isConfirmed && this.change(tasks, true);
  }

  markAsUnresolved(tasks: readonly Task[]): Promise<boolean> {
    return this.change(tasks, false);
  }

  /**
   * One recurring task is enough to send the whole selection through the question about series.
   * The success notice appears only when everything has worked; failures have been reported by
   * `settle` by then.
   */
  async delete(tasks: readonly Task[]): Promise<boolean> {
    const isDeleted = tasks.some(({ is_recurring }) => is_recurring)
      ? await this.deleteRecurring(tasks)
      : await this.deleteSingleTasks(tasks);
    if (isDeleted) {
      this.notifyService.success(
        pluralForm(tasks.length, { single: $localize`Task has been deleted`, plural: $localize`Tasks have been deleted` }),
      );
    }
    return isDeleted;
  }

  /**
   * The default context is made anew for each call and shared by its requests. There is no success
   * notice here, because `delete` adds it.
   */
  async deleteSingleTasks(tasks: readonly Task[], context = withoutNotice()): Promise<boolean> {
    const these = pluralForm(tasks.length, { single: $localize`this task`, plural: $localize`these tasks` });
    const isConfirmed = await this.modalService.confirm({
      title: $localize`You’re about to delete ${these}`,
      description: $localize`Are you sure you want to delete ${selected(tasks)}?`,
      btnConfirmColor: 'danger',
    });
    return isConfirmed && this.settle(tasks.map(({ id }) => this.taskApi.delete(id, context)));
  }

  /**
   * `remove` hands its result out through `isDone`, which stays false if `ask` never calls it.
   * Take task A without a series and tasks B and C of series 7. For the whole series, A is deleted
   * by its id and 7 as a series, which makes two requests. Otherwise A, B and C are deleted one by
   * one, and `series` is empty.
   */
  private async deleteRecurring(tasks: readonly Task[]): Promise<boolean> {
    let isDone = false;
    const remove = async (isWholeSeries: boolean) => {
      const single = tasks.filter(({ recurring }) => !isWholeSeries || !recurring);
      // The set keeps a series with several ticked tasks from being deleted more than once.
      const series = new Set(tasks.flatMap(({ recurring }) => (isWholeSeries && recurring ? [recurring.id] : [])));
      isDone = await this.settle([
        ...single.map(({ id }) => this.taskApi.delete(id, withoutNotice())),
        ...[...series].map((id) => this.taskRecurringApi.delete(id, withoutNotice())),
      ]);
    };
    return (await this.taskRecurringActionService.ask({ count: tasks.length, remove })) && isDone;
  }

  private change(tasks: readonly Task[], is_resolved: boolean): Promise<boolean> {
    return this.settle(tasks.map(({ id }) => this.taskApi.update(id, { is_resolved }, withoutNotice())));
  }

  /** Waits for all of them. Whatever has become of them, the screens load anew. */
  private async settle(requests: readonly Promise<unknown>[]): Promise<boolean> {
    // `allSettled` does not reject, so one failure does not hide the other results. With three
    // requests and one rejection, `failed` is 1 and the answer is false. An empty list counts as
    // success.
    const results = await Promise.allSettled(requests);
    const failed = results.filter(({ status }) => status === 'rejected').length;
    if (failed) {
      this.notifyService.error(
        pluralForm(failed, { single: $localize`1 task has not been changed`, plural: $localize`${failed} tasks have not been changed` }),
      );
    }
    // Sent after failures too, since some of the requests may have changed something.
    this.taskEventService.updateCollection$.next();
    this.taskEventService.updateStatistic$.next();
    return !failed;
  }
}

/**
 * Stands below the class but is read only when a method runs, and by then the module has been
 * evaluated.
 */
const selected = ({ length }: readonly Task[]) =>
  pluralForm(length, { single: $localize`selected task`, plural: $localize`selected tasks` });
