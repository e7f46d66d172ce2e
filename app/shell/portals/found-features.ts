import type { Feature } from '@app/core/portals/feature';
import { loadEach } from '../start/load-each';

/** A file that somebody has just begun exports nothing yet. */
export type FeatureFile = { feature?: Feature };

/** What all features take part in. */
export async function foundFeatures(): Promise<Feature[]> {
  const files = import.meta.env.DEV
    ? await loadEach(import.meta.glob<FeatureFile>('/app/**/*.lazy-states.ts'))
    : (await import('./all-features')).featureFiles;
  return files.flatMap(({ feature }) => feature ?? []);
}
