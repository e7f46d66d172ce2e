import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** A card whose picture changes when it is chosen. */
@Component({
  selector: 'control-radio-image-card',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './control-radio-card.component.html',
  styleUrl: './control-radio-card.component.css',
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlRadioImageCardComponent {}
