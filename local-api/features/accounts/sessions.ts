import { AuthenticationLogType } from '@app/features/account-settings/api/authentication-log';
import { TimelineAction } from '@app/features/calendar/timeline/api/timeline';
import { AuthErrorType } from '@app/features/auth/api/auth-error-type';
import { AuthTokenScope } from '@app/features/auth/api/auth-token-scope';
import type { Call } from '../../core/call';
import { Refusal, forbidden } from '../../core/errors';
import { maybe, text } from '../../core/fields';
import { type Claims, hashToken, newToken, readToken, writeToken } from '../../core/session';
import { type Session, sessionTable } from '../../core/tables';
import { MILLISECONDS_PER_DAY } from '../../core/time';
import { isClosed, isOfHost, isStaff } from '../../core/user';
import { connectInvited, takeInvitations } from '../contacts/connecting';
import { accountName } from '../feed/texts';
import { demandLinkable, link } from '../multi-accounts/links';
import { trace } from '../staff-users/traces';
import { logAuthentication } from './authentication-log';
import { readCookie, setCookie } from './cookies';
import { deviceOf } from './device';
import { CodePurpose, sendCode } from './email-codes';
import { type SignInChoices, keepPending } from './pending-sign-in';
import { asksForTwoStep } from './two-step';
import { tellNewDevice } from './way-in-news';
import { type Account, INVITED, isInvited, signedIn, users } from './users';

const COOKIE = 'refresh_token';
const TOKEN_MINUTES = 5;
/** Outlives its codes, so that whoever comes too late with one can ask for another. */
const SIGN_IN_MINUTES = 30;

export function accessToken({ data, time }: Call, userId: number, session?: number, scope = AuthTokenScope.FullAccess): string {
  const exp = Math.floor(time / 1000) + TOKEN_MINUTES * 60;
  return writeToken({ sub: String(userId), exp, scopes: [scope], session }, data.secret);
}

/** For somebody who has shown who they are: the session, or what else this account asks for. */
export function letIn(call: Call, user: Account, choices: SignInChoices): object {
  const linker = linkerOf(call, choices);
  if (linker) demandLinkable(call, user, linker.id);
  if (!isOfHost(call, user)) {
    throw forbidden('This account belongs to another organization.', 'organization.permissions.organization_restriction');
  }
  if (isInvited(user)) throw new Refusal(422, { message: INVITED });
  if (user.is_unconfirmed) return askToConfirm(call, user, choices);
  return user.email_2fa ? askForCode(call, user, choices) : finishFirstStep(call, user, choices);
}

/** Whoever has switched on two-step authentication takes the second one after every first. */
export function finishFirstStep(call: Call, user: Account, choices: SignInChoices): object {
  if (!asksForTwoStep(call, user)) return startSession(call, user, choices);
  keepPending(call, { step: AuthErrorType.TwoFactorVerification, userId: user.id, choices }, SIGN_IN_MINUTES);
  return { error_type: AuthErrorType.TwoFactorVerification, email: user.email };
}

export function askForCode(call: Call, user: Account, choices: SignInChoices): object {
  keepPending(call, { step: AuthErrorType.EmailTwoFactorVerification, userId: user.id, choices }, SIGN_IN_MINUTES);
  sendCode(call, user, CodePurpose.SignIn, choices.remember ? { remember: '1' } : {});
  return { error_type: AuthErrorType.EmailTwoFactorVerification, email: user.email };
}

/** Nobody is let into an account before its e-mail address is known to be theirs. */
export function askToConfirm(call: Call, user: Account, choices: SignInChoices): object {
  keepPending(call, { step: AuthErrorType.EmailVerification, userId: user.id, choices }, SIGN_IN_MINUTES);
  sendCode(call, user, CodePurpose.SignUp, { role: user.role! });
  return { error_type: AuthErrorType.EmailVerification, email: user.email, role: user.role };
}

