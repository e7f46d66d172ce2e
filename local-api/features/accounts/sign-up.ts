/*
 * Opens accounts from the sign-up form and confirms their addresses. The rules run first and their
 * findings are refused together; only then is the account written, unconfirmed and with a hashed
 * password, and a code is asked for. The verify route takes that code, marks the account confirmed
 * and finishes the sign-in. A form with an id instead completes a sign-in begun at another
 * service, which needs neither password nor code. The pending sign-in ties these steps to one
 * visitor.
 */
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { AuthErrorType } from '@app/features/auth/api/auth-error-type';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import { type UserRole, UserRoleHelper } from '@app/core/user/user-role';
import { IANAZone } from 'luxon';
import type { Call } from '../../core/call';
import { Refusal } from '../../core/errors';
import { routes } from '../../core/feature';
import { optional, text } from '../../core/fields';
import { readHost } from '../../core/host';
import { hashPassword } from '../../core/session';
import { sendInvitation } from '../team/invitations';
import { logAuthentication } from './authentication-log';
import { demandHuman } from './captcha';
import { CodePurpose, sayConfirmed, sendCode, useCode } from './email-codes';
import { wrongFields } from './field-errors';
import { findAddressed, findInvite, invites } from './invites';
import { hasFirstSteps, newAccount } from './new-account';
import { endPending, findPending } from './pending-sign-in';
import { askToConfirm, finishFirstStep, startSession } from './sessions';
import { signInRoute } from './sign-in-route';
import { signedUp } from './signed-up.part';
import { type SignUp, emailErrors, passwordErrors, personErrors, roleErrors, signUpFields, termsErrors } from './sign-up-rules';
import { type Account, dropPassword, findByEmail, isInvited, passwords, users } from './users';

/**
 * Throws one refusal with the findings of all checks, so the visitor sees every problem at once.
 * It has to run before anything is stored.
 */
function demandRight(...errors: Record<string, string>[]): void {
  const all = Object.assign({}, ...errors);
  if (Object.keys(all).length) throw wrongFields(all);
}

/**
 * Expects a form that has passed the rules: the role is cast, and the names and the email are
 * taken as present.
 */
function openAccount(call: Call, form: SignUp, more: Partial<Account>): Account {
  const { store } = call;
  const role = form.role as UserRole;
  const company = form.company?.trim() ?? '';
  // Order matters, as later entries win. An invalid zone such as 'Mars/Olympus' spreads `false`,
  // which adds nothing and leaves the default. The accountId stays 0 until the stored id is known.
  const account = {
    ...newAccount,
    accountId: 0,
    role,
    mode: undefined,
    firstName: form.firstName!.trim(),
    lastName: form.lastName!.trim(),
    email: form.email!.trim().toLowerCase(),
    phone: form.phone ?? '',
    company,
    isCompany: !!company,
    created_at: call.now,
    ...(UserRoleHelper.isLandlordRole(role) && { mode: Number(form.mode), number_of_units: form.number_of_units }),
    organization: readHost(call.asked.host).organization!,
    ...(IANAZone.isValidZone(form.time_zone ?? '') && { time_zone: form.time_zone! }),
    has_active_on_boarding: hasFirstSteps(role),
    ...more,
  };
  // An address passes a second time only for whoever has opened its account a moment ago, and corrects it now.
  const begun = findByEmail(call, account.email);
  const user = begun ? store.change(users, begun.id, account) : store.add(users, account);
  // A token in the form comes first; without a match, an invitation addressed to this user is
  // taken.
  const invite = findInvite(call, form.invite_token) ?? findAddressed(call, user);
  // A corrected form changes an account that is already logged, so the log entry and the notes
  // below are left out.
  if (!begun) logAuthentication(call, user.id, AuthenticationLogType.Register);
  if (invite) store.change(invites, invite.id, { userId: user.id });
  // The listeners get the user as just added, with accountId still 0, since it is set only after
  // them.
  if (!begun) for (const { note } of call.registry.of(signedUp)) note(call, user, form);
  // Everybody works on data of their own, until somebody takes them into a team.
  return store.change(users, user.id, { accountId: user.id });
}

/** For somebody whom another service has vouched for: its word stands for the password and the e-mailed code. */
function completeSocial(call: Call, form: SignUp, id: string): object {
  const pending = findPending(call, AuthErrorType.SocialErrors);
  // The id must also match the step that is pending now, so a form left over from an earlier
  // attempt is refused.
  if (!pending?.social || String(pending.id) !== id) {
    throw new Refusal(422, { message: 'This sign-up has taken too long. Please start again.' });
  }
  const { email, provider } = pending.social;
  demandRight(emailErrors(call, email), roleErrors(call, form), personErrors(form), termsErrors(form));
  // Ended only after the rules have passed; a refused form can be corrected and sent again.
  endPending(call, pending);
  return startSession(call, openAccount(call, { ...form, email }, { social_network: provider }), pending.choices);
}

export const signUpRoutes = routes((api) => {
  signInRoute(api, 'signup/validation', (call) => demandRight(emailErrors(call, call.body({ email: signUpFields.email }).email)));

  signInRoute(api, 'signup', (call, linkFrom) => {
    demandHuman(call, CaptchaAction.SignUp);
    // The provider is read but not used, because a social sign-up takes it from the pending step.
    const { id, provider: _provider, ...form } = call.body({ ...signUpFields, id: optional(text(20)), provider: optional(text(20)) });
    if (id) return completeSocial(call, form, id);
    demandRight(emailErrors(call, form.email), roleErrors(call, form), personErrors(form), passwordErrors(form), termsErrors(form));
    const user = openAccount(call, form, { is_unconfirmed: true });
    // A corrected form comes with an account that already has a password. Without this step the
    // old one would stay beside the new one.
    dropPassword(call, user);
    call.store.add(passwords, { userId: user.id, hash: hashPassword(form.password!) });
    return askToConfirm(call, user, { linkFrom });
  });

  signInRoute(api, 'verify', (call) => {
    const { email, confirmation_code } = call.body({ email: text(254), confirmation_code: text(20) });
    const user = findUnconfirmed(call, email);
    // The lines below use `user!`, so they rely on this call to refuse an undefined id.
    useCode(call, user?.id, CodePurpose.SignUp, confirmation_code, 'confirmation_code');
    const pending = findPending(call, AuthErrorType.EmailVerification);
    // The code may come back in another browser. It still confirms the account there, but the
    // choices made at sign-up stay behind.
    const isSameVisit = pending?.userId === user!.id;
    if (isSameVisit) endPending(call, pending);
    return finishFirstStep(call, call.store.change(users, user!.id, { is_unconfirmed: false }), isSameVisit ? pending.choices : {});
  });

  /** Answers the same for every address, so that it doesn't tell who has an account. */
  signInRoute(api, 'verify/resend', (call) => {
    const user = findByEmail(call, call.body({ email: text(254) }).email);
    // An invited account gets its invitation again, an unconfirmed one a new code, any other a
    // note that it is confirmed. An unknown address gets no mail.
    if (user && isInvited(user)) sendInvitation(call, user);
    else if (user?.is_unconfirmed) sendCode(call, user, CodePurpose.SignUp, { role: user.role! });
    else if (user) sayConfirmed(call, user);
  });
});

/** A code that was sent for another purpose confirms nobody. */
function findUnconfirmed(call: Call, email: string): Account | undefined {
  const user = findByEmail(call, email);
  return user?.is_unconfirmed ? user : undefined;
}
