import { NgZone, type Provider, inject } from '@angular/core';
import { REALTIME_START, WORKER_STARTS } from '@app/shell/start/start-steps';
import { first } from 'rxjs';
import { UserHelper } from '../user/user.helper';
import { UserService } from '../user/user.service';
import { AuthWorkerService } from '../workers/auth-worker.service';
import { CounterWorkerService } from '../workers/counter-worker.service';
import { TokenWorkerService } from '../workers/token-worker.service';
import { MaintenanceModeSocketService } from './maintenance-mode-socket.service';

/** The first screen waits for none of this: until a worker answers, the page does its work itself. */
export function provideRealtime(): Provider[] {
  return [
    { provide: WORKER_STARTS, useFactory: workerStarts },
    { provide: REALTIME_START, useFactory: realtimeStart },
  ];
}

/** Visitors need no workers. */
function workerStarts(): (() => Promise<void>)[] {
  const signedIn$ = inject(UserService).user$.pipe(first((user) => UserHelper.isSignedIn(user)));
  return [inject(TokenWorkerService), inject(CounterWorkerService), inject(AuthWorkerService)].map(
    (client) => async () => void signedIn$.subscribe(() => client.init()),
  );
}

/** Maintenance is told to visitors too, but not before the browser has time for it. */
function realtimeStart(): () => Promise<void> {
  const maintenance = inject(MaintenanceModeSocketService);
  const zone = inject(NgZone);
  return async () =>
    zone.runOutsideAngular(() => {
      if ('requestIdleCallback' in window) requestIdleCallback(() => maintenance.listen());
      else setTimeout(() => maintenance.listen(), 2000);
    });
}
