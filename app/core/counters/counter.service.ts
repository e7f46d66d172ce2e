import { ErrorHandler, Injectable, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BehaviorSubject, firstValueFrom } from 'rxjs';
import { AppChannel, BroadcastChannelService } from '../broadcast/broadcast-channel.service';
import { AnswerOrder } from '../http/answer-order';
import { ApiService } from '../http/api.service';
import { inBackground } from '../http/request-context';
import { UserService } from '../user/user.service';
import { CounterWorkerService } from '../workers/counter-worker.service';
import { CounterApiConfig } from './counter-api-config';
import type { CounterType, Counters } from './counter-type';
import { countersOf } from './role-counters';

/** What the API host pushes when figures have changed: without a list, any of them. */
export interface CountersUpdate {
  selected?: CounterType[];
}

/** The figures of all badges. One that is missing counts as 0. */
@Injectable({ providedIn: 'root' })
export class CounterService {
  private readonly apiService = inject(ApiService);
  private readonly channels = inject(BroadcastChannelService);
  private readonly counterWorkerService = inject(CounterWorkerService);
  private readonly errorHandler = inject(ErrorHandler);
  private readonly order = new AnswerOrder();
  private readonly userService = inject(UserService);

  readonly store = new BehaviorSubject<Counters>({});
  readonly counterStore$ = this.store.asObservable();
  readonly counterStore = toSignal(this.store, { requireSync: true });

  constructor() {
    // The worker keeps its own answers in order.
    this.counterWorkerService.counters$.subscribe((counters) => this.merge(counters, this.order.ask()));
  }

  /** All that the role's screens show. Staff may ask for the figures of one organization. */
  loadCounters({ organization }: { organization?: string } = {}): Promise<void> {
    return this.fetch(countersOf(this.userService.user().role), organization);
  }

  updateCounters({ selected }: CountersUpdate): Promise<void> {
    return selected ? this.fetch(selected) : this.loadCounters();
  }

  /** Takes one off at once, for what the user has just dealt with. The host may have told the new figure already: it has the last word. */
  minus(key: CounterType): void {
    this.merge({ [key]: Math.max(0, (this.store.value[key] ?? 0) - 1) }, this.order.ask());
    void this.fetch([key]);
  }

  private async fetch(selected: CounterType[], organization?: string): Promise<void> {
    if (!selected.length || this.userService.user().has_active_on_boarding) return;
    if (this.counterWorkerService.isConnected$.value) {
      this.channels.postMessage(AppChannel.Counter, { message: { selected, organization } });
      return;
    }
    const params = { 'selected[]': selected, organization };
    const isNewest = this.order.ask();
    try {
      this.merge(
        await firstValueFrom(this.apiService.get<Counters>(CounterApiConfig.COUNTER, { params, context: inBackground() })),
        isNewest,
      );
    } catch (error) {
      // Badges hold nobody up.
      this.errorHandler.handleError(error);
    }
  }

  private merge(counters: Counters, isNewest: (key: string) => boolean): void {
    const news = Object.entries(counters).filter(([key]) => isNewest(key));
    this.store.next({ ...this.store.value, ...Object.fromEntries(news) });
  }
}
