import type { Type } from '@angular/core';
import { downgradeComponent } from '@angular/upgrade/static';
import { rootState } from '@app/shell/portals/root-state';
import type { StateRegistry } from '@uirouter/core';
import angular, { type IModule } from 'angular';

/** The element that legacy templates use for a dashboard of the current generation. */
export function dashboardModule(id: string, directive: string, component: Type<unknown>): IModule {
  return angular.module(id, []).directive(directive, downgradeComponent({ component, propagateDigest: false }));
}

/** Gives the router the frame of a role's pages as soon as the module starts. */
export function routingModule(id: string, dashboard: string, data?: object): IModule {
  return angular.module(id, []).run(['$stateRegistry', (states: StateRegistry) => states.register(rootState(dashboard, data))]);
}
