/** Where a user stands with next-day bank payments. */
export enum FasterPaymentStatus {
  Disabled = 'disabled',
  Requested = 'requested',
  /** Approved: the user may accept the terms now. */
  Pending = 'pending',
  Enabled = 'enabled',
  Deactivated = 'deactivated',
  Declined = 'declined',
}
