import type { UserRecord } from '@app/core/user/user';
import type { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import type { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import type { PaymentStatus } from '@app/features/payments/api/payment-status';

/** What the payer's bank says. */
export enum DisputeStatus {
  NeedsResponse = 'needs_response',
  UnderReview = 'under_review',
  Won = 'won',
  Lost = 'lost',
  WarningClosed = 'warning_closed',
}

/** How far the staff have followed it. */
export enum DisputeResolutionStatus {
  New = 'new',
  InProgress = 'in_progress',
  Resolved = 'resolved',
}

/** What has become of money that was taken back from a bank. */
export enum DisputePayoutStatus {
  ReversalPending = 'reversal_pending',
  Reversed = 'reversed',
  ReversalFailed = 'reversal_failed',
}

export enum ReversalBalanceStatus {
  Pending = 'pending',
  Available = 'available',
}

export enum TransferStatus {
  Pending = 'pending',
  Paid = 'paid',
  Failed = 'failed',
  Reversed = 'reversed',
  PartiallyRefunded = 'partially_refunded',
}

interface Money {
  amount: number;
  currency: string;
}

/** By which a landlord was charged: from a card or a bank. */
export interface ChargedPayment extends Money {
  /** None of what was refused at once. */
  token: string | null;
  created_at: string;
  status: PaymentStatus;
  status_info: string | null;
}

/** Money that the landlord's bank has had, and is asked for. */
export interface PayoutReversal extends Money {
  id: number;
  created_at: string;
  status: PaymentPayoutStatus;
  balance_status: ReversalBalanceStatus;
  /** Nothing until the provider has begun with it. */
  gateway_reversal_id: string | null;
  message: string | null;
  reattempts: ChargedPayment[];
  dispute_id: number | null;
  user_id: number;
  ticket_id: number | null;
}

export interface DisputePayout extends Money {
  id: number;
  created_at: string;
  status: PaymentPayoutStatus;
  gateway_payout_id: string | null;
  payment_id: number;
  source: { bank_name: string; account_name: string; last4: string } | null;
  message: string | null;
  reversals: PayoutReversal[];
}

export interface TransferReversal {
  id: number;
  amount: number;
  created_at: string;
  /** The reversed payout whose money it is. */
  item_id: number;
  /** The provider has done it. */
  is_done: boolean;
  message: string | null;
}

export interface DisputeTransfer extends Money {
  id: number;
  created_at: string;
  status: TransferStatus;
  stripe_transfer_id: string;
  account: string;
  reversals: TransferReversal[];
}

export interface DisputeFee extends Money {
  id: number;
  name: string;
  date: string;
  status: TransactionStatus;
}

/** A payer has asked the bank for the money back. */
export interface DisputeRecord {
  type: 'dispute';
  attributes: {
    amount: number;
    currency: string;
    created_at: string;
    gateway_dispute_id: string;
    status: DisputeStatus;
    resolution_status: DisputeResolutionStatus;
    description: string;
    is_partial: boolean;
    /** The service itself was paid, for something that it sells. */
    is_system: boolean;
    /** Of the payment that is disputed. */
    payment_status: PaymentStatus;
    transfers: DisputeTransfer[];
    payouts: DisputePayout[];
    charges: ChargedPayment[];
    fee: DisputeFee | null;
    /** Of the amount, what nobody has given back yet. */
    missing: number;
    ticket_id: number | null;
  };
  relations: {
    /** Who was paid. */
    user: UserRecord;
    payer: UserRecord;
    assignee: UserRecord | null;
  };
  filters: {
    resolution_status: DisputeResolutionStatus;
    assignee_id: number[];
    date: string | readonly string[];
    status: DisputeStatus[];
    /** That which staff have chosen. */
    organization: string;
  };
  sorts: 'created_at';
}

export interface PayoutReversalRecord {
  type: 'payout_reversal';
  attributes: Omit<PayoutReversal, 'id'>;
  relations: { user: UserRecord };
  filters: { dispute_related: 'false' | 'true'; date: string | readonly string[]; status: PaymentPayoutStatus; organization: string };
  sorts: 'created_at';
}
