/*
 * Defines which fees staff can ask for, by status, kind of fee, user, schedule and accounting
 * type. The outstanding fee page uses the whole filter, in its list and in its address; the NSF
 * page borrows the options of three fields for a form of its own. A change to those options
 * therefore shows on both pages.
 */
import {
  operationTypeI18n,
  transactionFilterStatusI18n,
  transactionScheduleI18n,
} from '@app/features/accounting/transaction/api/transaction-labels';
import { TransactionAccount } from '@app/features/accounting/transaction/api/transaction-account';
import { TransactionFilterStatus } from '@app/features/accounting/transaction/api/transaction-status';
import { TransactionSchedule } from '@app/features/accounting/transaction/api/transaction-terms';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';

/**
 * Several kinds of fee can be chosen at once, so what account_id suggests is an array where the
 * other fields suggest a single value. The field user_id has no options, as users are too many to
 * list in a constant; the outstanding fee page fills its place with a user picker.
 */
export const feeFilter = new ListFilter(
  {
    status: {
      label: $localize`Transaction Status`,
      options: transMapper(transactionFilterStatusI18n),
      suggested: TransactionFilterStatus.Unpaid,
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
    user_id: { label: $localize`User` },
    schedule: {
      label: $localize`Transaction Schedule`,
      options: transMapper(transactionScheduleI18n),
      suggested: TransactionSchedule.Onetime,
    },
    op_type: { label: $localize`Accounting type`, options: transMapper(operationTypeI18n) },
  },
  { searchKey: '' },
);
