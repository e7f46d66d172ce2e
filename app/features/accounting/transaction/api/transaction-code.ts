/** Why something can't be done with an invoice or a payment. */
export enum TransactionCode {
  IsVoid = 'transactions::is_void',
  HasPayments = 'transactions::has_payments',
  IsPaid = 'transactions::is_paid',
  IsCredit = 'transactions::is_credit',
  IsOnline = 'transactions::is_online',
  /** A bank payment that has not arrived yet. */
  IsPending = 'transactions::is_pending',
  /** By the payer, at their bank. */
  IsDisputed = 'transactions::is_disputed',
  IsReconciled = 'transactions::is_reconciled',
  HasReconciled = 'transactions::has_reconciled',
  IsRefunded = 'transactions::is_refunded',
  /** Of a payment with money that was held before. */
  HasRefund = 'transactions::has_refund',
  /** Of a payment whose money was held. */
  IsDebited = 'transactions::is_debited',
  IsHeld = 'transactions::is_held',
  /** Paid with money that was held before. */
  IsPaidByHeld = 'transactions::is_paid_by_held',
  /** Written by a service pro, who asks for the money. */
  IsFromPro = 'transactions::is_from_pro',
  /** To the service pro who has written it. */
  IsPaidToPro = 'transactions::is_paid_to_pro',
  /** Owed to the service. */
  IsOfService = 'transactions::is_of_service',
  IsReturn = 'transactions::is_return',
  IsSettledSince = 'transactions::is_settled_since',
  LeaseEnded = 'transactions::lease_ended',
  NothingHeld = 'transactions::nothing_held',
}
