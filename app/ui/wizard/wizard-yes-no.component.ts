/*
 * Puts a question on the page as two radio cards and hands the control bound to this component on
 * to the radio group inside. It keeps no answer itself: the group works on that control, and its
 * `isChosen` decides which icon each card shows. The screen size only changes the order of the
 * cards.
 */
import { ChangeDetectionStrategy, Component, ViewEncapsulation, computed, inject, input } from '@angular/core';
import { ReactiveFormsModule } from '@angular/forms';
import { ControlRadioCardIconDirective, ControlRadioCardTitleDirective } from '../forms/choices/control-radio-card-slots';
import { ControlRadioGroupComponent } from '../forms/choices/control-radio-group.component';
import { ControlRadioImageCardComponent } from '../forms/choices/control-radio-image-card.component';
import { getBoundControl, injectBoundControl } from '../forms/controls/bound-control';
import { PassThroughControlDirective } from '../forms/controls/pass-through-control.directive';
import { MediaService } from '../services/viewport/media.service';

/**
 * `key` is the value of the card, and `test` goes to `data-test` untranslated, so tests find the
 * card in every language. `$localize` runs when this module loads, so translations have to be
 * there before.
 */
const YES = { key: true, test: 'Yes', text: $localize`Yes`, icon: 'ri-checkbox-circle-line', chosenIcon: 'ri-checkbox-circle-fill' };
/**
 * False is an answer, unlike null: `WizardStepComponent` checks `control.value != null`, so a step
 * answered with No can still offer its next button.
 */
const NO = { key: false, test: 'No', text: $localize`No`, icon: 'ri-close-circle-line', chosenIcon: 'ri-close-circle-fill' };

/** A question of a wizard: true for Yes, false for No. */
@Component({
  selector: 'wizard-yes-no',
  changeDetection: ChangeDetectionStrategy.OnPush,
  encapsulation: ViewEncapsulation.None,
  imports: [
    ControlRadioCardIconDirective,
    ControlRadioCardTitleDirective,
    ControlRadioGroupComponent,
    ControlRadioImageCardComponent,
    ReactiveFormsModule,
  ],
  hostDirectives: [PassThroughControlDirective],
  template: `
    <control-radio-group #group class="yes-no-box" [attr.aria-labelledby]="labelledBy()" [formControl]="control()" [name]="name()">
      @for (answer of answers(); track answer.key) {
        <control-radio-image-card [attr.data-test]="answer.test" [class]="cardClass()" [key]="answer.key">
          <control-radio-card-icon><i [class]="group.isChosen(answer.key) ? answer.chosenIcon : answer.icon"></i></control-radio-card-icon>
          <control-radio-card-title>{{ answer.text }}</control-radio-card-title>
        </control-radio-image-card>
      }
    </control-radio-group>
  `,
  styles: `
    .control-radio-group.yes-no-box {
      grid-template-columns: repeat(2, minmax(0, 200px));
      justify-content: center;

      label {
        justify-content: center;
        gap: 10px;
        min-height: 52px;
        padding-block: var(--space-2);
      }

      .control-radio-card-text {
        flex: none;
        align-self: center;
      }
    }
  `,
})
export class WizardYesNoComponent {
  readonly name = input('agree');
  readonly cardClass = input('');
  /**
   * The alias lets a parent bind the plain attribute name. The id ends up on the radio group, and
   * null leaves the attribute out there.
   */
  readonly labelledBy = input<string | null>(null, { alias: 'aria-labelledby' });

  private readonly binding = injectBoundControl();
  /**
   * A function, so the control is looked up when the template asks for it and not while the fields
   * are being set up.
   */
  protected readonly control = () => getBoundControl(this.binding);
  /**
   * When this changes, the two cards swap places. They are tracked by `key`, so they are moved and
   * not built anew.
   */
  private readonly isMobile = inject(MediaService).isMobile;
  /** On phones, the thumb of most people is nearer to the right one. */
  protected readonly answers = computed(() => (this.isMobile() ? [NO, YES] : [YES, NO]));
}
