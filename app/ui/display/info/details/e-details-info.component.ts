import { ChangeDetectionStrategy, Component, ViewEncapsulation, input } from '@angular/core';
import type { TooltipDirection } from '../../tooltip/tooltip-places';
import { TooltipDirective } from '../../tooltip/tooltip.directive';

/** A line that tells more in a card of its own, as long as the pointer or the keyboard is there. */
@Component({
  selector: 'e-details-info',
  changeDetection: ChangeDetectionStrategy.OnPush,
  // The parts belong to the templates that fill it, and the card stands elsewhere in the page.
  encapsulation: ViewEncapsulation.None,
  imports: [TooltipDirective],
  host: { class: 'e-details-info' },
  templateUrl: './e-details-info.component.html',
  styleUrl: './e-details-info.component.css',
})
export class EDetailsInfoComponent {
  readonly tooltipDirection = input<TooltipDirection>('bottom');
}
