import { sum } from '@app/core/model/money';
import { TransactionHelper } from '@app/features/accounting/transaction/api/transaction.helper';
import { PropertyHelper } from '@app/features/properties/api/property.helper';
import { BlockedPaymentMethodHelper } from '../api/blocked-payment-method.helper';
import type { Checkout, CheckoutTransaction } from '../api/checkout';
import { PaymentGateway } from '../api/payment-gateway';
import { PaymentSourceType } from '../api/payment-source-type';

export enum CheckoutModalStep {
  List = 1,
  Checkout,
  Pay,
  Success,
}

/** Some of it may be paid later. */
export const isPartial = ({ transactions }: Checkout): boolean =>
  transactions.some(({ meta }) => meta.rules.can_partially_pay_online.allowed);

/** What there is to look at, before it is paid. */
export function stepsOf(checkout: Checkout | undefined, count: number): CheckoutModalStep[] {
  const isReviewed = !!checkout && (isPartial(checkout) || (count === 1 && !!checkout.transactions[0]?.property));
  return [
    ...(count > 1 ? [CheckoutModalStep.List] : []),
    ...(isReviewed ? [CheckoutModalStep.Checkout] : []),
    CheckoutModalStep.Pay,
    CheckoutModalStep.Success,
  ];
}

export const totalOf = ({ transactions }: Pick<Checkout, 'transactions'>): number =>
  sum(transactions.map(({ checkout }) => checkout.amount));

/** For which home it is, where it is for one. */
export const placeOf = (transaction: CheckoutTransaction | undefined): string =>
  transaction?.property ? PropertyHelper.getName(transaction.property, transaction.unit?.name) : '';

/** For which home all of it is, where it is for one. */
export function commonPlaceOf({ transactions }: Pick<Checkout, 'transactions'>): string {
  const places = new Set(transactions.map(placeOf));
  return places.size === 1 ? [...places][0]! : '';
}

export enum PayWay {
  DebitCard = 'debit',
  CreditCard = 'credit',
  BankAccount = 'bank',
  /** For what the service sells, the kind makes no difference. */
  Card = 'card',
}

/** All that the receiver and these invoices allow. */
export function waysFor({ gateway, invoice, sender, transactions }: Checkout): PayWay[] {
  if (invoice) return [PayWay.Card];
  const isOpen = (source: PaymentSourceType, rule: 'can_pay_card' | 'can_pay_bank') =>
    !BlockedPaymentMethodHelper.isBlockedStripeConnectPaymentOption(sender.blocked_payments, source) &&
    transactions.every(({ meta }) => meta.rules[rule].allowed);
  const isCardOnly = gateway === PaymentGateway.Stripe || TransactionHelper.isApplicationFee(transactions[0]);
  const cards = isCardOnly || isOpen(PaymentSourceType.Card, 'can_pay_card') ? [PayWay.DebitCard, PayWay.CreditCard] : [];
  return isCardOnly || !isOpen(PaymentSourceType.BankAccount, 'can_pay_bank') ? cards : [...cards, PayWay.BankAccount];
}
