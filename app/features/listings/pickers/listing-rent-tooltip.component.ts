/*
 * Wraps a field in a tooltip about advertised prices, which is disabled unless the given state is
 * California. The field itself is projected in either case, so `state` decides about the tooltip
 * alone.
 */
import { ChangeDetectionStrategy, Component, computed, input } from '@angular/core';
import { PicklineTooltipComponent } from '@app/ui/display/tooltip/pickline-tooltip.component';
import { UsState } from '@app/ui/forms/options/us-state.options';

/** The code, or what somebody has typed. */
const californian = [UsState.California.toLowerCase(), 'california'];

/** Stands around the field of a rent that will be advertised. */
@Component({
  selector: 'listing-rent-tooltip',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [PicklineTooltipComponent],
  template: ` <pickline-tooltip [tooltip]="text" [tooltipDisabled]="!isBound()"><ng-content /></pickline-tooltip> `,
  styles: ':host { display: block; min-width: 0; }',
})
export class ListingRentTooltipComponent {
  /** Of the property. */
  readonly state = input.required<string | null | undefined>();

  /**
   * Compares the whole text after trimming and lowering it: ` California ` matches, `Baja
   * California` doesn't. A missing state falls back to an empty string, so that `includes` gets a
   * string.
   */
  protected readonly isBound = computed(() => californian.includes(this.state()?.trim().toLowerCase() ?? ''));
  protected readonly text = $localize`For all California properties, and pursuant to California’s new “Honest Pricing Law” or “Hidden Fees Statute,” this advertised price should include all mandatory fees or charges, or the full price that a prospective tenant is required to pay. Fees for optional services or features do not need to be included in this advertised price.`;
}
