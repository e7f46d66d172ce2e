import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** A tag that is switched on and off, for one or many of many short words. */
@Component({
  selector: 'control-radio-tag',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  template: '<control-choice-item-wrapper><ng-content /></control-choice-item-wrapper>',
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlRadioTagComponent {}
