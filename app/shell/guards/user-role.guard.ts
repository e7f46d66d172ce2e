import { Injectable, inject } from '@angular/core';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import type { GuardResult } from '../router/guard-runner';
import { RouteDataUtil } from '../router/route-data.util';
import { BaseGuard } from './base.guard';
import { RouteUserRole } from './route-user-role';
import { wholeData } from './whole-data';

@Injectable({ providedIn: 'root' })
export class UserRoleGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    const settings = RouteDataUtil.getData(wholeData(transition.to().data), RouteUserRole);
    if (!settings) {
      console.error(
        '[UserRoleGuard]: RouteUserRole is not set! In order to use UserRoleGuard you need to set RouteUserRole data inside state that is being guarded: "data: { userRole: new RouteUserRole(UserRole.Landlord) }"',
      );
      return true;
    }
    const { role } = this.userService.user();
    const isAllowed = [settings.role].flat().some((allowed) => allowed === role);
    return isAllowed || this.reject(transition, { notice: $localize`You are not authorized to access this section.` });
  }
}
