import { Injectable, NgZone, inject } from '@angular/core';
import { BehaviorSubject, type MonoTypeOperatorFunction, distinctUntilChanged, map, of, switchMap, timer } from 'rxjs';

/** What is done sooner shows no bar. */
const LATENCY = 100;

/** True only once something has been running for a while. */
export function unlessQuick(): MonoTypeOperatorFunction<boolean> {
  return (isRunning$) =>
    isRunning$.pipe(
      distinctUntilChanged(),
      switchMap((isRunning) => (isRunning ? timer(LATENCY).pipe(map(() => true)) : of(false))),
      distinctUntilChanged(),
    );
}

export interface LoadingBarRef {
  start(): void;
  complete(): void;
}

/** The thin bar at the top edge of the page, for work that the user waits for. */
@Injectable({ providedIn: 'root' })
export class LoadingBarService {
  private readonly zone = inject(NgZone);
  private readonly running = new BehaviorSubject<ReadonlyMap<string, number>>(new Map());

  /** Not zero while the bar shows. */
  readonly value$ = this.running.pipe(
    map((running) => running.size > 0),
    unlessQuick(),
    map(Number),
  );

  /** Each start wants its own `complete`. Handles of one name count together; the bar runs until all names are done. */
  useRef(name = ''): LoadingBarRef {
    return { start: () => this.change(name, 1), complete: () => this.change(name, -1) };
  }

  private change(name: string, by: number): void {
    const running = new Map(this.running.value);
    const count = (running.get(name) ?? 0) + by;
    if (count > 0) running.set(name, count);
    else running.delete(name);
    this.zone.runOutsideAngular(() => this.running.next(running));
  }
}
