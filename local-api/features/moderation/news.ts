/*
 * Sends a signal to listening users who may view moderation whenever listings, reports or reviews
 * change in a way that concerns it. The signal carries no data.
 */
import { MODERATION_CHANGED } from '@app/back-office/moderation/api/moderation-changed';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { ListingStatus } from '@app/features/listings/api/listing-terms';
import { beforeTelling } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { userTable } from '../../core/user';
import { changesOf } from '../feed/changes';
import { listings } from '../listings/listings';
import { requestReviews } from '../maintenance/request-parts';
import { listingReports, profileReports } from './reports';

/** Staff see at once what others have decided, and what has been reported, written or sent in again. */
export const moderationNews = beforeTelling((work) => {
  // Counts a move into Pending as well as out of it, and a new listing that starts there. Going
  // from Listed to Unlisted does not count. Clearing a listed home shows up through its changed
  // reports instead.
  const isSentIn = changesOf(work, listings).some(
    ({ before, now }) => before?.status !== now.status && [before?.status, now.status].includes(ListingStatus.Pending),
  );
  const said = [...work.changed(listingReports), ...work.changed(profileReports), ...work.changed(requestReviews)];
  if (!isSentIn && !said.length) return;
  for (const id of listeners(work.data)) {
    if (SupportPermission.view(work.store.find(userTable, id)?.role)) work.emit(userChannel(id), MODERATION_CHANGED);
  }
});
