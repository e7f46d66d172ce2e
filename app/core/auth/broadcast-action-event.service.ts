import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { PageLocationService } from '../http/page-location.service';
import { HomeRoute } from '../links/home-route';

/** A tab that switches to another account, or signs out, takes the other tabs along. */
@Injectable({ providedIn: 'root' })
export class BroadcastActionEventService {
  private readonly channels = inject(BroadcastChannelService);
  private readonly pageLocationService = inject(PageLocationService);

  /** They start afresh: nothing of the former user stays in the page. */
  listen(): void {
    this.channels.onmessage(AppChannel.Action, () => this.pageLocationService.assign(HomeRoute.Main));
  }
}
