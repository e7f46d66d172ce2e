import type { FraudStatus } from '@app/core/user/fraud-status';
import type { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import type { TransactionStatus } from '@app/features/accounting/transaction/api/transaction-status';
import type { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { PaymentSourceType } from '@app/features/payments/api/payment-source-type';
import type { PaymentStatus } from '@app/features/payments/api/payment-status';

export interface PaymentParty {
  id: number;
  role: UserRole;
  mode?: UserLandlordMode;
  name: string;
  email: string | null;
  organization: string;
  created_at: string;
  fraud_status: FraudStatus | null;
}

export interface FraudPayment {
  id: number;
  token: string;
  created_at: string;
  amount: number;
  currency: string;
  gateway: PaymentGateway;
  status: PaymentStatus;
  can_cancel: boolean;
  account: string;
  sender: PaymentParty | null;
  receiver: PaymentParty | null;
}

/** A card or a bank account, of which staff see no more. */
export interface FraudPaymentMethod {
  type: PaymentSourceType;
  last_four: string;
}

export interface FraudPaymentDetails extends FraudPayment {
  /** The invoice that it settles. */
  transaction: {
    id: number;
    amount: number;
    currency: string;
    created_at: string;
    paid_at: string | null;
    status: TransactionStatus;
  } | null;
  /** With what it was paid. */
  method: FraudPaymentMethod;
  /** The bank to which the money goes on, if there is one. */
  receiver_method: FraudPaymentMethod | null;
}

/** All who pay with a card or a bank account of the same last four digits. */
export interface AuthCardLog extends FraudPaymentMethod {
  list: PaymentParty[];
}
