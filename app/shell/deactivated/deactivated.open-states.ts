import type { Feature } from '@app/core/portals/feature';

/** Open, since the first requests of a session can already be told that the organization is closed. */
export const feature: Feature = {
  states: {
    open: [
      {
        name: 'deactivated.**',
        url: '/deactivated',
        loadChildren: () => import('./company-deactivated.module').then((file) => file.CompanyDeactivatedModule),
      },
    ],
  },
};
