import { Injectable, inject } from '@angular/core';
import { LogoutRoute } from '@app/features/auth/api/logout-route';
import { AuthenticationTokenService } from '../auth/authentication-token.service';
import { showPageNotice } from '../page-notice';

/** Leaves the page for a whole new one. */
@Injectable({ providedIn: 'root' })
export class PageLocationService {
  private readonly tokens = inject(AuthenticationTokenService);

  /** Another tab hears of a sign-out before it finds the token gone. */
  assign(address: string, isSignedOut = !this.tokens.accessToken): void {
    // "Back" must not sign out whoever has signed in since.
    const go = () => (location.href.endsWith(LogoutRoute.Logout) ? location.replace(address) : location.assign(address));
    if (navigator.onLine) return go();
    // Without any network, a machine still reaches itself.
    fetch(address, { method: 'HEAD' }).then(go, () =>
      showPageNotice({
        title: isSignedOut ? $localize`You are signed out` : $localize`You are offline`,
        text: $localize`There is no connection at the moment. The next page opens as soon as it is back.`,
        actions: { [$localize`Try again`]: go },
      }),
    );
  }

  reload(): void {
    location.reload();
  }
}
