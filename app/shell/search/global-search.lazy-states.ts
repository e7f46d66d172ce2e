/*
 * Offers the landlord's search as a piece of the shell, imported on demand.
 */
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  shellPieces: {
    'global-search': {
      landlord: [() => import('./landlord-global-search.component').then((file) => file.LandlordGlobalSearchComponent)],
    },
  },
};
