import { DestroyRef, Injector, effect, inject, runInInjectionContext, signal, untracked } from '@angular/core';
import { type FollowedEvents, followEvents } from '@app/core/realtime/follow-events';
import type { Observable, Subscription } from 'rxjs';

/**
 * What one card shows. It loads and fails by itself, and asks again when a signal changes that `load` reads. The newest question wins.
 * What others change it reads quietly: the card stays as it is meanwhile.
 */
export class CardData<Value> {
  private readonly answer = signal<Value | undefined>(undefined);
  readonly value = this.answer.asReadonly();
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  private loading?: Subscription;

  constructor(
    private readonly load: () => Observable<Value>,
    follows: () => FollowedEvents | undefined = () => undefined,
  ) {
    const injector = inject(Injector);
    const follow = () => {
      const events = follows();
      if (events) runInInjectionContext(injector, () => followEvents(events, { isLoading: this.isLoading, reload: () => this.refresh() }));
    };
    inject(DestroyRef).onDestroy(() => this.loading?.unsubscribe());
    effect(() => {
      const asked = load();
      untracked(() => {
        // By now the inputs are there.
        if (!this.loading) follow();
        this.ask(asked);
      });
    });
  }

  reload(): void {
    this.ask(this.load());
  }

  private refresh(): void {
    this.loading?.unsubscribe();
    this.loading = this.load().subscribe({ next: (value) => this.show(value), error: () => undefined });
  }

  private show(value: Value): void {
    this.answer.set(value);
    this.hasFailed.set(false);
    this.isLoading.set(false);
  }

  private ask(asked: Observable<Value>): void {
    this.loading?.unsubscribe();
    this.isLoading.set(true);
    this.hasFailed.set(false);
    this.loading = asked.subscribe({
      next: (value) => this.show(value),
      error: () => {
        this.hasFailed.set(true);
        this.isLoading.set(false);
      },
    });
  }
}
