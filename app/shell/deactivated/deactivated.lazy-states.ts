import type { PortalStates } from '@app/core/portals/portal-states';

/** Open, since the first requests of a session can already be told that the organization is closed. */
export const states: PortalStates = {
  open: [
    {
      name: 'deactivated.**',
      url: '/deactivated',
      loadChildren: () => import('./company-deactivated.module').then((file) => file.CompanyDeactivatedModule),
    },
  ],
};
