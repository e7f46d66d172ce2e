/**
 * Numbers the payment methods and sorts them into those entered by hand, those paid online and
 * those on paper. Values start at 1, so the truth test in isRequiredMethodDetails drops null and
 * undefined but no real method. Discount is in none of the lists.
 */
export enum PaymentMethod {
  Other = 1,
  Cash = 2,
  CheckCashier = 3,
  Check = 4,
  CreditCard = 5,
  DirectDeposit = 6,
  ElectronicPayment = 7,
  MoneyOrder = 8,
  Eft = 9,
  Ach = 10,
  PaypalEmail = 11,
  PaypalCard = 12,
  AuthorizeCard = 13,
  Discount = 14,
  PaymentsACH = 15,
  Stripe = 16,
  PaymentsCard = 17,
}

const { Other, Cash, CheckCashier, Check, CreditCard, DirectDeposit, ElectronicPayment, MoneyOrder, Eft, Ach } = PaymentMethod;
const { PaypalEmail, PaypalCard, PaymentsACH, PaymentsCard, Stripe } = PaymentMethod;

/** What people record by hand. */
export const FORM_METHODS = [Check, Cash, CreditCard, CheckCashier, MoneyOrder, DirectDeposit, ElectronicPayment, Eft, Ach, Other];
export const ONLINE_METHODS = [PaypalEmail, PaypalCard, PaymentsACH, PaymentsCard, Stripe];
/**
 * isRequiredMethodDetails spreads this list, so a method added here needs details too.
 */
export const CHECKS_METHODS = [CheckCashier, Check, MoneyOrder];

/** Has a number or the like. */
export const isRequiredMethodDetails = (method: PaymentMethod | null | undefined): boolean =>
  !!method && [...CHECKS_METHODS, PaypalCard, PaymentsACH, Stripe, PaymentsCard].includes(method);
