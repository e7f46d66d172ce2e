import { FormArray, FormControl, FormGroup, Validators } from '@angular/forms';
import { FormModel } from '@app/ui/forms/model/form-model';
import type { ApplicationAnswer } from '../api/application';
import { ApplicationAnswerHelper } from '../api/application-answer.helper';

/** An explanation that isn't asked for is neither shown nor judged. What was written comes back with the answer that asks for it. */
function answerGroup(answer: ApplicationAnswer) {
  const is_yes = new FormControl(answer.is_yes, ApplicationAnswerHelper.isShowYesNo(answer) ? Validators.required : null);
  const explain = new FormControl(answer.explain, [Validators.required, Validators.maxLength(1000)]);
  const judge = (chosen: boolean | null) =>
    ApplicationAnswerHelper.isShowExplain({ ...answer, is_yes: chosen }) ? explain.enable() : explain.disable();
  is_yes.valueChanges.subscribe(judge);
  judge(is_yes.value);
  return new FormGroup({ is_yes, explain });
}

export type ApplicationAnswerGroup = ReturnType<typeof answerGroup>;

export class ApplicationAnswersForm extends FormModel {
  override readonly formGroup;

  constructor(answers: readonly ApplicationAnswer[]) {
    super();
    this.formGroup = new FormGroup({ answers: new FormArray(answers.map(answerGroup)) });
  }

  /** An explanation that isn't asked for is empty. */
  get entered(): Pick<ApplicationAnswer, 'is_yes' | 'explain'>[] {
    return this.formGroup.value.answers!.map(({ is_yes = null, explain = null }) => ({ is_yes, explain }));
  }
}
