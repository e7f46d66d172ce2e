/*
 * Adds the downloads button to the foot of the sidebar for four roles, loading its code on demand.
 */
import type { Feature } from '@app/core/portals/feature';

const downloads = [() => import('./downloads/downloads-popup.component').then((file) => file.DownloadsPopupComponent)];

export const feature: Feature = {
  shellPieces: { 'sidebar-foot': { landlord: downloads, tenant: downloads, owner: downloads, professional: downloads } },
};
