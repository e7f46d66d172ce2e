import { SuspendedAccountRoute } from '@app/core/links/suspended-account-route';
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  states: {
    everyone: [
      {
        name: 'common.suspended',
        url: SuspendedAccountRoute.Main,
        loadComponent: () => import('./suspended-account.component').then((file) => file.SuspendedAccountComponent),
      },
      {
        // Without an address of its own: that of the page stays, for a reload once the right is there.
        name: 'common.no_permission',
        loadComponent: () => import('./no-permission.component').then((file) => file.NoPermissionComponent),
      },
    ],
  },
};
