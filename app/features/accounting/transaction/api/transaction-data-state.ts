/**
 * Holds the title and hint to show while a list of invoices has nothing to act on: no rows, a
 * lease, property or payer not chosen yet, or no row checked. The state is the key to its texts,
 * and the Record type demands both texts for every state. The texts are translated once, on
 * import.
 */
interface StateTexts {
  title: string;
  description: string;
}

/** What a list of invoices to act on waits for. */
export enum TransactionDataState {
  NoData = 'no_data',
  NoLease = 'no_lease',
  NoProperty = 'no_property',
  NoClient = 'no_client',
  NotSelected = 'not_selected',
}

export const transactionDataStateI18n: Record<TransactionDataState, StateTexts> = {
  [TransactionDataState.NoData]: { title: $localize`No invoices`, description: $localize`There are no invoices on this page.` },
  [TransactionDataState.NoLease]: { title: $localize`No lease selected`, description: $localize`Please select lease.` },
  [TransactionDataState.NoProperty]: { title: $localize`No property selected`, description: $localize`Please select property.` },
  [TransactionDataState.NoClient]: {
    title: $localize`No payer selected`,
    description: $localize`Please select a payer from the dropdown to view the available invoices.`,
  },
  [TransactionDataState.NotSelected]: {
    title: $localize`No invoices checked`,
    description: $localize`Please check an invoice that you want to work with.`,
  },
};
