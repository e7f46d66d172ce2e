/*
 * Passes programme updates from the socket on to the user in the store. Nothing is received before
 * listen() is called, and each call adds a subscription of its own, so one call is enough.
 */
import { Injectable, inject } from '@angular/core';
import type { RealtimeListener } from '@app/core/realtime/realtime-listener';
import { SocketService } from '@app/core/realtime/socket.service';
import { PatchUser } from '@app/core/user/user.state';
import { Store } from '@ngxs/store';
import { VerificationEvent } from '../../api/verification-event';
import type { ProvettaVerification } from './provetta';

/** Keeps the service pro's record in step with the programme. */
@Injectable({ providedIn: 'root' })
export class ProvettaSocketService implements RealtimeListener {
  private readonly socketService = inject(SocketService);
  private readonly store = inject(Store);

  listen(): void {
    // Unlike the identity notifications, this event needs no filter by type: whatever provetta it
    // brings goes into the patch.
    this.socketService
      .personal<{ provetta: ProvettaVerification }>(VerificationEvent.Provetta)
      .subscribe(({ provetta }) => this.store.dispatch(new PatchUser({ provetta })));
  }
}
