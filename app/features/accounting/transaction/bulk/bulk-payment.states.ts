/*
 * Declares two router states, for income and for expenses, that lazily load the same component.
 * Both spread `page`, so parameters, loading and the required right stay equal; they differ in
 * name and in address, from which the component learns its kind.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { bulkPaymentFilter } from './bulk-filters';

const page = {
  params: bulkPaymentFilter.params,
  loadComponent: () => import('./bulk-payment.component').then((file) => file.BulkPaymentComponent),
  ...formPageState(PermissionSection.Accounting, PermissionAction.Edit),
};

export const bulkPaymentStates: NgHybridStateDeclaration[] = [
  { name: 'transactions.bulk_income', url: `/bulk_payments${bulkPaymentFilter.url}`, ...page },
  { name: 'transactions.bulk_expense', url: `/bulk_payments/expense${bulkPaymentFilter.url}`, ...page },
];
