import type { StoredFile } from '@app/core/model/stored-file';
import type { TransactionAccountType } from '@app/features/accounting/transaction/api/transaction-account';

export enum SystemCategoryTab {
  Transaction = 'transaction',
  Maintenance = 'maintenance',
}

/** Below which nothing can be added. */
export const SYSTEM_CATEGORIES_MAX_LEVEL: Record<SystemCategoryTab, number> = {
  [SystemCategoryTab.Transaction]: 2,
  [SystemCategoryTab.Maintenance]: 4,
};

/** Which tree is meant: the chart of accounts is three of them. */
export interface SystemCategoryParams {
  tab: SystemCategoryTab;
  type?: TransactionAccountType;
}

export interface SystemCategory {
  id: number;
  name: string;
  subcategories_count: number;
  /** Off: the service knows it by its number, and would miss it. */
  allowed_mapping: boolean;
  allowed_associate_button: boolean;
  /** With what an invoice for it is booked, or for accounts: what leads to them. */
  associate_category: { name: string } | null;
  /** By records of all accounts. */
  uses_count: number;
  /** Of maintenance. */
  avatar: StoredFile | null;
}

export enum SystemCategoryMapMethod {
  Move = 'move',
  Remove = 'remove',
  Associate = 'associate',
}

/** A place in a tree. */
export interface SystemCategoryMapping {
  mainCategory: SystemCategory;
  /** The deepest that was chosen. */
  subCategory?: SystemCategory;
}
