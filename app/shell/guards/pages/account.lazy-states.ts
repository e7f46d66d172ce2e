import { SuspendedAccountRoute } from '@app/core/links/suspended-account-route';
import type { PortalStates } from '@app/core/portals/portal-states';

export const states: PortalStates = {
  everyone: [
    {
      name: 'common.suspended.**',
      url: SuspendedAccountRoute.Main,
      loadChildren: () => import('./suspended-routing').then((file) => file.SuspendedRouting),
    },
  ],
};
