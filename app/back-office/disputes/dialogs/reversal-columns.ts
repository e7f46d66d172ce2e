import { paymentOnlineEStatus } from '@app/features/payments/api/payment-labels';
import { paymentPayoutEStatus } from '@app/features/payments/api/payment-payout-labels';
import { PaymentPayoutStatus } from '@app/features/payments/api/payment-payout-status';
import type { Column } from '@app/ui/patterns/table/column';
import type { PayoutReversal } from '../api/dispute';
import { reversalBalanceEStatus } from '../api/dispute-labels';
import { combinedPayment } from '../api/dispute-status';

type Shown = Omit<PayoutReversal, 'id'>;

export const reversalColumns: readonly Column<Shown>[] = [
  { title: $localize`Reversal`, text: ({ gateway_reversal_id }) => gateway_reversal_id ?? $localize`Not begun`, width: '2fr' },
  { title: $localize`Date`, day: ({ created_at }) => created_at },
  { title: $localize`Status`, status: ({ status }) => status, options: paymentPayoutEStatus, tooltip: ({ message }) => message },
  {
    title: $localize`Balance`,
    status: ({ balance_status, status }) => (status === PaymentPayoutStatus.Failed ? null : balance_status),
    options: reversalBalanceEStatus,
  },
  { title: $localize`Amount`, amount: ({ amount, currency }) => ({ amount, currency }) },
  {
    title: $localize`Reattempts`,
    status: ({ reattempts }) => combinedPayment(reattempts),
    options: paymentOnlineEStatus,
    tooltip: ({ reattempts }) => reattempts.map(({ status_info, token }) => [token, status_info].filter(Boolean).join(': ')).join('\n'),
  },
];
