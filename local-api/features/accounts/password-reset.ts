/*
 * Lets somebody who has forgotten their password set a new one with a code sent by e-mail. The
 * first route mails the code, or a fresh invitation to an account that is still invited. The
 * second is called twice with the same code: the first call merely checks it and tells whether a
 * two-step code is needed too, the second uses it up and stores the password. Storing it also ends
 * what was begun with the old one: sessions, waiting sign-ins and trusted browsers.
 */
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import type { Call } from '../../core/call';
import { routes } from '../../core/feature';
import { optional, text } from '../../core/fields';
import { hashPassword } from '../../core/session';
import { sessionTable } from '../../core/tables';
import { isOfHost } from '../../core/user';
import { sendInvitation } from '../team/invitations';
import { logAuthentication } from './authentication-log';
import { CodePurpose, checkCode, sendCode, useCode } from './email-codes';
import { wrongFields } from './field-errors';
import { endAllPending } from './pending-sign-in';
import { sessionsOf } from './sessions';
import { signInRoute } from './sign-in-route';
import { passwordErrors } from './sign-up-rules';
import { trustNoBrowser, twoStepOf, useTwoStepCode } from './two-step';
import { type Account, dropPassword, findByEmail, isInvited, passwords, users } from './users';

/** Whoever has come in with the old password is out. */
function setPassword(call: Call, { id }: Account, password: string): void {
  const { store } = call;
  // The code has shown that the address is theirs.
  const user = store.change(users, id, { is_unconfirmed: false });
  // The old hash has to go before the new one is added, as the sign-in reads just the first row it
  // finds for a user.
  dropPassword(call, user);
  store.add(passwords, { userId: id, hash: hashPassword(password) });
  // This covers the sessions in which this user works as somebody else, and those of linked
  // accounts reached from here.
  for (const session of sessionsOf(call, id)) store.remove(sessionTable, session.id);
  endAllPending(call, id);
  trustNoBrowser(call, user);
  logAuthentication(call, id, AuthenticationLogType.PasswordReset);
}

export const passwordResetRoutes = routes((api) => {
  /** Answers the same for every address, so that it doesn't tell who has an account. */
  signInRoute(api, 'password/forgot', (call) => {
    const user = findByEmail(call, call.body({ email: text(254) }).email);
    // Returning nothing gives the same answer as a code that was sent, so this mustn't become an
    // error.
    if (!user || user.is_deleted || !isOfHost(call, user)) return;
    if (isInvited(user)) sendInvitation(call, user);
    else sendCode(call, user, CodePurpose.Reset);
  });

  /** First with the code alone, to learn what else is needed, then with the new password. */
  signInRoute(api, 'password/reset', (call) => {
    const entry = optional(text(200, 0));
    const { email, confirmation_code, password, password_confirmation, two_factor_auth_code } = call.body({
      email: text(254),
      confirmation_code: text(20),
      password: entry,
      password_confirmation: entry,
      two_factor_auth_code: entry,
    });
    const user = findByEmail(call, email);
    // The code stays usable here, because the second call sends it again. Everything below takes
    // `user` for granted and relies on this check to refuse an address without an account.
    checkCode(call, user?.id, CodePurpose.Reset, confirmation_code, 'confirmation_code');
    const twoFactorAuthRequired = !!twoStepOf(call, user!);
    // Just a missing password makes this the first call. An empty one goes on to the password
    // rules.
    if (password === undefined) return { twoFactorAuthRequired };

    // Checked before either code is used, so that a mistyped repetition doesn't cost the user
    // their codes.
    const errors = passwordErrors({ password, password_confirmation });
    if (Object.keys(errors).length) throw wrongFields(errors);
    if (twoFactorAuthRequired) useTwoStepCode(call, user!, two_factor_auth_code ?? '', 'two_factor_auth_code');
    useCode(call, user!.id, CodePurpose.Reset, confirmation_code, 'confirmation_code');
    setPassword(call, user!, password);
    return undefined;
  });
});
