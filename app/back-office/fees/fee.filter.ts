import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { ListFilter } from '@app/ui/patterns/list/list-filter';

export const feeFilter = new ListFilter(
  {
    status: {
      label: $localize`Transaction Status`,
      options: [
        { key: TransactionStatus.Unpaid, value: $localize`Open` },
        { key: TransactionStatus.Paid, value: $localize`Paid` },
      ],
      suggested: TransactionStatus.Unpaid,
      isAlwaysVisible: true,
    },
    account_id: {
      label: $localize`Accounting id`,
      isMultiple: true,
      options: [
        { key: TransactionAccount.ExpenseNsfFee, value: $localize`NSF fee` },
        { key: TransactionAccount.ExpenseGeneralTransactionFee, value: $localize`General transaction fee` },
        { key: TransactionAccount.ExpenseTransactionFee, value: $localize`Transaction fee` },
        { key: TransactionAccount.ExpenseDisputeFee, value: $localize`Dispute fee` },
      ],
      suggested: [TransactionAccount.ExpenseTransactionFee],
    },
  },
  { searchKey: '' },
);
