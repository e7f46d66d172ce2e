import type { CheckoutStatus } from '@app/features/payments/api/checkout';
import type { CardSource } from '@app/features/payments/api/customer-source';
import type { FeeSettings } from '@app/features/payments/api/payment-fee';
import type { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import { table } from '../../core/feature';
import { finder } from '../../core/finder';
import type { Row, Rows } from '../../core/store';
import { type PaymentRow, paymentTable } from '../accounting/rows';

export interface CheckoutItem {
  readonly transaction_id: number;
  readonly amount: number;
}

export interface CheckoutRow extends Row {
  token: string;
  /** The account that pays, and the one that gets it. */
  payerId: number;
  receiverId: number;
  gateway: PaymentGateway;
  currency: string;
  /** The receiver takes money by hand alone: it tells what is to be paid, and can't be paid itself. */
  is_offline?: boolean;
  items: readonly CheckoutItem[];
  /** As they were when it was opened: the payer has seen them. */
  fees?: FeeSettings;
  /** For something that the service sells itself, and nothing of the books. */
  invoice_id?: number;
  status: CheckoutStatus;
  /** Of a transfer between own banks: the saved one that gets the money. */
  destination_id?: number;
  /** What was set aside at the provider: there is never more than one. */
  payment: {
    token: string;
    method: string;
    type: PaymentSourceType;
    last4: string;
    /** Whose card it is, if it shall be saved. */
    save?: CardSource['details']['owner'];
  } | null;
}

export const checkouts = table<CheckoutRow>('transaction_checkout');

const checkoutsByPayment = finder(checkouts, ({ payment }) => payment?.token);

/** By the provider's name for the payment. */
export const checkoutOf = (payment: string | null | undefined, store: Rows): CheckoutRow | undefined =>
  checkoutsByPayment(payment, store)[0];

/** All invoices that a payment at the provider was for. What went back is none of them. */
export const paidWith: (payment: string | null | undefined, store: Rows) => readonly PaymentRow[] = finder(
  paymentTable,
  ({ is_refund, online }) => (is_refund ? null : online?.token),
);
