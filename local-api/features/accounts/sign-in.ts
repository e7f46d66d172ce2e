import { randomBytes } from 'node:crypto';
import { AuthTokenScope } from '@app/features/auth/api/auth-token-scope';
import { CaptchaAction } from '@app/features/auth/captcha/api/captcha-action';
import type { Call } from '../../core/call';
import { signedOut } from '../../core/errors';
import { routes } from '../../core/feature';
import { choice, optional, text, yesNo } from '../../core/fields';
import { hashPassword, isPassword, readToken } from '../../core/session';
import { sessionTable } from '../../core/tables';
import { demandHuman } from './captcha';
import { useCode } from './email-codes';
import { wrongFields } from './field-errors';
import { endPending, findPending } from './pending-sign-in';
import { accessToken, askForCode, endSession, letIn, sentToken, sessionOf, startSession, visibleToken } from './sessions';
import { findByEmail, passwords, users } from './users';

/** Checked for unknown addresses too, so that the time of the answer doesn't tell who has an account. */
const nobodysPassword = hashPassword(randomBytes(16).toString('hex'));

/** What the browser says with every sign-in. */
const choices = { fingerprint: optional(text(200)), remember: optional(yesNo) };

const ended = () => wrongFields({ code: 'This sign-in has taken too long, or was begun in another browser. Please start again.' });

/** The bearer of a token that is good for nothing but this exchange. */
function limitedBearer({ asked, data, time }: Call) {
  const claims = readToken(String(asked.headers['authorization'] ?? '').replace(/^Bearer /, ''), data.secret, time);
  const isLimited = claims?.scopes.some(
    (scope) => scope === AuthTokenScope.SocialAuthorization || scope === AuthTokenScope.SsoAuthorization,
  );
  return isLimited ? Number(claims!.sub) : undefined;
}

export const signInRoutes = routes((api) => {
  api.post('/auth/login', { open: true }, (call) => {
    demandHuman(call, CaptchaAction.Login);
    const { email, password, ...chosen } = call.body({ email: text(254), password: text(200), ...choices });
    const user = findByEmail(call, email);
    const hash = call.store.by(passwords, 'userId', user?.id)[0]?.hash ?? nobodysPassword;
    if (!isPassword(password, hash) || !user) throw wrongFields({ password: 'The email or the password is wrong. Please try again.' });
    return letIn(call, user, chosen);
  });

  api.post('/auth/2fa_email', { open: true }, (call) => {
    const pending = findPending(call);
    const user = call.store.find(users, pending?.userId);
    if (!pending || !user?.email_2fa) throw ended();
    const { code, remember } = call.body({ code: text(20), remember: optional(yesNo) });
    useCode(call, user.id, code, 'code');
    endPending(call, pending);
    return startSession(call, user, { ...pending.choices, remember });
  });

  api.post('/auth/2fa_email/resend', { open: true }, (call) => {
    const pending = findPending(call);
    const user = call.store.find(users, pending?.userId);
    if (!pending || !user?.email_2fa) throw ended();
    endPending(call, pending);
    askForCode(call, user, pending.choices);
  });

  api.post('/auth/token', { open: true }, (call) => {
    const { grant_type, ...chosen } = call.body({ grant_type: choice(['social', 'refresh_token']), ...choices });
    if (grant_type === 'social') {
      const user = call.store.find(users, limitedBearer(call));
      if (!user) throw signedOut('This sign-in is no longer valid. Please sign in again.');
      return letIn(call, user, chosen);
    }
    const token = sentToken(call);
    const session = sessionOf(call, token);
    if (!session || session.until < call.time || (session.fingerprint && session.fingerprint !== chosen.fingerprint)) throw signedOut();
    // Not every sign-in names its browser: the first one that renews it keeps the session.
    if (!session.fingerprint) call.store.change(sessionTable, session.id, { fingerprint: chosen.fingerprint });
    return { access_token: accessToken(call, session.userId), refresh_token: visibleToken(call, token) };
  });

  api.delete('/auth/logout', { open: true }, endSession);
});
