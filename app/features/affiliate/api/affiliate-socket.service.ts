/*
 * Keeps the affiliate record in the user's state current: it listens to personal notifications and
 * patches the store with the record they bring, so no new request is needed.
 */
import { Injectable, inject } from '@angular/core';
import type { RealtimeListener } from '@app/core/realtime/realtime-listener';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import { type Affiliate, BALANCE_CHANGED } from './affiliate';

/** Balance and status are shown as they are now: rewards come by themselves, and staff decide on withdrawals. */
@Injectable({ providedIn: 'root' })
export class AffiliateSocketService implements RealtimeListener {
  private readonly socketService = inject(SocketService);
  private readonly store = inject(Store);

  listen(): void {
    this.socketService
      .personal<{ type: string; affiliate?: Affiliate }>(SocketEvent.BroadcastNotificationCreated)
      .subscribe(({ type, affiliate }) => {
        // Other notifications arrive by the same event. Without the check for a record, one that
        // lacks it would overwrite the user's affiliate with undefined.
        if (type === BALANCE_CHANGED && affiliate) this.store.dispatch(new PatchUser({ affiliate }));
      });
  }
}
