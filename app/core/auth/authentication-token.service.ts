import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { SESSION_KEYS } from './session-keys';
import { markSignedIn } from './signed-in-mark';

export interface TokenAnswer {
  access_token: string;
  /** For the phone apps. Browsers get it as a cookie. */
  refresh_token?: string;
}

/** A new token, as a worker tells it to the tabs. */
export interface RenewedToken extends TokenAnswer {
  /** The token in whose place it comes. */
  old: string | null;
}

const ACCESS_TOKEN = 'access_token';
const REFRESH_TOKEN = 'refresh_token';
const IS_SESSION_OVER = 'is_session_over';

/** The tokens of the signed-in user, shared by all tabs of the browser. */
@Injectable({ providedIn: 'root' })
export class AuthenticationTokenService {
  private readonly channels = inject(BroadcastChannelService);

  get accessToken(): string | null {
    return read(ACCESS_TOKEN);
  }

  /** Renews the session inside the phone apps alone: browsers have a cookie for that, which no script can read. */
  get refreshToken(): string | null {
    return read(REFRESH_TOKEN);
  }

  /** Whether the last session has run out, instead of being ended by its user. Nobody has signed in since. */
  get isSessionOver(): boolean {
    return !!localStorage.getItem(IS_SESSION_OVER);
  }

  updateTokens({ access_token, refresh_token }: TokenAnswer): void {
    localStorage.removeItem(IS_SESSION_OVER);
    localStorage.setItem(ACCESS_TOKEN, access_token);
    if (window.isApp && refresh_token) localStorage.setItem(REFRESH_TOKEN, refresh_token);
    this.tellOthers();
  }

  /** Whoever has signed out, or in as somebody else, while the old token was being renewed, stays so. */
  renew(old: string | null, answer: TokenAnswer): void {
    if (this.accessToken === old) this.updateTokens(answer);
  }

  /** The API host has refused to renew. */
  endSession(): void {
    this.clearAuth();
    localStorage.setItem(IS_SESSION_OVER, '1');
  }

  clearAuth(): void {
    localStorage.removeItem(IS_SESSION_OVER);
    localStorage.removeItem(ACCESS_TOKEN);
    localStorage.removeItem(REFRESH_TOKEN);
    SESSION_KEYS.forEach((key) => localStorage.removeItem(key));
    markSignedIn(false);
    this.tellOthers();
  }

  private tellOthers(): void {
    this.channels.postMessage(AppChannel.Token, { token: this.accessToken });
  }
}

/** Storage services write texts as JSON, in quotes: such a token is taken too. */
function read(key: string): string | null {
  return localStorage.getItem(key)?.replace(/^"(.*)"$/, '$1') || null;
}
