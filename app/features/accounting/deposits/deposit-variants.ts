import { UserClientRole } from '@app/core/user/user-role';
import { TransactionAccount as Account, TransactionAccountSection as Section } from '../transaction/api/transaction-account';
import { transactionList } from '../transaction/api/transaction-route';
import { TransactionCategory } from '../transaction/api/transaction-terms';
import { LandlordTransactionApi } from '../transaction/api/transaction-write.api';
import type { InvoiceVariants } from '../transaction/form/invoice-variant';
import { payerTexts } from '../transaction/form/invoice-variants';
import { CreditApi } from './api/credit.api';

/** Asks a tenant for money that is held, and goes back one day. */
export const deposits = {
  income: {
    page: {
      heading: $localize`Add deposit`,
      crumb: $localize`Deposit and other liability`,
      hint: $localize`Asks a tenant for money that you hold until the lease ends.`,
    },
    ...payerTexts,
    category: TransactionCategory.Income,
    sections: [{ section: Section.Deposits, api: LandlordTransactionApi, account: Account.LiabilityDeposit }],
    payers: [UserClientRole.Tenant],
    fields: ['paid'],
  },
  clone: {
    heading: $localize`Deposit clone`,
    crumb: $localize`Transaction clone`,
    hint: $localize`A new deposit like the one you came from.`,
  },
  done: $localize`Deposit has been created`,
  list: transactionList,
} satisfies InvoiceVariants;

/** What somebody has paid in advance: it waits for the next invoices. */
export const credits = {
  income: {
    page: { heading: $localize`Add credit`, hint: $localize`For money that you have received already, and hold for later invoices.` },
    ...payerTexts,
    category: TransactionCategory.Credits,
    sections: [{ section: Section.Credits, api: CreditApi, isGeneral: true, account: Account.LiabilityCredits }],
    payers: [UserClientRole.Tenant, UserClientRole.Owner, UserClientRole.Professional, UserClientRole.Client],
    fields: ['method', 'currency'],
  },
  done: $localize`Credit has been created`,
  list: transactionList,
} satisfies InvoiceVariants;
