/*
 * Signs a visitor in with Google in a browser, through a token client that the vendor's script
 * provides. The base class loads the script and then calls start, which makes the client; ask
 * needs that client and turns one of its answers into a result. Answers travel through a subject,
 * where undefined stands for an error.
 */
import { Subject, firstValueFrom } from 'rxjs';
import { SocialProvider } from '../../api/social-provider';
import { SocialLoginCancelledError } from '../social-errors';
import type { GoogleResult } from '../social-result';
import { SocialSdkUrls } from '../social-sdk-urls';
import { AuthSocialWebProvider } from './auth-social-provider';

interface TokenClient {
  requestAccessToken(options: object): void;
}

declare const google: {
  accounts: {
    oauth2: {
      initTokenClient(options: {
        client_id?: string;
        scope: string;
        callback: (answer: { access_token?: string }) => void;
        error_callback: () => void;
      }): TokenClient;
    };
  };
};

export class AuthSocialGoogleProvider extends AuthSocialWebProvider<SocialProvider.Google> {
  readonly PROVIDER = SocialProvider.Google;
  protected readonly sdkUrl = SocialSdkUrls.GOOGLE_SDK;

  private client!: TokenClient;
  /** The script has one callback for all requests: whoever waits gets the next answer. */
  private readonly answers = new Subject<string | undefined>();

  protected override start(): void {
    this.client = google.accounts.oauth2.initTokenClient({
      client_id: this.config.client_id,
      scope: 'email profile',
      callback: ({ access_token }) => this.answers.next(access_token),
      error_callback: () => this.answers.next(undefined),
    });
  }

  /**
   * signIn passes its options on even when there are none, and then this default applies.
   */
  protected override async ask(options: object = { prompt: 'select_account' }): Promise<GoogleResult> {
    // Subscribed before the request goes out: a Subject does not replay, so an answer that came
    // first would be lost.
    const answer = firstValueFrom(this.answers);
    this.client.requestAccessToken(options);
    const access_token = await answer;
    // An error, an answer without a token and an empty token all end here.
    if (!access_token) throw new SocialLoginCancelledError();
    return { provider: this.PROVIDER, access_token };
  }
}
