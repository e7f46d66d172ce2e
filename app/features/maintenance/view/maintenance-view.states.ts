/*
 * Routes to the view of a single maintenance request for each kind of user, and for landlords also
 * to the list with details beside it. The components are imported only when their route is
 * entered. All single views are made by `view` and carry the same state name, so links work alike
 * for everybody, but one router can register only one of them.
 */
import { PageSettings } from '@app/shell/frame/page-settings';
import { MediaService } from '@app/ui/services/viewport/media.service';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

/**
 * The id has to consist of digits, so a path with anything else in that place does not match.
 * Callers spread the result and put their own keys after it, since later keys win.
 */
const view = (loadComponent: NgHybridStateDeclaration['loadComponent']): NgHybridStateDeclaration => ({
  name: 'workorders.view',
  url: '/{id:[0-9]+}/view',
  loadComponent,
});

/**
 * Dynamic parameters can change without the state being entered again, so the page can drop
 * `after_add` from the address, or switch to another `request`, and keep its component.
 */
export const landlordViews: NgHybridStateDeclaration[] = [
  {
    ...view(() => import('./landlord/landlord-maintenance-view.component').then((file) => file.LandlordMaintenanceViewComponent)),
    url: '/{id:[0-9]+}/view?after_add&assign_modal&job_request_modal',
    params: { after_add: { dynamic: true }, assign_modal: { dynamic: true }, job_request_modal: { dynamic: true } },
  },
  {
    name: 'workorders.details',
    url: '/details_view?request',
    params: { request: { dynamic: true } },
    // Phones have no room for both.
    redirectTo: (transition) => (transition.injector().get<MediaService>(MediaService).isMobile() ? 'workorders.list' : undefined),
    loadComponent: () =>
      import('./landlord/maintenance-details-view-page.component').then((file) => file.MaintenanceDetailsViewPageComponent),
  },
];
/**
 * Only the tenant's route carries page settings of its own; the other views rely on what applies
 * without them.
 */
export const tenantView: NgHybridStateDeclaration = {
  ...view(() => import('./tenant/tenant-maintenance-view.component').then((file) => file.TenantMaintenanceViewComponent)),
  data: { pageSettings: new PageSettings({ isIgnoreContainerOnMobile: false }) },
};
export const ownerView = view(() => import('./owner/owner-maintenance-view.component').then((file) => file.OwnerMaintenanceViewComponent));
export const professionalView = view(() =>
  import('./professional/professional-maintenance-view.component').then((file) => file.ProfessionalMaintenanceViewComponent),
);
