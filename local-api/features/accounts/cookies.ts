import type { Call } from '../../core/call';
import { prefixOf } from '../../core/own-host';

/** Only sign-in addresses get them, and no script. Without an age they end with the browser. */
export function setCookie({ answerHeaders, asked }: Call, name: string, value: string, seconds?: number): void {
  const age = seconds === undefined ? '' : `; Max-Age=${seconds}`;
  const others = [answerHeaders['set-cookie'] ?? []].flat().filter((cookie) => !cookie.startsWith(`${name}=`));
  answerHeaders['set-cookie'] = [...others, `${name}=${value}; Path=${prefixOf(asked)}/auth; HttpOnly; SameSite=Lax${age}`];
}

export function readCookie({ asked }: Call, name: string): string | undefined {
  return new RegExp(`(?:^|; )${name}=([^;]+)`).exec(String(asked.headers['cookie'] ?? ''))?.[1];
}
