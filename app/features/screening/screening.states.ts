/*
 * Declares the landlord's pages under /screening: the list of requests and the wizard that orders
 * a new one. Each of the two pairs a permission in its data with PermissionGuard on entry, so a
 * new page needs both parts. The abstract parent has neither.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { PageSettings } from '@app/shell/frame/page-settings';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { screeningListFilter } from './list/screening-list.filter';

export const states: NgHybridStateDeclaration[] = [
  { name: 'screening', parent: 'app.root', url: '/screening', abstract: true },
  {
    name: 'screening.list',
    url: screeningListFilter.url,
    params: screeningListFilter.params,
    data: { permission: new RoutePermission(PermissionSection.Applications) },
    onEnter: guardHook([PermissionGuard]),
    // Address and params come from the same filter, so a link such as /screening?statuses=expired
    // fits what the list reads.
    loadComponent: () => import('./list/screening-list.component').then((file) => file.ScreeningListComponent),
  },
  {
    name: 'screening.wizard',
    url: '/wizard?applicationId',
    data: {
      permission: new RoutePermission(PermissionSection.Applications, PermissionAction.Create),
      pageSettings: new PageSettings({ isBreadCrumbs: false, isIgnoreContainerOnMobile: false }),
    },
    onEnter: guardHook([PermissionGuard]),
    // The wizard asks for the right to create, beyond the section that the list names.
    loadComponent: () => import('./wizard/screening-request-wizard.component').then((file) => file.ScreeningRequestWizardComponent),
  },
];
