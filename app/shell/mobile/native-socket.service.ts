import { Injectable, inject } from '@angular/core';
import type { RealtimeListener } from '@app/core/realtime/realtime-listener';
import { SocketEvent } from '@app/core/realtime/socket-event';
import { SocketService } from '@app/core/realtime/socket.service';
import { NativeService } from './native.service';

@Injectable({ providedIn: 'root' })
export class NativeSocketService implements RealtimeListener {
  private readonly nativeService = inject(NativeService);
  private readonly socketService = inject(SocketService);

  listen(): void {
    this.socketService.personal(SocketEvent.ReinitializeDevice).subscribe(() => void this.nativeService.reInitPortal());
  }
}
