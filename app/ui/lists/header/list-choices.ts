/*
 * Holds the choices by list id in memory, with a copy in the browser's storage. Subclasses name
 * the storage key, look choices up in `choices`, and may override `read` and `write` together to
 * store another form. Until `init` has run, lookups find nothing and give their defaults.
 */
import { inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { updateStored } from '@app/core/storage/update-stored';
import { MediaService } from '../../services/viewport/media.service';

/** How lists are shown in this browser, whoever is signed in: one choice for each. */
export abstract class ListChoices<Value> {
  protected abstract readonly storageKey: string;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected choices = new Map<string, Value>();
  private readonly localStorageService = inject(LocalStorageService);

  /** Before the first list opens. */
  async init(): Promise<void> {
    this.choices = this.read(await this.localStorageService.get<unknown>(this.storageKey).catch(() => null));
  }

  async set(id: string, value: Value): Promise<void> {
    // Memory comes first, so the choice holds even if saving fails; the caller gets the rejection.
    this.choices.set(id, value);
    // Adds the one entry to what is stored now, not to `choices`, so entries from other tabs
    // survive.
    await updateStored<unknown>(this.localStorageService, this.storageKey, (stored) => this.write(this.read(stored).set(id, value)));
  }

  protected read(stored: unknown): Map<string, Value> {
    return new Map(Array.isArray(stored) ? (stored as [string, Value][]) : []);
  }

  protected write(choices: Map<string, Value>): unknown {
    return [...choices];
  }
}
