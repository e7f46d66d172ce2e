import type { Type } from '@angular/core';
import type { UserClientRole } from '@app/core/user/user-role';
import type { Place } from '@app/ui/patterns/record/record-page';
import type { Transaction } from '../api/transaction';
import type { TransactionAccount, TransactionAccountSection } from '../api/transaction-account';
import type { TransactionCategory } from '../api/transaction-terms';

interface PageTexts {
  heading: string;
  /** Where the trail of pages says something else. */
  crumb?: string;
  hint: string;
}

/** A part of the chart of accounts, with what writes its invoices. */
interface InvoiceSection {
  section: TransactionAccountSection;
  api: Type<{ create(body: object): Promise<Transaction[]> }>;
  /** It belongs to no property, nor to a lease. */
  isGeneral?: boolean;
  /** Chosen to begin with. */
  account?: TransactionAccount;
}

/**
 * What a form has beside account, date, amount, contact, description and files: whether the owner sees the invoice, a switch that
 * records its payment afterwards, how it was paid, and a currency that no property sets.
 */
export type InvoiceField = 'is_public' | 'paid' | 'method' | 'currency';

/** All that `invoice-form` needs to write one kind of invoice. */
export interface InvoiceVariant {
  page: PageTexts;
  /** Says who pays, or who gets the money. */
  client: string;
  choose: string;
  category: TransactionCategory;
  /** Among several, the form asks for one. */
  sections: readonly [InvoiceSection, ...InvoiceSection[]];
  /** Contacts of the first role can be added. */
  payers: [UserClientRole.Tenant | UserClientRole.Professional | UserClientRole.Owner, ...UserClientRole[]];
  fields: readonly InvoiceField[];
  /** Characters of the description. */
  details?: number;
}

/** One way of writing invoices, into the books and out of them. */
export interface InvoiceVariants {
  income?: InvoiceVariant;
  expense?: InvoiceVariant;
  /** For one like another: that decides which of the two it is. */
  clone?: PageTexts;
  /** Says that it worked. */
  done: string;
  list: Place;
}
