import type { VerificationSteps } from './verification-step';

/** What staff have decided, by the `type` of a notification. It comes with the record, as `verification`. */
export enum VerificationNotification {
  Declined = 'DeclinedNotification',
  Unverified = 'UnverifiedNotification',
  Verified = 'VerifiedNotification',
  Ignored = 'IgnoredNotification',
}

export enum VerificationEvent {
  /** The payment provider has looked at something. */
  Session = 'Modules\\Verification\\Events\\VerificationSessionUpdated',
  Provetta = 'Modules\\Verification\\Events\\ProvettaEvent',
}

/** The step with what it has become. */
export type VerificationSession = VerificationSteps;
