import { type Affiliate, AffiliateAccountStatus, AffiliatePayoutStatus } from '@app/features/affiliate/api/affiliate';
import { FeedType } from '@app/features/feed/api/feed-type';
import { PaymentStatus } from '@app/features/payments/api/payment-status';
import { difference, sum } from '@app/core/model/money';
import { UserRole } from '@app/core/user/user-role';
import { CompanyId } from '@frontend/global/company/company';
import { beforeLanding, extend, table } from '../../core/feature';
import type { Row, Rows } from '../../core/store';
import { type User, userTable } from '../../core/user';
import type { Work } from '../../core/work';
import { refundableOf } from '../accounting/figures';
import { type PaymentRow, paymentTable } from '../accounting/rows';
import { signedUp } from '../accounts/signed-up.part';
import { users } from '../accounts/users';
import { disputes, isDisputed, paymentsIn } from '../disputes/disputes';
import { checkoutOf } from '../payments/checkout-rows';

export interface AffiliateRow extends Row {
  readonly user_id: number;
  readonly token: string;
  readonly status: AffiliateAccountStatus;
  readonly joined_at: string;
}

export interface ReferralRow extends Row {
  /** The user who has brought them. */
  readonly affiliate_id: number;
  readonly email: string;
  /** By e-mail, unless they have followed the link. */
  readonly invited_at: string | null;
  readonly signed_at: string | null;
  readonly subscribed_at: string | null;
  readonly user_id: number | null;
}

export interface PayoutRow extends Row {
  readonly affiliate_id: number;
  readonly amount: number;
  readonly status: AffiliatePayoutStatus;
  readonly created_at: string;
  /** By which money that staff have sent can be found. */
  readonly details?: string;
}

export const affiliates = table<AffiliateRow>('affiliate');
export const referrals = table<ReferralRow>('affiliate_referral');
export const affiliatePayouts = table<PayoutRow>('affiliate_payout');

/** For each referral that qualifies. In US dollars. */
export const REWARD = 20;

const { Pending, Processed } = AffiliatePayoutStatus;

export const affiliateOf = (userId: number, store: Rows): AffiliateRow | undefined => store.by(affiliates, 'user_id', userId)[0];

/** Rewards, less what is paid out or asked for. */
export function balanceOf(userId: number, store: Rows): number {
  const earned = store.by(referrals, 'affiliate_id', userId).filter(({ subscribed_at }) => subscribed_at).length * REWARD;
  const taken = store.by(affiliatePayouts, 'affiliate_id', userId).filter(({ status }) => status === Pending || status === Processed);
  return difference(earned, sum(taken.map(({ amount }) => amount)));
}

export function tellAffiliate({ id, status, token, user_id }: AffiliateRow, store: Rows): Affiliate {
  return { id, status, token, balance: balanceOf(user_id, store) };
}

export const affiliateOfUser = extend(users, {
  attributes: {
    affiliate: ({ id }, { store, user }) => {
      const affiliate = id === user?.id ? affiliateOf(id, store) : undefined;
      return affiliate && tellAffiliate(affiliate, store);
    },
  },
});

/** Landlords of the main brand, though not their teams, and service pros. */
export const mayTakePart = ({ organization, role }: User): boolean =>
  role === UserRole.Professional || (role === UserRole.Landlord && organization === CompanyId.Keystead);

/** Whoever has signed up by somebody's link, or with an address to which an invitation went. */
function noteReferral(work: Work, user: User, token: string | null | undefined): void {
  const { store } = work;
  const invited = store.by(referrals, 'email', user.email).find(({ user_id }) => !user_id);
  const [affiliate] = token ? store.by(affiliates, 'token', token) : [];
  if (invited && (!affiliate || invited.affiliate_id === affiliate.user_id)) {
    store.change(referrals, invited.id, { signed_at: work.now, user_id: user.id });
  } else if (affiliate?.status === AffiliateAccountStatus.Active) {
    const signed = { email: user.email, invited_at: null, signed_at: work.now, subscribed_at: null, user_id: user.id };
    store.add(referrals, { affiliate_id: affiliate.user_id, ...signed });
  }
}

export const referralsSignUp = signedUp((call, user, { affiliate_token }) => noteReferral(call, user, affiliate_token));

/** Who has taken an online payment that has arrived, and who has made it: as long as something of it is left. */
function sidesOf(payment: PaymentRow | undefined, store: Rows): readonly number[] {
  const { accountId, is_refund, online } = payment ?? {};
  if (is_refund || online?.status !== PaymentStatus.Success) return [];
  const payerId = checkoutOf(online.token, store)?.payerId ?? online.payer_id;
  // What the service has taken, and what was taken back, is no business between two.
  return accountId && payerId && payerId !== accountId ? [accountId, payerId] : [];
}

const isLeft = (payment: PaymentRow, store: Rows): boolean => refundableOf(payment, store) > 0 && !isDisputed(payment, store);

/** Their first online payment, made or taken, brings the reward. */
export const referralsQualify = beforeLanding((work) => {
  const { store } = work;
  for (const payment of work.changed(paymentTable)) {
    for (const id of isLeft(payment, store) ? sidesOf(payment, store) : []) {
      const referral = store.by(referrals, 'user_id', id).find(({ subscribed_at }) => !subscribed_at);
      if (!referral || affiliateOf(referral.affiliate_id, store)?.status !== AffiliateAccountStatus.Active) continue;
      store.change(referrals, referral.id, { subscribed_at: work.now });
      if (store.find(userTable, referral.affiliate_id)) {
        work.notify(referral.affiliate_id, FeedType.AffiliateCustomerSubscribed, { amount: REWARD.toFixed(2) });
      }
    }
  }
});

/** Once all of their online payments went back, it brings none. What was withdrawn stays so. */
function endIfReturned({ store }: Pick<Work, 'store'>, { affiliate_id, id, subscribed_at, user_id }: ReferralRow): boolean {
  if (!subscribed_at || !user_id || balanceOf(affiliate_id, store) < REWARD) return false;
  const own = store.all(paymentTable).filter((payment) => sidesOf(payment, store).includes(user_id));
  if (!own.length || own.some((payment) => isLeft(payment, store))) return false;
  store.change(referrals, id, { subscribed_at: null });
  return true;
}

export const referralsEnd = beforeLanding((work) => {
  const { store } = work;
  const refunded = work.changed(paymentTable).map(({ refund_of }) => store.find(paymentTable, refund_of));
  const disputed = work.changed(disputes).flatMap((dispute) => paymentsIn(dispute, store));
  for (const payment of [...refunded, ...disputed]) {
    for (const id of sidesOf(payment, store)) {
      for (const referral of store.by(referrals, 'user_id', id)) endIfReturned(work, referral);
    }
  }
});

/** Their payments may have gone back while the reward was asked for. How many bring none any more. */
export const endReturned = (work: Work, affiliateId: number): number =>
  work.store.by(referrals, 'affiliate_id', affiliateId).filter((referral) => endIfReturned(work, referral)).length;
