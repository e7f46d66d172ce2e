import { TransactionDataState, transactionDataStateI18n } from '../../transaction/api/transaction-data-state';

export enum DepositReturnDataState {
  NoCategory = 'no_category',
}

export const paymentDataStateI18n = {
  ...transactionDataStateI18n,
  [TransactionDataState.NoData]: { title: $localize`No payments`, description: $localize`There are no payments for the selected payer.` },
  [TransactionDataState.NoClient]: {
    title: $localize`No payer selected`,
    description: $localize`Please select a payer from the dropdown to view the available payments.`,
  },
  [TransactionDataState.NotSelected]: {
    title: $localize`No payments checked`,
    description: $localize`Please check an payment that you want to work with.`,
  },
  [DepositReturnDataState.NoCategory]: {
    title: $localize`No liability account selected`,
    description: $localize`Please select the liability account on which you hold the money.`,
  },
};
