/*
 * Declares the states of leads: an abstract parent at /leads and, below it, the list, the form
 * pages and the page of a single lead. The parent carries the feature flag, the permission and the
 * guards for its children. Each screen is imported when its state needs it.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formStates } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { managerLeadListFilter } from './list/lead-list.filter';

/**
 * UI-Router runs the onEnter of the parent when somebody comes in from outside, and not on the way
 * from one child to another, because the parent stays entered meanwhile.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'leads',
    parent: 'app.root',
    url: '/leads',
    abstract: true,
    data: { featureFlag: new RouteFeatureFlag(FeatureFlagKey.Leads), permission: new RoutePermission(PermissionSection.Leads) },
    onEnter: guardHook([FeatureFlagGuard, PermissionGuard]),
  },
  {
    name: 'leads.list',
    url: managerLeadListFilter.url,
    params: managerLeadListFilter.params,
    // The address and parameters of this state come from the filter of the list, so a new filter
    // is added there and not here.
    loadComponent: () => import('./list/lead-list.component').then((file) => file.LeadListComponent),
  },
  ...formStates('leads', PermissionSection.Leads, () => import('./edit/lead-edit.component').then((file) => file.LeadEditComponent)),
  {
    name: 'leads.view',
    url: '/:id/view?tab&page',
    params: { tab: { dynamic: true }, page: { dynamic: true } },
    // Since tab and page are dynamic, a change of either leaves this component in place, while
    // another id enters the state anew.
    loadComponent: () => import('./view/lead-view.component').then((file) => file.LeadViewComponent),
  },
];
