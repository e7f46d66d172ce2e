/*
 * Registers the tenant's rental routes and home page, both behind dynamic imports that keep them
 * in separate chunks.
 */
import type { Feature } from '@app/core/portals/feature';
import { lazyStates } from '@app/core/portals/lazy-states';

export const feature: Feature = {
  states: { tenant: [lazyStates('rental', '/rentals', () => import('./rentals.states'))] },
  home: { tenant: () => import('./home/tenant-home.component').then((file) => file.TenantHomeComponent) },
};
