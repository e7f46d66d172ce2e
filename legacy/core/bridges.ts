import { downgradeInjectable } from '@angular/upgrade/static';
import { loadEach } from '@app/shell/start/load-each';
import type { LegacyBridge } from '@app/shell/start/legacy-bridge';
import angular from 'angular';

/** A file that somebody has just begun exports nothing yet. */
export type BridgeFile = { bridge?: LegacyBridge };

/** What the current generation offers to legacy code, wherever it stands. */
export async function foundBridges(): Promise<LegacyBridge[]> {
  const files = import.meta.env.DEV
    ? await loadEach(import.meta.glob<BridgeFile>('/app/**/*.bridge.ts'))
    : (await import('./all-bridges')).bridgeFiles;
  return files.flatMap(({ bridge }) => bridge ?? []);
}

/** Gives the id of the module that now holds the pieces of the bridge. */
export function registerBridge({ module: id, services = {}, directives = {} }: LegacyBridge): string {
  const module = angular.module(id, []);
  for (const [name, token] of Object.entries(services)) module.factory(name, downgradeInjectable(token));
  for (const [name, factory] of Object.entries(directives)) module.directive(name, factory as angular.IDirectiveFactory);
  return id;
}
