import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { AuthenticationTokenService, type RenewedToken } from './authentication-token.service';

/** Takes over the tokens that a worker has renewed. */
@Injectable({ providedIn: 'root' })
export class BroadcastUpdateTokenEventService {
  private readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly channels = inject(BroadcastChannelService);

  listen(): void {
    this.channels.onmessage<RenewedToken>(AppChannel.UpdateToken, ({ old, ...answer }) => {
      if (old) this.authenticationTokenService.renew(old, answer);
    });
  }
}
