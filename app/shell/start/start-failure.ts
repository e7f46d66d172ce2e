import { showPageNotice } from '@app/core/page-notice';

/** Takes the place of "Loading" when the application can't start. */
export function showStartFailure(error: unknown): void {
  window.mobile?.nativeCall.handleInitError();
  const isSignedIn = !!localStorage.getItem('access_token');
  showPageNotice({
    title: $localize`The page can't be opened right now`,
    text: refusalOf(error) ?? $localize`We couldn't reach our servers. Check your connection, or try again in a moment.`,
    actions: {
      [$localize`Try again`]: () => location.reload(),
      ...(isSignedIn && !window.isApp && { [$localize`Log out`]: () => location.assign('/logout') }),
    },
  });
}

/** What the API host says when it has answered, but doesn't let this user in. */
function refusalOf(error: unknown): string | undefined {
  const { status = 0, error: body } = error as { status?: number; error?: { message?: string } };
  return status >= 400 && status < 500 ? body?.message : undefined;
}
