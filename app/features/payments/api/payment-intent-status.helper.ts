/*
 * Sorts a payment intent's status by what has to happen next; an undefined status gives false
 * throughout.
 */
import { PaymentIntentStatus } from './payment-intent-status';

type Status = PaymentIntentStatus | undefined;

export class PaymentIntentStatusHelper {
  /**
   * An intent that still waits for confirmation counts as well: 'requires_confirmation' gives
   * true, just as 'requires_action' does.
   */
  static readonly isRequiresAction = (status: Status) =>
    status === PaymentIntentStatus.RequiresAction || status === PaymentIntentStatus.RequiresConfirmation;
  static readonly isRequiresCapture = (status: Status) => status === PaymentIntentStatus.RequiresCapture;
  static readonly isRequiresPaymentMethod = (status: Status) => status === PaymentIntentStatus.RequiresPaymentMethod;
}
