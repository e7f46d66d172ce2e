import { Injectable, inject } from '@angular/core';
import { merge } from 'rxjs';
import { SocketEvent } from '../realtime/socket-event';
import { SocketService } from '../realtime/socket.service';
import { CounterService, type CountersUpdate } from './counter.service';

/** Has figures fetched again when they change. Where a worker holds the connection, another one does so for all tabs, and none hears this. */
@Injectable({ providedIn: 'root' })
export class CounterSocketService {
  private readonly counterService = inject(CounterService);
  private readonly socketService = inject(SocketService);

  listen(): void {
    merge(
      this.socketService.personal<CountersUpdate>(SocketEvent.UpdateUserCounters),
      this.socketService.moderator<CountersUpdate>(SocketEvent.UpdateModeratorsCounters),
    ).subscribe((update) => this.counterService.updateCounters(update));
  }
}
