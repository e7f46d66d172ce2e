/*
 * Posts the result of a provider to the address of that provider, and resolves with the host's
 * answer. The public methods choose the fields and their order; one private method sends them and
 * reshapes an answer that holds a token. In each body require_role is written after extra, so a
 * link cannot change it.
 */
import { Injectable, inject } from '@angular/core';
import { AuthAttributerService } from '@app/core/auth/auth-attributer.service';
import { ApiService } from '@app/core/http/api.service';
import { firstValueFrom } from 'rxjs';
import { SocialProvider } from '../api/social-provider';
import type { SocialAnswer } from '../auth.service';
import type { AppleResult } from './social-result';

export class AuthSocialApiConfig {
  static readonly AUTH_SOCIAL = (provider: SocialProvider) => `/auth/social/${provider}`;
}

/**
 * Hands over what a provider says of the visitor. `extra` holds parameters of addresses, which anybody can write into a link:
 * the provider's word replaces theirs.
 */
@Injectable({ providedIn: 'root' })
export class AuthSocialApi {
  private readonly apiService = inject(ApiService);
  private readonly authAttributerService = inject(AuthAttributerService);

  authApple({ provider, ...result }: AppleResult, extra: object): Promise<SocialAnswer> {
    const uuid = window.isApp ? window.deviceUUID : undefined;
    return this.post(provider, this.authAttributerService.withAttributer({ uuid, ...extra, ...result, require_role: true }));
  }

  /**
   * The key is written even when the token is undefined, so a token from a link is replaced in
   * that case too.
   */
  authGoogle(access_token: string | undefined, extra: object): Promise<SocialAnswer> {
    return this.post(SocialProvider.Google, this.authAttributerService.withAttributer({ ...extra, access_token, require_role: true }));
  }

  authGoogleAndroid(code: string | undefined, extra: object): Promise<SocialAnswer> {
    return this.post(SocialProvider.Google, { ...extra, code, require_role: true });
  }

  authFacebook(access_token: string | undefined, extra: object): Promise<SocialAnswer> {
    return this.post(SocialProvider.Facebook, this.authAttributerService.withAttributer({ ...extra, access_token, require_role: true }));
  }

  private async post(provider: SocialProvider, body: object): Promise<SocialAnswer> {
    const answer = await firstValueFrom(this.apiService.post<Record<string, unknown>>(AuthSocialApiConfig.AUTH_SOCIAL(provider), body));
    return getSocialResp(answer);
  }
}

/**
 * A string token makes { accessToken, remember: true } and drops the other fields; any other
 * answer is passed on unchanged.
 */
const getSocialResp = (answer: Record<string, unknown>): SocialAnswer =>
  typeof answer['access_token'] === 'string' ? { accessToken: answer['access_token'], remember: true } : answer;
