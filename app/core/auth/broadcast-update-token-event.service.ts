import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { AuthenticationTokenService, type TokenAnswer } from './authentication-token.service';

/** Takes over the tokens that a worker has renewed. */
@Injectable({ providedIn: 'root' })
export class BroadcastUpdateTokenEventService {
  private readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly channels = inject(BroadcastChannelService);

  listen(): void {
    this.channels.onmessage<TokenAnswer>(AppChannel.UpdateToken, (answer) => this.authenticationTokenService.updateTokens(answer));
  }
}
