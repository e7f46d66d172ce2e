/*
 * Registers the landlord's home page, whose code is loaded only when asked for.
 */
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  home: { landlord: () => import('./home.component').then((file) => file.HomeComponent) },
};
