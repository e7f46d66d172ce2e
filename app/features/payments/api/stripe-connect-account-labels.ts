/*
 * Supplies the words and badges for the status of a payout account, and the words for its type of
 * business. Badges consist of text and colour, without an icon, and take their text from the map
 * of words above them.
 */
import type { EStatusColor, EStatusOption } from '@app/ui/display/status/e-status-options';
import { PaymentAccountBusinessType } from './stripe-connect-account';
import { StripeConnectAccountStatus as Status } from './stripe-connect-account-status';

/**
 * Some words differ from the names in the enum: Enabled reads "Details needed" and Verified reads
 * "Active". Don't take Enabled for an account that is ready.
 */
export const stripeConnectAccountStatusI18n: Record<Status, string> = {
  [Status.Enabled]: $localize`Details needed`,
  [Status.Unverified]: $localize`Unverified`,
  [Status.Verified]: $localize`Active`,
  [Status.Pending]: $localize`Pending`,
  [Status.Rejected]: $localize`Rejected`,
};

const badge = (status: Status, color: EStatusColor): EStatusOption => ({ text: stripeConnectAccountStatusI18n[status], color });

export const stripeConnectAccountEStatus: Record<Status, EStatusOption> = {
  [Status.Enabled]: badge(Status.Enabled, 'info'),
  [Status.Unverified]: badge(Status.Unverified, 'inactive'),
  [Status.Verified]: badge(Status.Verified, 'primary'),
  [Status.Pending]: badge(Status.Pending, 'progress'),
  [Status.Rejected]: badge(Status.Rejected, 'danger'),
};

/**
 * `$localize` is evaluated when the module loads, so translations must be in place before that.
 */
export const paymentAccountBusinessTypeI18n: Record<PaymentAccountBusinessType, string> = {
  [PaymentAccountBusinessType.Individual]: $localize`Individual`,
  [PaymentAccountBusinessType.Company]: $localize`Company`,
};
