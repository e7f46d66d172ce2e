import { Injectable, inject, signal } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';

type Pairs = [reconciliationId: number, bankId: number | null][];

/** Reports whose statement was still on its way when their wizard ended, with the bank; null once it has come. */
@Injectable({ providedIn: 'root' })
export class ReconciliationStorageService {
  private readonly localStorageService = inject(LocalStorageService);

  private readonly entries = signal<ReadonlyMap<number, number | null>>(new Map());
  private userId?: number | string;

  async init(userId: number | string): Promise<void> {
    // Those of somebody who was signed in before must not be saved as this user's.
    if (this.userId !== userId) this.entries.set(new Map());
    this.userId = userId;
    const stored = await this.localStorageService.get<Pairs>(this.key).catch(() => null);
    if (this.userId !== userId || !Array.isArray(stored)) return;
    this.entries.update((entries) => new Map([...entries, ...stored.filter(Array.isArray)]));
  }

  getValue(reconciliationId: number): number | null | undefined {
    return this.entries().get(reconciliationId);
  }

  async setValue(reconciliationId: number, value: number | null): Promise<void> {
    this.entries.update((entries) => new Map(entries).set(reconciliationId, value));
    await this.localStorageService.set(this.key, [...this.entries()]);
  }

  private get key(): string {
    return `@${this.userId}@reconciliation`;
  }
}
