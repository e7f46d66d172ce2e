import { Injector, NgZone, type Provider, inject } from '@angular/core';
import { REALTIME_START, WORKER_STARTS } from '@app/shell/start/start-steps';
import { first } from 'rxjs';
import { UserHelper } from '../user/user.helper';
import { UserService } from '../user/user.service';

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
    const { workerClients } = await import('../workers/worker-clients');
    for (const client of workerClients) void injector.get(client).init();
  };
  return async () => void signedIn$.subscribe(start);
}

/** For visitors too, as soon as the browser has time for it. */
function startMaintenanceNotices(): () => Promise<void> {
  const injector = inject(Injector);
  const zone = inject(NgZone);
  const start = async () => {
    const { MaintenanceModeSocketService } = await import('./maintenance-mode-socket.service');
    injector.get(MaintenanceModeSocketService).listen();
  };
  return async () =>
    void zone.runOutsideAngular(() => ('requestIdleCallback' in window ? requestIdleCallback(start) : setTimeout(start, 2000)));
}
