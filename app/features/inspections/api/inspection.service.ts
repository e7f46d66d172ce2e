/*
 * Decides what the current user may do with an inspection. Kind picks the side that manages it,
 * and status then narrows this: rooms can be changed while the inspection is pending, so signing
 * or expiry closes them even for the side that manages it.
 */
import { Injectable, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserService } from '@app/core/user/user.service';
import type { InspectionItem } from './inspection';
import type { InspectionType } from './inspection-terms';
import { InspectionHelper } from './inspection.helper';

/** Tenants fill in and sign move-in inspections, the landlord's side move-out inspections. The other side reads them. */
@Injectable({ providedIn: 'root' })
export class InspectionService {
  private readonly permissionService = inject(PermissionService);
  private readonly userService = inject(UserService);

  canManage(type: InspectionType): boolean {
    if (InspectionHelper.isMoveIn(type)) return this.userService.isTenant();
    return this.userService.isLandlordStack() && this.permissionService.hasPermission(PermissionSection.Properties, PermissionAction.Edit);
  }

  canManageSection({ status, type }: Pick<InspectionItem, 'status' | 'type'>): boolean {
    return InspectionHelper.isPending(status) && this.canManage(type);
  }

  /**
   * Once it is signed, both sides see the signature. Before that, it is shown to whoever could
   * sign, which leaves out landlords without the right to edit properties.
   */
  canViewSignature({ status, type }: Pick<InspectionItem, 'status' | 'type'>): boolean {
    return InspectionHelper.isReady(status) || this.canManage(type);
  }
}
