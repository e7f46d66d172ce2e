import type { FraudStatus } from '@app/core/user/fraud-status';
import type { UserRole } from '@app/core/user/user-role';
import type { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import type { PaymentStatus } from '@app/features/payments/api/payment-status';

export interface PaymentParty {
  id: number;
  role: UserRole;
  name: string;
  email: string | null;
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

export interface FraudPaymentDetails extends FraudPayment {
  /** "Visa •••• 4242": with what it was paid. */
  method: string | null;
  /** Others who pay with the same. */
  suspicious_users: PaymentParty[];
}
