import type { Type } from '@angular/core';
import type { RecurrenceFrequency } from '@app/core/model/recurrence-frequency';
import type { UserClientRole } from '@app/core/user/user-role';
import type { MaintenanceRequest } from '@app/features/maintenance/api/maintenance';
import type { Place } from '@app/ui/patterns/record/record-page';
import type { Observable } from 'rxjs';
import type { Transaction } from '../api/transaction';
import type { TransactionAccount, TransactionAccountSection } from '../api/transaction-account';
import type { TransactionCategory } from '../api/transaction-terms';

interface PageTexts {
  heading: string;
  /** Where the trail of pages says something else. */
  crumb?: string;
  hint: string;
}

interface Created {
  id: number | string;
}

/** What is written may be an invoice, the several of a list, or what posts them. */
interface InvoiceApi {
  create(body: object): Promise<Created | Created[]>;
  /** Where one api writes those that belong to no property too. */
  createGeneral?(body: object): Promise<Created>;
}

/** A part of the chart of accounts, with what writes its invoices. */
interface InvoiceSection {
  section: TransactionAccountSection;
  api: Type<InvoiceApi>;
  /** It belongs to no property, nor to a lease. */
  isGeneral?: boolean;
  /** Chosen to begin with. */
  account?: TransactionAccount;
}

/**
 * What a form has beside account, date, amount, contact, description and files: whether the owner sees the invoice, a switch that
 * records its payment afterwards, how it was paid, a currency that no property sets, and when the invoice comes again. With that, the
 * fields themselves are sent, and no invoice with one entry. What is for a maintenance request is where that is.
 */
export type InvoiceField = 'is_public' | 'paid' | 'method' | 'currency' | 'recurrence' | 'request';

type Copied = 'category' | 'currency' | 'details' | 'files' | 'is_public' | 'item_id' | 'property_id' | 'unit_id';

/** What a new one is made like: an invoice, or what posts some. */
export interface InvoiceSource extends Created, Pick<Transaction, Copied>, Partial<Pick<Transaction, 'client_id' | 'date'>> {
  account_id: number | null;
  amount: number | null;
  client?: { id: number | string; name?: string } | null;
  request?: MaintenanceRequest;
  meta: { account_section: TransactionAccountSection | null };
  start_date?: string;
  end_date?: string | null;
  period?: RecurrenceFrequency;
}

/** All that `invoice-form` needs to write one kind of invoice. */
export interface InvoiceVariant {
  page: PageTexts;
  /** Says who pays, or who gets the money. */
  client: string;
  category: TransactionCategory;
  /** Among several, the form asks for one. */
  sections: readonly [InvoiceSection, ...InvoiceSection[]];
  /** Contacts of the first role can be added. Without any, the pattern of the invoice says who it is. */
  payers: [UserClientRole.Tenant | UserClientRole.Professional | UserClientRole.Owner, ...UserClientRole[]] | [];
  fields: readonly InvoiceField[];
  /** Characters of the description. */
  details?: number;
}

/** One way of writing invoices, into the books and out of them. */
export interface InvoiceVariants {
  income?: InvoiceVariant;
  expense?: InvoiceVariant;
  /** For one like another: that decides which of the two it is. */
  clone?: PageTexts & {
    /** Once it is known what it is, it is called that. */
    isNamed?: boolean;
  };
  /** Says that it worked. */
  done: string;
  list: Place;
  /** Where the pages of what is written aren't those of the ledger. */
  link?: (id: number | string) => string;
  /** To what the new one belongs, where the pattern tells that. */
  place?: (source: InvoiceSource) => Place;
  /** Where a clone isn't like an invoice: called where services can be injected, it gives what finds the other record. */
  find?: () => (id: string) => Observable<InvoiceSource>;
}
