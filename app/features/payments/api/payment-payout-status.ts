/** What has become of the money of an online payment, on its way to the bank of whoever it is for. */
export enum PaymentPayoutStatus {
  /** The provider holds it for a few days. */
  New = 'new',
  /** It waits for a bank that can have it. */
  Pending = 'pending',
  InTransit = 'in_transit',
  Paid = 'paid',
  Canceled = 'canceled',
  Failed = 'failed',
}

export interface PayoutHistory {
  created_at: string;
  status: PaymentPayoutStatus;
  /** Less than nothing where a refund was taken from the bank again. */
  amount: number;
  /** Nothing until it is chosen. */
  source: { bank_name: string; account_name: string; last4: string } | null;
}
