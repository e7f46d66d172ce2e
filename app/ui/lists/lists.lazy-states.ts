/*
 * Names SavedLists as a start step for everyone, imported only when the step's function is called.
 */
import type { Feature } from '@app/core/portals/feature';

export const feature: Feature = {
  startSteps: { everyone: [() => import('./saved-lists').then((file) => file.SavedLists)] },
};
