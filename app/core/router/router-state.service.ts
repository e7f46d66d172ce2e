import { Injectable, computed, signal } from '@angular/core';
import type { Transition, TransitionService } from '@uirouter/core';

/** Whether a navigation is running, and which one succeeded last. */
@Injectable({ providedIn: 'root' })
export class RouterStateService {
  private readonly running = signal<Transition | undefined>(undefined);
  private readonly successful = signal<Transition | undefined>(undefined);

  readonly isNavigationOnProgress = computed(() => !!this.running());
  readonly lastSuccessfulNavigation = this.successful.asReadonly();

  init(transitions: TransitionService): void {
    // A navigation that was overtaken ends after the newer one has started.
    const end = (ended: Transition) => this.running.update((running) => (running === ended ? undefined : running));
    transitions.onStart({}, (transition) => this.running.set(transition));
    transitions.onFinish({}, end);
    transitions.onError({}, end);
    transitions.onSuccess({}, (transition) => this.successful.set(transition));
  }
}
