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
    ],
  },
};
