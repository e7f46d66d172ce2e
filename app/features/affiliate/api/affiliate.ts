/*
 * Holds the records, statuses and addresses that the parts of the affiliate programme share. The
 * enums carry the values as they come from the server, and the two maps at the end turn them into
 * a text and a colour for display.
 */
import { BaseRoute } from '@app/core/links/base-route';
import type { EStatusOptions } from '@app/ui/display/status/e-status-options';

export enum AffiliateAccountStatus {
  Active = 'ACTIVE',
  Terminate = 'TERMINATE',
}

export enum AffiliatePayoutStatus {
  Processed = 'PROCESSED',
  Pending = 'PENDING',
  Canceled = 'CANCELED',
  Failed = 'FAILED',
  Blocked = 'BLOCKED',
}

/**
 * Part of the user's own record: having one or not decides which links the settings show.
 */
export interface Affiliate {
  id: number;
  /** Of the link by which others sign up. */
  token: string;
  status: AffiliateAccountStatus;
  /** In US dollars, as all amounts of the programme. */
  balance: number;
}

/** The `type` of the notification that comes with the record, as `affiliate`. */
export const BALANCE_CHANGED = 'BalanceChanged';

/**
 * Someone invited by email. The two dates mark their progress, and each is null until that step is
 * reached.
 */
export interface Referral {
  id: number;
  email: string;
  signed_at: string | null;
  /** Since then they qualify: they have paid or were paid online. */
  subscribed_at: string | null;
  can_resend_invite: boolean;
}

export interface AffiliatePayout {
  id: number;
  status: AffiliatePayoutStatus;
  created_at: string;
  amount: number;
}

export interface ReferralStatistic {
  subscribed: number;
  signed: number;
  invited: number;
}

/**
 * Full addresses, for links. The states build the same ones from `Main` and a relative part such
 * as `/promotions`, so a change has to be made in both places.
 */
export class AffiliateRoute extends BaseRoute {
  static readonly Main = '/settings/affiliate';
  static readonly PromotionsAndBalance = '/settings/affiliate/promotions';
  static readonly Referrals = '/settings/affiliate/referrals';
  static readonly PayoutHistory = '/settings/affiliate/payout_history';
}

/**
 * Keyed by the status, so a new member of the enum needs an entry here to have a text and a
 * colour.
 */
export const affiliateEStatus: EStatusOptions<AffiliateAccountStatus> = {
  [AffiliateAccountStatus.Active]: { text: $localize`Active`, color: 'primary' },
  [AffiliateAccountStatus.Terminate]: { text: $localize`Terminated`, color: 'danger' },
};

/**
 * Pending alone has the colour of something under way; the three ways of not being paid out share
 * one.
 */
export const affiliatePayoutEStatus: EStatusOptions<AffiliatePayoutStatus> = {
  [AffiliatePayoutStatus.Processed]: { text: $localize`Processed`, color: 'primary' },
  [AffiliatePayoutStatus.Pending]: { text: $localize`Pending`, color: 'progress' },
  [AffiliatePayoutStatus.Canceled]: { text: $localize`Cancelled`, color: 'danger' },
  [AffiliatePayoutStatus.Failed]: { text: $localize`Failed`, color: 'danger' },
  [AffiliatePayoutStatus.Blocked]: { text: $localize`Blocked`, color: 'danger' },
};
