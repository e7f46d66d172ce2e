/*
 * Controls entry to the states of reconciliation. The exported fragment pairs the permission,
 * feature flag and gateway, kept as route data, with a hook that lists four guards, one of them
 * the country guard defined here. The section, flag, gateway and countries come from one shared
 * target. The right to edit is kept apart, since entering asks only for the right to view.
 */
import { Injectable, inject } from '@angular/core';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { BaseGuard } from '@app/core/guards/base.guard';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { rightsIn } from '@app/core/permissions/rights-in';
import type { GuardResult } from '@app/core/router/guard-runner';
import { UserService } from '@app/core/user/user.service';
import { RouteUserPaymentsAllowed } from '@app/features/payments/api/route-user-payments-allowed';
import { UserPaymentsAllowedGuard } from '@app/features/payments/api/user-payments-allowed.guard';
import type { Transition } from '@uirouter/core';
import { reconciliationTarget } from './api/reconciliation-target';

const { countries, flag, gateway, section } = reconciliationTarget;

/** Banks of other countries hand out no statements. */
@Injectable({ providedIn: 'root' })
class ReconciliationCountryGuard extends BaseGuard {
  private readonly userService = inject(UserService);

  /**
   * Passes on an exact match with one of the listed countries; otherwise the result of reject
   * becomes the answer. The user is read anew at each check, so a change of country counts from
   * the next entry on. An empty list would let nobody in.
   */
  canActivate(transition: Transition): GuardResult {
    const isOpen = countries.some((country) => country === this.userService.user().country);
    return isOpen || this.reject(transition);
  }
}

/** For the states above all others of this feature. */
export const reconciliationAccess = {
  data: {
    permission: new RoutePermission(section, PermissionAction.View),
    featureFlag: new RouteFeatureFlag(flag),
    gateway: new RouteUserPaymentsAllowed(gateway),
  },
  onEnter: guardHook([PermissionGuard, FeatureFlagGuard, ReconciliationCountryGuard, UserPaymentsAllowedGuard]),
};

/**
 * The first call binds the section, the second asks for the action.
 */
export const editRight = rightsIn(section)(PermissionAction.Edit);
