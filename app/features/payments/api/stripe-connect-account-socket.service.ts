import { Injectable, inject } from '@angular/core';
import { SocketService } from '@app/core/realtime/socket.service';
import { StripeConnectAccountEvent, type ChangedAccount } from './stripe-connect-account-event';

@Injectable({ providedIn: 'root' })
export class StripeConnectAccountSocketService {
  /** The provider has another opinion of one of the user's accounts. */
  readonly accountChanged$ = inject(SocketService).personal<ChangedAccount>(StripeConnectAccountEvent.Changed);
}
