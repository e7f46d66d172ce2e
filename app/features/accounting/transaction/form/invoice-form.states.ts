import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';

const given = 'client_id&lease_id&property_id&unit_id';
const onlyCreators = formPageState(PermissionSection.Accounting, PermissionAction.Create);
const loadComponent = () => import('./invoice-form.component').then((file) => file.InvoiceFormComponent);

export const invoiceFormStates: NgHybridStateDeclaration[] = [
  { name: 'transactions.income', url: `/income/add?${given}`, loadComponent, ...onlyCreators },
  { name: 'transactions.expense', url: `/expense/add?${given}`, loadComponent, ...onlyCreators },
  { name: 'transactions.clone', url: '/clone/{id:[0-9]+}', loadComponent, ...onlyCreators },
];
