/*
 * Gives each status of an online payment its translated word and a badge of text, colour and icon.
 * The badges take their text from the map of words, so a status reads the same with or without a
 * badge. Both maps are full records: a new status doesn't compile until it has an entry in each.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { PaymentStatus } from './payment-status';

export const paymentStatusI18n: Record<PaymentStatus, string> = {
  [PaymentStatus.Failed]: $localize`Failed`,
  [PaymentStatus.Pending]: $localize`Pending`,
  [PaymentStatus.Cancelled]: $localize`Cancelled`,
  [PaymentStatus.Success]: $localize`Success`,
  [PaymentStatus.Refunded]: $localize`Refunded`,
  [PaymentStatus.PartialRefunded]: $localize`Partial refunded`,
  [PaymentStatus.Disputed]: $localize`Disputed`,
};

/**
 * Called while the module loads, so the map of words must stay above the map of badges.
 */
const badge = (status: PaymentStatus, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: paymentStatusI18n[status],
  color,
  icon,
});

/**
 * The status stands twice in a row, as key and as argument, and the compiler doesn't compare the
 * two: a mismatch would show the word of another status.
 */
export const paymentOnlineEStatus: Record<PaymentStatus, EStatusOption> = {
  [PaymentStatus.Failed]: badge(PaymentStatus.Failed, 'danger', 'ri-indeterminate-circle-fill'),
  [PaymentStatus.Pending]: badge(PaymentStatus.Pending, 'progress', 'ri-time-fill'),
  [PaymentStatus.Cancelled]: badge(PaymentStatus.Cancelled, 'danger', 'ri-close-circle-fill'),
  [PaymentStatus.Success]: badge(PaymentStatus.Success, 'primary', 'ri-checkbox-circle-fill'),
  [PaymentStatus.Refunded]: badge(PaymentStatus.Refunded, 'master', 'ri-reply-fill'),
  [PaymentStatus.PartialRefunded]: badge(PaymentStatus.PartialRefunded, 'master', 'ri-reply-fill'),
  [PaymentStatus.Disputed]: badge(PaymentStatus.Disputed, 'danger', 'ri-error-warning-fill'),
};
