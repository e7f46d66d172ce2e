import type { PortalStates } from '@app/core/portals/portal-states';
import { loadEach } from '../start/load-each';

/** A file that somebody has just begun exports nothing yet. */
export type StatesFile = { states?: PortalStates };

/** The future states of all features, for the portal that is about to open. */
export async function foundStates(): Promise<PortalStates[]> {
  const files = import.meta.env.DEV
    ? await loadEach(import.meta.glob<StatesFile>('/app/**/*.lazy-states.ts'))
    : (await import('./all-states')).statesFiles;
  return files.flatMap(({ states }) => states ?? []);
}
