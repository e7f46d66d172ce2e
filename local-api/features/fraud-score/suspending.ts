/*
 * Shows staff an account and lets them suspend or reopen it. The route refuses requests that would
 * change nothing or contradict the owner's state, and suspend then writes the flags, carries them
 * over to the team if the user owns the account, and records the step in the timeline and the
 * authentication log. Two flags work together: is_suspended stops a user, and
 * is_suspended_with_owner remembers that the owner's suspension was the cause.
 */
import type { UserAccount } from '@app/back-office/fraud/api/user-account';
import { SupportPermission } from '@app/back-office/shell/api/staff-permissions';
import { UserRole } from '@app/core/user/user-role';
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { yesNo } from '../../core/fields';
import { fullName } from '../../core/user';
import { logAuthentication } from '../accounts/authentication-log';
import { type Account, tellTeam, users } from '../accounts/users';
import { properties } from '../properties/properties';
import { customerIn, mayEdit, userIn } from '../staff-users/access';
import { trace } from '../staff-users/traces';
import { isPayerLocked } from './payer-settings';

const tell = ({ store }: Call, user: Account): UserAccount => ({
  id: user.id,
  role: user.role!,
  mode: user.mode,
  name: fullName(user),
  email: user.email,
  phone: user.phone,
  created_at: user.created_at,
  fraud_status: user.fraud_status ?? null,
  is_suspended: user.is_suspended,
  is_deleted: !!user.is_deleted,
  forbidden_edit_settings: user.role === UserRole.Landlord ? isPayerLocked(store, user) : null,
});

/** All who work in the account are stopped with it, and those alone come back with it. */
function suspend(call: Call, user: Account, is_suspended: boolean): void {
  const { store } = call;
  // Whoever is named in the request is suspended in their own right, so the mark for the owner's
  // suspension is cleared either way.
  store.change(users, user.id, { is_suspended, is_suspended_with_owner: false });
  if (user.id === user.accountId) {
    for (const member of store.by(users, 'accountId', user.id)) {
      // Say one member was suspended alone before the owner. Suspending the owner skips that
      // member, whose mark stays false, and marks the others. Reopening the owner then brings back
      // the marked ones, and the first stays suspended.
      if (member.id === user.id || (is_suspended ? member.is_suspended : !member.is_suspended_with_owner)) continue;
      store.change(users, member.id, { is_suspended, is_suspended_with_owner: is_suspended });
    }
    tellTeam(call, user.id);
  } else {
    tellTeam(call, user.accountId);
  }
  const text = is_suspended ? 'the account from open to suspended' : 'the account from suspended to open';
  trace(call, user, TimelineAction.ChangedPart, { text });
  // These events aren't logins, so the search for shared traces, which reads the same log, passes
  // over them.
  logAuthentication(call, user.id, is_suspended ? AuthenticationLogType.AccountSuspended : AuthenticationLogType.ResumeLogin);
}

export const accountRoutes = routes((api) => {
  const access = { staff: SupportPermission };
  api.get('/admin/users/:id/account', access, (call) => tell(call, customerIn(call)));
  api.get('/admin/users/:id/addresses/total', access, (call) => ({
    total: call.store.by(properties, 'accountId', userIn(call).accountId).length,
  }));
  api.put('/admin/users/:id/suspend', mayEdit, (call) => {
    const user = customerIn(call);
    const { suspend: isAsked } = call.body({ suspend: yesNo });
    // More than politeness: suspending again somebody who was stopped with the owner would clear
    // the mark, and they would no longer come back with the owner.
    if (user.is_suspended === isAsked) throw invalid({}, isAsked ? 'This account is suspended already.' : 'This account is open already.');
    // Opening the owner is the way to bring back a team, so a member can't be opened alone while
    // the owner is suspended.
    if (!isAsked && user.id !== user.accountId && call.store.find(users, user.accountId)?.is_suspended) {
      throw invalid({}, 'This user works for somebody who is suspended. That account has to be opened first.');
    }
    suspend(call, user, isAsked);
  });
});
