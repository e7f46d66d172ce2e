/*
 * Draws a user's verification record and moves it between its states. A fresh sample may combine
 * status, dates and reason freely; the setters make the fields that belong to a state agree.
 * States without proof share setUnproved, which clears what a verified record would carry, while
 * setAsVerified does the opposite and also serves setAsOverridden.
 */
import { VerificationStatus } from '@app/features/verification/api/verification-status';
import { VerificationType } from '@app/features/verification/api/verification-type';
import { DateTime } from '../../services/dates/date-time';
import { SampleModel } from './sample-model';
import { SampleRandom } from './sample-random';

/** How far a user's identity is proved. */
export class VerificationSample extends SampleModel {
  /**
   * Optional, so that the setters may delete it.
   */
  decline_reason?: string | null = this.randomNull(SampleRandom.words(5));
  declined_at = this.randomNull(this.randomDatetimeZone());
  id = this.randomID();
  is_overridden = this.randomBoolean();
  is_reset_available = false;
  requested_at = this.randomNull(this.randomDatetimeZone());
  status = this.randomEnum(VerificationStatus);
  /**
   * Follows the status drawn one line up. A status passed to the constructor comes too late for
   * this; setAsIgnored sets both.
   */
  ignored_until = this.status === VerificationStatus.Ignored ? this.randomDatetimeZone() : null;
  unverified_at = this.randomNull(this.randomDatetimeZone());
  verified_at = this.randomNull(this.randomDatetimeZone());
  verified_until = this.randomNull(this.randomDatetimeZone());
  type = this.randomEnum(VerificationType);

  constructor(values?: Partial<VerificationSample>) {
    super();
    this.updateSelf(values);
  }

  setAsNotVerified(): this {
    return this.setUnproved(VerificationStatus.Unverified);
  }

  setAsPending(): this {
    return this.setUnproved(VerificationStatus.Pending);
  }

  setAsNotIgnored(): this {
    return this.setUnproved(VerificationStatus.InProgress);
  }

  setAsVerified(): this {
    // Deleted and not set to null, so the key is missing from the plain record as well.
    delete this.decline_reason;
    this.verified_at = this.randomDatetimeZone();
    this.verified_until = this.randomDatetimeZone();
    this.status = VerificationStatus.Verified;
    return this;
  }

  setAsOverridden(): this {
    // setAsVerified leaves this flag alone, so it holds. After setAsVerified by itself, the flag
    // is whatever was drawn or given.
    this.is_overridden = true;
    return this.setAsVerified();
  }

  setAsIgnored(): this {
    // The random dates lie in the past year, so the end of the ignoring is worked out with addDays
    // instead.
    this.ignored_until = DateTime.from().addDays(3).toISOString();
    this.status = VerificationStatus.Ignored;
    return this;
  }

  /**
   * A declined record has the status Unverified; the reason and the date are what tell it from one
   * that was never verified.
   */
  setAsDeclined(): this {
    this.decline_reason = SampleRandom.words(5);
    this.declined_at = this.randomDatetimeZone();
    this.status = VerificationStatus.Unverified;
    this.is_overridden = false;
    return this;
  }

  /**
   * Does not touch declined_at, ignored_until or is_overridden, which keep what they had.
   */
  private setUnproved(status: VerificationStatus): this {
    delete this.decline_reason;
    this.verified_at = null;
    this.verified_until = null;
    this.status = status;
    return this;
  }
}
