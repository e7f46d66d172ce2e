import { Injector, NgZone, type Provider, inject } from '@angular/core';
import { REALTIME_START, WORKER_STARTS } from '@app/core/start-steps';
import { UserHelper } from '@app/core/user/user.helper';
import { UserService } from '@app/core/user/user.service';
import { first } from 'rxjs';

/** The first screen waits for none of this, not even for its scripts: until a worker answers, the page does the work itself. */
export function provideRealtime(): Provider[] {
  return [
    { provide: WORKER_STARTS, useFactory: startWorkers, multi: true },
    { provide: REALTIME_START, useFactory: startMaintenanceNotices },
  ];
}

/** Visitors need none. */
function startWorkers(): () => Promise<void> {
  const injector = inject(Injector);
  const signedIn$ = inject(UserService).user$.pipe(first((user) => UserHelper.isSignedIn(user)));
  const start = async () => {
    const { workerClients } = await import('@app/core/workers/worker-clients');
    for (const client of workerClients) void injector.get(client).init();
  };
  return async () => void signedIn$.subscribe(start);
}

/** For visitors too, as soon as the browser has time for it. */
function startMaintenanceNotices(): () => Promise<void> {
  const injector = inject(Injector);
  const zone = inject(NgZone);
  const start = async () => {
    const { MaintenanceModeSocketService } = await import('../banners/maintenance-mode-socket.service');
    injector.get(MaintenanceModeSocketService).listen();
  };
  return async () =>
    void zone.runOutsideAngular(() => ('requestIdleCallback' in window ? requestIdleCallback(start) : setTimeout(start, 2000)));
}
