/*
 * Declares the board's route once for landlords and once for service pros. `board` builds the
 * state from a role's filter, which brings the url's parameters, and from a loader for that role's
 * component, resolved under the token that the page takes as its input. Both states bear the same
 * name, so one router can register only one of them.
 */
import type { Type } from '@angular/core';
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import type { ListFilter } from '@app/ui/patterns/list/list-filter';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { MaintenanceBoardRoute } from '../api/maintenance-route';
import { maintenanceBoardFilter, professionalMaintenanceBoardFilter } from '../list/maintenance-list.filter';

const board = ({ params, url }: ListFilter<never>, load: () => Promise<Type<unknown>>) => ({
  states: [
    {
      name: 'maintenance-board',
      parent: 'app.root',
      url: MaintenanceBoardRoute.List + url,
      params,
      data: { featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.RequestBoard, true) },
      resolve: [{ token: 'board', resolveFn: load }],
      // The page and each role's board are imported separately, so opening one role's board does
      // not load the other's.
      loadComponent: () => import('./maintenance-board.component').then((file) => file.MaintenanceBoardComponent),
    },
  ] satisfies NgHybridStateDeclaration[],
});

export const landlordBoard = board(maintenanceBoardFilter, () =>
  import('./landlord-maintenance-board.component').then((file) => file.LandlordMaintenanceBoardComponent),
);
export const professionalBoard = board(professionalMaintenanceBoardFilter, () =>
  import('./professional-maintenance-board.component').then((file) => file.ProfessionalMaintenanceBoardComponent),
);
