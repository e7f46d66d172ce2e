import { FasterPaymentCode, FasterPaymentStatus } from './faster-payment-status';

/** The answer of the API host, and `ndp_settings` of a gateway in an account's payments. */
export interface FasterPayment {
  status: FasterPaymentStatus;
  meta?: {
    rules?: {
      enable?: { allowed?: boolean; code?: string | null };
      request?: { code?: string | null };
    };
  };
}

type Payment = FasterPayment | null | undefined;

export class FasterPaymentHelper {
  static readonly isAllowedEnroll = (payment: Payment) => !!payment?.meta?.rules?.enable?.allowed;
  static readonly isAchAvailable = (payment: Payment) => payment?.status !== FasterPaymentStatus.Disabled;
  static readonly isAchRequested = (payment: Payment) => payment?.status === FasterPaymentStatus.Requested;
  static readonly isAchEnabled = (payment: Payment) => payment?.status === FasterPaymentStatus.Enabled;
  /** Who was declined can ask again. */
  static readonly mayRequest = (payment: Payment) =>
    payment?.status === FasterPaymentStatus.Disabled || payment?.status === FasterPaymentStatus.Declined;

  /** Some accounts can't have them at all, and read nothing of them. */
  static isOffered(payment: Payment): boolean {
    const { enable, request } = payment?.meta?.rules ?? {};
    const isImpossible = enable?.code === FasterPaymentCode.NoActivePayments || enable?.code === FasterPaymentCode.NotImplemented;
    return !!payment && !isImpossible && request?.code !== FasterPaymentCode.UserWithoutPayouts;
  }

  /** The request was approved: the user is told that the terms can be accepted. */
  static readonly isShowAchNotification = (payment: Payment) =>
    payment?.status === FasterPaymentStatus.Pending && FasterPaymentHelper.isAllowedEnroll(payment);
}
