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
}

/** A sign-in that waits for its next step, which only the same browser can take. */
export interface PendingSignIn extends Row {
  /** Only a hash is kept. */
  token: string;
  until: number;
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

export function findPending(call: Call): PendingSignIn | undefined {
  const token = hashToken(readCookie(call, COOKIE) ?? '');
  return call.store.by(pendingSignIns, 'token', token).find(({ until }) => until > call.time);
}

/** The account that this browser has opened, as long as nobody has confirmed its address: its owner may still correct it. */
export function findBegun(call: Call): Account | undefined {
  const user = call.store.find(users, findPending(call)?.userId);
  return user?.is_unconfirmed ? user : undefined;
}

export function endPending({ store }: Call, { id }: PendingSignIn): void {
  store.remove(pendingSignIns, id);
}
