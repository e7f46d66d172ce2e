import type { Feature } from '@app/core/portals/feature';
import { UserRole } from '@app/core/user/user-role';

const invitation = () => import('./signup/invitation-entry-hook').then((file) => file.InvitationEntryHook);

/** All sign-in pages have one layout, and no module but this one is loaded before somebody opens any of them. */
export const feature: Feature = {
  states: {
    open: [
      {
        name: 'auth.**',
        url: '/{page:login|signup|reset_password|two_factor}',
        loadChildren: () => import('./app-auth.module').then((file) => file.AppAuthModule),
      },
    ],
  },
  entryHooks: { application_invitation: invitation, invite_token: invitation },
  welcome: {
    [UserRole.Landlord]: () =>
      import('./signup/welcome/auth-landlord-signup-modal.component').then((file) => file.AuthLandlordSignupModalComponent),
  },
};
