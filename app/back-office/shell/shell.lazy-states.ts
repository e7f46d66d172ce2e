/*
 * Makes StaffAccess a start step of the staff portal, imported on demand.
 */
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  startSteps: { staff: [() => import('./staff-access').then((file) => file.StaffAccess)] },
};
