/*
 * Lets staff look after the affiliate programme: who takes part and with what success, whether
 * they may go on, what becomes of their withdrawals, and the figures for the charts. Requests name
 * the user, from whom the affiliate is found first and then, where one is asked for, the payout.
 * Reading needs the permission for statistics, and changing anything the one for support. Balances
 * are worked out from the store whenever they are needed, so a change to a payout needs no second
 * write here, but the user's open pages are told of it.
 */
import type { AdminAffiliate } from '@app/back-office/affiliates/admin-affiliate';
import { StatisticsPermission, SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { AffiliateAccountStatus, AffiliatePayoutStatus, AffiliateRoute } from '@app/features/affiliate/api/affiliate';
import { FeedType } from '@app/features/feed/api/feed-type';
import { TicketRoute } from '@app/features/support/api/ticket-route';
import { sum, toCents } from '@app/core/model/money';
import { UserLandlordMode, UserRole } from '@app/core/user/user-role';
import type { Call } from '../../core/call';
import { invalid, notFound } from '../../core/errors';
import { routes } from '../../core/feature';
import { money, optional, text } from '../../core/fields';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { fullName, userTable } from '../../core/user';
import { type Account, tellAccount, users } from '../accounts/users';
import { moneyText } from '../feed/texts';
import { chosenOrganization, userIn } from '../staff-users/access';
import { type Countable, countBy, countOverTime, findCounted } from '../statistics/counting';
import {
  REWARD,
  type AffiliateRow,
  type PayoutRow,
  type ReferralRow,
  affiliateOf,
  affiliatePayouts,
  affiliates,
  balanceOf,
  endReturned,
  referrals,
} from './affiliates';
import { sorted } from './affiliate-routes';

const { Active, Terminate } = AffiliateAccountStatus;
const { Blocked, Pending, Processed } = AffiliatePayoutStatus;

function tell({ store }: Call, { id, status, user_id }: AffiliateRow): AdminAffiliate {
  const user = store.find(users, user_id)!;
  // In referrals and payouts alike, affiliate_id holds the id of the user, not that of the
  // affiliate's own row. Passing the row's id here would count somebody else's referrals, or none.
  const own = store.by(referrals, 'affiliate_id', user_id);
  // The three counts overlap, as one referral can have all three dates. Somebody who was invited,
  // signed up and subscribed adds one to each; somebody who came by a link and only signed up adds
  // one to signed alone.
  return {
    id,
    status,
    user_id,
    user: { id: user.id, role: user.role!, name: fullName(user), email: user.email },
    balance: balanceOf(user_id, store),
    invited: own.filter(({ invited_at }) => invited_at).length,
    signed: own.filter(({ signed_at }) => signed_at).length,
    subscribed: own.filter(({ subscribed_at }) => subscribed_at).length,
  };
}

/** By the user who takes part. */
function affiliateIn(call: Call): AffiliateRow {
  const affiliate = affiliateOf(userIn(call).id, call.store);
  if (!affiliate) throw notFound();
  return affiliate;
}

function payoutIn(call: Call): PayoutRow {
  const payout = call.store.find(affiliatePayouts, Number(call.asked.params['payout_id']));
  // A payout that doesn't exist fails this comparison too, since undefined equals no user's id. So
  // a missing one and one of another affiliate get the same answer, and below this line the payout
  // is known to be there.
  if (payout?.affiliate_id !== affiliateIn(call).user_id) throw notFound();
  // A decision is final: a second click on confirm or decline ends here, before anything is
  // written or mailed again.
  if (payout.status !== Pending) throw invalid({}, 'Somebody has decided on this payout already.');
  return payout;
}

/** Of the chosen organization. */
function lookedAfter(call: Call): AffiliateRow[] {
  const chosen = chosenOrganization(call);
  return call.store.all(affiliates).filter(({ user_id }) => call.store.find(users, user_id)?.organization === chosen);
}

const tellUser = (call: Call, id: number): void => tellAccount(call, call.store.find(userTable, id)!);

function changeStatus(call: Call, status: AffiliateAccountStatus): AdminAffiliate {
  const affiliate = affiliateIn(call);
  const changed = call.store.change(affiliates, affiliate.id, { status });
  // Asking for the status that the affiliate has already is answered as usual, but sends no
  // notice. The comparison needs the row as it was read before the change.
  if (changed.status !== affiliate.status) {
    call.notify(affiliate.user_id, status === Active ? FeedType.UserAffiliateReactivated : FeedType.UserAffiliateTerminated);
    tellUser(call, affiliate.user_id);
  }
  return tell(call, changed);
}

/**
 * With isNamed the payment must have a name, which is all that sets provide apart from confirm.
 */
function decide(call: Call, status: AffiliatePayoutStatus, isNamed = false): void {
  const { payment_id: details } = call.body({ payment_id: isNamed ? text(255) : optional(text(255)) });
  // The payout is looked up and checked before the store is changed, so a refusal leaves nothing
  // behind. Without a payment_id, the details that the row has are kept.
  const payout = call.store.change(affiliatePayouts, payoutIn(call).id, { status, ...(details && { details }) });
  const amount = moneyText(payout.amount, 'USD');
  const isSent = status === Processed;
  // Only a declined payout can cost referrals. Their number times REWARD is what the mail names as
  // lost: a result of 2 means two rewards less, and 0 leaves that part of the sentence out.
  const lost = isSent ? 0 : endReturned(call, payout.affiliate_id) * REWARD;
  const less = lost ? `, less ${moneyText(lost, 'USD')} for referrals whose payments were all refunded` : '';
  call.mail({
    to: call.store.find(userTable, payout.affiliate_id)!.email,
    subject: isSent ? `${amount} of your rewards are on their way` : `Your withdrawal of ${amount} was declined`,
    text: isSent
      ? details
        ? `The payment is called ${details}.`
        : 'We have sent them to you.'
      : `The amount is in your balance again${less}. Please ask our support team for the reason.`,
    link: isSent ? AffiliateRoute.PayoutHistory : TicketRoute.Scenario,
  });
  tellUser(call, payout.affiliate_id);
}

/** Money that was sent in another way. */
function recordPayment(call: Call): void {
  const { user_id } = affiliateIn(call);
  const { amount, details } = call.body({ amount: money, details: text(255) });
  // An amount equal to the balance passes, so all of it can be paid out at once.
  if (toCents(amount) > toCents(balanceOf(user_id, call.store))) throw invalid({ amount: 'This is more than the balance.' });
  // Stored as processed from the start: there is nothing left to decide, payoutIn refuses it, and
  // the statistics count it as paid.
  call.store.add(affiliatePayouts, { affiliate_id: user_id, amount, details, status: Processed, created_at: call.now });
  tellUser(call, user_id);
}

const referred = (key: 'invited_at' | 'signed_at' | 'subscribed_at'): Countable<ReferralRow> => ({
  table: referrals,
  when: (referral) => referral[key],
  // A referral is counted for the user who referred, not for the one who came.
  accountId: ({ affiliate_id }) => affiliate_id,
});

const joined: Countable<AffiliateRow> = { table: affiliates, when: ({ joined_at }) => joined_at, accountId: ({ user_id }) => user_id };

/**
 * The keys are the types that the address may name. The entries read rows of different tables,
 * which one record type can't express, hence the cast; each entry brings the readers that fit its
 * own table.
 */
const activities: Readonly<Record<string, Countable<never>>> = {
  affiliates: joined,
  invited: referred('invited_at'),
  signed: referred('signed_at'),
  qualified: referred('subscribed_at'),
} as never;

const kinds = ['landlord', 'pm', 'professional'] as const;

/**
 * The role decides first, then the mode. Everybody who is neither a professional nor in PM mode
 * counts as a landlord, and only a missing user has no kind.
 */
function kindOf(user: Account | undefined): (typeof kinds)[number] | undefined {
  if (user?.role === UserRole.Professional) return 'professional';
  return user && (user.mode === UserLandlordMode.PM ? 'pm' : 'landlord');
}

const MONTH = 30 * MILLISECONDS_PER_DAY;

export const affiliateAdminRoutes = routes((api) => {
  const figures = { staff: StatisticsPermission };
  const access = { staff: SupportPermission };
  api.get('/admin/affiliates', figures, (call) => {
    void call.query['date'];
    // Rows are told before they are sorted, because the balance and the counts exist only in what
    // tell returns.
    return call.page(
      sorted(
        lookedAfter(call).map((affiliate) => tell(call, affiliate)),
        call.query['sort'],
        '-balance',
      ),
    );
  });
  api.get('/admin/affiliates/:id', figures, (call) => tell(call, affiliateIn(call)));
  api.get('/admin/affiliates/:id/payouts', figures, (call) => {
    const own = call.store.by(affiliatePayouts, 'affiliate_id', affiliateIn(call).user_id);
    const told = own.map(({ amount, created_at, id, status }) => ({ amount, created_at, id, status }));
    return call.page(sorted(told, call.query['sort'], '-created_at'));
  });
  api.put('/admin/affiliates/:id/terminate', access, (call) => changeStatus(call, Terminate));
  api.put('/admin/affiliates/:id/reactivate', access, (call) => changeStatus(call, Active));
  api.post('/admin/affiliates/:id/payments', access, recordPayment);
  api.put('/admin/affiliates/:id/payouts/:payout_id/confirm', access, (call) => decide(call, Processed));
  api.put('/admin/affiliates/:id/payouts/:payout_id/provide', access, (call) => decide(call, Processed, true));
  api.put('/admin/affiliates/:id/payouts/:payout_id/decline', access, (call) => decide(call, Blocked));

  api.get('/admin/stats/affiliates/activity/:type', figures, (call) => {
    const counted = activities[call.asked.params['type']!];
    if (!counted) throw notFound();
    return { data: countOverTime(call, counted, [{ label: 'Users' }]) };
  });
  api.get('/admin/stats/affiliates/source', figures, (call) =>
    countBy(call, referred('signed_at'), ['email', 'link'], ({ invited_at }) => (invited_at ? 'email' : 'link')),
  );
  api.get('/admin/stats/affiliates/payouts', figures, (call) => {
    const found = findCounted(call, {
      table: affiliatePayouts,
      // Payouts go by the time they were created. A decision stores no time of its own, so a
      // payout confirmed much later still counts for the earlier date.
      when: ({ created_at }) => created_at,
      accountId: ({ affiliate_id }) => affiliate_id,
    });
    const of = (wanted: AffiliatePayoutStatus) => sum(found.filter(({ row }) => row.status === wanted).map(({ row }) => row.amount));
    // Unlike the other two sums, this one doesn't come from the payouts found above: it is what
    // all affiliates of the chosen organization have in their balance now.
    const unpaid = sum(lookedAfter(call).map(({ user_id }) => balanceOf(user_id, call.store)));
    return { unpaid, pending: of(Pending), paid: of(Processed) };
  });
  api.get('/admin/stats/affiliates/users', figures, (call) =>
    countBy(call, joined, kinds, ({ user_id }) => kindOf(call.store.find(users, user_id))),
  );
  // The kind is that of the referral's user_id, whereas the conversion below goes by its
  // affiliate_id.
  api.get('/admin/stats/affiliates/referrals', figures, (call) =>
    countBy(call, referred('signed_at'), kinds, ({ user_id }) => kindOf(call.store.find(users, user_id))),
  );
  api.get('/admin/stats/affiliates/faux', figures, (call) =>
    countBy(call, referred('signed_at'), ['qualified', 'faux'], ({ signed_at, subscribed_at }) => {
      if (subscribed_at) return 'qualified';
      // The stored time has a space and no zone. The T and the Z make it a UTC time; without the Z
      // it would be read in the zone of the machine. Somebody who signed up 31 days ago and never
      // subscribed is faux, while after 10 days it is still open, so they are in neither group.
      return Date.parse(`${signed_at!.replace(' ', 'T')}Z`) < call.time - MONTH ? 'faux' : undefined;
    }),
  );
  api.get('/admin/stats/affiliates/conversion', figures, (call) => {
    const invited = findCounted(call, referred('invited_at')).map(({ row }) => row);
    // Whoever came by a link was never invited and would make invitations look more successful
    // than they are. The empty array drops such a row.
    const signed = findCounted(call, referred('signed_at')).flatMap(({ row }) => (row.invited_at ? row : []));
    // Splits by the kind of the affiliate. Everything but a professional falls on the landlord
    // side, PMs and missing users included.
    const of = (rows: readonly ReferralRow[], isPro: boolean) =>
      rows.filter(({ affiliate_id }) => (kindOf(call.store.find(users, affiliate_id)) === 'professional') === isPro).length;
    return {
      landlord: { signed: of(signed, false), invited: of(invited, false) },
      professional: { signed: of(signed, true), invited: of(invited, true) },
    };
  });
});
