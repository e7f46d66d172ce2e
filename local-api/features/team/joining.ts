/*
 * Lets an invited member join a team by the code from the mail. The same route is called twice:
 * without a password it answers who invites, and with one it confirms the user, stores the
 * password and finishes the sign-in.
 */
import type { TeamInvitation } from '@app/features/auth/signup/team/team-invitation.api';
import { routes } from '../../core/feature';
import { maybe, optional, text, yesNo } from '../../core/fields';
import { hashPassword } from '../../core/session';
import { fullName } from '../../core/user';
import { CodePurpose, checkCode, useCode } from '../accounts/email-codes';
import { wrongFields } from '../accounts/field-errors';
import { finishFirstStep } from '../accounts/sessions';
import { passwordErrors, termsErrors } from '../accounts/sign-up-rules';
import { dropPassword, findByEmail, passwords, users } from '../accounts/users';

export const joiningRoutes = routes((api) => {
  /** First with the code alone, to learn who invites, then with the rest. */
  api.post('/auth/signup/team', { open: true }, (call): TeamInvitation | object => {
    const { email, confirmation_code, ...form } = call.body({
      email: text(254),
      confirmation_code: text(20),
      password: optional(text(200, 0)),
      password_confirmation: optional(text(200, 0)),
      agree_with_terms: optional(yesNo),
      agree_for_messaging: maybe(yesNo),
    });
    const { store } = call;
    const member = findByEmail(call, email);
    // The code is only checked here and stays good for the second request. The lookup of the owner
    // on the next line needs a member, so it must not move above this.
    checkCode(call, member?.id, CodePurpose.Team, confirmation_code, 'confirmation_code');
    const owner = store.find(users, member!.accountId)!;
    if (form.password === undefined) return { inviter: fullName(owner) || owner.company };

    const errors = { ...passwordErrors(form), ...termsErrors(form) };
    if (Object.keys(errors).length) throw wrongFields(errors);
    // Used up only once the form is in order, so a mistake in the password can be corrected with
    // the same link.
    useCode(call, member!.id, CodePurpose.Team, confirmation_code, 'confirmation_code');
    // The code has shown that the address is theirs.
    const joined = store.change(users, member!.id, { is_unconfirmed: false });
    // Dropping comes before adding, so that the new hash is the one that stays.
    dropPassword(call, joined);
    store.add(passwords, { userId: joined.id, hash: hashPassword(form.password) });
    return finishFirstStep(call, joined, {});
  });
});
