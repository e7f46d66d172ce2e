import { Injectable, inject } from '@angular/core';
import { BroadcastUpdateTokenEventService } from '@app/core/auth/broadcast-update-token-event.service';
import { AppChannel, BroadcastChannelService } from '@app/core/broadcast/broadcast-channel.service';
import { REALTIME_START, WORKER_STARTS } from '@app/core/start-steps';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import { filter } from 'rxjs';
import { reportError } from '../errors/error-reporting';

/** Joins the page to the other tabs and to the realtime service. Nothing that fails here stops the start. */
@Injectable({ providedIn: 'root' })
export class AppInitService {
  private readonly workerStarts = inject(WORKER_STARTS);
  private readonly startRealtime = inject(REALTIME_START);
  private readonly tokens = inject(BroadcastUpdateTokenEventService);
  private readonly channels = inject(BroadcastChannelService);
  private readonly userService = inject(UserService);

  async init(): Promise<void> {
    await Promise.all(this.workerStarts.map((start) => start())).catch((error) => {
      console.error('ERROR', error);
      reportError(error);
    });
    this.tokens.listen();
    await this.startRealtime().catch((error) => console.error('ERROR', error));
    // A tab that still asks who is signed in has no news for the others.
    this.userService.user$
      .pipe(filter((user) => UserHelper.isSignedIn(user)))
      .subscribe((user) => this.channels.postMessage(AppChannel.User, { user }));
  }
}
