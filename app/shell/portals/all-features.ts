import type { FeatureFile } from './found-features';

/** For the release. In a file of its own: whoever loads this one needs every one of those that it finds. */
export const featureFiles = Object.values(import.meta.glob<FeatureFile>('/app/**/*.lazy-states.ts', { eager: true }));
