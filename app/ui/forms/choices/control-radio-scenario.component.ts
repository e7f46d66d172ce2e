import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** One of a few ways to go on, each with a row of its own. */
@Component({
  selector: 'control-radio-scenario',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './control-radio-card.component.html',
  styleUrl: './control-radio-card.component.css',
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlRadioScenarioComponent {}
