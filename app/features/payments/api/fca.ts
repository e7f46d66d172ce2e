/** How the connection is through which a bank tells of an account. */
export enum FcaStatus {
  Active = 'active',
  /** The bank, or its customer, has ended it. */
  Disconnected = 'disconnected',
  Inactive = 'inactive',
}

/** What the bank may tell by it. */
export enum FcaPermission {
  Balances = 'balances',
  Ownership = 'ownership',
  PaymentMethod = 'payment_method',
  /** Its statement. */
  Transactions = 'transactions',
}
