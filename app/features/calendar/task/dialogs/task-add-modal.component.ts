/*
 * Shows the dialog in which a task or reminder is added or changed. It builds a `TaskFormModel`
 * from the data it was opened with and provides the form group through `TASK_FORM_DATA` to
 * whichever form component the opener chose. On submit, `save` picks the request, and the dialog
 * closes with the saved record. An id in the given item is what makes it an edit.
 */
import { NgComponentOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, DestroyRef, type Type, inject } from '@angular/core';
import { inBackground } from '@app/core/http/request-context';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { DateFormatService } from '@app/ui/services/dates/date-format.service';
import type { Task, TaskRecurring } from '../api/task';
import { TaskApi, TaskRecurringApi } from '../api/task.api';
import { type TaskEntityType, TaskEntityTypeHelper } from '../api/task-entity-type';
import { TASK_FORM_DATA, type TaskFormData } from '../form/task-form-data';
import { TaskFormModel } from '../form/task-form.model';

export interface TaskModalData {
  /**
   * Rendered inside the dialog's injector, from which it can inject `TASK_FORM_DATA`.
   */
  formComponentRef: Type<unknown>;
  type: TaskEntityType;
  /** To be changed, if it has an id. Else what a new one begins with. */
  item?: Partial<Task>;
}

/** Adds a task or a series, or changes one task. */
@Component({
  selector: 'task-add-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, NgComponentOutlet, PicklineFormsModule],
  template: `
    <form modal [edits]="id" [formGroup]="model.formGroup" [send]="save" (sent)="modalRef.close($event)">
      <modal-title>{{ heading }}</modal-title>
      <modal-body><ng-container [ngComponentOutlet]="data.formComponentRef" /></modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="save-task" type="submit">{{ submit }}</button>
      </modal-footer>
    </form>
  `,
  providers: [{ provide: TASK_FORM_DATA, useFactory: () => inject(TaskAddModalComponent).formData }],
})
export class TaskAddModalComponent extends ModalBase<TaskModalData, Task | TaskRecurring> {
  private readonly taskApi = inject(TaskApi);
  private readonly taskRecurringApi = inject(TaskRecurringApi);

  /**
   * Fields are initialized from top to bottom: `model`, `id` and `formData` below read this one,
   * so it has to stay above them.
   */
  protected readonly data = this.modalRef.data;
  protected readonly model = new TaskFormModel(
    { entityType: this.data.type, timeZone: inject(DateFormatService).timeZone },
    this.data.item,
  );
  protected readonly id = this.data.item?.id;
  /**
   * Public, unlike its neighbours, because the provider's factory reads it from outside the class.
   */
  readonly formData: TaskFormData = { parentFormGroup: this.model.formGroup, isEdit: !!this.id };
  protected readonly heading = this.id
    ? TaskEntityTypeHelper.getEditTitle(this.data.type)
    : TaskEntityTypeHelper.getCreateTitle(this.data.type);
  protected readonly submit = this.id ? $localize`Save` : $localize`Add`;

  /**
   * An edit goes to the single task even if that belongs to a series, and the series fields are
   * left out by `toTask`. Only a new entry with `is_recurring` creates a series. It is an arrow
   * function because the template passes it on as a value, and `this` must survive that.
   */
  protected readonly save = (entered: Entered<typeof this.model.formGroup>): Promise<Task | TaskRecurring> => {
    if (this.id) return this.taskApi.update(this.id, this.model.toTask(entered), inBackground());
    return entered.is_recurring
      ? this.taskRecurringApi.create(this.model.toSeries(entered), inBackground())
      : this.taskApi.create(this.model.toTask(entered), inBackground());
  };

  constructor() {
    super();
    // The model listens to its own controls, and those subscriptions end only when `destroy` is
    // called.
    inject(DestroyRef).onDestroy(() => this.model.destroy());
  }
}
