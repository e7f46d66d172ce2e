import type { PaymentBalance } from '@app/back-office/payments/api/payment-balance';
import type { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';

/** A landlord who has asked for payments that are paid out the next day, whatever has come of it. */
export interface ListedFasterPayment {
  user: PaymentBalance['user'];
  status: FasterPaymentStatus;
  /** Of the account at the payment provider. */
  details: Pick<PaymentBalance, 'status'> | null;
  /** When it was asked for. */
  created_at: string | null;
  meta: {
    /** Of two: a password alone, or a code too. */
    has_2fa: boolean;
    rules: { enable: { allowed: boolean; code: string | null } };
    account_created_date?: string;
    /** What the account has received online. */
    account_volume?: number;
  };
}
