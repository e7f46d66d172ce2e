/*
 * Signs a visitor in and out through Facebook's script, wrapping its callbacks in promises. start
 * must have run before ask, since it tells the script which app is asking.
 */
import { ScriptLoadState } from '@app/core/tracking/load-script';
import { SocialProvider } from '../../api/social-provider';
import { SocialLoginCancelledError } from '../social-errors';
import type { FacebookResult } from '../social-result';
import { SocialSdkUrls } from '../social-sdk-urls';
import { AuthSocialWebProvider } from './auth-social-provider';

interface LoginAnswer {
  authResponse?: { accessToken: string } | null;
}

declare const FB: {
  init(options: object): void;
  login(done: (answer: LoginAnswer) => void, options: object): void;
  logout(done: () => void): void;
};

const OPTIONS = { scope: 'email,public_profile', locale: 'en-US', version: 'v10.0' };

export class AuthSocialFacebookProvider extends AuthSocialWebProvider<SocialProvider.Facebook> {
  readonly PROVIDER = SocialProvider.Facebook;
  protected readonly sdkUrl = SocialSdkUrls.FACEBOOK_SDK(OPTIONS.locale);

  /**
   * Without a loaded script there is no FB to call, so this resolves at once.
   */
  override signOut(): Promise<void> {
    return this.initState === ScriptLoadState.Loaded ? new Promise((resolve) => FB.logout(() => resolve())) : Promise.resolve();
  }

  protected override start(): void {
    FB.init({ appId: this.config.client_id, version: OPTIONS.version, autoLogAppEvents: true, cookie: true, xfbml: true });
  }

  protected override async ask(options?: object): Promise<FacebookResult> {
    // Options of the caller win over the defaults: a scope of 'email' replaces the whole
    // 'email,public_profile'.
    const { authResponse } = await new Promise<LoginAnswer>((resolve) => FB.login(resolve, { ...OPTIONS, ...options }));
    // The script also calls back when the visitor closes the window or refuses, then without an
    // authResponse.
    if (!authResponse) throw new SocialLoginCancelledError();
    return { provider: this.PROVIDER, access_token: authResponse.accessToken };
  }
}
