import { MaintenanceBidEvent } from '@app/features/maintenance/jobs/api/maintenance-bid';
import type { Call } from '../../core/call';
import { type Job, beforeLanding, job } from '../../core/feature';
import type { Work } from '../../core/work';
import { threads } from '../messenger/threads';
import { type BidRow, bids, canBeOffered, openJobOf } from './jobs';
import { requests } from './requests';

/** To everybody who sees it now. */
export const tellOfJob = (call: Call, bid: BidRow): void => call.announce(MaintenanceBidEvent.Changed, bids, bid, () => ({ id: bid.id }));

/** Nobody talks about it any more. */
export function endJob(work: Work, bid: BidRow): void {
  if ('announce' in work) tellOfJob(work as Call, bid);
  work.store.change(bids, bid.id, { ends_at: work.now });
  for (const { id } of work.store.by(threads, 'bid_id', bid.id)) work.removeWhole(threads, id);
}

export const jobExpiry: Job<number> = job('job-expiry', (id, work) => {
  const bid = work.store.find(bids, id);
  if (bid) endJob(work, bid);
});

/** It ends with the first change of its request after which nobody could post it, whoever makes that change. */
export const jobsEndWithRequest = beforeLanding((work) => {
  for (const id of work.store.changes.get(requests.type)?.keys() ?? []) {
    const request = work.store.find(requests, id);
    const bid = request && openJobOf(request, work);
    if (bid && !(canBeOffered(request, work.store) && request.accounts.includes(bid.accountId))) endJob(work, bid);
  }
});
