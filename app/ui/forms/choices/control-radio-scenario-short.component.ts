import { ChangeDetectionStrategy, Component, ViewEncapsulation } from '@angular/core';
import { ControlChoiceItemWrapperComponent } from './control-choice-item-wrapper.component';
import { ControlChoiceItemDirective } from './control-choice-item.directive';

/** A way to go on that needs few words. */
@Component({
  selector: 'control-radio-scenario-short',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [ControlChoiceItemWrapperComponent],
  encapsulation: ViewEncapsulation.None,
  templateUrl: './control-radio-card.component.html',
  styleUrl: './control-radio-card.component.css',
  hostDirectives: [{ directive: ControlChoiceItemDirective, inputs: ['key', 'disabled'] }],
})
export class ControlRadioScenarioShortComponent {}
