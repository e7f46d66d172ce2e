/*
 * Turns realtime notifications about staff decisions into patches of the user in the store, and
 * offers session events as a stream. The patches begin once listen() is called, while
 * verificationSession$ can be subscribed to without it.
 */
import { Injectable, inject } from '@angular/core';
import type { RealtimeListener } from '@app/core/realtime/realtime-listener';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import type { Verification } from './verification';
import { VerificationEvent, VerificationNotification, type VerificationSession } from './verification-event';

const decisions: readonly string[] = Object.values(VerificationNotification);

/** Keeps the user's record in step with what staff decide. */
@Injectable({ providedIn: 'root' })
export class VerificationSocketService implements RealtimeListener {
  private readonly socketService = inject(SocketService);
  private readonly store = inject(Store);

  readonly verificationSession$ = this.socketService.personal<VerificationSession>(VerificationEvent.Session);

  listen(): void {
    this.socketService
      .personal<{ type: string; verification: Verification }>(SocketEvent.BroadcastNotificationCreated)
      .subscribe(({ type, verification }) => {
        // A notification whose type isn't among decisions is dropped, since it need not carry a
        // verification and would otherwise overwrite the user's with undefined.
        if (decisions.includes(type)) this.store.dispatch(new PatchUser({ verification }));
      });
  }
}
