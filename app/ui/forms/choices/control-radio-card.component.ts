import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** A card that is chosen as a whole, but for its actions. */
@Component({
  selector: 'control-radio-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './control-radio-card.component.html',
  styleUrl: './control-radio-card.component.css',
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlRadioCardComponent {}
