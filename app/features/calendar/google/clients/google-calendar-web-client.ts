/*
 * Gets a code through Google's popup in the browser. The first auth() loads the script and creates
 * the code client, and later ones reuse it. Both callbacks of that client feed one subject, from
 * which auth() takes the next value: a code is returned, and its absence becomes a cancellation
 * error.
 */
import { ScriptLoadState, loadScript } from '@app/core/tracking/load-script';
import { Subject, firstValueFrom } from 'rxjs';
import type { GoogleCalendarClient, GoogleConfig } from './google-calendar-client';
import { GoogleCalendarCancelledError, GoogleCalendarNotReadyError, GoogleCalendarNotReadyYetError } from './google-calendar-errors';

interface CodeClient {
  requestCode(): void;
}

interface CodeClientOptions {
  client_id?: string;
  scope: string;
  ux_mode: 'popup';
  callback: (answer: { code?: string }) => void;
  error_callback: () => void;
}

declare const google: { accounts: { oauth2: { initCodeClient(options: CodeClientOptions): CodeClient } } };

const SCRIPT = 'https://accounts.google.com/gsi/client';
const SCOPE = 'https://www.googleapis.com/auth/calendar profile';

export class GoogleCalendarWebClient implements GoogleCalendarClient {
  /**
   * Goes from NotLoaded over Loading to Loaded. A failure sets it back to NotLoaded, which is what
   * lets the next attempt load again.
   */
  initState = ScriptLoadState.NotLoaded;

  private client?: CodeClient;
  /** The script has one callback for all attempts: whoever waits gets the next answer. */
  private readonly answers = new Subject<string | undefined>();

  constructor(
    private readonly config: GoogleConfig = {},
    private readonly options: Partial<CodeClientOptions> = {},
  ) {}

  get isAvailable(): boolean {
    return !!this.config.enabled && !!this.config.client_id;
  }

  async initialize(): Promise<void> {
    // Returns at once when loaded, so auth() can call this every time, but also during a load,
    // without waiting for it.
    if (!this.isAvailable || this.initState !== ScriptLoadState.NotLoaded) return;
    // Set before the first await, so a second auth() already sees it.
    this.initState = ScriptLoadState.Loading;
    try {
      await loadScript(this.config.sdk_url ?? SCRIPT);
      // The constructor's options are spread last and replace these defaults. A replaced callback
      // would no longer feed the answers that auth() waits for.
      this.client = google.accounts.oauth2.initCodeClient({
        scope: SCOPE,
        client_id: this.config.client_id,
        ux_mode: 'popup',
        callback: ({ code }) => this.answers.next(code),
        error_callback: () => this.answers.next(undefined),
        ...this.options,
      });
      this.initState = ScriptLoadState.Loaded;
    } catch (error) {
      this.initState = ScriptLoadState.NotLoaded;
      throw new GoogleCalendarNotReadyError(error);
    }
  }

  async auth(): Promise<{ code: string } | undefined> {
    // Checked first because initialize() would return at once during a load and leave no client;
    // the caller would then get undefined, as if Google were switched off.
    if (this.initState === ScriptLoadState.Loading) throw new GoogleCalendarNotReadyYetError();
    await this.initialize();
    if (!this.client) return undefined;
    // Subscribed before the request, as a Subject does not repeat past values and an answer given
    // within requestCode() would be lost.
    const answer = firstValueFrom(this.answers);
    this.client.requestCode();
    const code = await answer;
    if (!code) throw new GoogleCalendarCancelledError();
    return { code };
  }
}
