import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'reports',
    parent: 'app.root',
    url: '/reports',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Reports) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'reports.list',
    url: '',
    loadComponent: () => import('./list/report-list.component').then((file) => file.ReportListComponent),
  },
];
