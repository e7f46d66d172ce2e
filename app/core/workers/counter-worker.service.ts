import { Injectable, inject } from '@angular/core';
import { Subject, filter } from 'rxjs';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import type { Counters } from '../counters/counter-type';
import { COMPANY_FILTER } from '../http/company-filter';
import { UserService } from '../user/user.service';
import { SharedWorkerClient } from './shared-worker-client';
import type { WorkerMessage } from './worker-message';

/** Receives badge counters that are fetched once for all tabs. */
@Injectable({ providedIn: 'root' })
export class CounterWorkerService extends SharedWorkerClient {
  private readonly channels = inject(BroadcastChannelService);
  private readonly companyFilter = inject(COMPANY_FILTER);
  private readonly userService = inject(UserService);

  readonly counters$ = new Subject<Counters>();

  constructor() {
    super();
    // What the page has announced before is unknown to a worker that has just started.
    this.isConnected$.pipe(filter(Boolean)).subscribe(() => {
      this.channels.postMessage(AppChannel.User, { user: this.userService.user() });
      this.channels.postMessage(AppChannel.Organization, { organization: this.userService.isAdmin() ? this.companyFilter() : undefined });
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
