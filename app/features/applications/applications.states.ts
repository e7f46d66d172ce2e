import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ApplicationRoute } from './api/application-route';
import { landlordApplicationListFilter } from './landlord-list/landlord-application-list.filter';

/** What landlords have beside the page of an application. */
export const states: NgHybridStateDeclaration[] = [
  { name: 'applications', parent: 'app.root', url: ApplicationRoute.Main, abstract: true },
  {
    name: 'applications.list',
    url: landlordApplicationListFilter.url,
    params: landlordApplicationListFilter.params,
    data: { permission: new RoutePermission(PermissionSection.Applications) },
    onEnter: guardHook([PermissionGuard]),
    loadComponent: () =>
      import('./landlord-list/landlord-application-list.component').then((file) => file.LandlordApplicationListComponent),
  },
  {
    name: 'applications.wizard',
    url: '/wizard?id',
    params: { id: { dynamic: true } },
    data: {
      permission: new RoutePermission(PermissionSection.Applications, PermissionAction.Create),
      pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }),
    },
    onEnter: guardHook([PermissionGuard]),
    loadComponent: () => import('./wizard/application-wizard.component').then((file) => file.ApplicationWizardComponent),
  },
];
