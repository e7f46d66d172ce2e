import { downgradeInjectable } from '@angular/upgrade/static';
import { bridge as companyFilterBridge } from '@app/back-office/shell/company-filter.bridge';
import type { LegacyBridge } from '@app/core/legacy/legacy-bridge';
import { loadEach } from '@app/shell/start/load-each';
import { bridge as shellBridge } from '@app/shell/start/shell.bridge';
import angular, { type auto } from 'angular';

/** What the legacy core itself asks for. The others bring their components along: a visitor who signs in needs none of them. */
export const coreBridges = [shellBridge, companyFilterBridge];

/** A file that somebody has just begun exports nothing yet. */
export interface BridgeFile {
  bridge?: LegacyBridge;
  /** For pieces with some weight: they arrive with the first legacy page that has widgets. */
  lateBridge?: () => Promise<LegacyBridge>;
}

/** Gives legacy screens all that the current generation offers them at once, and answers with the names of the services. */
export async function loadBridges($injector: auto.IInjectorService): Promise<string[]> {
  return register($injector, await foundBridges());
}
loadBridges.$inject = ['$injector'];

export async function loadLateBridges($injector: auto.IInjectorService): Promise<string[]> {
  const files = await bridgeFiles();
  return register($injector, await Promise.all(files.flatMap(({ lateBridge }) => lateBridge?.() ?? [])));
}

export async function foundBridges(): Promise<LegacyBridge[]> {
  return (await bridgeFiles()).flatMap(({ bridge }) => bridge ?? []);
}

async function bridgeFiles(): Promise<BridgeFile[]> {
  if (!import.meta.env.DEV) return (await import('./all-bridges')).bridgeFiles;
  return loadEach(import.meta.glob<BridgeFile>('/app/**/*.bridge.ts'));
}

function register($injector: auto.IInjectorService, bridges: LegacyBridge[]): string[] {
  $injector.loadNewModules(bridges.map(registerBridge));
  return bridges.flatMap(({ services = {} }) => Object.keys(services)).sort();
}

/** Gives the id of the module that now holds the pieces of the bridge. */
export function registerBridge({ module: id, services = {}, directives = {} }: LegacyBridge): string {
  const module = angular.module(id, []);
  for (const [name, token] of Object.entries(services)) module.factory(name, downgradeInjectable(token));
  for (const [name, factory] of Object.entries(directives)) module.directive(name, factory as angular.IDirectiveFactory);
  return id;
}
