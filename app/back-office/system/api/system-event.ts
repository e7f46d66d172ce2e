/*
 * Describes the events that staff are told of, with their addresses, their assigned user and the
 * template of the message. Labels hang on the event type, and a member of staff is shown by
 * address and name together.
 */
import type { StoredFile } from '@app/core/model/stored-file';

/** What the service tells its staff by e-mail. */
export enum SystemEventType {
  NewTicket = 'new_ticket',
  DisputeOpened = 'dispute_opened',
  PayoutFailed = 'payout_failed',
  VerificationSubmitted = 'verification_submitted',
  ListingReported = 'listing_reported',
  DomainRequested = 'domain_requested',
  AccountDeleted = 'account_deleted',
}

/**
 * A Record over the enum, so a new type doesn't compile until it has a label.
 */
export const eventTypeI18n: Record<SystemEventType, string> = {
  [SystemEventType.NewTicket]: $localize`New ticket`,
  [SystemEventType.DisputeOpened]: $localize`Dispute opened`,
  [SystemEventType.PayoutFailed]: $localize`Payout failed`,
  [SystemEventType.VerificationSubmitted]: $localize`Verification handed in`,
  [SystemEventType.ListingReported]: $localize`Listing reported`,
  [SystemEventType.DomainRequested]: $localize`Domain requested`,
  [SystemEventType.AccountDeleted]: $localize`Account deleted`,
};

export interface StaffUser {
  id: number;
  email: string;
  name: string;
}

export interface SystemEventTemplate {
  name: string;
  type_name: string;
  created_at: string;
  updated_at: string | null;
  /** Markup. */
  content: string;
  files: StoredFile[];
}

export interface SystemEvent {
  id: number;
  type: SystemEventType;
  is_enabled: boolean;
  /**
   * Readonly: a change builds a new list and sends it whole, instead of adding to this one.
   */
  emails: readonly string[];
  /**
   * Can be changed through the event API, unlike the user record beside it, which is just read.
   */
  user_id: number | null;
  user: StaffUser | null;
  feedbackTemplate: SystemEventTemplate;
}

/** How staff are told apart. */
export const staffUserLabel = ({ email, name }: StaffUser): string => `${email} - ${name}`;
