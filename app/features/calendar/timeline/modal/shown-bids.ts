import { type TimelineBid, TimelineAction, type TimelineEntry } from '../api/timeline';

/** The approved one first. Once the approval was declined, it alone still tells something. */
export function shownBids({ action, approved_bid, bids = [] }: Pick<TimelineEntry, 'action' | 'approved_bid' | 'bids'>): TimelineBid[] {
  const approved = approved_bid ? [approved_bid] : [];
  return action === TimelineAction.WorkorderApprovalDeclined ? approved : [...approved, ...bids];
}
