/*
 * Adds or edits a question in one form, depending on whether the modal was opened with one. The
 * modal's data fills the form model, a signal of the form's value decides whether the explanation
 * checkboxes are drawn, and the form is given save as its way to send. The result that the form
 * reports as sent closes the modal, so the opener gets the question back.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import type { Entered } from '@app/ui/forms/frame/form-frame.directive';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { ControlRadioPointComponent } from '@app/ui/forms/choices/control-radio-point.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import type { ApplicationQuestion } from '../../api/application-question';
import { ApplicationQuestionApi } from '../../api/application-question.api';
import { ApplicationQuestionFormModel } from './application-question.form-model';

/** A question keeps its words, since applicants have answered them. How they answer can be changed. */
@Component({
  selector: 'application-settings-question-edit-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioGroupComponent, ControlRadioPointComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal [edits]="question" [formGroup]="form" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Add/edit question</modal-title>
      <modal-body>
        @if (!question) {
          <pickline-input
            data-test="question-input"
            formControlName="question"
            i18n-label
            label="Background question"
            name="question"
            validationField
          />
        }
        <control-radio-group formControlName="is_tick_required" i18n-aria-label aria-label="Answer">
          <control-radio-point data-test="required-yes-no" i18n [key]="true">Require Yes/No answer</control-radio-point>
          <control-radio-point data-test="required-short-answer" i18n [key]="false">Required short answer</control-radio-point>
        </control-radio-group>
        @if (value().is_tick_required) {
          <div class="explanations">
            <control-checkbox data-test="explanation-for-yes" formControlName="is_answer_required_after_yes" i18n isBoolean>
              Require explanation for Yes
            </control-checkbox>
            <control-checkbox data-test="explanation-for-no" formControlName="is_answer_required_after_no" i18n isBoolean>
              Require explanation for No
            </control-checkbox>
          </div>
        }
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="confirm" i18n type="submit">Confirm</button>
      </modal-footer>
    </form>
  `,
  styles: `
    .explanations {
      display: grid;
      gap: var(--space-2);
      margin: var(--space-3) 0 0 var(--space-6);
    }
  `,
})
export class ApplicationSettingsQuestionEditModalComponent extends ModalBase<ApplicationQuestion | undefined, ApplicationQuestion> {
  private readonly applicationQuestionApi = inject(ApplicationQuestionApi);
  /**
   * Undefined when a question is added. The template shows the text field only then, and save
   * picks create or update by it.
   */
  protected readonly question = this.modalRef.data;
  /**
   * Fields are set in the order they are written: this one reads the question above, and the value
   * signal below reads this form.
   */
  protected readonly form = new ApplicationQuestionFormModel(this.question).formGroup;
  /**
   * Hiding the checkboxes leaves their controls in the form: with Yes ticked and a short answer
   * chosen afterwards, is_answer_required_after_yes stays true in the raw value.
   */
  protected readonly value = controlValueSignal(this.form);

  /**
   * An arrow function, since the template hands it over as a value and it must still find the
   * component when it is called.
   */
  protected readonly save = async (changes: Entered<typeof this.form>): Promise<ApplicationQuestion> => {
    if (!this.question) return this.applicationQuestionApi.create(this.form.getRawValue());
    await this.applicationQuestionApi.update(changes, this.question.id);
    // The result of the update isn't used. The changes are laid over the opened question, so what
    // didn't change keeps its old value. A rejected update never gets here.
    return { ...this.question, ...changes };
  };
}
