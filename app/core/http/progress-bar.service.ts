import { Injectable } from '@angular/core';
import { Subject } from 'rxjs';

/** Counts the running requests for the bar at the top of the page. */
@Injectable({ providedIn: 'root' })
export class ProgressBarService {
  private requestsRunning = 0;

  /** "query" when the first request starts, "none" when the last one has ended. */
  readonly updateProgressBar$ = new Subject<'query' | 'none'>();

  list(): number {
    return this.requestsRunning;
  }

  increase(): void {
    if (++this.requestsRunning === 1) this.updateProgressBar$.next('query');
  }

  decrease(): void {
    if (this.requestsRunning > 0 && --this.requestsRunning === 0) this.updateProgressBar$.next('none');
  }
}
