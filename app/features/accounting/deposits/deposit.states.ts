/*
 * Declares the routes for adding and cloning deposits, adding credits, returning deposits and
 * applying held money. The forms come from invoiceStates, while the return and apply pages are
 * declared here and fetched when they are opened.
 */
import { PermissionAction } from '@app/core/permissions/permission-action';
import { PermissionSection } from '@app/core/permissions/permission-section';
import { formPageState } from '@app/shell/frame/form-page-state';
import type { NgHybridStateDeclaration } from '@uirouter/angular-hybrid';
import { invoiceStates } from '../transaction/form/invoice-form.states';
import { depositApplyFilter, depositReturnFilter } from './deposit-filters';
import { credits, deposits } from './deposit-variants';

/**
 * Shared by both pages below, so that they ask for the same right.
 */
const editor = formPageState(PermissionSection.Accounting, PermissionAction.Edit);

/**
 * Url and params of a page come from one filter. The apply page gives that same filter to its
 * list, so a new address key has to be added in one place only.
 */
export const depositStates: NgHybridStateDeclaration[] = [
  ...invoiceStates('transactions.deposit', deposits, { income: '/deposit/add', clone: '/deposit/clone' }),
  ...invoiceStates('transactions.credit', credits, { income: '/credits/add' }),
  {
    name: 'transactions.deposit_return',
    url: `/deposit/return${depositReturnFilter.url}`,
    params: depositReturnFilter.params,
    loadComponent: () => import('./return/deposit-return.component').then((file) => file.DepositReturnComponent),
    ...editor,
  },
  {
    name: 'transactions.deposit_apply',
    url: `/deposit/apply${depositApplyFilter.url}`,
    params: depositApplyFilter.params,
    loadComponent: () => import('./apply/deposit-apply.component').then((file) => file.DepositApplyComponent),
    ...editor,
  },
];
