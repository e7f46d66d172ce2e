/*
 * Lets the user edit the answers to an application's screening questions in a dialog. The form is
 * built from the given collection, and the template pairs answers and controls by position. Saving
 * merges the entered values into the collection, sends the answers that differ from it and closes
 * the dialog with the whole merged list.
 */
import { ChangeDetectionStrategy, Component, inject } from '@angular/core';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import { ModalBase } from '@app/ui/modal/modal-base';
import { ModalModule } from '@app/ui/modal/modal.module';
import { isSameValue } from '@app/ui/services/is-same-value';
import type { Application, ApplicationAnswer } from '../api/application';
import { ApplicationAnswerApi } from '../api/application-answer.api';
import { ApplicationAnswerHelper } from '../api/application-answer.helper';
import { ApplicationAnswerSectionComponent } from '../forms/application-answer-section.component';
import { ApplicationAnswersForm } from '../forms/application-answers.form';

/**
 * The collection fills the form and is also the baseline that the save compares with, so its order
 * has to stay the same while the dialog is open.
 */
export interface AnswerFormData {
  collection: readonly ApplicationAnswer[];
  applicationID: Application['id'];
}

@Component({
  selector: 'application-answer-modal',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ApplicationAnswerSectionComponent, ModalModule, PicklineFormsModule],
  template: `
    <form modal size="md" [formGroup]="form.formGroup" [send]="save" (sent)="modalRef.close($event)">
      <modal-title i18n>Screening questions</modal-title>
      <modal-body>
        <div class="questions" formArrayName="answers">
          @for (answer of data.collection; track answer.id) {
            <application-answer-section
              [index]="$index"
              [item]="answer"
              [parentFormGroup]="form.formGroup.controls.answers.controls[$index]!"
            />
          }
        </div>
      </modal-body>
      <modal-footer>
        <button btn-default data-test="cancel" i18n modalClose type="button">Cancel</button>
        <button btn data-test="update" i18n type="submit">Update</button>
      </modal-footer>
    </form>
  `,
  styles: `
    .questions {
      display: grid;
      gap: var(--space-5);
    }
  `,
})
export class ApplicationAnswerModalComponent extends ModalBase<AnswerFormData, ApplicationAnswer[]> {
  private readonly applicationAnswerApi = inject(ApplicationAnswerApi);

  protected readonly data = this.modalRef.data;
  protected readonly form = new ApplicationAnswersForm(this.data.collection);
  protected readonly save = async (): Promise<ApplicationAnswer[]> => {
    const { applicationID: id, collection } = this.data;
    // The merged list has to keep the collection's order, because the filter below compares
    // entries by index. When only the second of three answers was changed, that one is sent and
    // all three are returned. Without a change the update still runs, with an empty list.
    const answers = ApplicationAnswerHelper.getUpdatedAnswers(collection, this.form.entered);
    // Others may have answered the rest meanwhile.
    await this.applicationAnswerApi.update({ id, answers: answers.filter((answer, index) => !isSameValue(answer, collection[index])) });
    // A rejected update never gets here, so the dialog closes with a list only after the API has
    // taken the changes.
    return answers;
  };
}
