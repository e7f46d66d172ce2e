import type { HttpErrorResponse } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { AuthApi } from '@app/core/auth/auth.api';
import { AuthenticationTokenService } from '@app/core/auth/authentication-token.service';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { EntryService } from '@app/shell/entry/entry.service';
import { from, lastValueFrom, timeout } from 'rxjs';
import { BroadcastActionType } from './broadcast-action-type';

/** So long the sign-in page waits for the host, which must not take the next session for the one that ends. */
const PATIENCE = 2000;
const IS_HOST_UNTOLD = 'is_sign_out_untold';

/** Ends the session here and in all tabs at once, whatever the API host and the network do. */
@Injectable({ providedIn: 'root' })
export class SignOutService {
  private readonly authApi = inject(AuthApi);
  private readonly channels = inject(BroadcastChannelService);
  private readonly entryService = inject(EntryService);
  private readonly tokens = inject(AuthenticationTokenService);

  /** What else ends with the session. Nothing waits for it. */
  readonly farewells: (() => Promise<unknown>)[] = [];

  async signOut(): Promise<void> {
    // Sent first: it is signed with the token that goes now.
    const told = this.tellHost();
    this.tokens.clearAuth();
    this.channels.postMessage(AppChannel.Action, { type: BroadcastActionType.Logout });
    this.farewells.forEach((end) => void end().catch(() => undefined));
    await told;
    await this.entryService.entryRedirect(null);
  }

  /** For visitors: else the cookie of a session that was ended offline would stay good. */
  async finish(): Promise<void> {
    if (localStorage.getItem(IS_HOST_UNTOLD)) await this.tellHost();
  }

  private async tellHost(): Promise<void> {
    localStorage.setItem(IS_HOST_UNTOLD, '1');
    const isAnswered = await lastValueFrom(from(this.authApi.logout()).pipe(timeout(PATIENCE))).then(
      () => true,
      ({ status }: Partial<HttpErrorResponse>) => !!status,
    );
    if (isAnswered) localStorage.removeItem(IS_HOST_UNTOLD);
  }
}
