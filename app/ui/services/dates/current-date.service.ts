import { Injectable, type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { interval, map, share } from 'rxjs';

const MINUTE = 60_000;

@Injectable({ providedIn: 'root' })
export class CurrentDateService {
  readonly currentDate$ = interval(MINUTE).pipe(
    map(() => new Date()),
    share(),
  );
  readonly currentDate = toSignal(this.currentDate$, { initialValue: new Date() });
}

/** The present time, anew every minute: for what depends on the clock. */
export function injectCurrentDate(): Signal<Date> {
  return inject(CurrentDateService).currentDate;
}
