/*
 * Takes a sign-in from the password through the codes an account may ask for to a session, then
 * renews and ends that session. A correct password leads to `letIn`, which either opens the
 * session or leaves a waiting sign-in, tied to the browser by a cookie. The code routes pick that
 * up with `demandPending`, use the code, end the waiting sign-in and go on to the next step.
 * Choices made at the start travel along in it. Renewal looks up the session by its token and
 * issues a new short-lived access token.
 */
import { randomBytes } from 'node:crypto';
import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { AuthErrorType } from '@app/features/auth/api/auth-error-type';
import { AuthTokenScope } from '@app/features/auth/api/auth-token-scope';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import type { Call } from '../../core/call';
import { signedOut } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, optional, text, yesNo } from '../../core/fields';
import { hashPassword, isPassword } from '../../core/session';
import { sessionTable } from '../../core/tables';
import { logAuthentication, logDay } from './authentication-log';
import { demandHuman } from './captcha';
import { CodePurpose, useCode } from './email-codes';
import { wrongFields } from './field-errors';
import { type PendingSignIn, endPending, findPending } from './pending-sign-in';
import {
  accessToken,
  askForCode,
  claimsOf,
  endSession,
  finishFirstStep,
  letIn,
  sentToken,
  sessionOf,
  startSession,
  visibleToken,
} from './sessions';
import { signInRoute } from './sign-in-route';
import { trustBrowser, twoStepOf, useTwoStepCode } from './two-step';
import { type Account, findByEmail, passwords, users } from './users';

/** Checked for unknown addresses too, so that the time of the answer doesn't tell who has an account. */
const nobodysPassword = hashPassword(randomBytes(16).toString('hex'));

/** What the browser says with every sign-in. */
const choices = { fingerprint: optional(text(200)), remember: optional(yesNo) };

/** Whoever has come as far as this step. `field` is where the form shows that they are too late. */
function demandPending(call: Call, step: AuthErrorType, field = 'code'): { pending: PendingSignIn; user: Account } {
  // The step must match too, so a browser that still owes the e-mailed code can't go straight to
  // the two-step one.
  const pending = findPending(call, step);
  const user = call.store.find(users, pending?.userId);
  if (pending && user) return { pending, user };
  throw wrongFields({ [field]: 'This sign-in has taken too long, or was begun in another browser. Please start again.' });
}

/**
 * Tokens with these scopes can be exchanged for a session by the `social` grant below, where any
 * other scope is refused.
 */
const LIMITED: string[] = [AuthTokenScope.SocialAuthorization, AuthTokenScope.SsoAuthorization];

export const signInRoutes = routes((api) => {
  signInRoute(api, 'login', (call, linkFrom) => {
    demandHuman(call, CaptchaAction.Login);
    const { email, password, ...chosen } = call.body({ email: text(254), password: text(200), ...choices });
    const user = findByEmail(call, email);
    // An account without a stored password is compared with the random hash as well, and so fails
    // like a wrong password.
    const hash = call.store.by(passwords, 'userId', user?.id)[0]?.hash ?? nobodysPassword;
    // The password is compared first on purpose. With `!user` in front, an unknown address would
    // skip the hashing and be answered sooner.
    if (!isPassword(password, hash) || !user) {
      if (user) {
        logAuthentication(call, user.id, AuthenticationLogType.Failed);
        // Is kept although the request is refused.
        call.land();
      }
      throw wrongFields({ password: 'The email or the password is wrong. Please try again.' });
    }
    return letIn(call, user, { ...chosen, linkFrom });
  });

  signInRoute(api, '2fa_email', (call) => {
    const { pending, user } = demandPending(call, AuthErrorType.EmailTwoFactorVerification);
    const { code, remember } = call.body({ code: text(20), remember: optional(yesNo) });
    // A wrong code throws here, before the waiting sign-in is ended, so the browser can try again
    // or ask for another code.
    useCode(call, user.id, CodePurpose.SignIn, code, 'code');
    endPending(call, pending);
    // `remember` from this step replaces the earlier choice, even when it is missing. Ticked with
    // the password but not sent here, it gives a session of one day instead of thirty.
    return finishFirstStep(call, user, { ...pending.choices, remember });
  });

  api.post('/auth/2fa_email/resend', { open: true }, (call) => {
    const { pending, user } = demandPending(call, AuthErrorType.EmailTwoFactorVerification);
    // `askForCode` keeps a new waiting sign-in with a new cookie and another thirty minutes, so
    // the old one has to go. The choices are carried over, including the session of somebody who
    // is linking accounts.
    endPending(call, pending);
    askForCode(call, user, pending.choices);
  });

  signInRoute(api, '2fa', (call) => {
    const fields = {
      code: optional(text(20)),
      recovery_code: optional(text(50)),
      remember: optional(yesNo),
      remember_2fa: optional(yesNo),
    };
    const { code, recovery_code, remember, remember_2fa } = call.body(fields);
    // Decides where errors appear in the form, also the one about a sign-in that has taken too
    // long. That is why the body is read first.
    const field = recovery_code === undefined ? 'code' : 'recovery_code';
    const { pending, user } = demandPending(call, AuthErrorType.TwoFactorVerification, field);
    // It may have been switched off meanwhile, in another browser.
    if (twoStepOf(call, user)) useTwoStepCode(call, user, recovery_code ?? code ?? '', field);
    endPending(call, pending);
    if (remember_2fa) trustBrowser(call, user);
    // The last step, so it opens the session directly. Going through `letIn` would ask for the
    // codes again.
    return startSession(call, user, { ...pending.choices, remember });
  });

  api.post('/auth/token', { open: true }, (call) => {
    const { grant_type, ...chosen } = call.body({ grant_type: choice(['social', 'refresh_token']), ...choices });
    if (grant_type === 'social') {
      // A token that is good for nothing but this exchange.
      const claims = claimsOf(call);
      const user = claims?.scopes.some((scope) => LIMITED.includes(scope)) ? call.store.find(users, Number(claims.sub)) : undefined;
      if (!user) throw signedOut('This sign-in is no longer valid. Please sign in again.');
      // The exchange stands for the password alone: the account may still ask for its codes.
      return letIn(call, user, { ...chosen, linkFrom: claims!.session });
    }
    const token = sentToken(call);
    const session = sessionOf(call, token);
    // A session without a fingerprint passes with any. One that has a fingerprint is refused when
    // the browser sends another or none.
    if (!session || session.until < call.time || (session.fingerprint && session.fingerprint !== chosen.fingerprint)) throw signedOut();
    // Not every sign-in names its browser: the first one that renews it keeps the session.
    if (!session.fingerprint) call.store.change(sessionTable, session.id, { fingerprint: chosen.fingerprint });
    // Staff who work as this user don't count as a visit of the user.
    if (!session.staffId) logDay(call, session.userId);
    // The end of the session isn't moved, so renewing never makes it last longer than was set at
    // the sign-in.
    return { access_token: accessToken(call, session.userId, session.id), refresh_token: visibleToken(call, token) };
  });

  // Open, because a browser whose access token has run out can still sign out by its renewal
  // cookie.
  api.delete('/auth/logout', { open: true }, endSession);
});
