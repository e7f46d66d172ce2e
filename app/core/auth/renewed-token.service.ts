import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { PageLocationService } from '../http/page-location.service';
import { HomeRoute } from '../links/home-route';
import { AuthenticationTokenService, type TokenAnswer } from './authentication-token.service';
import { bearerOf } from './bearer-of';

/** Takes up what a renewal has brought, be it that of the page or of a worker. */
@Injectable({ providedIn: 'root' })
export class RenewedTokenService {
  private readonly channels = inject(BroadcastChannelService);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly tokens = inject(AuthenticationTokenService);
  private isLeaving = false;

  /**
   * Whether the page can go on with it. Whoever signed in as somebody else, and never got the answer, has their cookie by now: all tabs then
   * start afresh, instead of showing one user what belongs to another.
   */
  take(old: string | null, answer: TokenAnswer): boolean {
    this.tokens.renew(old, answer);
    const bearer = bearerOf(answer.access_token);
    if (!old || bearerOf(old) === bearer) return true;
    // Every request that is still under way comes here. Once is enough: each call would begin the next page anew, in all tabs.
    if (this.isLeaving) return false;
    this.isLeaving = true;
    // Tabs that show this user already stay as they are.
    this.channels.postMessage(AppChannel.Action, { entryUser: { id: Number(bearer) } });
    this.pageLocationService.assign(HomeRoute.Main);
    return false;
  }
}
