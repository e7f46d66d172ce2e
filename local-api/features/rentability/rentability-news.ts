/*
 * Turns the payment of a rent report into news for the account that bought it, and gives that news
 * a link to the report's file. The report_id put into the details is the key by which the subject
 * finds the report again.
 */
import { FeedType } from '@app/features/feed/api/feed-type';
import { changesOf } from '../feed/changes';
import { feedNews } from '../feed/feed-news.part';
import { feedSubject } from '../feed/feed-subject.part';
import { files, recordOf } from '../files/stored-files';
import { homeOf } from '../properties/properties';
import { rentabilityReports } from './rentability';

/** Whoever has bought it finds it again here. */
export const boughtReports = feedNews((work) => {
  for (const { now, before } of changesOf(work, rentabilityReports)) {
    // Only the step from unpaid to paid counts, so later changes of a paid report bring no second
    // notice.
    if (!now.is_paid || before?.is_paid) continue;
    const { accountId, id, property_id } = now;
    const details = { report_id: id, property_info: homeOf(now, work.store) };
    work.notify({ accountId, section: 'reports', property_id }, FeedType.PaidServiceRentrange, details, { isNews: true });
  }
});

export const reportSubject = feedSubject('report_id', (id, call) => {
  const file = call.store.find(files, call.seen(rentabilityReports, id)?.file_id);
  return file && { reportLink: recordOf(call, file).file_url };
});
