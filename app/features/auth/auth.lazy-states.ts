import type { PortalStates } from '@app/core/portals/portal-states';

/** All sign-in pages have one layout, and no module but this one is loaded before somebody opens any of them. */
export const states: PortalStates = {
  open: [
    {
      name: 'auth.**',
      url: '/{page:login|signup}',
      loadChildren: () => import('./app-auth.module').then((file) => file.AppAuthModule),
    },
  ],
};
