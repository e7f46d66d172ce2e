export enum TransactionEvent {
  /** An invoice of theirs, or what was paid of it, is not what it was: both sides hear it. */
  Changed = 'Modules\\Transactions\\Events\\TransactionsChanged',
}
