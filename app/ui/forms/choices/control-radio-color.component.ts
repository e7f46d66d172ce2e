/*
 * Hands its colour to the styles as a custom property on the host, and leaves choosing to the
 * directive and the wrapper.
 */
import { ChangeDetectionStrategy, Component, input } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** A colour to choose, named by its content. */
@Component({
  selector: 'control-radio-color',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  template: '<control-choice-item-wrapper><ng-content /></control-choice-item-wrapper>',
  host: { '[style.--ribbon-color]': 'color()' },
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlRadioColorComponent {
  /**
   * Goes into --ribbon-color as it is, so it has to be a value that CSS understands there.
   */
  readonly color = input.required<string>();
}
