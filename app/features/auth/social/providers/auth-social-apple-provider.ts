/*
 * Signs a visitor in through Apple's script, in a popup. start gives the script its settings,
 * among them a random state, and has to run before ask, which opens the window, checks that state
 * and builds the result.
 */
import { SocialProvider } from '../../api/social-provider';
import { SocialLoginCancelledError } from '../social-errors';
import type { AppleResult } from '../social-result';
import { SocialSdkUrls } from '../social-sdk-urls';
import { AuthSocialWebProvider, type SocialProviderConfig } from './auth-social-provider';

interface SignInAnswer {
  authorization: { code: string; id_token: string; state: string };
  /** Told the first time alone. */
  user?: { email?: string; name?: { firstName?: string; lastName?: string } };
}

/**
 * Set by Apple's script, so it may be touched only once that has loaded.
 */
declare const AppleID: { auth: { init(options: object): void; signIn(): Promise<SignInAnswer> } };

export class AuthSocialAppleProvider extends AuthSocialWebProvider<SocialProvider.Apple> {
  readonly PROVIDER = SocialProvider.Apple;
  protected readonly sdkUrl = SocialSdkUrls.APPLE_SDK('en_US');

  /** Comes back with the answer: one with another state was not asked for here. */
  private readonly state = crypto.randomUUID();

  /**
   * homeUrl and state are assigned after super returns, so the base constructor could not read
   * them yet.
   */
  constructor(
    config: SocialProviderConfig | undefined,
    private readonly homeUrl: string,
  ) {
    super(config);
  }

  protected override start(): void {
    AppleID.auth.init({
      clientId: this.config.client_id,
      redirectURI: this.homeUrl,
      scope: 'name email',
      state: this.state,
      usePopup: true,
    });
  }

  protected override async ask(): Promise<AppleResult> {
    const { authorization, user } = await signIn();
    // After the first sign-in Apple leaves out the user, and the address comes from the token
    // instead.
    const email = user?.email ?? (await readEmail(authorization.id_token));
    if (authorization.state !== this.state) {
      throw new Error('[AuthSocialAppleProvider]: the state from signIn is not the same that was used by the init method!');
    }
    return {
      provider: this.PROVIDER,
      from_web: true,
      email,
      authCode: authorization.code,
      first_name: user?.name?.firstName,
      last_name: user?.name?.lastName,
    };
  }
}

/**
 * A rejection such as { error: 'popup_closed_by_user' } becomes a cancelled login; one without an
 * error key goes on unchanged.
 */
async function signIn(): Promise<SignInAnswer> {
  try {
    return await AppleID.auth.signIn();
  } catch (error) {
    // How the script tells that its window was closed.
    throw error instanceof Object && 'error' in error ? new SocialLoginCancelledError() : error;
  }
}

/**
 * Loads the decoder only when it is needed. The result is undefined for a token without an email,
 * and a malformed token throws.
 */
async function readEmail(identityToken: string): Promise<string | undefined> {
  const { jwtDecode } = await import('jwt-decode');
  return jwtDecode<{ email?: string }>(identityToken).email;
}
