import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/** `after_add` greets whoever has just written the request. */
const view = (loadComponent: NgHybridStateDeclaration['loadComponent']): NgHybridStateDeclaration => ({
  name: 'workorders.view',
  url: '/{id:[0-9]+}/view',
  loadComponent,
});

export const landlordView = view(() =>
  import('./landlord/landlord-maintenance-view.component').then((file) => file.LandlordMaintenanceViewComponent),
);
export const tenantView = view(() =>
  import('./tenant/tenant-maintenance-view.component').then((file) => file.TenantMaintenanceViewComponent),
);
export const professionalView = view(() =>
  import('./professional/professional-maintenance-view.component').then((file) => file.ProfessionalMaintenanceViewComponent),
);
