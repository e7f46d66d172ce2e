import { inject } from '@angular/core';
import { UserRole } from '@app/core/user/user-role';
import { RoleWelcomeModals } from '@app/shell/entry/role-welcome-modals';

/** For the modules in which a sign-up can end: the page that opens then greets the new landlord. */
export function welcomeLandlords(): void {
  inject(RoleWelcomeModals).modals[UserRole.Landlord] = () =>
    import('./auth-landlord-signup-modal.component').then((file) => file.AuthLandlordSignupModalComponent);
}
