import { PermissionSection } from '@app/core/permissions/permission-section';
import { TransactionAccountSection } from '@app/features/accounting/transaction/api/transaction-account';

/** Where a team member needs the right to edit, to pay invoices of these forms online. Owners get theirs from whoever manages the payments. */
export const payingSection = (forms: readonly (TransactionAccountSection | null | undefined)[]): PermissionSection =>
  forms.includes(TransactionAccountSection.OwnerDistributions) ? PermissionSection.Payments : PermissionSection.Accounting;
