import type { RenewedToken, TokenAnswer } from '@app/core/auth/authentication-token.service';
import { bearerOf } from '@app/core/auth/bearer-of';
import { takeRenewalTurn } from '@app/core/auth/renewal-turn';
import { AppChannel, type BroadcastChannels } from '@app/core/broadcast/broadcast-channels';
import { PATIENCE } from '@app/core/http/patience';
import type { WorkerConfig } from '@app/core/workers/worker-message';

export class RenewalError extends Error {
  /** 0 when no answer came. */
  constructor(readonly status: number) {
    super('Failed to refresh token');
  }
}

/** Requests of a worker to the API host, signed for the user of its tabs. */
export class WorkerHttp {
  /** As the last tab has told it, with the newest token that anybody has. */
  config: WorkerConfig = { version: '', externalApiUrl: '', token: null, body: {} };
  private renewal?: Promise<TokenAnswer>;

  constructor(private readonly channels: BroadcastChannels) {
    channels.onmessage<{ token: string | null }>(AppChannel.Token, ({ token }) => (this.config.token = token));
    channels.onmessage<RenewedToken>(AppChannel.UpdateToken, ({ old, access_token }) => this.take(old, access_token));
  }

  /** An answer of 401 is passed on only when a renewed token gets it as well. */
  async fetchWithRetry(path: string, request: RequestInit = {}): Promise<Response> {
    const { token } = this.config;
    const response = await this.fetch(path, request, token);
    if (response.status !== 401) return response;
    const { access_token } = await this.refreshToken(token);
    // Somebody else's: the tabs are about to start afresh, and nobody waits for this any more.
    if (token && bearerOf(token) !== bearerOf(access_token)) return new Promise(() => undefined);
    return this.fetch(path, request, access_token);
  }

  /** Renews the token that was refused, unless somebody else has done so meanwhile. */
  refreshToken(refused: string | null): Promise<TokenAnswer> {
    this.renewal ??= this.renew(refused).finally(() => (this.renewal = undefined));
    return this.renewal;
  }

  private async renew(refused: string | null): Promise<TokenAnswer> {
    const endTurn = await takeRenewalTurn();
    try {
      const { token } = this.config;
      // Whoever has signed out stays so, although the cookie that renews may still be good.
      if (!token) throw new RenewalError(401);
      return token === refused ? await this.updateToken(refused) : { access_token: token };
    } finally {
      endTurn();
    }
  }

  private async updateToken(old: string | null): Promise<TokenAnswer> {
    const response = await this.fetch('/auth/token', { method: 'POST', body: JSON.stringify(this.config.body) }).catch(() => undefined);
    if (!response?.ok) throw new RenewalError(response?.status ?? 0);
    const answer: TokenAnswer = await response.json();
    this.take(old, answer.access_token);
    const news: RenewedToken = { ...answer, old };
    this.channels.postMessage(AppChannel.UpdateToken, news);
    return answer;
  }

  /** Meanwhile somebody else may have signed in. */
  private take(old: string | null, token: string): void {
    if (this.config.token === old) this.config.token = token;
  }

  private fetch(path: string, request: RequestInit, token: string | null = null): Promise<Response> {
    const headers = {
      Accept: 'application/json, text/plain, */*',
      'Content-Type': 'application/json',
      'X-Client-Version': this.config.version,
      'X-Requested-With': 'XMLHttpRequest',
      ...(token && { Authorization: `Bearer ${token}` }),
    };
    return fetch(`${this.config.externalApiUrl}${path}`, {
      credentials: 'include',
      signal: AbortSignal.timeout(PATIENCE.start),
      ...request,
      headers,
    });
  }
}
