import type { StatesFile } from './found-states';

/** For the release. In a file of its own: whoever loads this one needs every one of those that it finds. */
export const statesFiles = Object.values(import.meta.glob<StatesFile>('/app/**/*.lazy-states.ts', { eager: true }));
