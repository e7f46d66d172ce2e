/*
 * Tells as a computed signal whether the current user has to switch on two-factor sign-in. It
 * combines the user, the owner's account in `master` and the permissions.
 */
import { Injectable, computed, inject } from '@angular/core';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PermissionService } from '@app/core/permissions/permission.service';
import { UserService } from '@app/core/user/user.service';

@Injectable({ providedIn: 'root' })
export class TwoFactorService {
  private readonly userService = inject(UserService);
  private readonly permissionService = inject(PermissionService);

  /** A team member who may change payments follows an account owner who has switched it on. */
  readonly is2faMandatory = computed(() => {
    // Without a `master`, or without its `two_factor`, the result is false. It is false as well
    // once the user's own `google2fa_enabled` is set.
    const { two_factor, master } = this.userService.user();
    return (
      this.userService.isLandlordAdmin() &&
      !!master?.two_factor?.google2fa_enabled &&
      !two_factor?.google2fa_enabled &&
      this.permissionService.hasPermission(PermissionSection.Payments, PermissionAction.Edit)
    );
  });
}
