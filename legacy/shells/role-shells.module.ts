import type { RoleShells } from '@app/shell/portals/portal-loader.service';
import angular, { type IModule, type auto } from 'angular';
import { foundBridges } from '../core/bridges';

const shells: Record<Parameters<RoleShells['load']>[0], () => Promise<IModule>> = {
  landlord: () => import('./landlord/landlord.module').then((file) => file.landlordModule),
  tenant: () => import('./tenant/tenant.module').then((file) => file.tenantModule),
  owner: () => import('./owner/owner.module').then((file) => file.ownerModule),
  professional: () => import('./professional/professional.module').then((file) => file.professionalModule),
};

/** Adds the modules of the signed-in role to the running application: nobody loads the frame of another one. */
export const roleShellsModule = angular.module('RoleShellsModule', []).factory('RoleShells', [
  '$injector',
  ($injector: auto.IInjectorService): RoleShells => ({
    async load(portal) {
      // The first page of the role waits for them.
      void foundBridges().catch(() => undefined);
      $injector.loadNewModules([(await shells[portal]()).name]);
    },
  }),
]);
