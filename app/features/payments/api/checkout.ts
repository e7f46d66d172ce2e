import type { TransactionMeta } from '@app/features/accounting/transaction/api/transaction';
import type { EntityType } from '@app/core/model/entity-type';
import type { PropertyType } from '@app/features/properties/api/property-terms';
import type { BlockedPayments } from './blocked-payment-method.helper';
import type { CalculatedFee, FeeSettings, FeesByGateway } from './payment-fee';
import type { PaymentGateway } from './payment-gateway';
import type { ProductInvoice } from './payment-product';
import type { PaymentIntentStatus } from './payment-intent-status';

export enum CheckoutStatus {
  Draft = 0,
  Processed = 2,
  Authorized = 3,
  Captured = 4,
}

/** An invoice within a checkout. */
export interface CheckoutTransaction {
  id: number;
  balance: number;
  /** On which it is due. */
  date: string;
  currency: string;
  is_latefee: boolean;
  item_id: number | null;
  item_category: EntityType | null;
  account: { name: string };
  account_sub: { name: string } | null;
  property: { name: string; type: PropertyType } | null;
  unit: { name: string } | null;
  meta: { rules: Pick<TransactionMeta['rules'], 'can_partially_pay_online' | 'can_pay_bank' | 'can_pay_card'> };
  /** As much of the balance is paid. */
  checkout: { amount: number };
}

/** Invoices of one receiver that are paid together. */
export interface Checkout {
  token: string;
  /** Through which it is paid. */
  gateway: PaymentGateway;
  status: CheckoutStatus;
  amount: number;
  currency: string;
  transactions: CheckoutTransaction[];
  receiver: { name: string };
  sender: { blocked_payments: BlockedPayments | null };
  meta: {
    fee_settings: FeesByGateway<FeeSettings>;
    calculated_fee: FeesByGateway<CalculatedFee>;
    /** The publishable key. */
    key: string;
    /** Whether the receiver gets bank payments before they have arrived. */
    ndp_settings?: { receiver: { is_enabled: boolean } };
  };
  /** Management fees: the manager moves money between own banks. */
  is_transfer: boolean;
  /** For something that the service sells itself. */
  invoice: ProductInvoice | null;
}

/** What became of its payment at the provider. */
export interface CheckoutPayment {
  id: string;
  status: PaymentIntentStatus;
}

export const CheckoutCode = {
  /** A credit card was typed as a debit card: the total is another one. */
  Funding: 'checkout::funding',
} as const;
