import { Injectable, inject } from '@angular/core';
import { filter, merge } from 'rxjs';
import { AuthenticationTokenService } from '../auth/authentication-token.service';
import { UserStateService } from '../user/user-state.service';
import type { CurrentUserAnswer } from '../user/user.api';
import { SocketEvent } from './socket-event';
import { SocketService } from './socket.service';

/** Keeps the signed-in user current when the account changes on the API host. */
@Injectable({ providedIn: 'root' })
export class AuthSocketService {
  private readonly authenticationTokenService = inject(AuthenticationTokenService);
  private readonly socketService = inject(SocketService);
  private readonly userStateService = inject(UserStateService);

  listen(): void {
    // Where a worker holds the connection, another one fetches the user for all tabs, and none of them hears this.
    merge(this.socketService.personal(SocketEvent.UpdateMassAuthData), this.socketService.general(SocketEvent.UpdateMassAuthData))
      // The host ends the connection of whoever signs out, which the page knows.
      .pipe(filter(() => !!this.authenticationTokenService.accessToken))
      .subscribe(() => this.userStateService.refreshUserData());

    this.socketService
      .personal<CurrentUserAnswer>(SocketEvent.UpdateSingleAuthData)
      .subscribe((answer) => this.userStateService.takeOver(answer));
  }
}
