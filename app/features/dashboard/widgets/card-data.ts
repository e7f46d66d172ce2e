import { DestroyRef, effect, inject, signal, untracked } from '@angular/core';
import type { Observable, Subscription } from 'rxjs';

/** What one card shows. It loads and fails by itself, and asks again when a signal changes that `load` reads. The newest question wins. */
export class CardData<Value> {
  private readonly answer = signal<Value | undefined>(undefined);
  readonly value = this.answer.asReadonly();
  readonly isLoading = signal(true);
  readonly hasFailed = signal(false);
  private loading?: Subscription;

  constructor(private readonly load: () => Observable<Value>) {
    inject(DestroyRef).onDestroy(() => this.loading?.unsubscribe());
    effect(() => {
      const asked = load();
      untracked(() => this.ask(asked));
    });
  }

  reload(): void {
    this.ask(this.load());
  }

  private ask(asked: Observable<Value>): void {
    this.loading?.unsubscribe();
    this.isLoading.set(true);
    this.hasFailed.set(false);
    this.loading = asked.subscribe({
      next: (value) => {
        this.answer.set(value);
        this.isLoading.set(false);
      },
      error: () => {
        this.hasFailed.set(true);
        this.isLoading.set(false);
      },
    });
  }
}
