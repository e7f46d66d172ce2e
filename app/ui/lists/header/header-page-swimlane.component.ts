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
      transparent
      type="button"
      color="neutral"
      data-test="property-filter"
      icon="ri-folder-2-line"
      [attr.aria-pressed]="lanes.isOn()"
      [class.active]="lanes.isOn()"
      [tooltip]="lanes.options.by.label"
      (click)="toggled.emit()"
    ></button>
  `,
  styles: `
    .active {
      background: var(--brand-tint);
      color: var(--brand-ink);
    }
  `,
})
export class HeaderPageSwimlaneComponent {
  readonly grouping = input.required<Pick<ListLanes<unknown>, 'isOn' | 'options'>>();
  readonly toggled = output();
}
