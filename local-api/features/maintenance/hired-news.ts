/*
 * Writes to the service pros who were passed over once a job has gone to one of them. It walks the
 * bids changed in the current work, picks those that have just closed with somebody hired, and
 * mails every other account whose offer is still pending, with a link to look for more jobs.
 */
import { NotificationGroupKey } from '@app/features/account-settings/api/notification-group-key';
import { MaintenanceRoute } from '@app/features/maintenance/api/maintenance-route';
import { MaintenanceBidRequestStatus } from '@app/features/maintenance/jobs/api/maintenance-bid';
import { changesOf } from '../feed/changes';
import { mailNews } from '../feed/feed';
import { feedNews } from '../feed/feed-news.part';
import { accountName } from '../feed/texts';
import { cityAddress, properties } from '../properties/properties';
import { bidRequests, bids, contractorOf, isOpen, priceOf } from './jobs';
import { requests } from './requests';

/** Once somebody is hired, nobody else who has bid waits in vain. */
export const givenJobs = feedNews((work) => {
  const { store } = work;
  for (const { now: bid, before } of changesOf(work, bids)) {
    const request = store.find(requests, bid.request_id)!;
    const hired = contractorOf(request, store);
    // Only the step from open to closed counts, so a later change to an ended bid mails nobody
    // twice. A job that ends without a contractor is passed over too.
    if (!before || !isOpen(before, work) || isOpen(bid, work) || !hired) continue;
    for (const offer of store.by(bidRequests, 'bid_id', bid.id)) {
      if (offer.accountId === hired || offer.status !== MaintenanceBidRequestStatus.Pending) continue;
      const town = cityAddress(store.find(properties, bid.property_id)!);
      mailNews(work, offer.accountId, NotificationGroupKey.MaintenanceStatusChanges, {
        subject: `Somebody else was hired: ${request.title}`,
        text: `${accountName(bid.accountId, store)} has given the job in ${town} to somebody else. Thank you for your offer of ${priceOf(offer)}. Here are other jobs around you:`,
        link: MaintenanceRoute.Search,
      });
    }
  }
});
