/*
 * Holds the texts and badge colours for each status of next-day bank payments, and the messages
 * for the codes that stand in their way. The badges take their text from the status table, so a
 * label is changed in one place. The texts are resolved by $localize when the module loads, so
 * translations must be in place before that.
 */
import type { EStatusOption } from '@app/ui/display/status/e-status-options';
import { FasterPaymentCode, FasterPaymentStatus } from './faster-payment-status';

/**
 * The Record type demands an entry for each status: a new one doesn't compile until it has a text
 * here and a badge below.
 */
export const fasterPaymentStatusI18n: Record<FasterPaymentStatus, string> = {
  [FasterPaymentStatus.Disabled]: $localize`Disabled`,
  [FasterPaymentStatus.Requested]: $localize`Requested`,
  [FasterPaymentStatus.Pending]: $localize`Pending`,
  [FasterPaymentStatus.Enabled]: $localize`Enabled`,
  [FasterPaymentStatus.Deactivated]: $localize`Deactivated`,
  [FasterPaymentStatus.Declined]: $localize`Declined`,
};

/**
 * Reads the table above while the module loads, so it must not be called before that table is set.
 */
const badge = (status: FasterPaymentStatus, color: EStatusOption['color']): EStatusOption => ({
  text: fasterPaymentStatusI18n[status],
  color,
});

export const fasterPaymentEStatus: Record<FasterPaymentStatus, EStatusOption> = {
  [FasterPaymentStatus.Disabled]: badge(FasterPaymentStatus.Disabled, 'inactive'),
  [FasterPaymentStatus.Requested]: badge(FasterPaymentStatus.Requested, 'master'),
  [FasterPaymentStatus.Pending]: badge(FasterPaymentStatus.Pending, 'progress'),
  [FasterPaymentStatus.Enabled]: badge(FasterPaymentStatus.Enabled, 'primary'),
  [FasterPaymentStatus.Deactivated]: badge(FasterPaymentStatus.Deactivated, 'danger'),
  [FasterPaymentStatus.Declined]: badge(FasterPaymentStatus.Declined, 'danger'),
};

/**
 * Keyed by any string, because a code from the host may have no entry; the lookup is then
 * undefined and the caller needs a text of its own.
 */
export const fasterPaymentErrorI18n: Record<string, string | undefined> = {
  [FasterPaymentCode.UserSuspended]: $localize`User suspended`,
  [FasterPaymentCode.UserNotSafe]: $localize`A user must be marked as SAFE to enable the feature.`,
  [FasterPaymentCode.NoActivePayments]: $localize`No active payment gateway.`,
  [FasterPaymentCode.NotImplemented]: $localize`Faster payment is not implemented for current payment gateway.`,
  [FasterPaymentCode.UserWithoutPayouts]: $localize`This offer is no available for your account.`,
  [FasterPaymentCode.UserWithout2fa]: $localize`Two-Step Authentication has not been enabled for user account.`,
};
