/*
 * Lets staff delete and restore the accounts of customers, switch their VIP status and correct
 * their e-mail address. Each route takes the account from `customerIn`, which refuses colleagues
 * and users whom the caller doesn't look after, then checks its state, makes the change and passes
 * it to `trace`. Deleting and restoring are also told to the user by mail, unless they are still
 * invited to a team.
 */
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import type { Call } from '../../core/call';
import { invalid } from '../../core/errors';
import { routes } from '../../core/feature';
import { record, text } from '../../core/fields';
import { dayIn } from '../../core/time';
import { goneFrom } from '../../core/user';
import { logAuthentication } from '../accounts/authentication-log';
import { mayDelete as hasSettled } from '../account-settings/profiles';
import { deletedAt, restoreAccount, startDeletion } from '../accounts/deletion';
import { type Account, findByEmail, isInvited, tellAccount, users } from '../accounts/users';
import { brandOf, supportOf } from '../accounts/way-in-news';
import { dayText } from '../feed/texts';
import { customerIn, mayDelete, mayEdit } from './access';
import { demandSecretWord } from './secret-words';
import { trace } from './traces';

const PATH = '/admin/users/:id';

/** Whoever reads it too late has lost everything. */
function tellDeleted(call: Call, user: Account): void {
  if (isInvited(user)) return;
  // Counts one day back from the day on which the account is gone, in the user's own time zone:
  // gone on the 31st, the mail names the 30th. The deletion must have begun, or there is no such
  // day.
  const last = dayIn(user.time_zone, goneFrom(user, call.store)!, -1);
  call.mail({
    to: user.email,
    subject: `Your ${brandOf(call, user).name} account was deleted`,
    text: `Our team has deleted it. It can be restored until ${dayText(last, user.id, call.store)}: write to ${supportOf(call, user)}.`,
  });
}

export const accountActionRoutes = routes((api) => {
  api.put(`${PATH}/delete`, mayDelete, (call) => {
    const user = customerIn(call);
    const { remove, secret_word } = call.body({ remove: record({ reason: text(500, 5) }), secret_word: text(200) });
    if (user.is_deleted) throw invalid({}, 'This account has been deleted already.');
    // Only whoever holds the account has to be settled: id 4 with `accountId` 4 is checked, a
    // member with `accountId` 1 is not.
    if (user.id === user.accountId && !hasSettled(call, user)) {
      throw invalid(
        {},
        'This account can be deleted 90 days after its last online payment: the money may be asked back. You can suspend it.',
      );
    }
    // The last check before the change, so an account that can't be deleted is refused before the
    // word is looked at.
    demandSecretWord(call, secret_word);
    startDeletion(call, user);
    // Read again, because the mail needs the row as `startDeletion` has left it.
    tellDeleted(call, call.store.find(users, user.id)!);
    trace(call, user, TimelineAction.Deleted, { reason: remove.reason });
  });

  api.post(`${PATH}/restore`, mayDelete, (call) => {
    const user = customerIn(call);
    // Refuses an account that was not deleted, and one that `deletedAt` already reports as gone.
    if (!user.is_deleted || deletedAt(user, call)) throw invalid({}, 'This account cannot be restored.');
    restoreAccount(call, user);
    if (!isInvited(user)) {
      call.mail({
        to: user.email,
        subject: `Your ${brandOf(call, user).name} account was restored`,
        text: 'Our team has restored it. Sign in as before:',
        link: '/login',
      });
    }
    trace(call, user, TimelineAction.Restored);
  });

  api.put(`${PATH}/vip`, mayEdit, (call) => {
    const user = customerIn(call);
    const { reason } = call.body({ reason: text(500) });
    // The request doesn't say which status it wants: each one flips it, so sending it twice
    // changes nothing in the end. The answer tells the new status.
    const is_vip = !user.is_vip;
    tellAccount(call, call.store.change(users, user.id, { is_vip }));
    trace(call, user, TimelineAction.ChangedPart, {
      text: is_vip ? 'the VIP status from off to on' : 'the VIP status from on to off',
      reason,
    });
    return { is_vip };
  });

  api.patch(`${PATH}/email`, mayEdit, (call) => {
    const user = customerIn(call);
    // Whoever has that address joins, with all rights of the invitation.
    if (isInvited(user)) throw invalid({ email: 'They are still invited to a team. Only the landlord can correct the address.' });
    const email = call
      .body({ email: text(254) })
      .email.trim()
      .toLowerCase();
    if (!/^[^\s@]+@[^\s@]+\.[^\s@]+$/.test(email)) throw invalid({ email: 'This is no e-mail address.' });
    const other = findByEmail(call, email);
    if (other && other.id !== user.id) throw invalid({ email: 'Somebody else has this address.' });
    // Their own address gets past the check above and ends here, without an entry in the log or
    // the history.
    if (email === user.email) return;
    tellAccount(call, call.store.change(users, user.id, { email }));
    logAuthentication(call, user.id, AuthenticationLogType.EmailChange);
    trace(call, user, TimelineAction.ChangedPart, { text: `the e-mail address from ${user.email} to ${email}` });
  });
});
