/*
 * Admits a user by the role on the user record, compared with the role or roles in the state's
 * `RouteUserRole`. A refusal names no redirect target and passes only a notice to `reject`.
 */
import { Injectable, inject } from '@angular/core';
import { BaseGuard } from '@app/core/guards/base.guard';
import { wholeData } from '@app/core/guards/whole-data';
import type { GuardResult } from '@app/core/router/guard-runner';
import { RouteDataUtil } from '@app/core/router/route-data.util';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { RouteUserRole } from './route-user-role';

@Injectable({ providedIn: 'root' })
export class UserRoleGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    const settings = RouteDataUtil.getData(wholeData(transition.to().data), RouteUserRole);
    if (!settings) {
      console.error(
        '[UserRoleGuard]: RouteUserRole is not set! In order to use UserRoleGuard you need to set RouteUserRole data inside state that is being guarded: "data: { userRole: new RouteUserRole(UserRole.Landlord) }"',
      );
      // A state without the setting is open to every role; the console message is the only sign of
      // it.
      return true;
    }
    const { role } = this.userService.user();
    // One match is enough. An empty list matches nothing, so it refuses everyone.
    const isAllowed = [settings.role].flat().some((allowed) => allowed === role);
    return isAllowed || this.reject(transition, { notice: $localize`You are not authorized to access this section.` });
  }
}
