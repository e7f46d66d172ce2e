/**
 * The values are also the keys under `stripe_connect` in `BlockedPayments`.
 */
export enum PaymentSourceType {
  Card = 'card',
  BankAccount = 'bank_account',
}
