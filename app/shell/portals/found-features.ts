import type { Feature } from '@app/core/portals/feature';
import { loadEach } from '../start/load-each';

/** A file that somebody has just begun exports nothing yet. */
export type FeatureFile = { feature?: Feature };

const featuresOf = (files: FeatureFile[]): Feature[] => files.flatMap(({ feature }) => feature ?? []);

/** For visitors, who wait for nothing else. */
export const openFeatures = featuresOf(Object.values(import.meta.glob<FeatureFile>('/app/**/*.open-states.ts', { eager: true })));

/** For whoever is signed in. */
export async function foundFeatures(): Promise<Feature[]> {
  return featuresOf(
    import.meta.env.DEV
      ? await loadEach(import.meta.glob<FeatureFile>('/app/**/*.lazy-states.ts'))
      : (await import('./all-features')).featureFiles,
  );
}
