/*
 * Changes the password and the address somebody signs in with, and lists their authentication log.
 * An address changes in two calls: the first stores it as waiting and mails it a code, the second
 * takes the code and the password and moves the address to the user. The demand functions throw
 * before anything is written, so their order decides which refusal is seen first. demandPassword
 * also guards the deletion of an account.
 */
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import type { Call } from '../../core/call';
import { routes, table } from '../../core/feature';
import { optional, text, yesNo } from '../../core/fields';
import { hashPassword, isPassword } from '../../core/session';
import type { Row } from '../../core/store';
import { isStaff } from '../../core/user';
import { authenticationLogs, logAuthentication } from '../accounts/authentication-log';
import { CodePurpose, makeCode, useCode } from '../accounts/email-codes';
import { wrongFields } from '../accounts/field-errors';
import { endAllPending } from '../accounts/pending-sign-in';
import { endSessions } from '../accounts/sessions';
import { emailErrors, passwordErrors } from '../accounts/sign-up-rules';
import { dropPassword, passwords, tellChanged, users } from '../accounts/users';
import { demandSecretWord } from '../staff-users/secret-words';

/** An address that waits for the code which was sent there. */
interface NewAddress extends Row {
  userId: number;
  email: string;
}

const newAddresses = table<NewAddress>('new_address');

const personal = { isPersonal: 'account' } as const;
const entry = optional(text(200, 0));

/** Of somebody who has one. `field` is where the form shows the refusal. */
export function demandPassword({ me, store }: Call, entered: string | undefined, field: string): void {
  // Without a stored password nothing is asked for. With one, a missing entry counts as '' and is
  // compared like any other.
  const [password] = store.by(passwords, 'userId', me.id);
  if (password && !isPassword(entered ?? '', password.hash))
    throw wrongFields({ [field]: 'This password is not right. Please try again.' });
}

/** Of staff: an account with their rights is not taken over with its password alone. */
function demandStaffWord(call: Call, entered = ''): void {
  if (isStaff(call.me)) demandSecretWord(call, entered);
}

function demandFree(call: Call, email: string): string {
  const errors = emailErrors(call, email);
  if (errors['email']) throw wrongFields(errors);
  return email.trim().toLowerCase();
}

export const signInSettingRoutes = routes((api) => {
  api.put('/auth/password/change', personal, (call) => {
    const sent = call.body({
      password_current: entry,
      password: text(200, 0),
      password_confirmation: text(200, 0),
      should_logout_other_devices: optional(yesNo),
      secret_word: entry,
    });
    demandStaffWord(call, sent.secret_word);
    demandPassword(call, sent.password_current, 'password_current');
    const errors = passwordErrors(sent);
    if (Object.keys(errors).length) throw wrongFields(errors);
    const { me, store } = call;
    // The old password goes before the new one is stored, because demandPassword looks at the
    // first row only and expects one per user.
    dropPassword(call, me);
    store.add(passwords, { userId: me.id, hash: hashPassword(sent.password) });
    // Sign-ins that were begun but not finished must not be completed on the strength of the old
    // password.
    endAllPending(call, me.id);
    // The session that asks is kept, so nobody signs themselves out by changing a password.
    if (sent.should_logout_other_devices) endSessions(call, me.id);
    logAuthentication(call, me.id, AuthenticationLogType.PwdChange);
    tellChanged(call, me);
  });

  api.put('/auth/email/change', personal, (call) => {
    const { me, store } = call;
    const sent = call.body({ email: text(254, 0), secret_word: entry });
    demandStaffWord(call, sent.secret_word);
    const email = demandFree(call, sent.email);
    // At most one address waits per user, so a second request replaces the first and the
    // confirmation can rely on the first row it finds.
    for (const { id } of store.by(newAddresses, 'userId', me.id)) store.remove(newAddresses, id);
    store.add(newAddresses, { userId: me.id, email });
    const code = makeCode(call, me.id, CodePurpose.NewAddress);
    // Goes to the new address, not the present one, since the code has to prove that its mailbox
    // can be read.
    call.mail({
      to: email,
      subject: `Your confirmation code is ${code}`,
      text: `Enter ${code} to sign in with this address from now on. If you did not ask for it, ignore this e-mail.`,
    });
  });

  api.put('/common/account/email', personal, (call) => {
    const { me, store } = call;
    const sent = call.body({ email: text(254, 0), code: text(20, 0), password_current: entry });
    // Checked again, as somebody else may have taken the address since the code was sent.
    const email = demandFree(call, sent.email);
    demandPassword(call, sent.password_current, 'password_current');
    const [waiting] = store.by(newAddresses, 'userId', me.id);
    // Also refuses when nothing is waiting, since undefined equals no address. It comes before
    // useCode, so a code is not spent on an address it was not sent to.
    if (waiting?.email !== email) throw wrongFields({ code: 'This code was sent to another address. Please ask for a new one.' });
    useCode(call, me.id, CodePurpose.NewAddress, sent.code, 'code');
    store.remove(newAddresses, waiting.id);
    const changed = store.change(users, me.id, { email });
    logAuthentication(call, me.id, AuthenticationLogType.EmailChange);
    tellChanged(call, changed);
    return call.record(users, changed);
  });

  api.get('/common/authentication_logs', (call) => {
    const { event } = call.query;
    // Without an event in the query the whole log of the caller is listed.
    const logs = call.store.by(authenticationLogs, 'userId', call.me.id).filter((log) => event === undefined || log.event === event);
    // Reversed before paging, so the first page begins at the end of the log.
    const { list } = call.page([...logs].reverse());
    return { list: list.map(({ id, event, created_at }) => ({ id, event, created_at })) };
  });
});
