/*
 * Remembers per user which reports' notices were confirmed, in memory for quick answers and in
 * local storage for the next visit. Call init with the user first: it sets the key to store under
 * and replaces the lists, also when the user changes.
 */
import { Injectable, inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';

interface Confirmed {
  evictionModal: string[];
  incomeInsightsModal: string[];
}

type Id = number | string;

/** Which notices about a report the user has confirmed on this device. */
@Injectable({ providedIn: 'root' })
export class ScreeningStorageService {
  private readonly localStorageService = inject(LocalStorageService);
  private key = '';
  private confirmed: Confirmed = { evictionModal: [], incomeInsightsModal: [] };

  async init(userId: Id): Promise<void> {
    this.key = `@${userId}@screening`;
    // A failed read counts as nothing confirmed: the notices show again, and init doesn't fail.
    const held = await this.localStorageService.get<Confirmed>(this.key).catch(() => null);
    this.confirmed = { evictionModal: held?.evictionModal ?? [], incomeInsightsModal: held?.incomeInsightsModal ?? [] };
  }

  isEvictionModalRequired(id: Id): boolean {
    // Ids are kept as texts, so 7 and '7' are the same report.
    return !this.confirmed.evictionModal.includes(String(id));
  }

  isIncomeInsightsModalRequired(id: Id): boolean {
    return !this.confirmed.incomeInsightsModal.includes(String(id));
  }

  setEvictionModalAsConfirmed(id: Id): Promise<void> {
    return this.keep('evictionModal', id);
  }

  setIncomeInsightsModalAsConfirmed(id: Id): Promise<void> {
    return this.keep('incomeInsightsModal', id);
  }

  private async keep(kind: keyof Confirmed, id: Id): Promise<void> {
    const confirmed = { ...this.confirmed, [kind]: [...this.confirmed[kind], String(id)] };
    // Stored first: if that fails, memory stays as it was and the caller gets the error.
    await this.localStorageService.set(this.key, confirmed);
    this.confirmed = confirmed;
  }
}
