/*
 * Holds the providers that the phone apps sign in with, and reports how each attempt ends. The
 * work of signing in stays with the base class; signIn wraps an event around its success or its
 * failure.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { AuthEventService } from '../api/auth-event.service';
import { SocialProvider } from '../api/social-provider';
import { AuthSocialMobileProviders } from './providers/auth-social-mobile-providers';
import { SocialRegistry } from './social-registry';
import type { SocialResults } from './social-result';

@Injectable({ providedIn: 'root' })
export class AuthSocialMobileService extends SocialRegistry {
  private readonly config = inject(AppConfigService);
  private readonly authEventService = inject(AuthEventService);

  /**
   * Initializers run from top to bottom, so config has to stay above this field. Apple has a
   * configuration for the apps alone.
   */
  readonly PROVIDERS = {
    [SocialProvider.Apple]: new AuthSocialMobileProviders[SocialProvider.Apple](this.config.appleMobileSocialConfig),
    [SocialProvider.Google]: new AuthSocialMobileProviders[SocialProvider.Google](this.config.googleSocialConfig),
    [SocialProvider.Facebook]: new AuthSocialMobileProviders[SocialProvider.Facebook](this.config.facebookSocialConfig),
  };

  /**
   * A closed window is reported as an error too, and each error goes on to the caller.
   */
  override async signIn<Key extends SocialProvider>(key: Key): Promise<SocialResults[Key]> {
    try {
      const result = await super.signIn(key);
      this.authEventService.socialLogin(key);
      return result;
    } catch (error) {
      this.authEventService.socialLoginError(key, error);
      throw error;
    }
  }
}
