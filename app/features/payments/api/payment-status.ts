/** Of a payment that was made online; one recorded by hand has always succeeded. */
export enum PaymentStatus {
  Failed = 'failed',
  Pending = 'pending',
  Cancelled = 'cancelled',
  Success = 'success',
  Refunded = 'refunded',
  PartialRefunded = 'partial_refunded',
  /** The payer's bank has taken it back. */
  Disputed = 'disputed',
}
