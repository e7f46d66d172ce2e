/*
 * Sends a realtime message with the current affiliate state to each user whose referral, payout or
 * affiliate row has changed, on that user's own channel.
 */
import { SocketEvent } from '@app/core/realtime/socket-event';
import { BALANCE_CHANGED } from '@app/features/affiliate/api/affiliate';
import { beforeTelling } from '../../core/feature';
import { userChannel } from '../../core/realtime';
import { affiliateOf, affiliatePayouts, affiliates, referrals, tellAffiliate } from './affiliates';

/** Open pages show the balance as it is now, whoever has changed it. */
export const changedBalances = beforeTelling((work) => {
  const { store } = work;
  const changed = [...work.changed(referrals), ...work.changed(affiliatePayouts)].map(({ affiliate_id }) => affiliate_id);
  // One message for each user, however many of their rows changed: `affiliate_id` holds a user id,
  // so it merges with `user_id` here.
  for (const id of new Set([...changed, ...work.changed(affiliates).map(({ user_id }) => user_id)])) {
    const affiliate = affiliateOf(id, store);
    if (!affiliate) continue;
    const told = { type: BALANCE_CHANGED, affiliate: tellAffiliate(affiliate, store) };
    work.emit(userChannel(id), SocketEvent.BroadcastNotificationCreated, told);
  }
});
