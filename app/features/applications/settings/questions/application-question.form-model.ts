/*
 * Builds the form of the question modal, taking each start value from the given question, or a
 * default where there is none.
 */
import { FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import { type ApplicationQuestion, QUESTION_MAX_LENGTH } from '../../api/application-question';

/**
 * Non-nullable, so a reset goes back to the start value instead of null.
 */
const control = <Value>(value: Value) => new FormControl(value, { nonNullable: true });

export class ApplicationQuestionFormModel extends FormModel {
  override readonly formGroup;

  constructor(question?: ApplicationQuestion) {
    super();
    // Without a question the text is empty, no explanation is required and the Yes/No answer is
    // chosen.
    this.formGroup = new FormGroup({
      question: control(question?.application_screening_question_text.question ?? ''),
      is_answer_required_after_yes: control(question?.is_answer_required_after_yes ?? false),
      is_answer_required_after_no: control(question?.is_answer_required_after_no ?? false),
      is_tick_required: control(question?.is_tick_required ?? true),
    });
    this.formGroup.controls.question.addValidators([Validators.required, Validators.maxLength(QUESTION_MAX_LENGTH)]);
  }
}
