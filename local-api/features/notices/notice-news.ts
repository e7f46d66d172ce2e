/*
 * Turns changed notice rows into feed news. A new notice is told to its receiver, and a signature
 * to the landlord's side. Both cases are told apart by comparing each row with its state before
 * the change.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { SignatureStatus } from '@app/features/leases/api/lease-agreement';
import { MessengerChannelName } from '@app/features/messenger/api/messenger-channel';
import { changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { accountName } from '../feed/texts';
import { threadOf } from '../messenger/threads';
import { fullAddress, properties } from '../properties/properties';
import { notices, receiverOf } from './notices';

export const noticeNews = feedNews((work) => {
  const { store } = work;
  for (const { now, before } of changesOf(work, notices)) {
    const { accountId, id, name: notice_title, property_id, receiver_id, status } = now;
    // No earlier state means the notice has just been added. One that went by e-mail has no
    // receiver_id, and so nobody to notify.
    if (!before && receiver_id) {
      const type = status === SignatureStatus.Pending ? FeedType.NoticeSignByTenant : FeedType.Notice;
      work.notify(receiver_id, type, { notice_id: id, threadId: accountId, notice_title, landlord_name: accountName(accountId, store) });
    }
    // Only the step from pending to signed counts, so a later change to a signed notice tells
    // nothing again.
    if (status !== SignatureStatus.Signed || before?.status !== SignatureStatus.Pending) continue;
    const home = store.find(properties, property_id)!;
    work.notify({ accountId, section: 'leases', property_id }, FeedType.NoticeSignByLandlord, {
      notice_title,
      client_name: receiverOf(now, store).name,
      property_name: home.name,
      property_address: fullAddress(home),
      threadId: receiver_id && threadOf(work, accountId, receiver_id)?.id,
      channel: MessengerChannelName.Tenant,
    });
  }
});

export const noticeSubject = feedSubject('notice_id', (id, call) => call.seen(notices, id) && {});
