import { Injectable, inject } from '@angular/core';
import { Subject } from 'rxjs';
import { SocketEvent } from './socket-event';
import { SocketService } from './socket.service';

/** News of conversations. Unlike the socket's own streams, these never repeat a message to whoever comes later. */
@Injectable({ providedIn: 'root' })
export class MessengerSocketService {
  private readonly socketService = inject(SocketService);

  readonly messageCreated$ = new Subject<unknown>();
  readonly messageUpdated$ = new Subject<unknown>();
  readonly messageRead$ = new Subject<unknown>();
  /** After a lost connection: what came meanwhile was never told. */
  readonly rejoined$ = new Subject<unknown>();

  listen(): void {
    this.socketService.personal(SocketEvent.MessageCreated).subscribe(this.messageCreated$);
    this.socketService.personal(SocketEvent.MessageUpdated).subscribe(this.messageUpdated$);
    this.socketService.personal(SocketEvent.MessageRead).subscribe(this.messageRead$);
    this.socketService.personal(SocketEvent.Rejoined).subscribe(this.rejoined$);
  }
}
