/** What staff think of a user. */
export enum FraudStatus {
  NotSure = 1,
  Safe = 5,
  Fraud = 20,
  /** Nobody has judged yet: in filters. */
  NoStatus = 'no_status',
}
