import { createHash, randomBytes } from 'node:crypto';
import type { Call } from '../../core/call';
import { forbidden, invalid, signedOut } from '../../core/errors';
import { routes } from '../../core/feature';
import { readHost } from '../../core/host';
import { FULL_ACCESS, hashPassword, isPassword, writeToken } from '../../core/session';
import { type Session, sessionTable } from '../../core/tables';
import { type User, isStaff, userTable } from '../../core/user';
import { passwords, signedIn } from './users';

const COOKIE = 'refresh_token';
const TOKEN_MINUTES = 5;
const DAY = 86_400_000;

const hashOf = (token: string): string => createHash('sha256').update(token).digest('hex');

/** Checked for unknown addresses too, so that the time of the answer doesn't tell who has an account. */
const nobodysPassword = hashPassword(randomBytes(16).toString('hex'));

function accessToken({ data, time }: Call, userId: number): string {
  const exp = Math.floor(time / 1000) + TOKEN_MINUTES * 60;
  return writeToken({ sub: String(userId), exp, scopes: [FULL_ACCESS] }, data.secret);
}

/** The answer of every completed sign-in. */
export function startSession(call: Call, user: User, { fingerprint, remember }: { fingerprint?: string; remember?: boolean }) {
  call.user = user;
  const token = randomBytes(32).toString('base64url');
  const days = remember ? 30 : 1;
  call.store.add(sessionTable, { userId: user.id, token: hashOf(token), fingerprint: fingerprint ?? '', until: call.time + days * DAY });
  setCookie(call, token, remember ? days * 86_400 : undefined);
  return { access_token: accessToken(call, user.id), refresh_token: token, ...signedIn(call, user) };
}

function setCookie(call: Call, token: string, seconds?: number): void {
  const age = seconds === undefined ? '' : `; Max-Age=${seconds}`;
  call.answerHeaders['set-cookie'] = `${COOKIE}=${token}; Path=/auth; HttpOnly; SameSite=Lax${age}`;
}

/** The phone apps send their renewal token in the body, browsers send the cookie. */
function sentToken(call: Call): string {
  const cookie = new RegExp(`(?:^|; )${COOKIE}=([^;]+)`).exec(String(call.asked.headers['cookie'] ?? ''))?.[1];
  return call.body<{ refresh_token: string }>().refresh_token ?? cookie ?? '';
}

function sessionOf({ store }: Call, token: string): Session | undefined {
  return store.all(sessionTable).find((session) => session.token === hashOf(token));
}

export const signInRoutes = routes((api) => {
  api.post('/auth/login', { open: true }, (call) => {
    const {
      email = '',
      password = '',
      ...choices
    } = call.body<{ email: string; password: string; fingerprint: string; remember: boolean }>();
    const user = call.store.all(userTable).find((other) => other.email === email.trim().toLowerCase());
    const hash = call.store.find(passwords, user?.id)?.hash ?? nobodysPassword;
    if (!isPassword(password, hash) || !user) throw invalid({ password: 'The e-mail address or the password is wrong.' });
    if (!isStaff(user) && user.organization !== readHost(call.asked.host).organization) {
      throw forbidden('This account belongs to another organization.', 'organization.permissions.organization_restriction');
    }
    return startSession(call, user, choices);
  });

  api.post('/auth/token', { open: true }, (call) => {
    const { grant_type, fingerprint } = call.body<{ grant_type: string; fingerprint: string }>();
    if (grant_type !== 'refresh_token') throw invalid({ grant_type: 'This grant is not known.' });
    const token = sentToken(call);
    const session = sessionOf(call, token);
    if (!session || session.fingerprint !== fingerprint || session.until < call.time) throw signedOut();
    return { access_token: accessToken(call, session.userId), refresh_token: token };
  });

  api.delete('/auth/logout', { open: true }, (call) => {
    const session = sessionOf(call, sentToken(call));
    if (session) call.store.remove(sessionTable, session.id);
    setCookie(call, '', 0);
  });
});
