import { Injectable, inject } from '@angular/core';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { Subject } from 'rxjs';
import { MessengerEvent } from './message';

/** News of conversations. Unlike the socket's own streams, these never repeat a message to whoever comes later. */
@Injectable({ providedIn: 'root' })
export class MessengerSocketService {
  private readonly socketService = inject(SocketService);

  readonly messageCreated$ = new Subject<unknown>();
  readonly messageUpdated$ = new Subject<unknown>();
  readonly messageRead$ = new Subject<unknown>();
  /** After a lost connection: what came meanwhile was never told. */
  readonly rejoined$ = new Subject<unknown>();

  constructor() {
    this.socketService.personal(MessengerEvent.MessageCreated).subscribe(this.messageCreated$);
    this.socketService.personal(MessengerEvent.MessageUpdated).subscribe(this.messageUpdated$);
    this.socketService.personal(MessengerEvent.MessageRead).subscribe(this.messageRead$);
    this.socketService.personal(SocketEvent.Rejoined).subscribe(this.rejoined$);
  }
}
