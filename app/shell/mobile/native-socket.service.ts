/*
 * Listens for a personal realtime event and registers the phone with the API host anew whenever it
 * arrives.
 */
import { Injectable, inject } from '@angular/core';
import type { RealtimeListener } from '@app/core/realtime/realtime-listener';
import { SocketService } from '@app/core/realtime/socket.service';
import { NativeService } from './native.service';

/**
 * Each doubled backslash is a single one in the name, which must match the event as it is sent.
 */
const REINITIALIZE_DEVICE = 'App\\Events\\Dev\\ReinitializeDevice';

@Injectable({ providedIn: 'root' })
export class NativeSocketService implements RealtimeListener {
  private readonly nativeService = inject(NativeService);
  private readonly socketService = inject(SocketService);

  listen(): void {
    this.socketService.personal(REINITIALIZE_DEVICE).subscribe(() => void this.nativeService.reInitPortal());
  }
}
