/*
 * Looks at each piece of work before it is told and emits VERIFICATION_CHANGED to those listeners
 * whose role may view verifications.
 */
import { VerificationPermission } from '@app/back-office/shell/api/staff-permissions';
import { VERIFICATION_CHANGED } from '@app/back-office/verification/api/verification-changed';
import { beforeTelling } from '../../core/feature';
import { listeners, userChannel } from '../../core/realtime';
import { userTable } from '../../core/user';
import { users } from '../accounts/users';
import { changesOf } from '../feed/changes';
import { verifications } from '../verification/records';
import { attempts } from './attempts';

/** Staff see at once what others have decided, and what has been handed in. */
export const staffNews = beforeTelling((work) => {
  // A new account has no before and is no news; provetta is compared by identity, so a replaced
  // object counts even with equal contents.
  const hasProgrammeNews = changesOf(work, users).some(({ before, now }) => before && before.provetta !== now.provetta);
  // Leaves before any listener is looked up.
  if (!hasProgrammeNews && !work.changed(verifications).length && !work.changed(attempts).length) return;
  for (const id of listeners(work.data)) {
    if (VerificationPermission.view(work.store.find(userTable, id)?.role)) work.emit(userChannel(id), VERIFICATION_CHANGED);
  }
});
