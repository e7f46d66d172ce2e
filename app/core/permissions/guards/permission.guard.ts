/*
 * Collects the `RoutePermission` entries in the data of the target state and asks
 * `PermissionService` about each until one is refused. That first refusal decides where the
 * visitor is sent, with a notice. A state that carries no such entry opens all the same, with an
 * error in the console.
 */
import { Injectable, inject } from '@angular/core';
import type { Transition } from '@uirouter/core';
import { BaseGuard } from '../../guards/base.guard';
import { wholeData } from '../../guards/whole-data';
import type { GuardResult } from '../../router/guard-runner';
import { RouteDataUtil } from '../../router/route-data.util';
import { PermissionService } from '../permission.service';
import { RoutePermission } from './route-permission';

/** Keeps a landlord's team member out of a state whose `RoutePermission` they lack. */
@Injectable({ providedIn: 'root' })
export class PermissionGuard extends BaseGuard {
  private readonly permissionService = inject(PermissionService);

  canActivate(transition: Transition): GuardResult {
    const permissions = RouteDataUtil.getDataArr(wholeData(transition.to().data), RoutePermission);
    if (!permissions.length) {
      console.error(
        '[PermissionGuard]: RoutePermission is not set! In order to use PermissionGuard you need to set RoutePermission data inside state that is being guarded: "data: { permission: new RoutePermission(PermissionSection.Accounting, PermissionAction.Create) }"',
      );
      return true;
    }
    // Several entries must all be held: with Leases/View granted and Accounting/Edit refused, the
    // second is `denied`, and its own redirect counts.
    const denied = permissions.find(({ section, action }) => !this.permissionService.hasPermission(section, action));
    if (!denied) return true;
    const { guardRedirect } = denied;
    // An entry without a `guardRedirect` falls back to 'common.no_permission'.
    return this.reject(transition, {
      redirectState: guardRedirect,
      fallbackState: guardRedirect ?? 'common.no_permission',
      notice: $localize`You do not have sufficient permissions to access this section. Please contact the main account administrator for details.`,
    });
  }
}
