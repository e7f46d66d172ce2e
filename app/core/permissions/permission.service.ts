/*
 * Turns the current user into a table of yes or no for each section and action, and answers from
 * it. The static methods hold the rule and work for any user given to them. The instance method
 * only looks up the table, which is computed again after the user has changed.
 */
import { Injectable, computed, inject } from '@angular/core';
import { map } from 'rxjs';
import type { User } from '../user/user';
import { UserHelper } from '../user/user.helper';
import { UserService } from '../user/user.service';
import { PermissionAction } from './permission-action';
import { PermissionSection } from './permission-section';

/** A right: to view, unless told otherwise. */
export interface Permission {
  section: PermissionSection;
  action?: PermissionAction;
}

export type PermissionMatrix = Record<PermissionSection, Record<PermissionAction, boolean>>;

/** What the current user may do. Only a landlord's team members are restricted. */
@Injectable({ providedIn: 'root' })
export class PermissionService {
  private readonly userService = inject(UserService);
  private readonly matrix = computed(() => PermissionService.getPermissions(this.userService.user()));

  readonly permissions$ = this.userService.user$.pipe(map(PermissionService.getPermissions));

  get permissions(): PermissionMatrix {
    return this.matrix();
  }

  /**
   * `this: void` lets it be handed to `map` unbound, so it has to name the class instead of using
   * `this`.
   */
  static getPermissions(this: void, user: User): PermissionMatrix {
    const row = (section: PermissionSection) =>
      Object.fromEntries(Object.values(PermissionAction).map((action) => [action, PermissionService.hasPermission(user, section, action)]));
    return Object.fromEntries(Object.values(PermissionSection).map((section) => [section, row(section)])) as PermissionMatrix;
  }

  static hasPermission(user: User, section: PermissionSection, action: PermissionAction): boolean {
    // Comes first, so that without a session even General is refused.
    if (!UserHelper.isSignedIn(user)) return false;
    if (!UserHelper.isLandlordAdmin(user) || section === PermissionSection.General) return true;
    // A section without an entry, or an entry without the action, counts as refused.
    return !!user.permissions?.find((entry) => entry.section === section)?.actions[action];
  }

  /**
   * The default also applies to an explicit undefined, as when a `Permission` names no action.
   */
  hasPermission(section: PermissionSection, action = PermissionAction.View): boolean {
    return this.permissions[section][action];
  }
}
