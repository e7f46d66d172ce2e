import { createHash, createHmac, randomBytes, scryptSync, timingSafeEqual } from 'node:crypto';

/** What an access token says about its bearer. */
export interface Claims {
  sub: string;
  /** Seconds. */
  exp: number;
  scopes: string[];
  /** The session it belongs to. Once that has ended, the token is worth nothing. */
  session?: number;
}

export const FULL_ACCESS = 'full-access';

export function hashPassword(password: string): string {
  const salt = randomBytes(16);
  return `${salt.toString('hex')}:${scryptSync(password, salt, 32).toString('hex')}`;
}

export function isPassword(password: string, hash: string): boolean {
  const [salt = '', key = ''] = hash.split(':');
  return timingSafeEqual(scryptSync(password, Buffer.from(salt, 'hex'), 32), Buffer.from(key, 'hex'));
}

const encode = (part: object): string => Buffer.from(JSON.stringify(part)).toString('base64url');
const sign = (text: string, secret: string): string => createHmac('sha256', secret).update(text).digest('base64url');

/** A signed JWT. */
export function writeToken(claims: Claims, secret: string): string {
  const text = `${encode({ alg: 'HS256', typ: 'JWT' })}.${encode(claims)}`;
  return `${text}.${sign(text, secret)}`;
}

/** What a token says; nothing for one of another store, a changed or an old one. */
export function readToken(token: string, secret: string, time: number): Claims | undefined {
  const [head, payload, signature = ''] = token.split('.');
  const expected = Buffer.from(sign(`${head}.${payload}`, secret));
  const given = Buffer.from(signature);
  if (given.length !== expected.length || !timingSafeEqual(given, expected)) return undefined;
  const claims: Claims = JSON.parse(Buffer.from(payload!, 'base64url').toString());
  return claims.exp * 1000 > time ? claims : undefined;
}

/** A random secret for one browser. */
export const newToken = (): string => randomBytes(32).toString('base64url');

/** What the store keeps of it. */
export const hashToken = (token: string): string => createHash('sha256').update(token).digest('hex');
