/*
 * Gives the display name of a payment method. The Record type makes the build fail when a method
 * is added to the enum without a label. Ach and PaymentsACH read the same, so a label can't be
 * turned back into its method. Translations must be loaded before this module, as $localize runs
 * on import.
 */
import { PaymentMethod } from './payment-method';

export const paymentMethodI18n: Record<PaymentMethod, string> = {
  [PaymentMethod.Other]: $localize`Other`,
  [PaymentMethod.Cash]: $localize`Cash`,
  [PaymentMethod.CheckCashier]: $localize`Cashier's check`,
  [PaymentMethod.Check]: $localize`Check`,
  [PaymentMethod.CreditCard]: $localize`Credit card`,
  [PaymentMethod.DirectDeposit]: $localize`Direct deposit`,
  [PaymentMethod.ElectronicPayment]: $localize`Electronic payment`,
  [PaymentMethod.MoneyOrder]: $localize`Money order`,
  [PaymentMethod.Eft]: $localize`EFT`,
  [PaymentMethod.Ach]: $localize`ACH`,
  [PaymentMethod.PaypalEmail]: 'Paypal',
  [PaymentMethod.PaypalCard]: $localize`Credit card (Paypal)`,
  [PaymentMethod.AuthorizeCard]: $localize`Credit card (Authorize)`,
  [PaymentMethod.Discount]: $localize`Discount`,
  [PaymentMethod.PaymentsACH]: $localize`ACH`,
  [PaymentMethod.Stripe]: $localize`Credit card (Stripe)`,
  [PaymentMethod.PaymentsCard]: $localize`Card`,
};
