/*
 * Passes announced changes on to FeatureFlagSyncService, which decides whether the open page has
 * to follow. Nothing is heard before listen is called, and each call adds another subscription.
 */
import { Injectable, inject } from '@angular/core';
import { SocketEvent } from '../realtime/socket-event';
import { SocketService } from '../realtime/socket.service';
import { FeatureFlagSyncService } from './feature-flag-sync.service';

/** Hears when staff switch a feature on or off. */
@Injectable({ providedIn: 'root' })
export class FeatureFlagSocketService {
  private readonly socketService = inject(SocketService);
  private readonly syncService = inject(FeatureFlagSyncService);

  listen(): void {
    this.socketService.general<{ flag?: { type?: string } }>(SocketEvent.FeatureFlagUpdatedEvent).subscribe(({ flag }) => {
      // An announcement that names no feature is dropped.
      if (flag?.type) void this.syncService.register(flag.type);
    });
  }
}
