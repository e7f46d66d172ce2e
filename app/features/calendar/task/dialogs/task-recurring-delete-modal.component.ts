/*
 * Asks whether a deletion covers only the chosen tasks or their whole series. The opener passes
 * the count and the `remove` function; the dialog calls it with the choice and closes with `true`
 * once it has been sent. The deletion itself is thus up to the opener.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

export interface TaskRecurringDeletion {
  /** How many tasks were chosen. */
  count: number;
  /**
   * Gets `false` for the chosen tasks alone and `true` for everything in their series. The form
   * waits for the promise.
   */
  remove: (isWholeSeries: boolean) => Promise<unknown>;
}

/** Asks what goes with a task of a series, or with several tasks of which some belong to one. */
@Component({
  selector: 'task-recurring-delete-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioPointComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [formGroup]="form" [send]="remove" (sent)="modalRef.close(true)">
      <modal-title i18n>Delete recurring tasks</modal-title>
      <modal-body>
        <control-radio-group aria-label="What to delete" formControlName="isWholeSeries" i18n-aria-label>
          <control-radio-point data-test="only-chosen" [key]="false">{{ onlyChosen }}</control-radio-point>
          <control-radio-point data-test="whole-series" [key]="true">{{ wholeSeries }}</control-radio-point>
        </control-radio-group>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn color="danger" data-test="confirm" i18n type="submit">Delete</button>
      </modal-footer>
    </form>
  `,
})
export class TaskRecurringDeleteModalComponent extends ModalBase<TaskRecurringDeletion, true> {
  /**
   * Only the wording depends on the count: 1 gives "Only this task", 3 gives "Only the selected
   * tasks".
   */
  private readonly isSingle = this.modalRef.data.count === 1;
  protected readonly onlyChosen = this.isSingle ? $localize`Only this task` : $localize`Only the selected tasks`;
  protected readonly wholeSeries = this.isSingle ? $localize`All tasks of the series` : $localize`All tasks of their series`;
  /**
   * Begins with the smaller deletion, so confirming without a choice never removes a whole series.
   * `nonNullable` keeps the value a boolean even after a reset.
   */
  protected readonly form = new FormGroup({ isWholeSeries: new FormControl(false, { nonNullable: true }) });
  protected readonly remove = () => this.modalRef.data.remove(this.form.getRawValue().isWholeSeries);
}
