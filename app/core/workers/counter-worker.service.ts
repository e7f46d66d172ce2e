import { Injectable, inject } from '@angular/core';
import { Subject, filter } from 'rxjs';
import type { Counters } from '../counters/counter-type';
import { COMPANY_FILTER } from '../http/company-filter';
import { UserService } from '../user/user.service';
import { SharedWorkerClient } from './shared-worker-client';
import { CounterWorkerMessageType, type ViewerMessage, type WorkerMessage } from './worker-message';

/** Receives badge counters that are fetched once for all tabs. */
@Injectable({ providedIn: 'root' })
export class CounterWorkerService extends SharedWorkerClient {
  private readonly companyFilter = inject(COMPANY_FILTER);
  private readonly userService = inject(UserService);

  readonly counters$ = new Subject<Counters>();

  constructor() {
    super();
    // A worker that has just started may miss what the page announces on a channel, but nothing that comes through its port.
    this.isConnected$.pipe(filter(Boolean)).subscribe(() => {
      const organization = this.userService.isAdmin() ? this.companyFilter() : undefined;
      const viewer: ViewerMessage = { user: this.userService.user(), organization };
      this.post(CounterWorkerMessageType.Viewer, viewer);
    });
  }

  protected override createWorker(version: string): SharedWorker {
    return new SharedWorker(new URL('../../../workers/counter.script.ts', import.meta.url), {
      type: 'module',
      name: `counter-worker-${version}`,
    });
  }

  protected override handleMessage({ message, organization }: WorkerMessage): void {
    if (!organization || organization === this.companyFilter()) this.counters$.next(message as Counters);
  }
}
