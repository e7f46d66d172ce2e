import { Injectable, Injector, type Type, inject } from '@angular/core';
import { BroadcastActionEventService } from '../auth/broadcast-action-event.service';
import { CounterSocketService } from '../counters/counter-socket.service';
import { CounterService } from '../counters/counter.service';
import { FeatureFlagSocketService } from '../flags/feature-flag-socket.service';
import { FEATURES } from '../portals/feature';
import { type Portal, itemsFor } from '../portals/portal';
import { AuthSocketService } from './auth-socket.service';
import type { RealtimeListener } from './realtime-listener';
import { SocketService } from './socket.service';

const everybody = [BroadcastActionEventService, AuthSocketService, CounterSocketService, FeatureFlagSocketService];

/** The part of a portal's start that joins the page to other tabs and to the realtime service. Nothing waits for it. */
@Injectable({ providedIn: 'root' })
export class PortalRealtimeService {
  private readonly counterService = inject(CounterService);
  private readonly features = inject(FEATURES);
  private readonly injector = inject(Injector);
  private readonly socketService = inject(SocketService);
  /** A start that failed is tried again, and a page may open a second portal. */
  private readonly listening = new Set<Type<RealtimeListener>>();

  start(portal: Portal): void {
    this.socketService.connectUserChannel();
    this.socketService.connectAdministrationChannel();
    this.socketService.connectModeratorChannel();
    everybody.forEach((listener) => this.listen(listener));
    for (const load of this.features.flatMap(({ listeners }) => itemsFor(portal, listeners))) {
      void load().then((listener) => this.listen(listener));
    }
    void this.counterService.loadCounters();
  }

  private listen(listener: Type<RealtimeListener>): void {
    if (this.listening.has(listener)) return;
    this.listening.add(listener);
    this.injector.get(listener).listen();
  }
}
