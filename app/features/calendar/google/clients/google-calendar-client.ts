import type { ScriptLoadState } from '@app/core/tracking/load-script';

export interface GoogleConfig {
  enabled?: boolean;
  client_id?: string;
  /** Takes the place of Google's own script. */
  sdk_url?: string;
}

/** Asks the user to open their calendar to this application. */
export interface GoogleCalendarClient {
  readonly initState: ScriptLoadState;
  readonly isAvailable: boolean;
  initialize(): Promise<void>;
  /** With a code that the API host can use once. Nothing where Google is switched off. */
  auth(): Promise<{ code: string } | undefined>;
}
