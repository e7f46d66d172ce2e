/*
 * Shows one question with a yes/no choice, an explanation box, or both, as
 * `ApplicationAnswerHelper` decides from the answer. The yes/no part depends on the question
 * alone, while the explanation follows what is chosen in the form at the moment.
 * `ApplicationAnswersForm` asks the same helper when it enables or disables the `explain` control,
 * so the box on the screen and the rule behind it change together.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { ControlRadioBoxComponent } from '@app/ui/forms/choices/control-radio-box.component';
import { ControlRadioGroupComponent } from '@app/ui/forms/choices/control-radio-group.component';
import { controlValueSignal } from '@app/ui/forms/model/control-value-signal';
import { PicklineFormsModule } from '@app/ui/forms/pickline-forms.module';
import type { ApplicationAnswer } from '../api/application';
import { ApplicationAnswerHelper } from '../api/application-answer.helper';
import type { ApplicationAnswerGroup } from './application-answers.form';

/** A question of the landlord, with the answer for which it asks. */
@Component({
  selector: 'application-answer-section',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlRadioBoxComponent, ControlRadioGroupComponent, PicklineFormsModule],
  template: `
    @let question = item().questionText.question;
    <ng-container [formGroup]="parentFormGroup()">
      <p [id]="'question-' + index()">{{ question }}</p>
      @if (isShowYesNo()) {
        <control-radio-group
          formControlName="is_yes"
          validationField
          [attr.aria-labelledby]="'question-' + index()"
          [name]="'answers.' + index() + '.is_yes'"
        >
          <control-radio-box i18n [key]="true">Yes</control-radio-box>
          <control-radio-box i18n [key]="false">No</control-radio-box>
        </control-radio-group>
      }
      @if (isShowExplain()) {
        <pickline-textarea
          formControlName="explain"
          validationField
          [attr.data-test]="'explain-' + index()"
          [label]="isShowYesNo() ? explanation : answer"
        />
      }
    </ng-container>
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--space-2);
    }

    p {
      margin: 0;
      color: var(--ink);
      font-weight: 600;
      overflow-wrap: anywhere;
    }
  `,
})
export class ApplicationAnswerSectionComponent {
  /**
   * Makes the element ids and control names of this section unique on the page. The radio group
   * finds its label through `question-` plus this number, so two sections must not share one.
   */
  readonly index = input.required<number>();
  readonly item = input.required<ApplicationAnswer>();
  readonly parentFormGroup = input.required<ApplicationAnswerGroup>();

  protected readonly explanation = $localize`Explanation`;
  protected readonly answer = $localize`Answer`;
  /**
   * The group is passed as a function because a required input can't be read yet while the fields
   * are initialized.
   */
  private readonly entered = controlValueSignal(() => this.parentFormGroup());
  protected readonly isShowYesNo = computed(() => ApplicationAnswerHelper.isShowYesNo(this.item()));
  /**
   * `item` keeps the answer as it was loaded, so the current choice is laid over it. Without that,
   * switching from no to yes would not bring up the explanation.
   */
  protected readonly isShowExplain = computed(() =>
    ApplicationAnswerHelper.isShowExplain({ ...this.item(), is_yes: this.entered().is_yes }),
  );
}
