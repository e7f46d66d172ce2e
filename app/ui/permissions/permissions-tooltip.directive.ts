/*
 * Checks a list of rights with PermissionService and gives ExplainedItemDirective one state for
 * all of them. A single missing right disables the item, and the explanation doesn't tell which
 * one it was.
 */
import { Directive, computed, inject, input } from '@angular/core';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import type { TooltipDirection } from '../display/tooltip/tooltip-places';
import { DISABLE_ITEM } from './disable-item';
import { ExplainedItemDirective } from './explained-item.directive';
import { PERMISSION_TOOLTIP } from './permission-tooltip.directive';

/** As `*permissionTooltip`, for an action that needs several rights at once. */
@Directive({
  selector: '[permissionsTooltip]',
  providers: [{ provide: DISABLE_ITEM, useExisting: PermissionsTooltipDirective }],
})
export class PermissionsTooltipDirective extends ExplainedItemDirective {
  readonly permissionsTooltip = input.required<{ data: Permission[]; tooltip?: string; tooltipDirection?: TooltipDirection }>();

  private readonly permissionService = inject(PermissionService);

  protected readonly state = computed(() => {
    // The default text steps in only for an undefined `tooltip`; an empty one is kept and shows no
    // tooltip.
    const { data, tooltip = PERMISSION_TOOLTIP, tooltipDirection } = this.permissionsTooltip();
    // An empty list leaves the action enabled, because `every` is true for no elements.
    const isAllowed = data.every(({ section, action }) => this.permissionService.hasPermission(section, action));
    return { isDisabled: !isAllowed, tooltip, direction: tooltipDirection };
  });
}
