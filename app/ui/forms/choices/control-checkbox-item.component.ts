import { ChangeDetectionStrategy, Component } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** One box of a checkbox group, with its label as content. */
@Component({
  selector: 'control-checkbox-item',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  template: '<control-choice-item-wrapper><ng-content /></control-choice-item-wrapper>',
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlCheckboxItemComponent {}
