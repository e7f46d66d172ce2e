/*
 * Registers the landlord's on-boarding pieces for the home page and the foot of the sidebar, both
 * imported on demand.
 */
import type { Feature } from '@app/core/portals/feature';

const pieces = () => import('./on-boarding-pieces');

export const feature: Feature = {
  shellPieces: {
    home: { landlord: [() => pieces().then((file) => file.OnBoardingHomePieceComponent)] },
    'sidebar-foot': { landlord: [() => pieces().then((file) => file.OnBoardingSidebarPieceComponent)] },
  },
};
