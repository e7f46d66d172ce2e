import type { PortalStates } from '../../portals/portal-states';
import { SuspendedAccountRoute } from '../../links/suspended-account-route';

export const states: PortalStates = {
  everyone: [
    {
      name: 'common.suspended.**',
      url: SuspendedAccountRoute.Main,
      loadChildren: () => import('./suspended-routing').then((file) => file.SuspendedRouting),
    },
  ],
};
