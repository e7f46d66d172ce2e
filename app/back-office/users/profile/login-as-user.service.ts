import { Injectable, inject } from '@angular/core';
import { AuthenticationTokenService, type TokenAnswer } from '@app/core/auth/authentication-token.service';
import { FingerprintService } from '@app/core/auth/fingerprint.service';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { ApiService } from '@app/core/http/api.service';
import { PageLocationService } from '@app/core/http/page-location.service';
import { HomeRoute } from '@app/core/links/home-route';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { BroadcastActionType } from '@app/features/auth/api/broadcast-action-type';
import { ADMIN_SESSION_URL } from '@app/shell/entry/hooks/admin-session-entry-hook';
import { firstValueFrom } from 'rxjs';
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
    const answer$ = this.apiService.get<TokenAnswer & { user_id: number }>(`/auth/login-as/${id}`, { params });
    const { user_id, ...tokens } = await firstValueFrom(answer$);
    await this.storage.set(ADMIN_SESSION_URL, `${UserProfileRoute.List('all')}?search=${user_id}`);
    this.tokens.updateTokens(tokens);
    this.channels.postMessage(AppChannel.Action, { type: BroadcastActionType.Switch, entryUser: { id: user_id } });
    this.pageLocationService.assign(HomeRoute.Main);
  }
}
