/** From the landlord's side of the books: see `TransactionService.getCategoryByUser`. */
export enum TransactionCategory {
  Liability = 'liability',
  Income = 'income',
  Expense = 'expense',
  /** Held for a contact. */
  Credits = 'credits',
  /** Money that is given back, such as a deposit. */
  Refund = 'refund',
}

/** The basis of figures: what is due in a time, or what is paid in it. */
export enum OperationType {
  Accrual = 'accrual',
  Cash = 'cash',
}

export enum TransactionSchedule {
  Onetime = 'onetime',
  Recurring = 'recurring',
}

export enum TransactionSort {
  Date = 'date',
  Amount = 'amount',
  CreatedDate = 'created_date',
  Id = 'id',
}

/** Of a recurring invoice: what is deleted with it. */
export enum TransactionRemoveOption {
  This = 'this',
  /** Those that are due later too. */
  Future = 'future',
  All = 'all',
}
