/*
 * Gets the code through the sign-in of the phone app's shell. No script is needed, so the state is
 * Loaded from the start and initialize() does nothing.
 */
import { ScriptLoadState } from '@app/core/tracking/load-script';
import { GoogleApiKind } from '@app/core/tracking/google-api-kind';
import type { GoogleCalendarClient, GoogleConfig } from './google-calendar-client';

/** Inside the phone apps, whose shell shows Google's own question. */
export class GoogleCalendarMobileClient implements GoogleCalendarClient {
  readonly initState = ScriptLoadState.Loaded;

  constructor(private readonly config: GoogleConfig = {}) {}

  get isAvailable(): boolean {
    // Without the shell's object the optional call gives undefined, which counts as not available.
    return !!this.config.enabled && !!window.mobile?.isCalendarSignInAvailable();
  }

  async initialize(): Promise<void> {}

  async auth(): Promise<{ code: string }> {
    // The assertions rely on the shell, so check isAvailable before calling this.
    const { serverAuthCode: code } = await window.mobile!.google!.signIn({ googleAuthType: GoogleApiKind.Calendar });
    return { code };
  }
}
