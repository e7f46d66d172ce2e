import { Injectable, inject } from '@angular/core';
import { HybridRouter } from '@app/core/router/hybrid-router';
import { LocalStorageService } from '@app/core/storage/local-storage.service';
import { updateStored } from '@app/core/storage/update-stored';
import { Bind } from '../../services/bind';

export type FilterValue = Record<string, unknown>;

export interface SavedFilter {
  /** The order of the chips that the user has added. */
  sequence?: readonly string[];
  value?: FilterValue;
}

/** The filters that a user has saved, by the path of their page. */
@Injectable({ providedIn: 'root' })
export class FilterStorageService {
  private readonly localStorageService = inject(LocalStorageService);
  private readonly router = inject(HybridRouter);

  private map = new Map<string, SavedFilter>();
  private storageKey = '';

  /** Before the first list opens. */
  @Bind
  async init(userId: number | string): Promise<void> {
    this.storageKey = `@${userId}@filter`;
    // Those of somebody who was signed in before must not be saved as this user's.
    this.map = new Map();
    this.map = toMap(await this.localStorageService.get<Pairs>(this.storageKey).catch(() => null));
  }

  getPageValue(path = this.router.path): FilterValue | undefined {
    return this.map.get(path)?.value;
  }

  getPageKeysSequence(path = this.router.path): readonly string[] | undefined {
    return this.map.get(path)?.sequence;
  }

  /** What is left out stays as it was saved. */
  async setPageFilter({ sequence, value }: SavedFilter, path = this.router.path): Promise<void> {
    const saved = this.map.get(path);
    const entry = { sequence: sequence ?? saved?.sequence, value: value ?? saved?.value };
    this.map.set(path, entry);
    // Another tab may have saved the filters of other pages.
    await updateStored<Pairs>(this.localStorageService, this.storageKey, (stored) => [...toMap(stored).set(path, entry)]);
  }
}

type Pairs = [path: string, filter: SavedFilter][];

/** Whatever else stands there is no filter. */
const toMap = (stored: Pairs | null): Map<string, SavedFilter> => new Map(Array.isArray(stored) ? stored.filter(Array.isArray) : []);
