import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ApplicationRoute } from './api/application-route';
import { landlordApplicationListFilter } from './landlord-list/landlord-application-list.filter';

/** The landlord’s list. */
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
];
