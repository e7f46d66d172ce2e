import { SuspendedAccountRoute } from '@app/core/links/suspended-account-route';
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  states: {
    everyone: [
      {
        name: 'common.suspended.**',
        url: SuspendedAccountRoute.Main,
        loadChildren: () => import('./suspended-routing').then((file) => file.SuspendedRouting),
      },
    ],
  },
};
