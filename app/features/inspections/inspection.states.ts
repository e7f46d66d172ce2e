/*
 * Declares the landlord's list and view of inspections under an abstract parent, which gives both
 * their `/inspection` and can't be opened itself. The list takes its address and parameters from
 * its filter, so both change together there. Entering either state runs the permission guard and a
 * feature flag guard, each reading its settings from `data`.
 */
import { FeatureFlagKey } from '@app/back-office/system/api/feature-flag-key';
import { FeatureFlagSyncGuard } from '@app/core/flags/feature-flag-sync.guard';
import { FeatureFlagGuard } from '@app/core/flags/feature-flag.guard';
import { RouteFeatureFlag, RouteFeatureFlagSync } from '@app/core/flags/route-feature-flag';
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { inspectionListFilter } from './list/inspection-list.filter';

/**
 * Shared by both states, so that list and view ask for the same right.
 */
const permission = new RoutePermission(PermissionSection.Properties);

export const states: NgHybridStateDeclaration[] = [
  { name: 'inspection', parent: 'app.root', url: '/inspection', abstract: true },
  {
    name: 'inspection.list',
    url: inspectionListFilter.url,
    params: inspectionListFilter.params,
    data: { permission, featureFlagSync: new RouteFeatureFlagSync(FeatureFlagKey.Inspections, true) },
    onEnter: guardHook([PermissionGuard, FeatureFlagSyncGuard]),
    loadComponent: () => import('./list/inspection-list.component').then((file) => file.InspectionListComponent),
  },
  {
    name: 'inspection.view',
    url: '/:id/view/:tab',
    params: { tab: { dynamic: true } },
    data: { permission, featureFlag: new RouteFeatureFlag(FeatureFlagKey.Inspections, 'inspection.list') },
    onEnter: guardHook([PermissionGuard, FeatureFlagGuard]),
    // Loaded when the state is entered. A change of `tab` alone keeps the component, because that
    // parameter is dynamic.
    loadComponent: () => import('./view/inspection-view.component').then((file) => file.InspectionViewComponent),
  },
];
