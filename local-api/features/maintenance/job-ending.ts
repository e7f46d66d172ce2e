import { EntityKind } from '@app/core/model/entity-kind';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { FeedType } from '@app/features/feed/api/feed-type';
import { MaintenanceBidEvent } from '@app/features/maintenance/jobs/api/maintenance-bid';
import type { Call } from '../../core/call';
import { type Job, beforeLanding, job } from '../../core/feature';
import { MILLISECONDS_PER_HOUR, millisecondsOf } from '../../core/time';
import type { Work } from '../../core/work';
import { remember } from '../timeline/history';
import { threads } from '../messenger/threads';
import { type BidRow, bids, canBeOffered, openJobOf } from './jobs';
import { aboutFor } from './request-news';
import { requests } from './requests';

/** To everybody who sees it now. */
export const tellOfJob = (call: Call, bid: BidRow): void => call.announce(MaintenanceBidEvent.Changed, bids, bid, () => ({ id: bid.id }));

/** Nobody talks about it any more. */
export function endJob(work: Work, bid: BidRow): void {
  if ('announce' in work) tellOfJob(work as Call, bid);
  work.store.change(bids, bid.id, { ends_at: work.now });
  for (const { id } of work.store.by(threads, 'bid_id', bid.id)) work.removeWhole(threads, id);
}

/** Nobody was hired in time, and the landlord hears of it. */
export const jobExpiry: Job<{ id: number }> = job('job-expiry', ({ id }, work) => {
  const { store } = work;
  const bid = store.find(bids, id);
  // Something else has ended it before.
  if (!bid || millisecondsOf(bid.ends_at) < millisecondsOf(bid.created_at) + bid.life_time * MILLISECONDS_PER_HOUR) return;
  endJob(work, bid);
  remember(work, EntityKind.Workorder, bid.request_id, TimelineAction.JobEnded, { accountId: bid.accountId });
  const request = store.find(requests, bid.request_id)!;
  const { accountId, property_id } = bid;
  work.notify({ accountId, section: 'workorders', property_id }, FeedType.MaintenanceJobExpired, aboutFor(accountId, request, work), {
    more: `You can offer "${request.title}" again.`,
  });
});

/** It ends with the first change of its request after which nobody could post it, whoever makes that change. */
export const jobsEndWithRequest = beforeLanding((work) => {
  for (const id of work.store.changes.get(requests.type)?.keys() ?? []) {
    const request = work.store.find(requests, id);
    const bid = request && openJobOf(request, work);
    if (bid && !(canBeOffered(request, work.store) && request.accounts.includes(bid.accountId))) endJob(work, bid);
  }
});
