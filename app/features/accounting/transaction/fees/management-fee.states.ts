/*
 * Declares the routes of the management tools: an abstract parent that guards access, a list of
 * fees, a list of distributions, and the form states spread in from `invoiceStates`. Both lists
 * load one component, which tells them apart by the `tool` in the route data.
 */
import { guardHook } from '@app/core/guards/guard-hook';
import { PermissionGuard } from '@app/core/permissions/guards/permission.guard';
import { RoutePermission } from '@app/core/permissions/guards/route-permission';
import { PermissionSection } from '@app/core/permissions/permission-section';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { managementToolFilter } from '../bulk/bulk-filters';
import { invoiceStates } from '../form/invoice-form.states';
import { managementFees } from '../form/owner-invoice-variants';
import { managementFeeTool, ownerDistributionTool } from './management-tools';

/**
 * Shared by both lists, so that one filter works the same in each; the `url` differs and is set
 * per state.
 */
const page = {
  params: managementToolFilter.params,
  loadComponent: () => import('./management-tool-list.component').then((file) => file.ManagementToolListComponent),
};

export const states: NgHybridStateDeclaration[] = [
  {
    name: 'management_tools',
    parent: 'app.root',
    url: '/management_tools',
    abstract: true,
    data: { permission: new RoutePermission(PermissionSection.Accounting) },
    onEnter: guardHook([PermissionGuard]),
  },
  {
    name: 'management_tools.list',
    ...page,
    url: managementToolFilter.url,
    data: { tool: managementFeeTool },
  },
  {
    name: 'management_tools.distributions',
    ...page,
    url: `/owner_distributions${managementToolFilter.url}`,
    data: { tool: ownerDistributionTool },
  },
  ...invoiceStates('management_tools.fee', managementFees, { expense: '/add', clone: '/clone' }),
];
