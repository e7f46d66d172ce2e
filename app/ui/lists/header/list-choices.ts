import { inject } from '@angular/core';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { updateStored } from '@app/core/storage/update-stored';
import { MediaService } from '../../services/viewport/media.service';

type Pairs<Value> = [id: string, value: Value][];

/** How lists are shown in this browser, whoever is signed in: one choice for each. */
export abstract class ListChoices<Value> {
  protected abstract readonly storageKey: string;
  protected readonly isMobile = inject(MediaService).isMobile;
  protected choices = new Map<string, Value>();
  private readonly localStorageService = inject(LocalStorageService);

  /** Before the first list opens. */
  async init(): Promise<void> {
    this.choices = toMap(await this.localStorageService.get<Pairs<Value>>(this.storageKey).catch(() => null));
  }

  async set(id: string, value: Value): Promise<void> {
    this.choices.set(id, value);
    await updateStored<Pairs<Value>>(this.localStorageService, this.storageKey, (stored) => [...toMap(stored).set(id, value)]);
  }
}

const toMap = <Value>(stored: Pairs<Value> | null): Map<string, Value> => new Map(Array.isArray(stored) ? stored : []);
