import { FasterPaymentStatus } from '@app/features/payments/api/faster-payment-status';
import { PaymentGateway } from '@app/features/payments/api/payment-gateway';
import { StripeConnectAccountStatus } from '@app/features/payments/api/stripe-connect-account-status';
import { seeds } from '../../core/feature';
import { DEMO_RECOVERY_CODES, DEMO_SECRET } from '../accounts/accounts.seeds';
import { type MerchantRow, merchants, usualFees } from '../accounts/merchants';
import { newTwoStep, twoSteps } from '../accounts/two-step';

const { Declined, Deactivated, Enabled, Pending, Requested } = FasterPaymentStatus;

/** Landlords who registered over the year, and where they stand. The third is marked as a fraud. */
const LANDLORDS = [9001, 9007, 9013, 9019, 9025, 9031, 9037, 9043, 9049, 9055, 9061];
const statuses = [...Array<FasterPaymentStatus>(7).fill(Requested), Enabled, Pending, Declined, Deactivated];
const WITHOUT_CODES = 9025;

export const fasterMerchantSeeds = seeds(merchants, [9000, 9099], (seeded) =>
  LANDLORDS.map((userId, index): MerchantRow => ({
    id: userId,
    userId,
    gateway: PaymentGateway.StripeConnect,
    status: StripeConnectAccountStatus.Verified,
    currencies: ['USD'],
    fees: usualFees,
    faster: statuses[index]!,
    faster_at: seeded.time(-1 - index * 2),
  })),
);

export const fasterTwoStepSeeds = seeds(twoSteps, [9000, 9099], () =>
  LANDLORDS.filter((id) => id !== WITHOUT_CODES).map((id) => ({ id, ...newTwoStep(id, DEMO_SECRET, DEMO_RECOVERY_CODES) })),
);
