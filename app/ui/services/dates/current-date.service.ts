import { Injectable, NgZone, type Signal, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { Observable, interval, map, share } from 'rxjs';

const MINUTE = 60_000;

@Injectable({ providedIn: 'root' })
export class CurrentDateService {
  private readonly zone = inject(NgZone);

  /** Ticks outside the zone, where it keeps no page waiting and redraws nothing but what reads the signal. */
  readonly currentDate$ = new Observable<number>((ticks) => this.zone.runOutsideAngular(() => interval(MINUTE).subscribe(ticks))).pipe(
    map(() => new Date()),
    share(),
  );
  readonly currentDate = toSignal(this.currentDate$, { initialValue: new Date() });
}

/** The present time, anew every minute: for what depends on the clock. */
export function injectCurrentDate(): Signal<Date> {
  return inject(CurrentDateService).currentDate;
}
