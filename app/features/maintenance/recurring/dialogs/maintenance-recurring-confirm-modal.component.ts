/*
 * Asks the user to confirm a step on a series before it is carried out. The opener passes a
 * question as the modal's data, with its wording and the call to make. The form holds a single
 * checkbox, and its validity gates the submit button. On submit the form runs the question's send,
 * and the answer that comes back closes the modal, so the opener gets it as the result.
 */
import { ChangeDetectionStrategy, Component } from '@angular/core';
import { FormControl, FormGroup } from '@angular/forms';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { FormValidators } from '@app/ui/forms/validation/validators/form-validators';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';

export interface SeriesQuestion<Answer> {
  title: string;
  text: string;
  /** To be ticked first. */
  consent: string;
  button: string;
  /**
   * Left out, the button takes the primary colour; true gives it the danger colour.
   */
  isDanger?: boolean;
  /**
   * A function and not a promise, so that nothing starts until the form is submitted.
   */
  send: () => Promise<Answer>;
}

/** Before a series ends, or goes with all that it has posted. */
@Component({
  selector: 'maintenance-recurring-confirm-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ModalModule, PicklineFormsModule],
  template: `
    <form modal [formGroup]="form" [send]="question.send" (sent)="modalRef.close($event)">
      <modal-title>{{ question.title }}</modal-title>
      <modal-body>
        <p>{{ question.text }}</p>
        <control-checkbox data-test="checkbox" formControlName="isSure" validationField>{{ question.consent }}</control-checkbox>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" type="submit" [color]="question.isDanger ? 'danger' : 'primary'" [disabled]="form.invalid">
          {{ question.button }}
        </button>
      </modal-footer>
    </form>
  `,
  styles: `
    p {
      margin-bottom: var(--space-4);
    }
  `,
})
export class MaintenanceRecurringConfirmModalComponent extends ModalBase<SeriesQuestion<unknown>, unknown> {
  protected readonly question = this.modalRef.data;
  /**
   * Starts unticked, which leaves the form invalid and the confirm button disabled. Ticking the
   * box makes it valid.
   */
  protected readonly form = new FormGroup({ isSure: new FormControl(false, FormValidators.accepted) });
}
