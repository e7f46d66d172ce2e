import { Injectable, inject } from '@angular/core';
import type { ChannelAuthorizationData } from 'pusher-js/types/src/core/auth/options';
import type { Observable } from 'rxjs';
import { ApiService } from '../http/api.service';
import { inBackground } from '../http/request-context';

export class BroadcastingApiConfig {
  static readonly BROADCASTING = '/broadcasting/auth';
}

@Injectable({ providedIn: 'root' })
export class SocketApi {
  private readonly apiService = inject(ApiService);

  /** What lets this connection into a private channel. */
  authorize(socketId: string, channelName: string): Observable<ChannelAuthorizationData> {
    return this.apiService.post(
      BroadcastingApiConfig.BROADCASTING,
      { socket_id: socketId, channel_name: channelName },
      { context: inBackground() },
    );
  }
}
