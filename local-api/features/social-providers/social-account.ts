import type { Call } from '../../core/call';
import { type Claims, readToken, writeToken } from '../../core/session';

/** Tokens of the stand-ins say for which of them and which address they were made: their secret is the store's, their scope is not. */
interface SocialClaims extends Claims {
  email: string;
}

const MINUTES = 10;

export function writeSocialToken({ data, time }: Call, provider: string, email: string): string {
  const claims: SocialClaims = { sub: `${provider}:${email}`, email, exp: Math.floor(time / 1000) + MINUTES * 60, scopes: [provider] };
  return writeToken(claims, data.secret);
}

/** What the vendor would answer to an `access_token`, or to Apple's `authCode`: whose it is, or nothing. */
export function readSocialEmail({ data, time }: Call, provider: string, token: unknown): string | undefined {
  const claims = typeof token === 'string' ? readToken(token, data.secret, time) : undefined;
  return claims?.scopes.includes(provider) ? (claims as SocialClaims).email : undefined;
}
