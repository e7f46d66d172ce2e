import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** A plain box with its label as content, for a few short answers. */
@Component({
  selector: 'control-radio-box',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  template: '<control-choice-item-wrapper><ng-content /></control-choice-item-wrapper>',
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlRadioBoxComponent {}
