/*
 * Swaps the session of a staff member for that of another user. The address to come back to is
 * stored first, then the server is asked for the tokens of that user. These replace the ones in
 * use before the other tabs are told of the switch and this page goes to the main route. A refused
 * request takes the stored address away again.
 */
import { Injectable, inject } from '@angular/core';
import { AuthenticationTokenService, type TokenAnswer } from '@app/core/auth/authentication-token.service';
import { FingerprintService } from '@app/core/auth/fingerprint.service';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { ApiService } from '@app/core/http/api.service';
import { isRefused } from '@app/core/http/error-body';
import { PageLocationService } from '@app/core/http/page-location.service';
import { HomeRoute } from '@app/core/links/home-route';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { BroadcastActionType } from '@app/features/auth/api/broadcast-action-type';
import { ADMIN_SESSION_URL } from '@app/shell/entry/hooks/admin-session-entry-hook';
import { type Observable, catchError, firstValueFrom } from 'rxjs';
import { UserProfileRoute } from '../api/user-profile-route';

/** Staff go on as a user, in all tabs. Once they sign in as themselves again, they are back where they find that user. */
@Injectable({ providedIn: 'root' })
export class LoginAsUserService {
  private readonly apiService = inject(ApiService);
  private readonly channels = inject(BroadcastChannelService);
  private readonly fingerprintService = inject(FingerprintService);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly storage = inject(LocalStorageService);
  private readonly tokens = inject(AuthenticationTokenService);

  async login(id: number | string): Promise<void> {
    const params = await this.fingerprintService.withFingerprint({});
    // Before the answer: the page may learn sooner in another way that its own session is over, and start afresh.
    await this.storage.set(ADMIN_SESSION_URL, `${UserProfileRoute.List('all')}?search=${id}`);
    // The id is split off so that only the tokens go to updateTokens. If the request fails, the
    // await throws and nothing below runs: no tokens change, no tab is told and the page stays.
    const { user_id, ...tokens } = await firstValueFrom(this.ask(id, params));
    this.tokens.updateTokens(tokens);
    this.channels.postMessage(AppChannel.Action, { type: BroadcastActionType.Switch, entryUser: { id: user_id } });
    this.pageLocationService.assign(HomeRoute.Main);
  }

  private ask(id: number | string, params: object): Observable<TokenAnswer & { user_id: number }> {
    return this.apiService.get<TokenAnswer & { user_id: number }>(`/auth/login-as/${id}`, { params }).pipe(
      catchError(async (error: unknown) => {
        // Other errors leave the address in place. The removal is awaited before the error goes
        // on, so the caller of login hears of a refusal only once the address is gone.
        if (isRefused(error)) await this.storage.remove(ADMIN_SESSION_URL);
        throw error;
      }),
    );
  }
}
