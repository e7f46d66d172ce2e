/*
 * Registers the tenant page, loaded on demand, and redirects old addresses to it.
 */
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { TenantTab } from '../api/tenant-type';

const id = '[0-9]+';

/** Addresses that bookmarks and old e-mails still have. */
const moved = (name: string, url: string, tab?: TenantTab): NgHybridStateDeclaration => ({
  name: `tenants.${name}`,
  url,
  redirectTo: (transition) => {
    // Only insurance addresses carry `tenant_id`, and it wins over `id`, which may be a policy's:
    // `/7/insurance/12/edit` leads to tenant 7. The rest, such as `page`, goes along.
    const { tenant_id, id: own, ...params } = transition.params();
    return { state: 'tenants.view', params: { ...params, id: tenant_id ?? own, tab } };
  },
});

/**
 * `tab` and `page` are dynamic, so changing them doesn't enter the state anew.
 */
export const tenantViewStates: NgHybridStateDeclaration[] = [
  {
    name: 'tenants.view',
    url: `/{id:${id}}/view?tab&page`,
    params: { tab: { dynamic: true }, page: { dynamic: true } },
    loadComponent: () => import('./tenant-view.component').then((file) => file.TenantViewComponent),
  },
  moved('oldLeases', `/{id:${id}}/leases`, TenantTab.Leases),
  moved('oldTransactions', `/{id:${id}}/transactions?page`, TenantTab.Transactions),
  moved('oldRoommates', `/{id:${id}}/roommates`),
  moved('oldInsurance', `/{tenant_id:${id}}/insurance`, TenantTab.Insurance),
  moved('oldInsuranceAdd', `/{tenant_id:${id}}/insurance/add`, TenantTab.Insurance),
  moved('oldInsuranceEdit', `/{tenant_id:${id}}/insurance/{id:${id}}/edit`, TenantTab.Insurance),
];
