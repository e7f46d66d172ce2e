import { inject } from '@angular/core';
import { RoleWelcomeModals } from '@app/core/entry/role-welcome-modals';
import { UserRole } from '@app/core/user/user-role';

/** For the modules in which a sign-up can end: the page that opens then greets the new landlord. */
export function welcomeLandlords(): void {
  inject(RoleWelcomeModals).modals[UserRole.Landlord] = () =>
    import('./auth-landlord-signup-modal.component').then((file) => file.AuthLandlordSignupModalComponent);
}
