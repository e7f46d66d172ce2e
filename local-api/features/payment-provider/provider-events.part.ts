import type { PaymentIntentStatus } from '@app/features/payments/api/payment-intent-status';
import type { VerificationSessionError, VerificationStripeStatus } from '@app/features/verification/api/verification-step';
import { part } from '../../core/feature';
import type { Work } from '../../core/work';

/** What the provider tells the API host of a payment, in its own time. */
export interface ProviderNews {
  payment: string;
  status: PaymentIntentStatus;
  /** Later news have a higher one. */
  order: number;
}

export const providerListener = part((hear: (work: Work, news: ProviderNews) => void) => ({ hear }));

/** What has become of the consent to use a bank account. */
export const setupListener = part((hear: (work: Work, setup: string, status: PaymentIntentStatus) => void) => ({ hear }));

/** And of one of its accounts: what it thinks of it has changed. */
export const accountListener = part((hear: (work: Work, account: string) => void) => ({ hear }));

/** What it has found out about somebody's identity. */
export interface IdentityNews {
  session: string;
  status: `${VerificationStripeStatus}`;
  error: `${VerificationSessionError}` | null;
}

export const identityListener = part((hear: (work: Work, news: IdentityNews) => void) => ({ hear }));
