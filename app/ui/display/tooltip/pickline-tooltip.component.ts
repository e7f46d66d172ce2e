/*
 * Wraps a field and lays a small info icon over its top right corner, which carries the tooltip.
 * Direction and least width are handed on to the tooltip directive as they are.
 */
import { ChangeDetectionStrategy, Component, booleanAttribute, input } from '@angular/core';
import { InfoIconDirective } from '../status/info-icon.directive';
import type { TooltipContent } from './tooltip-content';
import type { TooltipDirection } from './tooltip-places';
import { TooltipDirective } from './tooltip.directive';

/** Explains the field inside it, beside its label. */
@Component({
  selector: 'pickline-tooltip',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [InfoIconDirective, TooltipDirective],
  template: `
    <ng-content />
    @if (!tooltipDisabled()) {
      <info-icon size="sm" [tooltip]="tooltip()" [tooltipDirection]="tooltipDirection()" [tooltipMinWidth]="tooltipMinWidth()" />
    }
  `,
  styles: `
    :host {
      position: relative;
      display: block;
      min-width: 0;
    }

    info-icon {
      position: absolute;
      top: 1px;
      right: 0;
    }
  `,
  host: { '[class.disabled]': 'tooltipDisabled()' },
})
export class PicklineTooltipComponent {
  readonly tooltip = input.required<TooltipContent>();
  /**
   * Takes the icon away altogether, so there is nothing left to hover or focus, and marks the host
   * with the class "disabled". The field itself is still shown.
   */
  readonly tooltipDisabled = input(false, { transform: booleanAttribute });
  /**
   * No default here: when it isn't set, the tooltip directive is given undefined.
   */
  readonly tooltipDirection = input<TooltipDirection>();
  readonly tooltipMinWidth = input<number>();
}
