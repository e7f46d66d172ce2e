import { Injectable, inject } from '@angular/core';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';

@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly bar = inject(LoadingBarService).useRef();

  /** Shows the bar at the top of the page until the result is there, or has failed to come. */
  async withLoader<Result>(pending: Promise<Result>, isBarShown = true): Promise<Result> {
    if (!isBarShown) {
      return pending;
    }
    this.bar.start();
    try {
      return await pending;
    } finally {
      this.bar.complete();
    }
  }
}
