/*
 * Declares the routes of the reports: the list, three pages of their own, and one for each key of
 * `reportPages`. Two abstract parents hold the start of the address and the guard, and their
 * children add the rest.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { reportPages } from './generate/report-pages';
import { reportListFilter } from './list/report-list.filter';

/**
 * Spread into both parents. Entering a child from elsewhere enters its parent first, so the guard
 * needn't be repeated. A move between two children doesn't enter the parent again.
 */
const guarded = { data: { permission: new RoutePermission(PermissionSection.Reports) }, onEnter: guardHook([PermissionGuard]) };

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'reports',
    parent: 'app.root',
    url: '/reports',
    abstract: true,
    ...guarded,
  },
  {
    name: 'reports.list',
    url: reportListFilter.url,
    params: reportListFilter.params,
    // Address and parameters both come from the filter, so they can't drift apart.
    loadComponent: () => import('./list/report-list.component').then((file) => file.ReportListComponent),
  },
  {
    name: 'reports.amortization',
    url: '/amortization?{property_id:int}&{loan_id:int}',
    params: { property_id: { dynamic: true }, loan_id: { dynamic: true } },
    // Both ids are dynamic: when one changes, the page stays and has to follow the new value
    // itself.
    loadComponent: () => import('./trackers/amortization-tracker.component').then((file) => file.AmortizationTrackerComponent),
  },
  {
    name: 'reports.depreciation',
    url: '/depreciation?{property_id:int}',
    params: { property_id: { dynamic: true } },
    loadComponent: () => import('./trackers/depreciation-tracker.component').then((file) => file.DepreciationTrackerComponent),
  },
  {
    name: 'reports.rentrange',
    url: '/rentrange/purchase?{property_id:int}',
    // Here `property_id` isn't dynamic, so another value enters the state anew.
    loadComponent: () => import('./rentability/rentrange-purchase.component').then((file) => file.RentrangePurchaseComponent),
  },
  { name: 'reports_generate', parent: 'app.root', url: '/reports/generate', abstract: true, ...guarded },
  ...Object.keys(reportPages).map((type): NgHybridStateDeclaration => ({
    name: `reports_generate.${type}`,
    url: `/${type}?{property_id:int}&{owner_id:int}&{provider_id:int}&{tenant_id:int}&{active_leases:bool}`,
    params: { reportType: type },
    // All types share this component, and `reportType` tells it which one was asked for.
    loadComponent: () => import('./generate/report-generate.component').then((file) => file.ReportGenerateComponent),
  })),
];
