/*
 * After work that touched accounts, merchants or reports, it decides whether staff screens need a
 * refresh, and if so sends FRAUD_CHANGED on the channel of each listener whose role has the
 * support permission. An account without a former state, one just made, isn't news.
 */
import { FRAUD_CHANGED } from '@app/back-office/fraud/api/fraud-changed';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { beforeTelling } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { userTable } from '../../core/user';
import { merchants } from '../accounts/merchants';
import { users } from '../accounts/users';
import { changesOf } from '../feed/changes';
import { suspiciousReports } from './radar';

/** Staff see at once what others have decided, and that a report is ready. */
export const fraudNews = beforeTelling((work) => {
  const isJudged = changesOf(work, users).some(
    ({ before, now }) => before && (before.fraud_status !== now.fraud_status || before.is_suspended !== now.is_suspended),
  );
  // Unlike above, a new merchant can count too: without a former row the left side is undefined,
  // which differs from whatever state it starts in.
  const isAsked = changesOf(work, merchants).some(({ before, now }) => before?.faster !== now.faster);
  if (!isJudged && !isAsked && !work.changed(suspiciousReports).length) return;
  for (const id of listeners(work.data)) {
    if (SupportPermission.view(work.store.find(userTable, id)?.role)) work.emit(userChannel(id), FRAUD_CHANGED);
  }
});
