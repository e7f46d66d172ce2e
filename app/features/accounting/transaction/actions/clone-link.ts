import { EntityType } from '@app/core/model/entity-type';
import type { Transaction } from '../api/transaction';
import { TransactionAccountSection as Section } from '../api/transaction-account';
import { DepositRoute, InvoiceRoute, ManagementFeeRoute, OwnerInvoiceRoute, TransactionRequestRoute } from '../api/transaction-route';

const routes: Partial<Record<Section, { Clone: (id: number | string) => string }>> = {
  [Section.GeneralIncome]: InvoiceRoute,
  [Section.GeneralExpense]: InvoiceRoute,
  [Section.PropertyIncome]: InvoiceRoute,
  [Section.PropertyExpense]: InvoiceRoute,
  [Section.Deposits]: DepositRoute,
  [Section.OwnerContributions]: OwnerInvoiceRoute,
  [Section.OwnerDistributions]: OwnerInvoiceRoute,
  [Section.ManagementFees]: ManagementFeeRoute,
};

/** The form that makes another invoice like this one: none for what follows from something else, such as a credit. */
export function getCloneLink({ id, item_category, meta }: Pick<Transaction, 'id' | 'item_category' | 'meta'>): string | undefined {
  const section = meta?.account_section;
  if (item_category !== EntityType.Workorder) return section ? routes[section]?.Clone(id) : undefined;
  // The service fee of a request is billed once.
  return section === Section.ManagementFees ? undefined : TransactionRequestRoute.Clone(id);
}
