import { Injectable, PendingTasks, inject } from '@angular/core';
import { LoadingBarService } from '@app/core/loading-bar/loading-bar.service';

@Injectable({ providedIn: 'root' })
export class LoadingService {
  private readonly bar = inject(LoadingBarService).useRef();
  private readonly pendingTasks = inject(PendingTasks);

  /** Shows the bar at the top of the page until the result is there, or has failed to come. */
  async withLoader<Result>(pending: Promise<Result>, isBarShown = true): Promise<Result> {
    const settle = this.pendingTasks.add();
    if (isBarShown) this.bar.start();
    try {
      return await pending;
    } finally {
      if (isBarShown) this.bar.complete();
      settle();
    }
  }
}
