export enum ReconciliationEvent {
  /** Some lines of a statement have arrived. */
  StatementRecordsImported = 'Modules\\Reconciliation\\Events\\StatementRecordsImportedEvent',
}

export interface StatementRecordsImported {
  reconciliation_id: number;
  /** Further ones are on their way. */
  has_more: boolean;
}
