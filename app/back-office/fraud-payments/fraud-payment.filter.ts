/*
 * Defines by what staff can narrow the list of payments: the fields, the options of each and the
 * one that is suggested. The route reads its url and params from this same object, so the keys
 * here are also the names in the address, as in ?payment_status=pending.
 */
import { FraudStatus } from '@app/core/user/fraud-status';
import { fraudStatusLabels } from '@app/core/user/fraud-status-labels';
import { paymentStatusI18n } from '@app/features/payments/api/payment-labels';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { verificationStatusI18n } from '@app/features/verification/api/verification-labels';
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { ListFilter } from '@app/ui/patterns/list/list-filter';
import { transMapper } from '@app/ui/services/text/trans-mapper';

/**
 * Shared by the sender and receiver filters. The order is written out by hand, and having no
 * status is an option of its own, the one that both filters suggest.
 */
const statuses = [FraudStatus.NotSure, FraudStatus.Safe, FraudStatus.Fraud, FraudStatus.NoStatus].map((key) => ({
  key,
  value: fraudStatusLabels[key],
}));

/**
 * Disputed payments and verifications in progress are taken out of the options, so they can't be
 * picked here. Amounts are lower bounds with a fixed en-US format: the key 1000 reads "At least
 * 1,000".
 */
export const fraudPaymentFilter = new ListFilter(
  {
    sender_fraud_status: { label: $localize`Filter by sender status`, options: statuses, suggested: FraudStatus.NoStatus },
    receiver_fraud_status: { label: $localize`Filter by receiver status`, options: statuses, suggested: FraudStatus.NoStatus },
    payment_status: {
      label: $localize`Payment status`,
      options: transMapper(paymentStatusI18n).filter(({ key }) => key !== PaymentStatus.Disputed),
      suggested: PaymentStatus.Pending,
      isAlwaysVisible: true,
    },
    verification_status: {
      label: $localize`Filter by verification`,
      options: transMapper(verificationStatusI18n).filter(({ key }) => key !== VerificationStatus.InProgress),
      suggested: VerificationStatus.NotVerified,
    },
    amount: {
      label: $localize`Filter by amount`,
      options: [100, 500, 1000, 5000].map((key) => ({ key, value: $localize`At least ${key.toLocaleString('en-US')}:amount:` })),
      suggested: 500,
    },
    only_unsafe: { label: $localize`Show only unsafe`, options: [{ key: 1, value: $localize`Yes` }] },
  },
  { searchKey: '' },
);
