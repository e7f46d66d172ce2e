/*
 * Describes the invoices between owners and the manager: contributions, distributions and
 * management fees. All three spread `ofOwner`, which limits the contact to owners, offers the
 * `paid` switch and sets the length of the description. As `is_public` isn't among those fields,
 * the form has no choice about what the owner sees. Whatever follows the spread wins, so
 * management fees allow 200 characters instead of 150. Each variant has a single section with an
 * account chosen to begin with, so there is no section to ask for.
 */
import { inject } from '@angular/core';
import { UserClientRole } from '@app/core/user/user-role';
import { map } from 'rxjs';
import { TransactionAccount as Account, TransactionAccountSection as Section } from '../api/transaction-account';
import { TransactionItemQuery } from '../api/transaction-queries';
import { ManagementFeeRoute } from '../api/transaction-route';
import { TransactionCategory } from '../api/transaction-terms';
import { TransactionApi } from '../api/transaction.api';
import { LandlordTransactionApi, ManagementFeeApi } from '../api/transaction-write.api';
import type { InvoiceVariant, InvoiceVariants } from './invoice-variant';
import { invoices, payeeTexts, payerTexts } from './invoice-variants';

/** An owner always sees what stands between them and the manager of their property. */
const ofOwner = { payers: [UserClientRole.Owner], fields: ['paid'], details: 150 } satisfies Partial<InvoiceVariant>;

/** What owners pay into the books of their property, and what they get out of them. */
export const ownerInvoices: InvoiceVariants = {
  income: {
    ...ofOwner,
    ...payerTexts,
    page: {
      heading: $localize`Owner contributions`,
      crumb: $localize`Owner contribution`,
      hint: $localize`What an owner pays for their property, such as for a repair or the reserve.`,
    },
    category: TransactionCategory.Income,
    sections: [{ section: Section.OwnerContributions, api: LandlordTransactionApi, account: Account.IncomeOwnerContribution }],
  },
  expense: {
    ...ofOwner,
    ...payeeTexts,
    page: {
      heading: $localize`Owner distributions`,
      crumb: $localize`Owner distribution`,
      hint: $localize`What you pay out to an owner. The regular ones come by themselves: they are set with the owners of a property.`,
    },
    category: TransactionCategory.Expense,
    sections: [{ section: Section.OwnerDistributions, api: LandlordTransactionApi, account: Account.ExpenseOwnerDistribution }],
  },
  clone: { heading: $localize`Transaction clone`, hint: $localize`A new invoice like the one you came from.` },
  done: invoices.done,
  list: invoices.list,
};

/** What owners pay their manager. */
export const managementFees: InvoiceVariants = {
  expense: {
    ...ofOwner,
    ...payerTexts,
    page: { heading: $localize`Management fee`, hint: $localize`What an owner pays you for managing their property.` },
    category: TransactionCategory.Expense,
    sections: [{ section: Section.ManagementFees, api: ManagementFeeApi, account: Account.ExpenseManagementFee }],
    details: 200,
  },
  clone: { heading: $localize`Management fee clone`, hint: $localize`A new fee like the one you came from. Please choose who pays it.` },
  // Works in two steps: the outer function runs once where services can be injected, and the inner
  // one can be called later with an id, when `inject` would throw.
  find: () => {
    // The fee is loaded as it is, then `client_id` and `client` are emptied. They have to come
    // after the spread, or the owner of the old fee would stay chosen. With a fee of 80 for owner
    // 5, the new one starts with 80 and no owner.
    const transactionApi = inject(TransactionApi);
    // Each owner pays their own.
    return (id) =>
      transactionApi.getItem(id, new TransactionItemQuery()).pipe(map((fee) => ({ ...fee, client_id: undefined, client: null })));
  },
  done: invoices.done,
  list: { name: $localize`Management tools`, link: ManagementFeeRoute.List },
};
