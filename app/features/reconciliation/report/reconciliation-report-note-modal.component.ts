/*
 * Lets the user write, change or remove the comment of a statement line. The form starts from the
 * comment the line has, and Update can be pressed only while the text differs from it. After
 * saving, the dialog closes with the line that the api answered with, so the opener can show it
 * without another read.
 */
import { ChangeDetectionStrategy, Component, computed, inject } from '@angular/core';
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { withoutBar } from '@app/core/http/request-context';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { ReconciliationStatementRecordApi } from '../api/reconciliation-statement-record.api';
import type { StatementLine } from '../api/statement-record';

@Component({
  selector: 'reconciliation-report-note-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form edits modal [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Notes</modal-title>
      <modal-body>
        <pickline-textarea
          data-test="comment"
          formControlName="comment"
          i18n-label
          i18n-placeholder
          label="Comment"
          placeholder="Some details about invoice"
          validationField
        />
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit" [disabled]="!isChanged()">Update</button>
      </modal-footer>
    </form>
  `,
})
export class ReconciliationReportNoteModalComponent extends ModalBase<StatementLine, StatementLine> {
  private readonly reconciliationStatementRecordApi = inject(ReconciliationStatementRecordApi);

  private readonly record = this.modalRef.data;
  /**
   * Only the length is checked, up to 255 characters, so an empty comment is valid: that is how
   * one is removed.
   */
  protected readonly form = new FormGroup({ comment: new FormControl(this.record.comment, Validators.maxLength(255)) });
  /**
   * The value of a form is no signal by itself; without this, `isChanged` would not be worked out
   * again while the user types.
   */
  private readonly value = controlValueSignal(() => this.form);
  /**
   * Both sides have the same fallback, so a comment that is null on one side and undefined on the
   * other doesn't pass for a change.
   */
  protected readonly isChanged = computed(() => (this.value().comment ?? '') !== (this.record.comment ?? ''));

  /**
   * An emptied field goes out as null, because || replaces empty text as well, which ?? would not.
   */
  protected readonly save = (): Promise<StatementLine> =>
    this.reconciliationStatementRecordApi.update(this.record.id, { comment: this.form.value.comment || null }, withoutBar());
}
