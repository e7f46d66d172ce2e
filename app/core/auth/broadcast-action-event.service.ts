import { Injectable, inject } from '@angular/core';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { PageLocationService } from '../http/page-location.service';
import { HomeRoute } from '../links/home-route';
import type { User } from '../user/user';
import { UserHelper } from '../user/user.helper';
import { UserService } from '../user/user.service';

/** A tab that switches to another account, or signs out, takes the other tabs along. */
@Injectable({ providedIn: 'root' })
export class BroadcastActionEventService {
  private readonly channels = inject(BroadcastChannelService);
  private readonly pageLocationService = inject(PageLocationService);
  private readonly userService = inject(UserService);

  /** Other tabs start afresh when somebody else has signed in or out. Whoever has only signed in again goes on where they are. */
  listen(): void {
    this.channels.onmessage<{ entryUser?: User }>(AppChannel.Action, ({ entryUser }) => {
      const present = this.userService.user();
      if (!entryUser) this.pageLocationService.assign(HomeRoute.Main, true);
      // A sign-in page leads on to where its own visitor wanted to go.
      else if (!UserHelper.isSignedIn(present)) this.pageLocationService.reload();
      else if (present.id !== entryUser.id) this.pageLocationService.assign(HomeRoute.Main);
    });
  }
}
