import type { Type } from '@angular/core';
import type { Portal } from '../portals/portal-states';

/** Acts on events of the realtime service, from the start of a portal for as long as the page lives. */
export interface RealtimeListener {
  listen(): void;
}

interface Entry {
  portals: readonly Portal[];
  load: () => Promise<Type<RealtimeListener>>;
}

export const realtimeListeners: Entry[] = [];

/** Called in a feature's `*.lazy-states.ts`, which is there before a portal starts. */
export function addRealtimeListener(portals: Entry['portals'], load: Entry['load']): void {
  realtimeListeners.push({ portals, load });
}
