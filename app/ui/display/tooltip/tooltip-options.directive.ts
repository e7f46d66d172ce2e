import { Directive, input } from '@angular/core';
import type { TooltipDirection } from './tooltip-places';

/** Defaults for all tooltips inside its host. */
@Directive({ selector: '[tooltipOptions]' })
export class TooltipOptionsDirective {
  readonly options = input<{ direction?: TooltipDirection; minWidth?: number }>({}, { alias: 'tooltipOptions' });
}
