import { AuthApi } from '@app/core/auth/auth.api';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { EntryService } from '@app/core/entry/entry.service';
import type { RedirectToResult, Transition } from '@uirouter/core';

/** Ends the session in all tabs; the page that shows meanwhile stays until the next one is there. */
export async function signOut(transition: Transition): Promise<RedirectToResult> {
  const injector = transition.injector();
  // Without an answer the session ends on this side at least.
  await injector
    .get<AuthApi>(AuthApi)
    .logout()
    .catch(() => undefined);
  injector.get<AuthenticationTokenService>(AuthenticationTokenService).clearAuth();
  injector.get<BroadcastChannelService>(BroadcastChannelService).postMessage(AppChannel.Action, { type: 'logout' });
  await injector.get<EntryService>(EntryService).entryRedirect(null);
  return new Promise(() => undefined);
}
