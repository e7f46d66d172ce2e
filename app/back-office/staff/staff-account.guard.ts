/*
 * Decides who may open the staff pages of a role. The routes call canActivate with the transition,
 * while the list calls isOpen for each of its tabs, so both follow one rule.
 */
import { Injectable, inject } from '@angular/core';
import { CompanyFilterService } from '@app/back-office/shell/api/company-filter.service';
import { BaseGuard } from '@app/core/guards/base.guard';
import type { GuardResult } from '@app/core/router/guard-runner';
import type { UserRole } from '@app/core/user/user-role';
import { UserService } from '@app/core/user/user.service';
import type { Transition } from '@uirouter/core';
import { hasStaff, mayKeepStaff } from './api/staff-account';

@Injectable({ providedIn: 'root' })
export class AdminManagementGuard extends BaseGuard {
  private readonly companyFilterService = inject(CompanyFilterService);
  private readonly userService = inject(UserService);

  canActivate(transition: Transition): GuardResult {
    // An open role gives true; otherwise the answer is whatever reject returns for this
    // transition.
    return this.isOpen(transition.params()['role'] as UserRole) || this.reject(transition);
  }

  isOpen(role: UserRole): boolean {
    // Both halves must hold: a Super user may keep Legal accounts, yet where isKS is false
    // hasStaff turns that role down.
    return mayKeepStaff(this.userService.user().role, role) && hasStaff(this.companyFilterService.companyFilter.isKS, role);
  }
}
