import { type Provider, inject } from '@angular/core';
import { PORTAL_INITIALIZER } from '@app/core/portal-initializer';
import { PortalRealtimeService } from '@app/core/realtime/portal-realtime.service';
import type { Portal } from './portal-states';

/** The start of a portal that needs nothing but the realtime service and its counters. */
export function providePlainStart(portal: Portal): Provider {
  return {
    provide: PORTAL_INITIALIZER,
    useFactory: () => {
      const realtime = inject(PortalRealtimeService);
      return async () => realtime.start(portal);
    },
  };
}