/** The answer of every completed sign-in. */
export function startSession(call: Call, user: Account, choices: SignInChoices): object {
  const { fingerprint = '', linkFrom, remember } = choices;
  const linker = linkerOf(call, choices);
  const former = call.store.find(sessionTable, linkFrom);
  const cameFrom = former && [...new Set([...(former.cameFrom ?? []), former.userId])];
  // A colleague may have linked this user's account to their own, whose rights are others.
  if (former?.staffId && isStaff(user)) throw forbidden('This is the account of a colleague. Nobody else works in it.');
  call.user = user;
  if (isClosed(user.id, call.store) || isClosed(user.accountId, call.store)) {
    return {
      access_token: accessToken(call, user.id, undefined, AuthTokenScope.UserDeletingAccess),
      refresh_token: 'cookie',
      ...signedIn(call, user),
      // Whose team it was.
      ...(!isClosed(user.id, call.store) && { closed_account: accountName(user.accountId, call.store) }),
    };
  }
  if (linker) {
    if (link(call, user, linker.id, cameFrom)) takeInvitations(call, user, linker);
    call.store.remove(sessionTable, linkFrom!);
  }
  if (former?.staffId) {
    trace(call, user, TimelineAction.SignedInAs);
    return openSession(call, user, { fingerprint, cameFrom, staffId: former.staffId, until: former.until });
  }
  connectInvited(call, user);
  call.store.change(users, user.id, { visited_at: call.now });
  tellNewDevice(call, user, fingerprint);
  logAuthentication(call, user.id, AuthenticationLogType.Login, fingerprint);
  const until = call.time + (remember ? 30 : 1) * MILLISECONDS_PER_DAY;
  return openSession(call, user, { fingerprint, cameFrom, until, isKept: remember });
}

/** Its renewal cookie takes the place of any other. */
function openSession(call: Call, user: Account, about: Omit<Session, 'id' | 'userId' | 'token'>) {
  const token = newToken();
  call.user = user;
  call.session = call.store.add(sessionTable, { ...about, userId: user.id, token: hashToken(token), device: deviceOf(call) });
  if (!isPhone(call)) setCookie(call, COOKIE, token, about.isKept ? Math.round((about.until - call.time) / 1000) : undefined);
  return { access_token: accessToken(call, user.id, call.session.id), refresh_token: visibleToken(call, token), ...signedIn(call, user) };
}

/** A staff member goes on as this user, in a session of its own that isn't a visit. Theirs ends. It lasts a day, its last token included. */
export function workAs(call: Call, user: Account, fingerprint: string) {
  const { id: staffId } = call.me;
  call.store.remove(sessionTable, call.session!.id);
  return openSession(call, user, { fingerprint, staffId, until: call.time + MILLISECONDS_PER_DAY - TOKEN_MINUTES * 60_000 });
}

/** Where somebody is signed in. Staff who work as this user aren't listed, but their sessions end with all others. */
export const visitsOf = ({ store }: Call, userId: number): Session[] =>
  store.by(sessionTable, 'userId', userId).filter(({ staffId }) => !staffId);

/** Also those in which they work as others, and those of linked accounts to which somebody has changed from here. */
export const sessionsOf = ({ store }: Call, userId: number): Session[] => [
  ...store.by(sessionTable, 'userId', userId),
  ...store.by(sessionTable, 'staffId', userId),
  ...store.by(sessionTable, 'cameFrom', userId),
];

export function endSessions(call: Call, userId: number): void {
  for (const { id } of sessionsOf(call, userId)) if (id !== call.session?.id) call.store.remove(sessionTable, id);
}

/** Who adds the account to their own. They must not have signed out meanwhile. */
function linkerOf({ store }: Call, { linkFrom }: SignInChoices): Account | undefined {
  if (!linkFrom) return undefined;
  const session = store.find(sessionTable, linkFrom);
  if (!session) throw new Refusal(422, { message: 'You have signed out meanwhile. Please sign in again.' });
  return store.find(users, session.userId);
}

/** Of the token with which the request was sent. */
export const claimsOf = ({ asked, data, time }: Call): Claims | undefined =>
  readToken(String(asked.headers['authorization'] ?? '').replace(/^Bearer /, ''), data.secret, time);

/** The phone apps keep their renewal token themselves, and leave the cookie to the browser's tabs. */
const isPhone = ({ asked }: Call): boolean => !!asked.headers['x-client-device-id'];

/** In a browser no script may know it. */
export const visibleToken = (call: Call, token: string): string => (isPhone(call) ? token : 'cookie');

export const sentToken = (call: Call): string =>
  call.body({ refresh_token: maybe(text(200)) }).refresh_token ?? (isPhone(call) ? '' : (readCookie(call, COOKIE) ?? ''));

export function sessionOf({ store }: Call, token: string): Session | undefined {
  return store.by(sessionTable, 'token', hashToken(token))[0];
}

export function endSession(call: Call): void {
  // A browser may have lost its cookie: its access token tells the session too.
  const session = (isPhone(call) ? undefined : sessionOf(call, sentToken(call))) ?? call.store.find(sessionTable, claimsOf(call)?.session);
  if (session) {
    call.store.remove(sessionTable, session.id);
    if (!session.staffId) logAuthentication(call, session.userId, AuthenticationLogType.Logout);
  }
  if (!isPhone(call)) setCookie(call, COOKIE, '', 0);
}
