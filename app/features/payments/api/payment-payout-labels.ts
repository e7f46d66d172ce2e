/*
 * Gives each payout status its translated word and a badge built on that word. The words are read
 * as soon as the module loads, so they are defined first. A status added to the enum must get an
 * entry in both maps before this compiles.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { PaymentPayoutStatus as Status } from './payment-payout-status';

export const paymentPayoutStatusI18n: Record<Status, string> = {
  [Status.New]: $localize`New`,
  [Status.Pending]: $localize`Pending`,
  [Status.InTransit]: $localize`In transit`,
  [Status.Paid]: $localize`Paid`,
  [Status.Canceled]: $localize`Canceled`,
  [Status.Failed]: $localize`Failed`,
};

const badge = (status: Status, color: EStatusOption['color'], icon: string): EStatusOption => ({
  text: paymentPayoutStatusI18n[status],
  color,
  icon,
});

/**
 * Pending and InTransit share the colour 'progress', so text and icon alone tell them apart.
 * Canceled is 'inactive' here, whereas a cancelled payment is 'danger'.
 */
export const paymentPayoutEStatus: Record<Status, EStatusOption> = {
  [Status.New]: badge(Status.New, 'info', 'ri-hourglass-line'),
  [Status.Pending]: badge(Status.Pending, 'progress', 'ri-time-fill'),
  [Status.InTransit]: badge(Status.InTransit, 'progress', 'ri-send-plane-fill'),
  [Status.Paid]: badge(Status.Paid, 'primary', 'ri-checkbox-circle-fill'),
  [Status.Canceled]: badge(Status.Canceled, 'inactive', 'ri-close-circle-fill'),
  [Status.Failed]: badge(Status.Failed, 'danger', 'ri-indeterminate-circle-fill'),
};
