/*
 * Declares the router states of the tenant pages under one abstract parent, which holds the shared
 * URL, the permission and the guard. The list is declared here, while the form, view, lease,
 * move-in and import states come from their own modules and are merged into the same array. Page
 * components are imported when their state is first loaded.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { leaseAgreementState } from '@app/features/leases/shared/lease-agreement.states';
import { tenantMoveInStates } from '@app/features/leases/shared/move-in.states';
import { leaseEndState } from '@app/features/leases/shared/lease-end.states';
import { leaseViewState } from '@app/features/leases/shared/view/lease-view.states';
import { tenantClassicState } from '@app/features/leases/shared/lease-classic.states';
import { formStates } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { ImportEntity } from '../import/api/import-entity';
import { contactImportStates } from '../import/contact-import.states';
import { tenantListFilter } from './list/tenant-list.filter';
import { tenantViewStates } from './view/tenant-view.states';

/**
 * An abstract state cannot be opened itself; it is entered on the way to a child. States named
 * with the prefix 'tenants.' inherit its data and extend its URL, so renaming it would detach
 * them.
 */
export const states: NgHybridStateDeclaration[] = [
  {
    name: 'tenants',
    parent: 'app.root',
    url: '/users/tenants',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Contacts) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'tenants.list',
    url: tenantListFilter.url,
    params: tenantListFilter.params,
    // The URL and the parameters of the list both come from the filter definition, which keeps the
    // two in step.
    loadComponent: () => import('./list/tenant-list.component').then((file) => file.TenantListComponent),
  },
  ...formStates('tenants', PermissionSection.Contacts, () =>
    import('./form/tenant-edit.component').then((file) => file.TenantEditComponent),
  ),
  ...tenantViewStates,
  tenantClassicState,
  leaseViewState,
  leaseEndState,
  leaseAgreementState,
  ...tenantMoveInStates,
  ...contactImportStates('tenants', ImportEntity.Tenants),
];
