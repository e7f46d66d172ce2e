/*
 * Builds the router states under which each role finds its maintenance list. A shared helper
 * creates the abstract parent and the list state, takes address and parameters from the role's
 * filter, and appends the further states of that role. All four results use the same state names,
 * so only one of them can be registered in a router at a time.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { ListFilter } from '@app/ui/patterns/list/list-filter';
import { MaintenanceRoute } from '../api/maintenance-route';
import { jobFilter } from '../jobs/search/maintenance-job.filter';
import { landlordViews, ownerView, professionalView, tenantView } from '../view/maintenance-view.states';
import {
  maintenanceListFilter,
  ownerMaintenanceListFilter,
  professionalMaintenanceListFilter,
  tenantMaintenanceListFilter,
} from './maintenance-list.filter';

/** The same addresses lead each role to its own. */
const list = (
  { params, url }: ListFilter<never>,
  loadComponent: NgHybridStateDeclaration['loadComponent'],
  ...pages: NgHybridStateDeclaration[]
) => ({
  states: [
    { name: 'workorders', parent: 'app.root', url: MaintenanceRoute.Main, abstract: true },
    {
      name: 'workorders.list',
      url,
      params,
      loadComponent,
      data: { pageSettings: new PageSettings({ isMobileNavigation: true, isIgnoreContainerOnMobile: false }) },
    },
    ...pages,
  ] satisfies NgHybridStateDeclaration[],
});

/**
 * The list component is imported only when its state is entered, which keeps it out of the first
 * load. Landlords have several view states, hence the spread.
 */
export const landlordList = list(
  maintenanceListFilter,
  () => import('./landlord-maintenance-list.component').then((file) => file.LandlordMaintenanceListComponent),
  ...landlordViews,
);
export const tenantList = list(
  tenantMaintenanceListFilter,
  () => import('./tenant-maintenance-list.component').then((file) => file.TenantMaintenanceListComponent),
  tenantView,
);
export const ownerList = list(
  ownerMaintenanceListFilter,
  () => import('./owner-maintenance-list.component').then((file) => file.OwnerMaintenanceListComponent),
  ownerView,
);
/**
 * Service pros get a job search besides their list. Its address continues the query of the job
 * filter with an id, so jobFilter.url must already have opened a query. As id is dynamic, a change
 * of it alone does not enter the state again.
 */
export const professionalList = list(
  professionalMaintenanceListFilter,
  () => import('./professional-maintenance-list.component').then((file) => file.ProfessionalMaintenanceListComponent),
  professionalView,
  {
    name: 'workorders.search',
    url: `/search${jobFilter.url}&id`,
    params: { ...jobFilter.params, id: { dynamic: true } },
    loadComponent: () => import('../jobs/search/maintenance-bid-search.component').then((file) => file.MaintenanceBidSearchComponent),
    data: { pageSettings: new PageSettings({ isMobileHeader: false, isLargeContainer: true }) },
  },
);
