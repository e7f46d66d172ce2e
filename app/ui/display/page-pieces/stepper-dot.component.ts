import { NgTemplateOutlet } from '@angular/common';
import { ChangeDetectionStrategy, Component, input } from '@angular/core';

/** One step: a ring that fills while the step is worked on, then a check mark, with the step's name below. */
@Component({
  selector: 'stepper-dot',
  changeDetection: ChangeDetectionStrategy.OnPush,
  host: {
    role: 'listitem',
    '[class.active]': 'isActive()',
    '[class.done]': 'progress() >= 100',
    '[class.clickable]': 'isClickable()',
    '[attr.aria-current]': 'isActive() ? "step" : null',
    '[style.--progress.%]': 'progress()',
  },
  imports: [NgTemplateOutlet],
  templateUrl: './stepper-dot.component.html',
  styleUrl: './stepper-dot.component.css',
})
export class StepperDotComponent {
  /** From 0 to 100. */
  readonly progress = input(0);
  readonly isActive = input(false);
  readonly isClickable = input(false);
}
