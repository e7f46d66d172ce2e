/*
 * Lets a landlord or service pro join the affiliate program, invite people by e-mail, follow their
 * referrals and ask for payouts. The handlers find the caller's affiliate row through
 * `affiliateIn`, apart from activation, which may have to create it. Reading stays open after
 * participation has ended, while inviting, resending and withdrawing are refused then. No balance
 * is stored: a withdrawal adds a pending payout row, and `balanceOf` subtracts it from then on.
 */
import { randomBytes } from 'node:crypto';
import { AffiliateAccountStatus, AffiliatePayoutStatus } from '@app/features/affiliate/api/affiliate';
import { FeedType } from '@app/features/feed/api/feed-type';
import { toCents } from '@app/core/model/money';
import { UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { forbidden, invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { list, money, yesNo } from '../../core/fields';
import { dayIn } from '../../core/time';
import { isPaidOnline } from '../accounts/merchants';
import { findByEmail } from '../accounts/users';
import { WITHDRAWAL } from '../configuration/configuration';
import { organizationNamed } from '../configuration/organizations';
import { email } from '../contacts/contact-fields';
import {
  type AffiliateRow,
  type ReferralRow,
  affiliateOf,
  affiliatePayouts,
  affiliates,
  balanceOf,
  mayTakePart,
  referrals,
  tellAffiliate,
} from './affiliates';

/** `field` names what is refused to whose participation has ended. */
function affiliateIn({ me, store }: Call, field?: string): AffiliateRow {
  const affiliate = affiliateOf(me.id, store);
  if (!affiliate) throw notFound();
  if (field && affiliate.status !== AffiliateAccountStatus.Active) throw invalid({ [field]: 'Your participation has ended.' });
  return affiliate;
}

/**
 * `invited_at` is read as UTC, then turned into a calendar day in the caller's zone. An invitation
 * of 03:00 UTC on 2 March belongs to 1 March in New York, so it may be repeated after local
 * midnight, not 24 hours later. Null counts as not invited today.
 */
const wasInvitedToday = ({ invited_at }: ReferralRow, call: Call): boolean =>
  !!invited_at && dayIn(call.zone, Date.parse(`${invited_at.replace(' ', 'T')}Z`)) === call.today;

/**
 * Sorts a copy. A leading minus turns the order round, so `-id` puts the highest id first; `usual`
 * applies if nothing was asked for. A key that the rows lack compares as equal throughout, which
 * keeps their order.
 */
export const sorted = <R extends object>(rows: readonly R[], asked: unknown, usual: string): R[] => {
  const sort = String(asked ?? usual);
  const key = sort.replace(/^-/, '') as keyof R;
  // The type of the first value decides: numbers are subtracted, the rest is compared as text.
  // Null becomes empty text, so rows without a date come first in ascending order.
  const compare = (one: unknown, other: unknown) =>
    typeof one === 'number' ? one - Number(other) : String(one ?? '').localeCompare(String(other ?? ''));
  return [...rows].sort((one, other) => compare(one[key], other[key]) * (sort.startsWith('-') ? -1 : 1));
};

/**
 * The token is the affiliate's own and the same in all their invitations. Sign-up takes it as
 * `affiliate_token` and finds the affiliate by it.
 */
function invite(call: Call, { email: to }: Pick<ReferralRow, 'email'>, token: string): void {
  const link = `${call.origin.replace('//api.', '//app.')}/signup?affiliate=${token}`;
  const brand = organizationNamed(call.store, call.me.organization)!.config.name;
  call.mail({ to, subject: `${call.me.firstName} recommends ${brand} to you`, text: 'Sign up, and look around.', link });
}

/**
 * Participation is checked before the body is read, so whoever has left is told so even if the
 * addresses are wrong too.
 */
function sendInvites(call: Call): void {
  const { token } = affiliateIn(call, 'emails');
  const { emails } = call.body({ emails: list(email(254), 10) });
  if (!emails.length) throw invalid({ emails: 'Add at least one address.' });
  // The whole list is checked before a row is added or a mail goes out: one known address refuses
  // them all. Referral rows hold lower-case addresses, hence the lower case in the lookup.
  const known = emails.find((each) => findByEmail(call, each) || call.store.by(referrals, 'email', each.toLowerCase()).length);
  if (known) throw invalid({ emails: `${known} is invited or registered already.` });
  // An address given twice in one request passes the check above, as neither is stored yet. The
  // Set makes one row and one mail of them.
  for (const each of new Set(emails.map((one) => one.trim().toLowerCase()))) {
    const added = { affiliate_id: call.me.id, email: each, invited_at: call.now, signed_at: null, subscribed_at: null, user_id: null };
    invite(call, call.store.add(referrals, added), token);
  }
}

/**
 * The pending row lowers the balance at once, so the same money cannot be asked for twice. With
 * 130.10 earned and left, a request for 100 leaves 30.10.
 */
function withdraw(call: Call): void {
  affiliateIn(call, 'amount');
  const { amount } = call.body({ amount: money });
  if (!isPaidOnline(call.me.accountId, call.store)) throw invalid({ amount: 'Set up online payments first: the money goes there.' });
  const balance = balanceOf(call.me.id, call.store);
  const { max_withdraw_amount: most, min_withdraw_amount: least } = WITHDRAWAL;
  // Taking the smaller of the two means that a balance below the minimum is refused here, whatever
  // the amount: with 30.10 left, a request for 100 gets this message and not the next one. Whole
  // cents keep rounding remainders of the dollar amounts out of the comparison.
  if (toCents(Math.min(amount, balance)) < toCents(least)) throw invalid({ amount: `You can withdraw from ${least} dollars on.` });
  if (toCents(amount) > toCents(Math.min(balance, most))) throw invalid({ amount: 'This is more than you can withdraw now.' });
  call.store.add(affiliatePayouts, { affiliate_id: call.me.id, amount, status: AffiliatePayoutStatus.Pending, created_at: call.now });
}

export const affiliateRoutes = routes((api) => {
  const access = { roles: [UserRole.Landlord, UserRole.Professional] };
  api.post('/affiliates/activate', access, (call) => {
    // Narrower than the roles above: a landlord must belong to the main brand as well.
    if (!mayTakePart(call.me)) throw forbidden();
    if (!call.body({ agree_with_terms: yesNo }).agree_with_terms) throw invalid({ agree_with_terms: 'Must be accepted' });
    const joined = { user_id: call.me.id, status: AffiliateAccountStatus.Active, joined_at: call.now };
    // Activating again returns the existing row as it is, with no second notification. A
    // terminated affiliate therefore stays terminated and keeps the old token.
    const known = affiliateOf(call.me.id, call.store);
    const affiliate = known ?? call.store.add(affiliates, { ...joined, token: randomBytes(8).toString('hex') });
    if (!known) call.notify(call.me.id, FeedType.AffiliateJoined, {}, { isNews: true });
    return tellAffiliate(affiliate, call.store);
  });

  api.get('/affiliates/referrals/statistic', access, (call) => {
    const own = call.store.by(referrals, 'affiliate_id', affiliateIn(call).user_id);
    // The three counts overlap and are no funnel: who came by the link has no `invited_at`, so
    // more can have signed up than were invited.
    const count = (key: 'invited_at' | 'signed_at' | 'subscribed_at') => own.filter((referral) => referral[key]).length;
    return { subscribed: count('subscribed_at'), signed: count('signed_at'), invited: count('invited_at') };
  });
  api.get('/affiliates/referrals', access, (call) => {
    const own = call.store.by(referrals, 'affiliate_id', affiliateIn(call).user_id);
    const told = own.map((referral) => ({
      id: referral.id,
      email: referral.email,
      signed_at: referral.signed_at,
      subscribed_at: referral.subscribed_at,
      status: referral.signed_at ? 1 : 0,
      can_resend_invite: !referral.signed_at && !wasInvitedToday(referral, call),
    }));
    // Sorting runs over the told fields, so `sort` cannot reach a column that the answer leaves
    // out.
    return call.page(sorted(told, call.query['sort'], '-id'));
  });
  api.post('/affiliates/referrals', access, sendInvites);
  api.put('/affiliates/referrals/:id', access, (call) => {
    const { token, user_id } = affiliateIn(call, 'email');
    const referral = call.store.find(referrals, call.id);
    // A missing referral and somebody else's get the same answer, so the ids of others are not
    // given away.
    if (referral?.affiliate_id !== user_id) throw notFound();
    if (referral.signed_at || wasInvitedToday(referral, call)) throw invalid({}, 'You can resend it tomorrow.');
    // Moving the date is what blocks another resend on the same day.
    call.store.change(referrals, referral.id, { invited_at: call.now });
    invite(call, referral, token);
  });

  api.get('/affiliates/payouts', access, (call) => {
    const own = call.store.by(affiliatePayouts, 'affiliate_id', affiliateIn(call).user_id);
    const told = own.map(({ amount, created_at, id, status }) => ({ amount, created_at, id, status }));
    return call.page(sorted(told, call.query['sort'], '-created_at'));
  });
  api.post('/affiliates/payouts', { ...access, isPersonal: 'money' }, withdraw);
});
