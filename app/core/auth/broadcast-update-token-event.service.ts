import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import type { RenewedToken } from './authentication-token.service';
import { RenewedTokenService } from './renewed-token.service';

/** Takes over the tokens that a worker has renewed. */
@Injectable({ providedIn: 'root' })
export class BroadcastUpdateTokenEventService {
  private readonly channels = inject(BroadcastChannelService);
  private readonly renewedTokenService = inject(RenewedTokenService);

  listen(): void {
    this.channels.onmessage<RenewedToken>(AppChannel.UpdateToken, ({ old, ...answer }) => {
      if (old) this.renewedTokenService.take(old, answer);
    });
  }
}
