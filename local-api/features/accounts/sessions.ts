import { AuthErrorType } from '@app/features/auth/api/auth-error-type';
import { AuthTokenScope } from '@app/features/auth/api/auth-token-scope';
import type { Call } from '../../core/call';
import { forbidden } from '../../core/errors';
import { nullable, optional, text } from '../../core/fields';
import { readHost } from '../../core/host';
import { hashToken, newToken, writeToken } from '../../core/session';
import { type Session, sessionTable } from '../../core/tables';
import { isStaff } from '../../core/user';
import { readCookie, setCookie } from './cookies';
import { sendCode } from './email-codes';
import { type SignInChoices, keepPending } from './pending-sign-in';
import { type Account, signedIn } from './users';

const COOKIE = 'refresh_token';
const TOKEN_MINUTES = 5;
/** Outlives its codes, so that whoever comes too late with one can ask for another. */
const SIGN_IN_MINUTES = 30;
const DAY = 86_400_000;

export function accessToken({ data, time }: Call, userId: number, scope = AuthTokenScope.FullAccess): string {
  const exp = Math.floor(time / 1000) + TOKEN_MINUTES * 60;
  return writeToken({ sub: String(userId), exp, scopes: [scope] }, data.secret);
}

/** For somebody who has shown who they are: the session, or what else this account asks for. */
export function letIn(call: Call, user: Account, choices: SignInChoices): object {
  if (!isStaff(user) && user.organization !== readHost(call.asked.host).organization) {
    throw forbidden('This account belongs to another organization.', 'organization.permissions.organization_restriction');
  }
  if (user.is_unconfirmed) return askToConfirm(call, user, choices);
  return user.email_2fa ? askForCode(call, user, choices) : startSession(call, user, choices);
}

export function askForCode(call: Call, user: Account, choices: SignInChoices): object {
  keepPending(call, { userId: user.id, choices }, SIGN_IN_MINUTES);
  sendCode(call, user, '/login/verify_email', choices.remember ? { remember: '1' } : {});
  return { error_type: AuthErrorType.EmailTwoFactorVerification, email: user.email };
}

/** Nobody is let into an account before its e-mail address is known to be theirs. */
export function askToConfirm(call: Call, user: Account, choices: SignInChoices): object {
  keepPending(call, { userId: user.id, choices }, SIGN_IN_MINUTES);
  sendCode(call, user, '/signup/verify', { role: user.role });
  return { error_type: AuthErrorType.EmailVerification, email: user.email, role: user.role };
}

/** The answer of every completed sign-in. */
export function startSession(call: Call, user: Account, { fingerprint = '', remember }: SignInChoices): object {
  call.user = user;
  if (user.is_deleted) {
    return {
      access_token: accessToken(call, user.id, AuthTokenScope.UserDeletingAccess),
      refresh_token: 'cookie',
      ...signedIn(call, user),
    };
  }
  const token = newToken();
  const days = remember ? 30 : 1;
  call.store.add(sessionTable, { userId: user.id, token: hashToken(token), fingerprint, until: call.time + days * DAY });
  setCookie(call, COOKIE, token, remember ? days * 86_400 : undefined);
  return { access_token: accessToken(call, user.id), refresh_token: visibleToken(call, token), ...signedIn(call, user) };
}

/** The phone apps keep their renewal token themselves; in a browser no script may know it. */
export const visibleToken = ({ asked }: Call, token: string): string => (asked.headers['x-client-device-id'] ? token : 'cookie');

export const sentToken = (call: Call): string =>
  call.body({ refresh_token: optional(nullable(text(200))) }).refresh_token ?? readCookie(call, COOKIE) ?? '';

export function sessionOf({ store }: Call, token: string): Session | undefined {
  return store.by(sessionTable, 'token', hashToken(token))[0];
}

export function endSession(call: Call): void {
  const session = sessionOf(call, sentToken(call));
  if (session) call.store.remove(sessionTable, session.id);
  setCookie(call, COOKIE, '', 0);
}
