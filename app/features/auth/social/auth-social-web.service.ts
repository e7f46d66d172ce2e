/*
 * Holds the providers that sign in through scripts in a browser. They are built with the service,
 * from its configuration, and all else comes from the base class.
 */
import { Injectable, inject } from '@angular/core';
import { AppConfigService } from '@app/core/config/app-config.service';
import { SocialProvider } from '../api/social-provider';
import { AuthSocialAppleProvider } from './providers/auth-social-apple-provider';
import { AuthSocialFacebookProvider } from './providers/auth-social-facebook-provider';
import { AuthSocialGoogleProvider } from './providers/auth-social-google-provider';
import { SocialRegistry } from './social-registry';

@Injectable({ providedIn: 'root' })
export class AuthSocialWebService extends SocialRegistry {
  private readonly config = inject(AppConfigService);

  /**
   * Reads config, which must therefore stay declared above it. Apple also needs the home address,
   * to name it as its redirect.
   */
  readonly PROVIDERS = {
    [SocialProvider.Apple]: new AuthSocialAppleProvider(this.config.appleSocialConfig, this.config.homeUrl),
    [SocialProvider.Google]: new AuthSocialGoogleProvider(this.config.googleSocialConfig),
    [SocialProvider.Facebook]: new AuthSocialFacebookProvider(this.config.facebookSocialConfig),
  };
}
