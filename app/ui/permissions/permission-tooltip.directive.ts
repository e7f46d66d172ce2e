/*
 * Checks one right with PermissionService and turns the answer into the state that
 * ExplainedItemDirective draws: the item stays in sight, and is disabled with an explanation when
 * the right is missing.
 */
import { Directive, computed, inject, input } from '@angular/core';
import { type Permission, PermissionService } from '@app/core/permissions/permission.service';
import type { TooltipDirection } from '../display/tooltip/tooltip-places';
import { DISABLE_ITEM } from './disable-item';
import { ExplainedItemDirective } from './explained-item.directive';

/**
 * Also the default of PermissionsTooltipDirective, which imports it from here.
 */
export const PERMISSION_TOOLTIP = $localize`You do not have sufficient permissions to do this action. Please contact the main account administrator for details.`;

/** `*permissionTooltip="{ section, action }"` on a button: disabled for those who lack the right, if it takes one. */
@Directive({
  selector: '[permissionTooltip]',
  providers: [{ provide: DISABLE_ITEM, useExisting: PermissionTooltipDirective }],
})
export class PermissionTooltipDirective extends ExplainedItemDirective {
  /**
   * Undefined stands for an action that needs no right, which stays enabled.
   */
  readonly permissionTooltip = input.required<(Permission & { tooltip?: string; tooltipDirection?: TooltipDirection }) | undefined>();

  private readonly permissionService = inject(PermissionService);

  /**
   * The text is set even when the action is allowed, since the base class turns the tooltip off
   * unless the item is disabled. An empty `tooltip` is kept and gives a disabled item without an
   * explanation.
   */
  protected readonly state = computed(() => {
    const right = this.permissionTooltip();
    const isDisabled = !!right && !this.permissionService.hasPermission(right.section, right.action);
    return { isDisabled, tooltip: right?.tooltip ?? PERMISSION_TOOLTIP, direction: right?.tooltipDirection };
  });
}
