export enum StripeConnectWellDoneType {
  /** The first account. */
  General = 'general',
  /** One more. */
  Complete = 'complete',
}
