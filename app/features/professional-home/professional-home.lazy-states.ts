/*
 * Names the professional's home component, whose code is imported on demand.
 */
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  home: { professional: () => import('./home/professional-home.component').then((file) => file.ProfessionalHomeComponent) },
};
