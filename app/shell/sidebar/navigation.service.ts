import { Injectable, inject } from '@angular/core';
import type { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import type { CounterType } from '@app/core/counters/counter-type';
import { FeatureFlagService } from '@app/core/flags/feature-flag.service';
import type { PermissionAction } from '@app/core/permissions/permission-action';
import type { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserService } from '@app/core/user/user.service';
import type { Country } from '@app/features/payments/api/country';
import { UIRouter } from '@uirouter/core';
import type { ProductTourKey } from '../tours/product-tour';

/** Where an entry leads, and who may go there. */
export interface NavigationTarget {
  route: string;
  section?: PermissionSection;
  /** What the page asks of a user's rights in the section: to view it, unless told otherwise. */
  action?: PermissionAction;
  flag?: FeatureFlagKey;
  /** Some services exist for accounts in these countries alone. */
  countries?: Country[];
}

export interface NavigationEntry extends NavigationTarget {
  label: string;
  counter?: CounterType;
  /** The step of the product tour that explains it. */
  tour?: ProductTourKey;
}

/** An entry beside the groups, not within one. */
export interface NavigationLink extends NavigationEntry {
  icon: string;
  test?: string;
}

/** Keeps entries away that lead nowhere. */
@Injectable({ providedIn: 'root' })
export class NavigationService {
  private readonly featureFlags = inject(FeatureFlagService).featureFlags;
  private readonly permissionService = inject(PermissionService);
  private readonly urlService = inject(UIRouter).urlService;
  private readonly user = inject(UserService).user;

  /** In a `computed`, the answer follows the user's rights and features. */
  isOpen({ route, section, action, flag, countries }: NavigationTarget): boolean {
    if (section && !this.permissionService.hasPermission(section, action)) return false;
    if (flag && !this.featureFlags()[flag]) return false;
    if (countries && !countries.includes(this.user().country as Country)) return false;
    return this.urlService.match({ path: route })?.rule.type === 'STATE';
  }
}
