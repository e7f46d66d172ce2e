import { AuthErrorType } from '@app/features/auth/api/auth-error-type';
import type { Call } from '../../core/call';
import { table } from '../../core/feature';
import { hashToken, newToken } from '../../core/session';
import type { Row } from '../../core/store';
import { readCookie, setCookie } from './cookies';
import { type Account, users } from './users';

const COOKIE = 'pending_sign_in';

/** What the browser has said, and the session will be made of. */
export interface SignInChoices {
  fingerprint?: string;
  remember?: boolean;
  /** The session of somebody who adds the account to their own. It lasts until the new one begins. */
  linkFrom?: number;
}

/** A sign-in that waits for its next step, which only the same browser can take. */
export interface PendingSignIn extends Row {
  /** Only a hash is kept. */
  token: string;
  until: number;
  /** What is asked for now. The code of another step doesn't do. */
  step: AuthErrorType;
  choices: SignInChoices;
  /** Whoever has shown a password already. */
  userId?: number;
  /** Whoever has shown an account of another service, and has none here. */
  social?: { provider: string; email: string };
}

const pendingSignIns = table<PendingSignIn>('pending_sign_in');

export function keepPending(call: Call, pending: Omit<PendingSignIn, 'id' | 'token' | 'until'>, minutes: number): PendingSignIn {
  const token = newToken();
  setCookie(call, COOKIE, token, minutes * 60);
  return call.store.add(pendingSignIns, { ...pending, token: hashToken(token), until: call.time + minutes * 60_000 });
}

export function findPending(call: Call, step: AuthErrorType): PendingSignIn | undefined {
  const token = hashToken(readCookie(call, COOKIE) ?? '');
  return call.store.by(pendingSignIns, 'token', token).find((pending) => pending.until > call.time && pending.step === step);
}

/** The account that this browser has opened, as long as nobody has confirmed its address: its owner may still correct it. */
export function findBegun(call: Call): Account | undefined {
  const user = call.store.find(users, findPending(call, AuthErrorType.EmailVerification)?.userId);
  return user?.is_unconfirmed ? user : undefined;
}

export function endPending({ store }: Call, { id }: PendingSignIn): void {
  store.remove(pendingSignIns, id);
}

/** For a user whose password has changed: whoever has shown the old one starts again. */
export function endAllPending(call: Call, userId: number): void {
  for (const pending of call.store.by(pendingSignIns, 'userId', userId)) endPending(call, pending);
}
