import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { AuthenticationTokenService, type TokenAnswer } from './authentication-token.service';

/** Takes over the tokens that a worker has renewed. Who has signed out meanwhile stays signed out. */
@Injectable({ providedIn: 'root' })
export class BroadcastUpdateTokenEventService {
  private readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly channels = inject(BroadcastChannelService);

  listen(): void {
    this.channels.onmessage<TokenAnswer>(AppChannel.UpdateToken, (answer) => {
      if (this.authenticationTokenService.accessToken) this.authenticationTokenService.updateTokens(answer);
    });
  }
}
