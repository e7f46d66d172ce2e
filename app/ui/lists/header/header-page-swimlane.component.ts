/*
 * Draws a button that shows whether the lanes are on and asks for the switch when clicked. It
 * holds no state: pressed state, colour and transparency are all read from `grouping`, so the
 * button looks the same until the parent has switched the lanes.
 */
import { ChangeDetectionStrategy, Component, input, output } from '@angular/core';
import { BtnIconDirective } from '../../buttons/btn-icon.directive';
import { TooltipDirective } from '../../display/tooltip/tooltip.directive';
import type { ListLanes } from '../../patterns/list/list-lanes';
import { PermissionTooltipDirective } from '../../permissions/permission-tooltip.directive';

/** Puts the rows into lanes, and back. */
@Component({
  selector: 'header-page-swimlane',
  changeDetection: ChangeDetectionStrategy.OnPush,
  imports: [BtnIconDirective, PermissionTooltipDirective, TooltipDirective],
  template: `
    @let lanes = grouping();
    <button
      *permissionTooltip="lanes.options.by.right"
      btn-icon
      type="button"
      data-test="property-filter"
      icon="ri-folder-2-line"
      [attr.aria-pressed]="lanes.isOn()"
      [class.active]="lanes.isOn()"
      [color]="lanes.isOn() ? 'primary' : 'neutral'"
      [tooltip]="lanes.options.by.label"
      [transparent]="!lanes.isOn()"
      (click)="toggled.emit()"
    ></button>
  `,
  styles: `
    /* Under the pointer too, which is still there when it has been switched. */
    .active {
      --fill: var(--brand-tint);
      --fill-hover: var(--brand-tint);

      color: var(--brand-ink);
    }
  `,
})
export class HeaderPageSwimlaneComponent {
  /**
   * Narrowed to the two members used here. `options.by` supplies the right handed to the
   * permission directive and the label for the tooltip.
   */
  readonly grouping = input.required<Pick<ListLanes<unknown>, 'isOn' | 'options'>>();
  /**
   * Carries no value; the listener takes the present state from the lanes themselves.
   */
  readonly toggled = output();
}
