/*
 * Lets the user change how the feed of a report is refreshed and the date it starts from. The form
 * begins with the values of the report that was passed in, and `save` sends what was entered to
 * the api under the id of that report. Once it is sent, the dialog closes with true, which tells
 * the opener that something has changed.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { withoutBar } from '@app/core/http/request-context';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { type Reconciliation, ReconciliationFeedType } from '../api/reconciliation';
import { ReconciliationApi } from '../api/reconciliation.api';
import { firstStart } from '../shared/first-start';

/**
 * Closing hangs on `sent` and not on the press of Apply, so the dialog stays open while the
 * request is under way.
 */
@Component({
  selector: 'reconciliation-report-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="sm" [edits]="reconciliation" [formGroup]="form" [send]="save" (sent)="modalRef.close(true)">
      <modal-title i18n>Edit</modal-title>
      <modal-body>
        <h3 i18n id="feed-heading">Transaction feed refresh</h3>
        <control-radio-group aria-labelledby="feed-heading" formControlName="feed_type" validationField>
          <control-radio-point data-test="manual" i18n [key]="Feed.Manual">Manual</control-radio-point>
          <control-radio-point data-test="automatic" i18n [key]="Feed.Automatic">Automatic</control-radio-point>
        </control-radio-group>
        <pickline-date-picker
          data-test="date"
          formControlName="date_start"
          i18n-label
          label="Report start date"
          max="today"
          validationField
          [min]="firstStart"
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Apply</button>
      </modal-footer>
    </form>
  `,
})
export class ReconciliationReportEditModalComponent extends ModalBase<{ reconciliation: Reconciliation }, true> {
  private readonly reconciliationApi = inject(ReconciliationApi);

  /**
   * A template reaches only members of its component, so the enum is made one.
   */
  protected readonly Feed = ReconciliationFeedType;
  /**
   * The earliest day that can be picked, worked out once as the dialog opens; the latest is today.
   */
  protected readonly firstStart = firstStart();
  /**
   * Must stand before `form`, which takes its first values from it: fields are set in the order
   * they are written.
   */
  protected readonly reconciliation = this.modalRef.data.reconciliation;
  /**
   * A report without a feed type starts as Manual, so one of the two choices is ticked from the
   * beginning. Being non-nullable, the controls go back to these first values on a reset instead
   * of to null.
   */
  protected readonly form = new FormGroup({
    feed_type: new FormControl(this.reconciliation.feed_type ?? ReconciliationFeedType.Manual, {
      nonNullable: true,
      validators: Validators.required,
    }),
    date_start: new FormControl(this.reconciliation.date_start, { nonNullable: true, validators: Validators.required }),
  });
  /**
   * An arrow function, because the template hands it to the form as a value: a plain method would
   * lose its `this` when called from there.
   */
  protected readonly save = (entered: Entered<typeof this.form>) =>
    this.reconciliationApi.update(this.reconciliation.id, entered, withoutBar());
}
