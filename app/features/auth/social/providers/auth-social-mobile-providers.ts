/*
 * Signs in through the shell of the phone apps, found at window.mobile, for Apple, Google and
 * Facebook. There is no script to load, so the shared base class counts as loaded from the start
 * and its initialize does nothing. Each subclass tells from the configuration and the shell
 * whether it can be offered, and maps the shell's answer to the result type of its provider.
 * signIn takes the shell's part for granted, so isAvailable has to hold before it is called.
 */
import { ScriptLoadState } from '@app/core/tracking/load-script';
import { SocialProvider } from '../../api/social-provider';
import type { AppleResult, FacebookResult, GoogleResult, SocialResults } from '../social-result';
import type { AuthSocialProvider, SocialProviderConfig } from './auth-social-provider';

/** Inside the phone apps, whose shell shows the provider's own sign-in. */
abstract class AuthSocialMobileProvider<Key extends SocialProvider> implements AuthSocialProvider<Key> {
  abstract readonly PROVIDER: Key;
  abstract readonly isAvailable: boolean;
  readonly initState = ScriptLoadState.Loaded;

  constructor(protected readonly config: SocialProviderConfig = {}) {}

  abstract signIn(): Promise<SocialResults[Key]>;
  async initialize(): Promise<void> {}
  /**
   * Stays without effect for Apple, which does not override it.
   */
  async signOut(): Promise<void> {}
}

class AuthSocialMobileAppleProvider extends AuthSocialMobileProvider<SocialProvider.Apple> {
  readonly PROVIDER = SocialProvider.Apple;

  /**
   * Worked out anew at each access. Apple alone needs a client_id here, because authorize is given
   * it, and an iOS device.
   */
  get isAvailable(): boolean {
    return !!this.config.enabled && !!this.config.client_id && !!window.mobile?.device.isIOS();
  }

  async signIn(): Promise<AppleResult> {
    const { response } = await window.mobile!.apple!.authorize({
      clientId: this.config.client_id,
      redirectURI: '',
      scopes: 'email name',
    });
    // The email and both names can be undefined, while the code and the user's id are part of each
    // answer.
    return {
      provider: this.PROVIDER,
      from_web: false,
      email: response.email,
      first_name: response.givenName,
      last_name: response.familyName,
      authCode: response.authorizationCode,
      apple_user_id: response.user,
    };
  }
}

class AuthSocialMobileGoogleProvider extends AuthSocialMobileProvider<SocialProvider.Google> {
  readonly PROVIDER = SocialProvider.Google;

  get isAvailable(): boolean {
    return !!this.config.enabled && !!window.mobile?.google;
  }

  async signIn(): Promise<GoogleResult> {
    const { device, google } = window.mobile!;
    const { authentication, serverAuthCode: code } = await google!.signIn({ googleAuthType: 'SignIn' });
    // The code goes along on both systems, the access token only off Android. Spreading false adds
    // nothing, so on Android the key access_token is missing altogether.
    return { provider: this.PROVIDER, code, ...(!device.isAndroid() && { access_token: authentication.accessToken }) };
  }

  override async signOut(): Promise<void> {
    // Resolves without doing anything where the shell or its Google part is missing.
    await window.mobile?.google?.signOut();
  }
}

class AuthSocialMobileFacebookProvider extends AuthSocialMobileProvider<SocialProvider.Facebook> {
  readonly PROVIDER = SocialProvider.Facebook;

  get isAvailable(): boolean {
    return !!this.config.enabled && !!window.mobile?.facebook;
  }

  async signIn(): Promise<FacebookResult> {
    const permissions = ['email', 'user_birthday', 'user_photos', 'user_gender'];
    const { accessToken } = await window.mobile!.facebook!.login({ permissions });
    // Undefined when the shell answers without a token, which the result type allows.
    return { provider: this.PROVIDER, access_token: accessToken?.token };
  }

  override async signOut(): Promise<void> {
    await window.mobile?.facebook?.logout();
  }
}

/**
 * These are classes, not instances: they have still to be constructed, each with the configuration
 * of its provider.
 */
export const AuthSocialMobileProviders = {
  [SocialProvider.Apple]: AuthSocialMobileAppleProvider,
  [SocialProvider.Google]: AuthSocialMobileGoogleProvider,
  [SocialProvider.Facebook]: AuthSocialMobileFacebookProvider,
};
