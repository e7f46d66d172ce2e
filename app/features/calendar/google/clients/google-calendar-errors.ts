/**
 * Three classes let callers tell by instanceof whether the setup failed, is still running, or
 * ended without a code from the user.
 */
export class GoogleCalendarNotReadyError extends Error {
  constructor(cause: unknown) {
    super('Google Calendar is not ready. Are there errors on your console?', { cause });
  }
}

export class GoogleCalendarNotReadyYetError extends Error {
  constructor() {
    super('Google Calendar is not ready yet. Are there errors on your console?');
  }
}

export class GoogleCalendarCancelledError extends Error {
  constructor() {
    super('User cancelled Google Calendar connect or did not fully authorize.');
  }
}
